using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>Shows a mesh in the world, lit from the upper left. Opaque ones hide what lies behind them.</summary>
public sealed class WorldMesh : WorldRenderer
{
    // How directly a surface must face the light to keep its full colours: what faces the viewer does.
    private const float FullLight = 0.5f;

    private static readonly Vector3 TowardsLight = Vector3.Normalize(new(-0.5f, 1, -0.8f));
    private static Vertex[] Scratch = new Vertex[64];

    private Mesh? _mesh;
    private Sprite? _sprite;
    private float _shade = 0.4f;
    private Colour? _foot;

    /// <summary>The shape; templates also write simple ones as <see cref="MeshShapes"/> tells.</summary>
    public Mesh? Mesh
    {
        get => _mesh;
        set => ChangeCounter.Set(ref _mesh, value);
    }

    /// <summary>The picture on the surface; the material's texture wins.</summary>
    public Sprite? Sprite
    {
        get => _sprite;
        set => ChangeCounter.Set(ref _sprite, value);
    }

    /// <summary>How dark surfaces get that face away from the light, 0 to 1.</summary>
    public float Shade
    {
        get => _shade;
        set => ChangeCounter.Set(ref _shade, value);
    }

    /// <summary>What the colour turns into towards the lower end of each face; null keeps it.</summary>
    public Colour? Foot
    {
        get => _foot;
        set => ChangeCounter.Set(ref _foot, value);
    }

    internal override bool IsSolid => Look is null or { DepthTest: true, Blend: Blend.Normal, Tint.A: 1 };

    internal override void Write(DrawPass pass, in CameraView view)
    {
        if (_mesh is not { Triangles.Length: > 0 } mesh)
        {
            return;
        }

        var corners = Place(mesh);
        var target = pass.Add(mesh.Triangles.Length, Command(_sprite?.Texture ?? Texture.White));
        // A mirrored mesh would show its inside.
        var isMirrored = Transform.LocalToWorld.GetDeterminant() < 0;
        for (var i = 0; i < target.Length; i++)
        {
            target[isMirrored ? target.Length - 1 - i : i] = corners[mesh.Triangles[i]];
        }
    }

    private protected override Material MakePlain() => new(Object.Name) { DepthTest = true, OneSided = true };

    private Span<Vertex> Place(Mesh mesh)
    {
        if (Scratch.Length < mesh.Vertices.Length)
        {
            Scratch = new Vertex[mesh.Vertices.Length];
        }

        var (toWorld, tint) = (Transform.LocalToWorld, Colour);
        var uv = Look?.Texture is null && _sprite is not null ? _sprite.Uv : new(0, 0, 1, 1);
        for (var i = 0; i < mesh.Vertices.Length; i++)
        {
            var place = mesh.Uv.Length > 0 ? mesh.Uv[i] : default;
            var colour = _foot is { } foot ? Colour.Mix(tint, foot.WithAlpha(tint.A), place.Y) : tint;
            colour = mesh.Normals.Length > 0 ? Lit(colour, Vector3.TransformNormal(mesh.Normals[i], toWorld)) : colour;
            Scratch[i] = new(Vector3.Transform(mesh.Vertices[i], toWorld),
                new(float.Lerp(uv.X, uv.Z, place.X), float.Lerp(uv.Y, uv.W, place.Y)),
                mesh.Colours.Length > 0 ? mesh.Colours[i] * new Colour32(colour) : new(colour));
        }

        return Scratch.AsSpan(0, mesh.Vertices.Length);
    }

    private Colour Lit(Colour colour, Vector3 normal)
    {
        var facing = Vector3.Dot(Vector3.Normalize(normal), TowardsLight);
        var light = 1 - (_shade * Math.Max(0, FullLight - facing) / (1 + FullLight));
        return new(colour.R * light, colour.G * light, colour.B * light, colour.A);
    }
}
