/*
 * Turns a sprite into two world-space triangles and hands them to the draw pass, with a command
 * that the base class builds from the material and the sprite's texture.
 */
using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>Shows a picture in the world; 100 of its pixels are one unit.</summary>
public sealed class WorldSprite : WorldRenderer
{
    private Sprite? _sprite;

    /// <summary>The picture; null shows nothing.</summary>
    public Sprite? Sprite
    {
        get => _sprite;
        set => ChangeCounter.Set(ref _sprite, value);
    }

    internal override void Write(DrawPass pass, in CameraView view)
    {
        if (_sprite is null)
        {
            return;
        }

        var (place, uv, colour, toWorld) = (_sprite.Place, _sprite.Uv, new Colour32(Colour), Transform.LocalToWorld);
        // The upper edge, Max.Y, takes the UV's Y and the lower edge its W; swapping them would
        // turn the picture upside down.
        var topLeft = new Vertex(Vector3.Transform(new(place.X, place.Max.Y, 0), toWorld), new(uv.X, uv.Y), colour);
        var topRight = new Vertex(Vector3.Transform(new(place.Max, 0), toWorld), new(uv.Z, uv.Y), colour);
        var bottomRight = new Vertex(Vector3.Transform(new(place.Max.X, place.Y, 0), toWorld), new(uv.Z, uv.W), colour);
        var bottomLeft = new Vertex(Vector3.Transform(new(place.Min, 0), toWorld), new(uv.X, uv.W), colour);
        // Both triangles share the diagonal from top left to bottom right and run the same way
        // round, which matters for materials drawn one-sided.
        pass.Add([topLeft, topRight, bottomRight, bottomRight, bottomLeft, topLeft], Command(_sprite.Texture));
    }
}
