/*
 * Plays quests one after another in a single host and checks on each square that the piece, gold,
 * boxes and life on the screen agree with QuestManager. Each quest gets a fresh save before its
 * board is opened; a BoardWalker then spins until the piece stands on the boss square.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Quests.Rules;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Quests;

public sealed class CatalogueBoardTests
{
    /// <summary>Every board and every land once; QUORVEL_ALL_QUESTS plays all quests.</summary>
    [Fact]
    public void On_every_board_the_screen_shows_what_the_save_says_after_each_spin()
    {
        using var host = new PlayerHost(Career.Everything);
        var all = QuestData.All.Where(static quest => !quest.IsTutorial()).ToList();
        // A quest that is the first for its board and also for its land is in both lists, and
        // Union keeps it once.
        var quests = Environment.GetEnvironmentVariable("QUORVEL_ALL_QUESTS") is null
            ? all.DistinctBy(static quest => quest.boardParams.id).Union(all.DistinctBy(static quest => quest.bgId))
            : all;
        foreach (var quest in quests)
        {
            QuestManager.NewSaveData(quest.id, 1, 0, null, static _ => { });
            var walker = BoardWalker.Open(host);
            host.Advance(0.3f);
            host.Moment($"board-{quest.id}");
            while (QuestManager.GetMap().GetBlock(QuestManager.GetPos()).id != BoardData.TYPE_BOSS)
            {
                var pos = QuestManager.GetPos();
                var square = ScreenObjects.Find($"Square {pos.x} {pos.y}")[0];
                Assert.True(ScreenObjects.Find("BoardPlayer")[0].Transform.IsWithin(square.Transform), $"The piece is not on {pos}.");
                host.Advance(2.2f);
                Assert.Equal(
                    (Util.NumberString(QuestManager.GetGold()), $"{QuestManager.GetBox()}", $"{QuestManager.GetLife()}"),
                    (host.Text("TxtGold"), host.Text("TxtBox"), host.Text("TxtLife")));
                walker.Spin();
                // A battle on the way must be dealt with before the next spin. The boss battle is
                // left open, because its monster is compared after the loop.
                if (walker.IsInBattle && QuestManager.GetBattleType() != QuestData.BATTLE_BOSS)
                {
                    walker.Turn();
                }
            }

            Assert.Equal(quest.bossId, QuestManager.GetBattleMonsterId());
        }
    }
}
