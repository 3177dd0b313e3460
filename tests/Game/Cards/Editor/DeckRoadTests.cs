/*
 * Walks one long road: a quest refuses the gappy deck and sends the player to the editor, two
 * slots are filled with DeckEditTests.Change and saved, and the same quest is then played up to
 * its first battle. The ids returned by Change are looked up in the battle's own player.
 */
using Quorvel.Game.Framework;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.DeckPlay;

namespace Quorvel.Game.Tests.Cards;

public sealed class DeckRoadTests
{
    [Fact]
    public void An_incomplete_deck_is_mended_on_the_way_to_a_quest_and_its_new_cards_are_in_the_battle()
    {
        using var host = PlayerHost.At("scene/NormalQuest", Career.Everything, new SceneBase.Intent().Set("group", 1), AddGappyDeck);
        host.Press("月見の茶屋", Gappy, "デッキ編成へ", "すべての札");
        host.WaitForScreen("DeckEdit");
        var (ace, summon) = (DeckEditTests.Change(host, Gap), DeckEditTests.Change(host, 61));
        host.Press("保存", "閉じる", "BtnBack");
        host.WaitForScreen("NormalQuest");

        host.Press("月見の茶屋", Gappy);
        host.WaitForScreen("FriendRentalList");
        host.Settle();
        host.Click(ScreenObjects.CentreOf(ScreenObjects.Find("Scroll View")[0]));
        host.WaitForScreen("BoardGame");
        var walker = new BoardWalker(host);
        walker.Wait();
        // The board decides when a battle begins, so the walker spins until one does.
        while (!walker.IsInBattle)
        {
            walker.Spin();
        }

        new ScreenFighter(host, seed: 1).AwaitMove();
        var self = ScreenFighter.Screen.GetSelfPlayer();
        // Some cards are already dealt, so the card may be in the stack or in the hand.
        Assert.Contains(self.stack.Concat(self.hand), card => card.GetId() == ace);
        Assert.Equal(summon, self.summon[^1].GetId());
    }
}
