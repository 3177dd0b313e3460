using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Puts one ring of copies around a text or picture.</summary>
public sealed class Outline : OutlineEffect
{
    public Colour effectColor = Colour.Black.WithAlpha(0.5f);
    public float effectRadius = 1;
    public int effectDivision = 8;

    public override void ModifyVertices(List<UiVertex> vertices) =>
        AddRing(vertices, vertices.Count, effectColor, effectRadius, effectDivision);
}
