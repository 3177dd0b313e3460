using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>Shows a picture in the world; 100 of its pixels are one unit.</summary>
public sealed class WorldSprite : WorldRenderer
{
    /// <summary>How many times its own width a picture goes on beyond either edge: enough for a window of 32:9.</summary>
    private const float MirroredWidths = 2;

    private Sprite? _sprite;
    private float _mirroredEdge;

    /// <summary>The picture; null shows nothing.</summary>
    public Sprite? Sprite
    {
        get => _sprite;
        set => ChangeCounter.Set(ref _sprite, value);
    }

    /// <summary>
    /// The part of the picture that goes on beyond either edge, to and fro as between two mirrors. It lets a painted land fill
    /// windows that are much wider than itself.
    /// </summary>
    public float MirroredEdge
    {
        get => _mirroredEdge;
        set => ChangeCounter.Set(ref _mirroredEdge, value);
    }

    internal override void Write(DrawPass pass, in CameraView view)
    {
        if (_sprite is null)
        {
            return;
        }

        var (place, uv) = (_sprite.Place, _sprite.Uv);
        AddStrip(pass, _sprite, (place.X, place.Max.X), (uv.X, uv.Z));
        if (_mirroredEdge <= 0)
        {
            return;
        }

        var (width, part) = (place.Width * _mirroredEdge, (uv.Z - uv.X) * _mirroredEdge);
        for (var i = 0; i * _mirroredEdge < MirroredWidths; i++)
        {
            // Every other strip shows the edge as it is.
            var (near, far) = i % 2 == 0 ? (0f, part) : (part, 0f);
            var (start, end) = (i * width, (i + 1) * width);
            AddStrip(pass, _sprite, (place.X - end, place.X - start), (uv.X + far, uv.X + near));
            AddStrip(pass, _sprite, (place.Max.X + start, place.Max.X + end), (uv.Z - near, uv.Z - far));
        }
    }

    /// <summary>Adds what lies between two places of the sprite's own, with the columns of the texture that it shows there.</summary>
    private void AddStrip(DrawPass pass, Sprite sprite, (float Left, float Right) x, (float Left, float Right) u)
    {
        var (place, uv, colour, toWorld) = (sprite.Place, sprite.Uv, new Colour32(Colour), Transform.LocalToWorld);
        var topLeft = new Vertex(Vector3.Transform(new(x.Left, place.Max.Y, 0), toWorld), new(u.Left, uv.Y), colour);
        var topRight = new Vertex(Vector3.Transform(new(x.Right, place.Max.Y, 0), toWorld), new(u.Right, uv.Y), colour);
        var bottomRight = new Vertex(Vector3.Transform(new(x.Right, place.Y, 0), toWorld), new(u.Right, uv.W), colour);
        var bottomLeft = new Vertex(Vector3.Transform(new(x.Left, place.Y, 0), toWorld), new(u.Left, uv.W), colour);
        pass.Add([topLeft, topRight, bottomRight, bottomRight, bottomLeft, topLeft], Command(sprite.Texture));
    }
}
