using Quorvel.Engine.Drawing;

namespace Quorvel.Game.Framework;

/// <summary>The colours that code chooses from for an object, so that they keep their names in the template.</summary>
public sealed class Palette : Behaviour
{
    public Colour[] colours = [];

    public static Colour Of(View view, int index) =>
        (view.content.Get<Palette>() ?? throw new InvalidOperationException($"{view} has no palette.")).colours[index];

    /// <summary>The second colour for what stands out, the first for everything else.</summary>
    public static Colour Of(View view, bool standsOut) => Of(view, standsOut ? 1 : 0);
}
