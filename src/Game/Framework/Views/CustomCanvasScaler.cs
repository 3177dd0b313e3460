using System.Numerics;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Fits the portrait layout of 1080 x 1920 to the screen: its width on tall screens, its height on wide ones.</summary>
public sealed class CustomCanvasScaler : UiCanvasScaler
{
    private const float maxAspect = 40f / 63;

    public CustomCanvasScaler()
    {
        Scaling = CanvasScaling.WithScreen;
        ReferenceResolution = new(1080, 1920);
    }

    protected override float ScaleFor(Vector2 screen)
    {
        Match = screen.X / screen.Y <= maxAspect ? 0 : 1;
        return base.ScaleFor(screen);
    }
}
