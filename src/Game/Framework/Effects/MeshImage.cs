/*
 * Turns a mesh into a plain list of canvas triangles: Fill follows the triangle indices, stretches
 * each vertex to the rectangle and tints it with the graphic's colour.
 */
using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Draws a mesh in a rectangle of a canvas, as wide and high as the rectangle.</summary>
[Vocabulary]
public sealed class MeshImage : Graphic
{
    public Mesh? mesh;
    public Texture? texture;
    public Vector2 uvOffset;

    public override Texture MainTexture => texture ?? base.MainTexture;

    protected override void Fill(List<UiVertex> vertices)
    {
        if (mesh is null)
        {
            return;
        }

        var (min, max) = mesh.Bounds;
        var size = Rect.SizeDelta;
        // A mesh 2 wide in a rectangle 100 wide gets 50 for x. Scaling is about the mesh's own
        // origin, and depth stays.
        var scale = new Vector3(Ratio(size.X, max.X - min.X), Ratio(size.Y, max.Y - min.Y), 1);
        foreach (var index in mesh.Triangles)
        {
            vertices.Add(UiVertex.Plain with
            {
                Position = mesh.Vertices[index] * scale,
                Colour = new(Colour * (mesh.Colours.Length > 0 ? mesh.Colours[index].ToColour() : Colour.White)),
                Uv = mesh.Uv.Length > 0 ? mesh.Uv[index] + uvOffset : Vector2.Zero,
            });
        }
    }

    /// <summary>
    /// A mesh with no extent along an axis keeps 1 instead of dividing by zero.
    /// </summary>
    private static float Ratio(float size, float of) => of > 0 ? size / of : 1;
}
