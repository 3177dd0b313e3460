using System.Numerics;
using Microsoft.Extensions.Time.Testing;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Framework;

/// <summary>The engine with an empty canvas, for views and screens that a test makes in code.</summary>
internal sealed class Stage : IDisposable
{
    private const float FrameSeconds = 1f / 30;

    private readonly List<string> _faults = [];
    private readonly FakeTimeProvider _time = new();

    public Stage()
    {
        UnixTime.TimeProvider = _time;
        GameLog.Written += record =>
        {
            if (record.Level == LogLevel.Exception)
            {
                _faults.Add($"{record.Message}\n{record.StackTrace}");
            }
        };
        Scenes.Register(SceneBase.RESIDENT_SCENE_NAME, static () =>
        {
            var services = new SceneObject("Services");
            services.Add<Runnable>();
            return [services];
        });
        Scenes.AddEmpty("stage");
        Canvas = new SceneObject("Canvas", rect: true);
        Canvas.Add<UiCanvas>();
        Canvas.Add<EventSystem>();
        Step();
    }

    public SceneObject Canvas { get; }

    /// <summary>Names a scene that holds one screen with an empty content.</summary>
    public static void AddScreen<T>(string name) where T : SceneBase, new() => Scenes.Register(name, static () =>
    {
        var canvas = new SceneObject("Canvas", rect: true);
        canvas.Add<UiCanvas>();
        new SceneObject("Content", rect: true).Transform.SetParent(canvas.Transform, false);
        var script = new SceneObject("script");
        script.Add<T>();
        var events = new SceneObject("EventSystem");
        events.Add<EventSystem>();
        return [canvas, script, events];
    });

    /// <summary>The whole client without a server, at rest on such a screen.</summary>
    public static HeadlessHost HostAt<T>(string name) where T : SceneBase, new()
    {
        AddScreen<T>(name);
        var host = new HeadlessHost(name);
        host.Advance(0.5f);
        return host;
    }

    public static HeadlessHost EmptyHost() => HostAt<EmptyScreen>("Empty");

    /// <summary>A new UI object on the canvas.</summary>
    public SceneObject Add(string name, float width = 100, float height = 100)
    {
        var item = new SceneObject(name, rect: true);
        item.Transform.SetParent(Canvas.Transform, false);
        item.UseRect().SizeDelta = new(width, height);
        return item;
    }

    public void Step(int frames = 1)
    {
        for (; frames > 0; frames--)
        {
            _time.Advance(TimeSpan.FromSeconds(FrameSeconds));
            FrameLoop.Step(FrameSeconds);
        }
    }

    /// <summary>Presses, moves evenly and lets go; the clock of the game's own time runs with the frames.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames)
    {
        PointerDispatcher.Down(0, from);
        Step();
        for (var i = 1; i <= frames; i++)
        {
            PointerDispatcher.Move(0, Vector2.Lerp(from, to, (float)i / frames));
            Step();
        }

        PointerDispatcher.Up(0, to);
        Step();
    }

    public void Click(Vector2 point) => Drag(point, point, 0);

    public void Dispose()
    {
        EngineState.Reset();
        GameState.Reset();
        Assert.Empty(_faults);
    }
}
