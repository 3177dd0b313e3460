/*
 * Checks that a battle shows the lectures a player has not seen, one after another, and goes on
 * afterwards. WhoHasNotSeen opens a host where just the given lectures are missing, a quest or
 * battle settings bring up their occasions, and the fighter plays on until the lectures count as
 * completed.
 */
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Support;
using static Quorvel.Game.Master.TutorialData;

namespace Quorvel.Game.Tests.Battle.Play;

public sealed class BattleLectureTests
{
    private const int Fox = 20206;
    private const int Arrow = 400101;
    private const string Heading = "TxtHeading";

    private static BattleScene Screen => ScreenFighter.Screen;

    [Theory]
    [InlineData(10013, ID_BATTLE_JOKER)]
    [InlineData(10022, ID_BATTLE_SKILL)]
    [InlineData(10031, ID_BATTLE_POKER_BUFF)]
    [InlineData(10041, ID_BATTLE_MONSTER)]
    public void The_lectures_of_an_opening_come_one_at_a_time(int quest, int lecture)
    {
        int[] due = [ID_BATTLE_SPELL, ID_BATTLE_JOKER_TIME_ENABLE, lecture];
        using var host = WhoHasNotSeen(due);
        host.Await(done => QuestManager.EnterQuest(quest, 1, 0, null, done, static _ => false, false));
        // A spell on top of the deck gives the spell lecture its occasion.
        var fighter = Sparring.Open(host, Fox, 1, stack: static deck => deck[0] = new(Arrow, 0));

        for (var nth = 1; nth <= due.Length; nth++)
        {
            host.AdvanceUntil(() => host.Shows(Heading), "A lecture is missing.");
            host.Advance(1);
            Assert.Single(ScreenObjects.Named(Heading));
            host.Moment($"lecture-{quest}-{nth}");
            host.Tap("OK");
            // The heading must be gone before the next pass, or the same lecture would be counted
            // as the following one.
            host.AdvanceUntil(() => !host.Shows(Heading), "The lecture stays.");
        }

        fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        Assert.All(due, static id => Assert.True(UserData.IsCompleteTutorial(id)));
    }

    [Fact]
    public void A_battle_goes_on_after_the_lectures_that_hold_it_up_and_the_continue_is_taught_at_its_price()
    {
        int[] due = [ID_BATTLE_RACE, ID_BATTLE_COUNT_DOWN_ACTION, ID_BATTLE_CONTINUE];
        using var host = WhoHasNotSeen(due);
        // A passive player with 150 life is soon beaten, which leads to the question about
        // continuing that the last lecture explains.
        var fighter = Sparring.Open(host, Fox, 5, static intent => intent.Set("playerLife", 150).Set("continueCount", 1));
        fighter.IsPassive = true;

        fighter.FightUntil(() => host.Sees("コンティニューしますか") && host.Shows(Heading));
        Assert.Contains(ContinueConfirmDialog.Price.GetName(), host.Text("TxtNote"));
        fighter.Fight();
        Assert.All(due, static id => Assert.True(UserData.IsCompleteTutorial(id)));
    }

    /// <summary>
    /// The career starts with its lectures seen, and the given ones are taken out of that set
    /// before the battle opens.
    /// </summary>
    private static PlayerHost WhoHasNotSeen(int[] lectures) => new(Career.Everything, scope => scope.Player.Tutorials.ExceptWith(lectures));
}
