using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>What a control's state does to the colours of its graphic.</summary>
internal readonly record struct ControlTint(Colour Colour, float Grey)
{
    public static readonly ControlTint None = new(Colour.White, 0);

    public static ControlTint Mix(in ControlTint from, in ControlTint to, float part) =>
        new(Colour.Mix(from.Colour, to.Colour, part), float.Lerp(from.Grey, to.Grey, part));
}
