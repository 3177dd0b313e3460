/*
 * Checks the life of screens: how they open over each other, return results, finish and start
 * over. The Recorder screens write each callback to a static list, and the tests act on the
 * current screen, step some frames and compare the list. Screen changes need several frames, so
 * the steps between an action and its check are essential. The constructor registers three screens
 * and opens the first.
 */
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class SceneBaseTests : IDisposable
{
    /// <summary>
    /// Static because the screens are created by the scene system and not by a test; the
    /// constructor empties it so that nothing is left from the test before.
    /// </summary>
    private static readonly List<string> Calls = [];

    private readonly Stage _stage = new();

    public SceneBaseTests()
    {
        Calls.Clear();
        Stage.AddScreen<Recorder>("First");
        Stage.AddScreen<Recorder>("Second");
        Stage.AddScreen<Recorder>("Third");
        SceneBase.StartNewScene("First");
        _stage.Step(4);
    }

    private static Recorder Current => (Recorder)SceneBase.GetCurrent()!;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_screen_waits_below_another_and_gets_its_result()
    {
        Assert.Equal(["First load", "First create", "First resume"], TakeCalls());
        Current.AllowSceneStack(true);
        Current.StartScene("Second", new SceneBase.Intent().Set("id", 5), 100);
        // The screen is already leaving for "Second", so this request is dropped and "Third" never
        // appears.
        Current.StartScene("Third", null, 1);
        _stage.Step(3);
        Assert.Equal(["First pause", "Second load", "Second create", "Second resume"], TakeCalls());
        Assert.Equal(5, Current.GetIntent().Get("id", 0));

        Current.SetResult(SceneBase.RESULT_OK, new SceneBase.Intent().Set("answer", "42"));
        Current.Finish();
        // Finishing twice must give one "finish" and one result.
        Current.Finish();
        _stage.Step(2);
        Assert.Equal(
            ["Second pause", "Second finish", "First result 100 1 42", "First resume", "Second destroy"], TakeCalls());
        Assert.False(App.IsQuitting);

        // No screen waits below the first one, so finishing it quits the application.
        Current.Finish();
        _stage.Step(2);
        Assert.Equal(["First pause", "First finish"], TakeCalls());
        Assert.True(App.IsQuitting);
    }

    [Fact]
    public void A_screen_that_does_not_wait_ends_and_its_successor_answers_for_it()
    {
        Open("Second", 5, isStacking: true);
        // "Second" may not be stacked and is destroyed when "Third" opens.
        Open("Third", 7, isStacking: false);
        Assert.Contains("Second destroy", TakeCalls());

        Current.Finish();
        _stage.Step(2);
        // "First" is answered with 7, the code "Third" was opened with, and not with its own 5. No
        // result was set, so the code is 0 and the data is null, which leaves the text ending in a
        // space.
        Assert.Equal(["Third pause", "Third finish", "First result 7 0 ", "First resume", "Third destroy"], TakeCalls());
    }

    [Fact]
    public void Going_to_a_waiting_screen_opens_it_afresh()
    {
        Open("Second", 1, isStacking: true);
        Open("Third", 2, isStacking: true);
        TakeCalls();
        Open("First", 3, isStacking: true);

        // The waiting "First" and everything above it are gone and a new "First" stands alone. No
        // result is delivered on the way, and finishing this one quits.
        Assert.Equal(["modules", "First"], Scenes.All.Select(static scene => scene.Name));
        Assert.DoesNotContain(TakeCalls(), static call => call.Contains("result", StringComparison.Ordinal));
        Current.Finish();
        _stage.Step(2);
        Assert.True(App.IsQuitting);
    }

    [Fact]
    public void Starting_over_ends_every_screen_and_starts_the_services_anew()
    {
        Open("Second", 1, isStacking: true);
        // The delay is due in the next frame, but the services are started anew before it can run.
        Runnable.Delay(static () => Calls.Add("late"), 0);
        TakeCalls();
        SceneBase.StartNewScene("Third");
        _stage.Step(5);

        // Screens end from the bottom up, the waiting one first. Only the first four calls are
        // compared, because those of "Third" follow.
        Assert.Equal(["First pause", "First finish", "Second pause", "Second finish"], TakeCalls()[..4]);
        Assert.Equal("Third", SceneBase.GetCurrent()!.GetSceneName());
        Assert.DoesNotContain("late", Calls);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Starting_over_wins_over_a_screen_that_is_leaving(bool isFinishing)
    {
        var fade = new TransitionAnimation.Fade();
        fade.SetDuration(0.1f);
        // Each round starts over at a different frame, from 0 to 7, so the request meets the
        // leaving screen before, during and after its fade. A round ends on "First", where the
        // next one begins.
        for (var frames = 0; frames < 8; frames++)
        {
            Open("Second", 1, isStacking: true);
            Current.SetExitAnimation(fade);
            if (isFinishing)
            {
                Current.Finish();
            }
            else
            {
                Current.StartScene("Third", null, 2);
            }

            _stage.Step(frames);
            // Kept from before the new start, to prove that a screen being closed can no longer
            // open another.
            var before = Current;
            SceneBase.StartNewScene("First");
            before.StartScene("Third", null, 3);
            _stage.Step(5);
            Assert.Equal((false, "First modules"), (App.IsQuitting, string.Join(' ', Scenes.All.Select(static scene => scene.Name))));
        }
    }

    [Fact]
    public void The_back_key_reaches_only_screens_that_want_it()
    {
        Open("Second", 1, isStacking: true);
        // Without EnableBackKey the key is ignored and the screen stays.
        Press(Key.Escape);
        Assert.Equal("Second", SceneBase.GetCurrent()!.GetSceneName());

        Current.EnableBackKey(true);
        Press(Key.Escape);
        Assert.Equal("First", SceneBase.GetCurrent()!.GetSceneName());
    }

    [Fact]
    public void A_screen_that_does_not_exist_leaves_the_player_where_he_is()
    {
        // A failed start must not leave the screen stuck in the middle of a change: the next one,
        // to "Second", has to work.
        Open("Nowhere", 1, isStacking: true);
        Assert.Equal("First", SceneBase.GetCurrent()!.GetSceneName());
        Open("Second", 1, isStacking: true);
        Assert.Equal("Second", SceneBase.GetCurrent()!.GetSceneName());
    }

    [Fact]
    public void A_screen_that_a_new_start_has_closed_does_not_finish_again()
    {
        TakeCalls();
        Current.Finish();
        // The new start arrives before any frame could carry out the finish. "First" may finish
        // only once, and the application must not quit although no other screen was open.
        SceneBase.StartNewScene("Second");
        _stage.Step(4);
        Assert.Single(Calls, "First finish");
        Assert.False(App.IsQuitting);
    }

    /// <summary>
    /// Null, a boolean, a text without a number and 99999999999, which is beyond the range of an
    /// int, all give the default of 101. The text "12" is read as 12.
    /// </summary>
    [Theory]
    [InlineData(null, 101)]
    [InlineData(12, 12)]
    [InlineData("12", 12)]
    [InlineData("a dozen", 101)]
    [InlineData("99999999999", 101)]
    [InlineData(true, 101)]
    public void An_intent_reads_numbers_also_from_texts(object? stored, int expected) =>
        Assert.Equal(expected, new SceneBase.Intent().Set("questId", stored).Get("questId", 101));

    private void Open(string name, int requestCode, bool isStacking)
    {
        // Whether a screen waits is decided by the one being left, so this has to be set before
        // StartScene.
        Current.AllowSceneStack(isStacking);
        Current.StartScene(name, null, requestCode);
        _stage.Step(3);
    }

    private void Press(Key key)
    {
        Controls.KeyDown(key);
        Controls.KeyUp(key);
        _stage.Step(2);
    }

    private static List<string> TakeCalls()
    {
        // Copied before the clearing, since the caller would otherwise get the emptied list.
        var calls = Calls.ToList();
        Calls.Clear();
        return calls;
    }

    private sealed class Recorder : SceneBase
    {
        protected override void onLoad(Action onComplete)
        {
            Note("load");
            base.onLoad(onComplete);
        }

        protected override void onCreate() => Note("create");

        protected override void onResume() => Note("resume");

        protected override void onPause() => Note("pause");

        protected override void onFinish() => Note("finish");

        protected override void onDestroy() => Note("destroy");

        protected override void onSceneResult(int requestCode, int resultCode, Intent? data) =>
            Note($"result {requestCode} {resultCode} {data?.Get("answer", 0)}");

        private void Note(string call) => Calls.Add($"{GetSceneName()} {call}");
    }
}
