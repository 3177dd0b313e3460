/*
 * Drives a small scene through HeadlessHost by clicking, reading text and advancing frames. Open
 * registers a stage with one button and its label and starts a host on it, which each test
 * disposes. What happens is recorded in _calls, and the tests compare that list with what they
 * expect.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Support;

namespace Quorvel.DesktopTests.Support;

public sealed class HeadlessHostTests
{
    private readonly List<string> _calls = [];

    [Fact]
    public void Things_are_clicked_by_name_or_text_unless_something_lies_over_them()
    {
        using var host = Open();
        host.Click("BtnPositive");
        host.Click("はい");
        Assert.Equal(["clicked", "clicked"], _calls);
        Assert.True(host.Sees("は"));
        Assert.Equal("はい", host.Text("BtnPositive"));

        // Added to the canvas after the button and just as large, so it covers the button and its
        // label.
        var blind = Add(Scenes.Active!.FindRoot("Canvas")!, "Blind");
        blind.Add<ImageGraphic>();
        host.Advance(0);
        Assert.Contains("Blind lies over it", Assert.Throws<InvalidOperationException>(() => host.Click("はい")).Message);
        // The message for a text that is not found also names the text that is there.
        Assert.Contains("はい", Assert.Throws<InvalidOperationException>(() => host.Click("いいえ")).Message);
    }

    [Fact]
    public void Frames_wait_for_outside_work_and_faults_end_the_test()
    {
        using var host = Open();
        OutsideWork.Run(
            () =>
            {
                Thread.Sleep(50);
                return 1;
            },
            _ => _calls.Add("answer"));
        // Advancing by no time still waits the 50 ms for the work and delivers its answer, so the
        // test needs no polling.
        host.Advance(0);
        Assert.Equal(["answer"], _calls);

        OutsideWork.Post(static () => throw new InvalidTimeZoneException());
        Assert.Throws<InvalidTimeZoneException>(() => host.Advance(0));
    }

    private HeadlessHost Open()
    {
        Scenes.Register("Stage", () =>
        {
            new SceneObject("EventSystem").Add<EventSystem>();
            var canvas = new SceneObject("Canvas", rect: true);
            canvas.Add<UiCanvas>();
            var button = Add(canvas, "BtnPositive");
            button.Add<ImageGraphic>();
            button.Add<ButtonControl>().Clicked = () => _calls.Add("clicked");
            Add(button, "Text").Add<TextGraphic>().Text = "はい";
            return [canvas];
        });
        return new("Stage");
    }

    private static SceneObject Add(SceneObject parent, string name)
    {
        var item = new SceneObject(name, rect: true);
        item.Transform.SetParent(parent.Transform, false);
        item.UseRect().SizeDelta = new Vector2(300);
        return item;
    }
}
