/*
 * Plays the tutorial battle once by following its hands, for every lesson and the win, and once by
 * ignoring them, then lets random taps look for dead ends.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Play;

public sealed class TutorialBattleTests
{
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Whoever_follows_the_hands_is_given_every_lesson_and_wins(int character, bool hasSound)
    {
        using var host = Open(character);
        Sound.SetSysVoiceVolume(hasSound ? 1 : 0);
        // Counts the pictures, so the first of character 1 is tutorial-1-001 and they sort in
        // order of play.
        var move = 0;
        new TutorialPupil(host) { EachMove = () => host.Moment($"tutorial-{character}-{++move:D3}") }.Fight();
        // The seven lectures have consecutive numbers, beginning with the one before the turn.
        Assert.All(Enumerable.Range(TutorialData.ID_BATTLE_PRE_TURN, 7), static id => Assert.True(Tutorial.IsClear(id, true), $"Lecture {id} never came."));
        Assert.True(host.Result!.Value.Data!.Get("win", false));

        // The redraw breaks and deals a whole hand at once, with four sources for all its sounds.
        Assert.Empty(host.Warnings);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whoever_ignores_them_plays_an_ordinary_battle(int character)
    {
        using var host = Open(character);
        // One host serves all seeds, so each finished battle is followed by a new one for the next
        // fighter.
        foreach (var seed in RandomTapper.Seeds())
        {
            new ScreenFighter(host, seed).Fight();
            Assert.NotNull(host.Result);
            OpenBattle(host);
        }
    }

    [Theory]
    [InlineData("scene/TutorialBattle")]
    [InlineData("scene/MonsterBattleRush")]
    public void The_tapper_finds_no_dead_end(string scene) => RandomTapper.Try(scene, actions: 150);

    private static PlayerHost Open(int character)
    {
        var host = new PlayerHost(character: character);
        OpenBattle(host);
        return host;
    }

    /// <summary>
    /// The battle's own seed is fixed, so the fights differ through the fighter's seed and the
    /// character, not through the deal.
    /// </summary>
    private static void OpenBattle(PlayerHost host) =>
        host.Open("scene/TutorialBattle", new SceneBase.Intent().Set("btlSeed", 7).Set("enableJokerTime", false).Set("continueCount", 0));
}
