using Quorvel.Engine;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

/// <summary>The engine with an empty canvas, for views and screens that a test makes in code.</summary>
internal sealed class Stage : IDisposable
{
    private const float FrameSeconds = 1f / 30;

    private readonly List<string> _faults = [];

    public Stage()
    {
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
        return [canvas, script];
    });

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
            FrameLoop.Step(FrameSeconds);
        }
    }

    public void Dispose()
    {
        EngineState.Reset();
        GameState.Reset();
        Assert.Empty(_faults);
    }
}
