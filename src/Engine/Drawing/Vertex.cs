using System.Numerics;
using System.Runtime.InteropServices;

namespace Quorvel.Engine.Drawing;

/// <summary>The one vertex format: world position, place in the texture, colour.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, Vector2 uv, Colour32 colour)
{
    /// <summary>Position in the world.</summary>
    public Vector3 Position = position;

    /// <summary>Place in the texture, 0 to 1, v downward as in the picture.</summary>
    public Vector2 Uv = uv;

    /// <summary>Multiplied with the texture.</summary>
    public Colour32 Colour = colour;
}
