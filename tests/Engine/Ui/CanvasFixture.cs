using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Ui;

namespace Quorvel.EngineTests.Ui;

/// <summary>One overlay canvas of 1000 × 1000 units on a screen of as many pixels; places count from the lower left.</summary>
public abstract class CanvasFixture : EngineFixture
{
    protected CanvasFixture()
    {
        Canvas = new SceneObject("Canvas", rect: true).Add<UiCanvas>();
    }

    protected UiCanvas Canvas { get; }

    protected T Add<T>(float x, float y, float width, float height, Component? parent = null) where T : Component, new()
    {
        var item = new SceneObject(typeof(T).Name, rect: true);
        item.Transform.SetParent((parent ?? Canvas).Transform, false);
        var rect = item.UseRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (rect.AnchoredPosition, rect.SizeDelta) = (new(x, y), new(width, height));
        return item.Add<T>();
    }
}
