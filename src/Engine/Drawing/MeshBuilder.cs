/*
 * Gathers corners and triangle indices for simple solids and copies them into a mesh at the end.
 * The Add methods may be called one after another before ToMesh, since each appends its own
 * corners and counts indices from where the lists stood. Faces and pillows place their corners
 * directly, while walls and turned shapes give AddStrip a function that yields one column of a
 * band at a time.
 */
using System.Numerics;

namespace Quorvel.Engine.Drawing;

/// <summary>Puts solids together from faces and walls. Fronts look towards -z.</summary>
internal sealed class MeshBuilder
{
    private const int TurnedSides = 32;
    private const int WideTurnedSides = 80;
    private const float WideRadius = 2;
    private const int PillowRows = 10;

    /// <summary>
    /// Positions, normals and texture places run in parallel, so one index names a corner in all
    /// three; AddCorner keeps them equally long.
    /// </summary>
    private readonly List<Vector3> _vertices = [];
    private readonly List<Vector3> _normals = [];
    private readonly List<Vector2> _uv = [];
    private readonly List<int> _triangles = [];

    public Mesh ToMesh(string name) => new(name)
    {
        Vertices = [.. _vertices],
        Normals = [.. _normals],
        Uv = [.. _uv],
        Triangles = [.. _triangles],
    };

    /// <summary>Front, walls and back.</summary>
    public void AddBlock(ShapeOutline outline, float depth)
    {
        // Faces and walls share no corners: each needs its own normal at the common edge, which
        // keeps the edge sharp.
        AddFace(outline, -depth / 2);
        AddWalls(outline, depth);
        AddFace(outline, depth / 2, isBack: true);
    }

    /// <summary>A flat face that shows one picture, upright for whoever looks at it.</summary>
    public void AddFace(ShapeOutline outline, float z, bool isBack = false)
    {
        // The face is a fan around the origin, so the outline must surround the origin and each of
        // its points must be visible from there.
        var first = _vertices.Count;
        Add(Vector2.Zero);
        foreach (var (point, _) in outline.Sides.SelectMany(static side => side))
        {
            Add(point);
        }

        var last = _vertices.Count - 1;
        for (var i = first + 1; i <= last; i++)
        {
            // The last point joins the first one after the centre. Points where sides meet occur
            // twice and give triangles without area: a sharp rectangle has 8 points and 8
            // triangles, 4 of them empty.
            AddTriangle(first, i, i == last ? first + 1 : i + 1, isBack);
        }

        void Add(Vector2 point)
        {
            var place = point / outline.Size;
            // Seen from behind, +x lies on the left, so u is mirrored: the right edge has u = 1 in
            // front and 0 at the back.
            AddCorner(new(point, z), isBack ? Vector3.UnitZ : -Vector3.UnitZ, new(0.5f + (isBack ? -place.X : place.X), 0.5f - place.Y));
        }
    }

    /// <summary>The walls of an outline, each with the whole picture, its top at the front.</summary>
    public void AddWalls(ShapeOutline outline, float depth)
    {
        foreach (var side in outline.Sides)
        {
            AddStrip(side.Length, i =>
            {
                // Read from the end, because a side that runs clockwise seen from the front goes
                // right to left seen from outside with its front edge on top.
                var (point, outward) = side[^(i + 1)];
                return (new(point, -depth / 2), new(point, depth / 2), new(outward, 0));
            });
        }
    }

    /// <summary>What a lathe makes of a line of radius and height, from the top down, about the y axis.</summary>
    public void AddTurned(Vector2[] profile)
    {
        // Only wide shapes would show their corners.
        var sides = profile.Max(static point => point.X) > WideRadius ? WideTurnedSides : TurnedSides;
        for (var i = 1; i < profile.Length; i++)
        {
            var (upper, lower) = (profile[i - 1], profile[i]);
            // The line downward, turned a quarter to point outward: (0.8, 0.5) to (1, 0) gives
            // (0.5, 0.2), about (0.93, 0.37) at length 1. Neighbouring points must differ, or
            // there is no direction to normalise.
            var slope = Vector2.Normalize(new(upper.Y - lower.Y, lower.X - upper.X));
            // One column more than there are sides: the last lies on the first but has u = 1, so
            // the picture closes at the seam.
            AddStrip(sides + 1, side =>
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * side / sides);
                Vector3 At(Vector2 point) => new(-point.X * cos, point.Y, -point.X * sin);
                return (At(upper), At(lower), At(slope));
            });
        }
    }

    /// <summary>A sheet that bulges towards the viewer and is flat at its edges.</summary>
    public void AddPillow(Vector2 size, float bulge)
    {
        for (var row = 0; row <= PillowRows; row++)
        {
            for (var column = 0; column <= PillowRows; column++)
            {
                var place = (new Vector2(column, -row) / PillowRows) - new Vector2(0.5f, -0.5f);
                var (x, y) = (Bulge(place.X), Bulge(place.Y));
                // The normal holds the slopes of z along x and y, with -1 for z, so it leans away
                // from the middle and faces the viewer.
                AddCorner(new(place * size, -bulge * x.Height * y.Height),
                    Vector3.Normalize(new(-bulge * x.Slope * y.Height / size.X, -bulge * y.Slope * x.Height / size.Y, -1)),
                    new(place.X + 0.5f, 0.5f - place.Y));
                if (row > 0 && column > 0)
                {
                    // A row has PillowRows + 1 corners, so the corner above lies 11 places back:
                    // at row 1, column 1 these are 12 and 1.
                    var (lower, upper) = (_vertices.Count - 1, _vertices.Count - 2 - PillowRows);
                    AddTriangle(upper - 1, upper, lower);
                    AddTriangle(lower, lower - 1, upper - 1);
                }
            }
        }

        static (float Height, float Slope) Bulge(float place)
        {
            var x = place * 2;
            // The slope is the derivative by place, not by x: place 0.3 gives x = 0.6, height 0.87
            // and slope -1.73.
            return (1 - (x * x * x * x), -8 * x * x * x);
        }
    }

    /// <summary>A band from left to right as seen from outside.</summary>
    private void AddStrip(int count, Func<int, (Vector3 Top, Vector3 Bottom, Vector3 Normal)> corner)
    {
        var first = _vertices.Count;
        for (var i = 0; i < count; i++)
        {
            var (top, bottom, normal) = corner(i);
            // Needs at least two columns, as one would divide zero by zero.
            var u = i / (count - 1f);
            AddCorner(top, normal, new(u, 0));
            AddCorner(bottom, normal, new(u, 1));
            if (i > 0)
            {
                // Tops have even offsets and bottoms odd ones; for i = 1 the triangles are 0, 2, 3
                // and 3, 1, 0, counted from first.
                var left = first + (i * 2) - 2;
                AddTriangle(left, left + 2, left + 3);
                AddTriangle(left + 3, left + 1, left);
            }
        }
    }

    private void AddCorner(Vector3 position, Vector3 normal, Vector2 uv)
    {
        _vertices.Add(position);
        _normals.Add(normal);
        _uv.Add(uv);
    }

    /// <summary>
    /// Swapping two corners turns the winding round, so a back face has its front towards +z.
    /// </summary>
    private void AddTriangle(int a, int b, int c, bool isBack = false) =>
        _triangles.AddRange(isBack ? [a, c, b] : [a, b, c]);
}
