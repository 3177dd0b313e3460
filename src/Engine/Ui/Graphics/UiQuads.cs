using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>Builds quads in the corner order that mesh effects expect.</summary>
public static class UiQuads
{
    /// <summary>Adds a rectangle; <paramref name="uv"/> is left, top, right, bottom in the texture.</summary>
    public static void AddQuad(this List<UiVertex> vertices, Rectangle place, Vector4 uv, Colour32 colour)
    {
        var topLeft = Corner(place.X, place.Y + place.Height, uv.X, uv.Y, colour);
        var topRight = Corner(place.X + place.Width, place.Y + place.Height, uv.Z, uv.Y, colour);
        var bottomRight = Corner(place.X + place.Width, place.Y, uv.Z, uv.W, colour);
        var bottomLeft = Corner(place.X, place.Y, uv.X, uv.W, colour);
        vertices.AddQuad(topLeft, topRight, bottomRight, bottomLeft);
    }

    /// <summary>Adds a quad by its corners, clockwise from the top left.</summary>
    public static void AddQuad(this List<UiVertex> vertices, in UiVertex topLeft, in UiVertex topRight,
        in UiVertex bottomRight, in UiVertex bottomLeft)
    {
        vertices.Add(topLeft);
        vertices.Add(topRight);
        vertices.Add(bottomRight);
        vertices.Add(bottomRight);
        vertices.Add(bottomLeft);
        vertices.Add(topLeft);
    }

    internal static UiVertex Corner(float x, float y, float u, float v, Colour32 colour) =>
        UiVertex.Plain with { Position = new(x, y, 0), Uv = new(u, v), Colour = colour };
}
