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
        // The content comes with the screen's class: a bare scene, as in a picture of it, has none.
        if (Object.Get<ScrollRect>()!.Content is { } content)
        {
            var veil = content.Object.Add<ImageGraphic>();
            veil.Sprite = AssetManager.Load<Sprite>("art/ui/veil");
            veil.Kind = ImageKind.Sliced;
            veil.CatchesPointers = false;
        }
    }
}
