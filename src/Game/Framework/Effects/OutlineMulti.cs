using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>
/// Puts several rings of copies around a text or picture; the first one lies right under it. A ring without a radius or
/// division of its own takes the last one named.
/// </summary>
public sealed class OutlineMulti : OutlineEffect
{
    public Colour[] effectColor = [];
    public float[] effectRadius = [1];
    public int[] effectDivision = [8];

    public override void ModifyVertices(List<UiVertex> vertices)
    {
        var graphicVertices = vertices.Count;
        for (var i = effectColor.Length - 1; i >= 0; i--)
        {
            AddRing(vertices, graphicVertices, effectColor[i], At(effectRadius, i), At(effectDivision, i));
        }
    }

    private static T At<T>(T[] values, int index) => values[Math.Min(index, values.Length - 1)];
}
