/*
 * Checks that synthesis, disenchanting and evolution are each booked once although the button is
 * clicked twice and the request is retried after a disturbed line.
 */
using Quorvel.Game.Profile;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.CardListPlay;
using static Quorvel.Game.Widgets.CardListIntents;

namespace Quorvel.Game.Tests.Cards;

public sealed class LostReplyTests
{
    /// <summary>
    /// Synthesis turns one of 9 copies into 10 chance, leaving 8 at 20; a second booking would
    /// leave fewer. Disenchanting keeps the one lent copy, and evolution raises the stage by one
    /// without using copies.
    /// </summary>
    [Theory]
    [InlineData(TYPE_SYNTHESIS, "card_synthesize", "札合成完了", 8, 20, 1)]
    [InlineData(TYPE_DISENCHANT, "card_fuse", "札分解完了", 1, 10, 1)]
    [InlineData(TYPE_EVOLVE, "card_evolve", "タップで次へ", 9, 20, 2)]
    public void A_double_tap_and_the_retry_of_a_booked_request_spend_once(int type, string call, string result, int count, int chance, int evolution)
    {
        using var host = Open(
            type, scope => scope.Owns(Emperor, 9, type == TYPE_EVOLVE ? 20 : 10, evolution: 1).Player.LentCard = Emperor, Career.Everything);
        host.TapCard(Emperor);
        using var line = new BadLine(host, call);
        var button = ScreenObjects.Reach("BtnPositive");
        host.Click(button);
        host.Click(button);
        line.MendAndRetry();
        host.WaitFor(result);

        var card = UserCardData.Get(Emperor)!;
        Assert.Equal((count, chance, evolution), (card.count, card.lv, card.evoLv));
        host.AssertInStep();
    }
}
