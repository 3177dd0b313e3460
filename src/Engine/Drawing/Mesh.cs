using System.Numerics;

namespace Quorvel.Engine.Drawing;

/// <summary>Triangles in the space of the object that shows them.</summary>
public sealed class Mesh(string name) : IAsset
{
    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>Corner positions.</summary>
    public Vector3[] Vertices { get; set; } = [];

    /// <summary>Places in the texture, v downward; empty when the mesh has none.</summary>
    public Vector2[] Uv { get; set; } = [];

    /// <summary>Corner colours; empty for white.</summary>
    public Colour32[] Colours { get; set; } = [];

    /// <summary>The surface's direction at each corner, for light; empty for a mesh that is evenly lit.</summary>
    public Vector3[] Normals { get; set; } = [];

    /// <summary>Three indices a triangle, clockwise as seen from the front.</summary>
    public int[] Triangles { get; set; } = [];

    /// <summary>The smallest box around all corners: its lower and upper corner.</summary>
    public (Vector3 Min, Vector3 Max) Bounds
    {
        get
        {
            if (Vertices.Length == 0)
            {
                return default;
            }

            var (min, max) = (Vertices[0], Vertices[0]);
            foreach (var vertex in Vertices)
            {
                (min, max) = (Vector3.Min(min, vertex), Vector3.Max(max, vertex));
            }

            return (min, max);
        }
    }
}
