using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>An area on a canvas that catches touches and shows nothing.</summary>
public sealed class CanvasCollier : Graphic
{
    protected override void Fill(List<UiVertex> vertices)
    {
    }
}
