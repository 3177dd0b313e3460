using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Engine.Drawing;

/// <summary>
/// Names pictures before they are drawn, for a show that must not falter when they come up. While it runs, the window fetches
/// them in frames that have nothing else to fetch, and keeps them.
/// </summary>
public sealed class PicturesAhead : Behaviour
{
    [NotCopied]
    private List<PackedTexture> _pictures = [];

    /// <summary>How often their sides are halved. A frame that needs one larger shows this copy until the sharper one has come.</summary>
    public int Halvings { get; set; }

    /// <summary>The pictures, the most pressing first.</summary>
    public IReadOnlyList<PackedTexture> Pictures => _pictures;

    /// <summary>Expects the pictures that these objects and all below them have now, shown or not, in this order and no others.</summary>
    public void Expect(params IEnumerable<SceneObject> objects) => _pictures =
        [.. objects.SelectMany(static item => item.FindAllBelow<Component>()).Select(PictureOf).OfType<PackedTexture>().Distinct()];

    /// <inheritdoc/>
    protected override void OnEnabled() => FrameDrawing.Ahead.Add(this);

    /// <inheritdoc/>
    protected override void OnDisabled() => FrameDrawing.Ahead.Remove(this);

    private static Texture? PictureOf(Component component) => component switch
    {
        Graphic graphic => graphic.MainTexture,
        WorldSprite sprite => sprite.Sprite?.Texture,
        WorldMesh mesh => mesh.Sprite?.Texture,
        ParticleRenderer particles => particles.Sprite?.Texture,
        _ => null,
    };
}
