using Quorvel.Game.Quests.Rules;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.DeckPlay;

namespace Quorvel.Game.Tests.Cards;

public sealed class DeckRoadTests
{
    [Fact]
    public void An_incomplete_deck_is_mended_on_the_way_to_a_quest_and_its_new_cards_are_in_the_battle()
    {
        using var host = PlayerHost.At("scene/DeckSelect", Career.Everything, prepare: AddGappyDeck);
        host.Press(Gappy, "デッキ編成へ", "すべての札");
        host.WaitForScreen("DeckEdit");
        var (ace, summon) = (DeckEditTests.Change(host, Gap), DeckEditTests.Change(host, 61));
        host.Press("保存", "閉じる", "BtnBack");
        host.WaitForScreen(PlayerHost.Ground);

        host.Await(done => QuestManager.EnterQuest(10011, 2, 0, null, done, static _ => false, false));
        var walker = BoardWalker.Open(host);
        while (!walker.IsInBattle)
        {
            walker.Spin();
        }

        new ScreenFighter(host, seed: 1).AwaitMove();
        var self = ScreenFighter.Screen.GetSelfPlayer();
        Assert.Contains(self.stack.Concat(self.hand), card => card.GetId() == ace);
        Assert.Equal(summon, self.summon[^1].GetId());
    }
}
