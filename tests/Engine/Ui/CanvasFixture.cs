using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Support;

namespace Quorvel.EngineTests.Ui;

/// <summary>One overlay canvas of 1000 × 1000 units on a screen of as many pixels; places count from the lower left.</summary>
public abstract class CanvasFixture : IDisposable
{
    private readonly List<LogRecord> _faults = [];

    protected CanvasFixture()
    {
        GameLog.Written += record => _faults.Add(record);
        Display.Resize(1000, 1000, 400);
        Scenes.AddEmpty("test");
        new SceneObject("EventSystem").Add<EventSystem>();
        Canvas = new SceneObject("Canvas", rect: true).Add<UiCanvas>();
    }

    protected UiCanvas Canvas { get; }

    public void Dispose()
    {
        EngineState.Reset();
        Assert.Empty(_faults);
        GC.SuppressFinalize(this);
    }

    protected static void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            FrameLoop.Step(1 / 30f);
        }
    }

    protected T Add<T>(float x, float y, float width, float height, Component? parent = null) where T : Component, new()
    {
        var item = new SceneObject(typeof(T).Name, rect: true);
        item.Transform.SetParent((parent ?? Canvas).Transform, false);
        var rect = item.UseRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (rect.AnchoredPosition, rect.SizeDelta) = (new(x, y), new(width, height));
        return item.Add<T>();
    }

    /// <summary>The colour of a pixel of the last frame, counted from the lower left.</summary>
    protected static Colour32 Pixel(int x, int y) => Screen.Pixel(x, y);
}
