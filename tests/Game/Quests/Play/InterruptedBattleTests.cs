using System.Text.RegularExpressions;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Tests.Battle.Rules;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Quests;

public sealed class InterruptedBattleTests
{
    // The cards of that game are dealt by the screen, anew each time.
    private const int WithoutJokerTime = 10013;
    private const int FirstJoker = 10012;
    private const int StrongCard = 200051;

    /// <summary>
    /// The same battle is fought twice with the same moves. The second time the game is ended at some frame after each of the
    /// first moves and started again over the title; every later state must be that of the first time.
    /// </summary>
    [Theory]
    [InlineData(1023)]
    [InlineData(20203)]
    public void A_battle_goes_on_after_a_restart_as_if_nothing_had_happened(int opponent)
    {
        foreach (var seed in RandomTapper.Seeds())
        {
            foreach (var (calm, broken) in Fight(opponent, seed, interrupts: false).Zip(Fight(opponent, seed, interrupts: true)))
            {
                Assert.True(calm.State == broken.State, $"Seed {seed}:\n{calm.State}\nbut\n{broken.State}");
                // A card that was taken back lies elsewhere in the hand after a restart, and the fighter picks by place.
                if (calm.Fan != broken.Fan)
                {
                    break;
                }
            }
        }
    }

    /// <summary>The first joker is put ready until its lecture has been read, which happens in this very battle.</summary>
    [Fact]
    public void A_battle_that_was_ended_in_its_first_joker_time_comes_back_to_it()
    {
        using var host = new PlayerHost(Career.MidGame, static scope => scope.Player.Tutorials.Remove(TutorialData.ID_BATTLE_JOKER_TIME));
        host.Await(static done => QuestManager.EnterQuest(FirstJoker, 1, done, static _ => false));
        QuestManager.EnterBattle(1022);
        BoardWalker.Open(host);
        var fighter = new ScreenFighter(host, 1);
        fighter.FightUntil(static () => ScreenFighter.IsJokerTime && UserData.IsCompleteTutorial(TutorialData.ID_BATTLE_JOKER_TIME));
        var before = ScreenFighter.Screen.battleManager.Describe();

        host.RestartInQuest();
        fighter.AwaitMove();
        Assert.True(ScreenFighter.IsJokerTime);
        Assert.Equal(before, ScreenFighter.Screen.battleManager.Describe());

        fighter.FightUntil(static () => !ScreenFighter.IsJokerTime);
        var after = ScreenFighter.Screen.battleManager.Describe();
        host.RestartInQuest();
        fighter.AwaitMove();
        Assert.Equal(after, ScreenFighter.Screen.battleManager.Describe());
    }

    [Fact]
    public void New_tables_wait_until_the_battle_and_its_quest_are_over()
    {
        using var host = new PlayerHost(Career.MidGame);
        host.Await(static done => QuestManager.EnterQuest(WithoutJokerTime, 1, done, static _ => false));
        SavedQuest.Lay(WithoutJokerTime, "SB", life: 170, battle: (1023, 5));
        BoardWalker.Open(host);
        var fighter = new ScreenFighter(host, 5);
        fighter.FightUntil(static () => ScreenFighter.Screen.battleManager.GetTurnCount() >= 3);
        host.Advance(1);
        var before = ScreenFighter.Screen.battleManager.Describe();

        var known = CardData.Get(StrongCard).status[0].atk;
        host.Update("master/card.json", static cards => Regex.Replace(cards, "\"atk\": [0-9]+", "\"atk\": 99"));
        host.RestartInQuest();
        fighter.AwaitMove();
        Assert.Equal(before, ScreenFighter.Screen.battleManager.Describe());
        Assert.Equal(known, CardData.Get(StrongCard).status[0].atk);

        BoardWalker.EndBattle(win: false);
        host.WaitFor("リソースデータが更新されました");
        host.RestartProgram();
        host.PassTitle();
        Assert.Equal(99, CardData.Get(StrongCard).status[0].atk);
    }

    private static List<(string State, string Fan)> Fight(int opponent, int seed, bool interrupts)
    {
        using var host = new PlayerHost(Career.Everything);
        host.Await(static done => QuestManager.EnterQuest(WithoutJokerTime, 1, done, static _ => false));
        SavedQuest.Lay(WithoutJokerTime, "SB", life: 170, battle: (opponent, seed));
        BoardWalker.Open(host);

        var (frames, states) = (new Random(seed), new List<(string State, string Fan)>());
        var moves = int.TryParse(Environment.GetEnvironmentVariable("QUORVEL_TAPS"), out var asked) ? asked : 8;
        for (var move = 0; move < moves; move++)
        {
            var fighter = new ScreenFighter(host, seed + move);
            fighter.AwaitMove();
            var screen = ScreenFighter.Screen;
            states.Add((screen.battleManager.Describe(), string.Join(' ', screen.GetHandView().Cards.Select(static card => card.GetGid()))));
            if (ScreenFighter.IsOver)
            {
                break;
            }

            MakeWholeMove(fighter);
            if (interrupts && move % 2 == 1)
            {
                // The last tenth of a second may be lost.
                host.Advance(frames.Next(4, 150) / 30f);
                host.RestartInQuest();
            }
        }

        return states;
    }

    private static void MakeWholeMove(ScreenFighter fighter)
    {
        var screen = ScreenFighter.Screen;
        var saved = QuestManager.GetBattleLogs().Count;
        fighter.Move();
        while (QuestManager.GetBattleLogs().Count == saved || DialogController.IsShow() || screen.IsState(screen.stateSelectTarget))
        {
            fighter.AwaitMove();
            fighter.Move();
        }
    }
}
