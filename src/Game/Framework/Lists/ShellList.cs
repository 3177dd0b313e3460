using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>
/// A list between header and footer of the home screens. It reaches under the footer, so it leaves room behind its last row,
/// and night lies behind its rows, lest slices of the scenery show between them.
/// </summary>
public sealed class ShellList : Behaviour
{
    /// <summary>Room before the first row, for marks that rise above it.</summary>
    public float StartRoom { get; set; }

    public float EndRoom { get; set; } = 40;

    protected override void OnStart()
    {
        var veil = Object.Get<ScrollRect>()!.Content!.Object.Add<ImageGraphic>();
        (veil.Sprite, veil.Kind, veil.CatchesPointers) = (AssetManager.Load<Sprite>("art/ui/veil"), ImageKind.Sliced, false);
    }
}
