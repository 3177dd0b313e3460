/*
 * Leaves a saved battle in the middle of a choice, opens it again and compares it with what it
 * was. Both openings go through the same Open, so deck, seed and settings agree, and the saved
 * records bring the battle back. The log's lines stand for the story, and the mission requests
 * show whether replaying has counted anything anew.
 */
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Quests;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Play;

public sealed class ResumeTests
{
    private static BattleScene Screen => ScreenFighter.Screen;

    /// <summary>
    /// The mode is asked for only while the state is active; otherwise it counts as no choice.
    /// </summary>
    private static int Mode => Screen.IsState(Screen.stateSelectTarget) ? Screen.stateSelectTarget.GetMode() : BattleManager.SELECT_NONE;

    /// <summary>
    /// A summon is the exception among the four: it comes back with no choice open.
    /// </summary>
    [Theory]
    [InlineData(BattleManager.SELECT_SPELL, BattleManager.SELECT_SPELL)]
    [InlineData(BattleManager.SELECT_SKILL, BattleManager.SELECT_SKILL)]
    [InlineData(BattleManager.SELECT_JOKER_TIME, BattleManager.SELECT_JOKER_TIME)]
    [InlineData(BattleManager.SELECT_SUMMON, BattleManager.SELECT_NONE)]
    public void A_battle_left_during_a_choice_comes_back_with_the_same_story_and_counts_no_mission_twice(int left, int resumed)
    {
        using var host = new PlayerHost(Career.MidGame);
        SavedQuest.Lay(10011, "SgmB");
        var fighter = Open(host);
        if (left == BattleManager.SELECT_SKILL)
        {
            // Left to itself, the fighter clears the other side before the skill could ask for any of it.
            fighter.IsPassive = true;
            // The deck begins with creatures that ask for a target, so the first card of the hand
            // can raise the skill's question.
            fighter.FightUntil(static () => Screen.battleManager.GetTurnCount() == 3);
            fighter.Play(Screen.GetHandView().Cards[0]);
        }

        fighter.FightUntil(() => Mode == left);
        Assert.Equal(left, Mode);
        var story = Story();
        // What the first run has earned is sent now. Any request after the reopening would
        // therefore be progress counted twice.
        host.Await(UserMissionProgress.SendMissionProgress);

        fighter = Open(host);
        fighter.AwaitMove();
        host.Advance(2);

        Assert.Equal(resumed, Mode);
        Assert.Equal(story, Story());
        Assert.Empty(host.RequestsDuring(() => host.Await(UserMissionProgress.SendMissionProgress)));
        // A restored choice must also be playable, so the battle has to reach another turn.
        var turn = Screen.battleManager.GetTurnCount();
        fighter.FightUntil(() => Screen.battleManager.GetTurnCount() > turn);
    }

    /// <summary>Lines of effects that played together may change places when nothing is animated.</summary>
    private static List<string> Story() => [.. Screen.battleLog.Lines.Select(static line => line.GetText()).Order(StringComparer.Ordinal)];

    private static ScreenFighter Open(PlayerHost host) => Sparring.Open(
        host, 1024, 3, static intent => intent.Set("enableLogging", true).Set("enableForceJoker", true).Set("playerLife", 900),
        static deck =>
        {
            // Creatures that ask for a target when they come, too unlike to be spent on a summon.
            var askers = Sparring.Catalogue().Where(static card => card.IsMonster() && card.GetSkill()?.effects[0] is
                { trigger: SkillData.TRIGGER_PUT, field: BattleManager.TargetMask.ENEMY_FIELD, count: 1 });
            // Five different numbers fill places 0 to 4 of the deck.
            foreach (var (place, card) in askers.DistinctBy(static card => card.GetNumber()).Take(5).Index())
            {
                deck[place] = card;
            }
        });
}
