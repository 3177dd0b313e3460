using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;

namespace Quorvel.Engine.Drawing;

/// <summary>
/// Simple solids by name and measures, as templates write them: "plate 4 5.6 0.3" is a flat sheet with round corners,
/// "box 1 1 0.4", "walls 1 1 0.4" a box without front and back, "arch 2 1 1" half a barrel,
/// "pillow 4 5 0.6" a sheet that bulges towards the viewer, and "turned 0.8 0.5, 1 0" what a lathe makes of pairs of radius
/// and height, from the top down. Equal shapes are one mesh.
/// </summary>
public static class MeshShapes
{
    private static readonly ConcurrentDictionary<string, Mesh> Known = new();

    /// <summary>The mesh that a text describes; null when it names no shape. Wrong measures throw a <see cref="FormatException"/>.</summary>
    public static Mesh? Find(string text)
    {
        var space = text.IndexOf(' ', StringComparison.Ordinal);
        return space > 0 && text[..space] is "plate" or "box" or "walls" or "arch" or "pillow" or "turned"
            ? Known.GetOrAdd(text, key => Make(key[..space], Numbers(key[(space + 1)..]), key))
            : null;
    }

    private static Mesh Make(string kind, float[] n, string text)
    {
        var mesh = new MeshBuilder();
        switch (kind, n.Length)
        {
            case ("plate", 2 or 3):
                mesh.AddFace(ShapeOutline.Rounded(new(n[0], n[1]), Round(n, 2)), 0);
                break;
            case ("box", 3 or 4):
                mesh.AddBlock(ShapeOutline.Rounded(new(n[0], n[1]), Round(n, 3)), n[2]);
                break;
            case ("walls", 3 or 4):
                mesh.AddWalls(ShapeOutline.Rounded(new(n[0], n[1]), Round(n, 3)), n[2]);
                break;
            case ("arch", 3):
                mesh.AddBlock(ShapeOutline.Arch(new(n[0], n[1])), n[2]);
                break;
            case ("pillow", 3):
                mesh.AddPillow(new(n[0], n[1]), n[2]);
                break;
            case ("turned", >= 4) when n.Length % 2 == 0:
                mesh.AddTurned([.. n.Chunk(2).Select(static pair => new Vector2(pair[0], pair[1]))]);
                break;
            default:
                throw new FormatException($"\"{text}\" has not the measures of a {kind}.");
        }

        return mesh.ToMesh(text);
    }

    private static float Round(float[] measures, int index) => measures.Length > index ? measures[index] : 0;

    private static float[] Numbers(string text) =>
        [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(static word =>
            float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"{word} is no number."))];
}
