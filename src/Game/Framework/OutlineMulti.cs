using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Puts several rings of copies around a text or picture; the first one lies right under it.</summary>
public sealed class OutlineMulti : OutlineEffect
{
    public List<OutlineParam> outlines = [];

    public override void ModifyVertices(List<UiVertex> vertices)
    {
        var graphicVertices = vertices.Count;
        for (var i = outlines.Count - 1; i >= 0; i--)
        {
            AddRing(vertices, graphicVertices, outlines[i]);
        }
    }

    /// <summary>Copies at one distance from the graphic, evenly around it.</summary>
    public record struct OutlineParam(Colour effectColor, float effectRadius = 1, int effectDivision = 8);
}
