/*
 * Fights a boss and checks what the screen shows of it, from its entrance to its fall. Both tests
 * open a sparring battle whose type is set to a boss battle. One wounds and then beats the boss
 * through the rules and watches its balloon, counters and flash; the other measures on each step
 * whether the sky still reaches the top of the screen.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Play;

public sealed class BossBattleTests
{
    private const int Fox = 20206;

    private static BattleScene Screen => ScreenFighter.Screen;

    [Fact]
    public void A_boss_shows_its_mood_and_falls_in_a_flash_that_takes_its_counters_along()
    {
        using var host = new PlayerHost(Career.MidGame);
        var fighter = Sparring.Open(host, Fox, 5, static intent => intent.Set("btlType", QuestData.BATTLE_BOSS));
        fighter.IsPassive = true;
        fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        var boss = Screen.GetSelfPlayer().enemy;
        Screen.battleManager.Damage([boss.gid], 220, null);
        fighter.AwaitMove();

        var mark = Screen.actionCounter.Need<View>("Counter1").Need<View>("TargetIcon");
        host.Click("Counter1");
        Assert.True(mark.IsVisible());
        fighter.FightUntil(static () => Screen.battleManager.GetTurnCount() == 3);
        host.Moment("boss-angry");
        Assert.True(host.Shows("Balloon"));
        // The mark was set by the click on the counter and must have gone by turn 3.
        Assert.False(mark.IsVisible());

        Screen.battleManager.Damage([boss.gid], boss.life, null);
        var flash = Screen.Need<View>("EffScreenFlash").content;
        // The flash is caught at more than half its opacity, before AwaitMove lets the fall play
        // to its end.
        host.AdvanceUntil(() => host.Shows("EffScreenFlash") && flash.Get<Graphic>()!.Colour.A > 0.5f, "The screen never flashes.");
        fighter.AwaitMove();
        host.Moment("boss-beaten");
        Assert.False(host.Shows("Balloon") || host.Shows("Counter1"));
    }

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(1080, 2520)]
    [InlineData(1920, 1080)]
    public void The_entrance_of_a_boss_never_looks_beyond_the_sky(int width, int height)
    {
        using var host = new PlayerHost(Career.MidGame);
        host.Resize(width, height);
        var gaps = new List<float>();
        // The handler is attached before the battle opens, so the first frames of the entrance are
        // measured too.
        host.Stepped += NoteGap;

        Sparring.Open(host, Fox, 5, static intent => intent.Set("btlType", QuestData.BATTLE_BOSS));
        host.Advance(3);

        // Without a single measured frame the test would prove nothing, and Max would throw on the
        // empty list.
        Assert.NotEmpty(gaps);
        Assert.True(gaps.Max() <= 0, $"{gaps.Count(static gap => gap > 0)} of {gaps.Count} frames show up to {gaps.Max():0} pixels without a sky.");

        void NoteGap()
        {
            // Frames without the main camera or a sky with a picture are passed over, as there is
            // no edge to measure.
            if (WorldCamera.Main is { Object.Name: "Main Camera" } camera && ScreenObjects.Named("Sky").FirstOrDefault()?.Get<WorldSprite>() is { Sprite: { } picture } sky)
            {
                var edge = new Vector3(picture.Place.Centre.X, picture.Place.Max.Y, 0);
                // A positive gap means that the sky ends below the top of the screen: with a
                // height of 1920, an edge at 1900 leaves 20 pixels bare, while one at 2000 gives
                // -80.
                gaps.Add(Display.Height - camera.ToScreenPoint(Vector3.Transform(edge, sky.Transform.LocalToWorld)).Y);
            }
        }
    }
}
