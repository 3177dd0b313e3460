using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Game.Shop;

/// <summary>Opens a camera that its canvas carries just so far that it sees the whole canvas, whatever the window's shape.</summary>
public sealed class FramesCanvas : Behaviour
{
    protected override void OnLateFrame()
    {
        if (FindInParents<UiCanvas>()?.Transform is RectTransform canvas && Get<WorldCamera>() is { } camera)
        {
            camera.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan2(canvas.Size.Y / 2, -Transform.LocalPosition.Z));
        }
    }
}
