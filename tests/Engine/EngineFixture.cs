using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Support;

namespace Quorvel.EngineTests;

/// <summary>An empty scene that takes pointers, on a screen of 1000 × 1000 pixels. What is logged and not looked at is a fault.</summary>
public abstract class EngineFixture : IDisposable
{
    private readonly List<string> _log = [];

    protected EngineFixture()
    {
        GameLog.Written += record => _log.Add(record.Message);
        Display.Resize(1000, 1000, 400);
        Scenes.AddEmpty("test");
        new SceneObject("EventSystem").Add<EventSystem>();
    }

    public void Dispose()
    {
        EngineState.Reset();
        Assert.Empty(_log);
        GC.SuppressFinalize(this);
    }

    /// <summary>What was logged since the last look.</summary>
    protected string[] TakeLog()
    {
        string[] taken = [.. _log];
        _log.Clear();
        return taken;
    }

    protected static void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            FrameLoop.Step(1 / 30f);
        }
    }

    /// <summary>Runs frames, each once all work on other threads has answered.</summary>
    internal static void FramesWithAnswers(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            Assert.True(OutsideWork.WaitForAnswers(0, TimeSpan.FromSeconds(10)));
            Frames();
        }
    }

    /// <summary>The colour of a pixel of the last frame, counted from the lower left.</summary>
    protected static Colour32 Pixel(int x, int y) => Screen.Pixel(x, y);
}
