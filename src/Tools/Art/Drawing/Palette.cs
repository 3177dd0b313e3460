namespace Quorvel.Tools.Art.Drawing;

/// <summary>The colours of one figure, and the metal of its wires.</summary>
public sealed class Palette
{
    private static readonly Tint[] _gold = Ramp("FFF6C9 FFD976 EFAE3A B36A1C 5C2F10");
    private static readonly Tint[] _silver = Ramp("FFFFFF DCE6FF 9FAFD8 54608F 232A52");

    private readonly Tint[] _colours;
    private readonly Tint[] _wire;

    /// <param name="colours">Main, second and third colour, then face, dark, bone and horn where they differ from the usual ones; "RRGGBB", divided by spaces.</param>
    /// <param name="hair">The colour of hair and beard.</param>
    /// <param name="silver">Wires of silver in place of gold.</param>
    public Palette(string colours, string hair, bool silver)
    {
        var own = Ramp(colours);
        if (own.Length < 3)
            throw new FormatException($"The palette \"{colours}\" needs at least three colours");
        _wire = silver ? _silver : _gold;
        Tint Or(int index, string usual) => own.Length > index ? own[index] : Tint.Parse(usual);
        var face = Or(3, "FFF1D6");
        _colours = [own[0], own[1], own[2], face, Or(4, "2A1647"), _wire[2], Or(5, "EDE3CC"), Or(6, "4A2B6B"), Tint.Parse(hair), face.Mix(Tint.Parse("FFD0AC"), 0.4)];
    }

    public Tint this[Paint paint] => _colours[(int)paint];

    /// <summary>The gradients of all paints, and "w", the wire.</summary>
    internal string Gradients()
    {
        var text = Gradient("w", "x1='0' y1='0' x2='60' y2='110' gradientUnits='userSpaceOnUse' spreadMethod='reflect'",
            (0, _wire[3]), (0.25, _wire[1]), (0.5, _wire[0]), (0.75, _wire[2]), (1, _wire[3]));
        foreach (var paint in Enum.GetValues<Paint>())
            text += Enamel(paint);
        return text;
    }

    internal static string Gradient(string id, string place, params (double At, Tint Colour)[] stops) =>
        $"<linearGradient id='{id}' {place}>{string.Concat(stops.Select(s => $"<stop offset='{s.At}' stop-color='{s.Colour}'/>"))}</linearGradient>";

    internal static Tint[] Ramp(string colours) => [.. colours.Split(' ').Select(Tint.Parse)];

    private string Enamel(Paint paint)
    {
        const string Down = "x1='0' y1='0' x2='0' y2='1'";
        var c = this[paint];
        if (paint == Paint.Skin)
        {
            var rose = Tint.Parse("E08A8C");
            return Gradient($"{paint}L", Down, (0, c.Mix(Tint.White, 0.4)), (0.6, c), (1, c.Mix(rose, 0.1))) +
                Gradient($"{paint}R", Down, (0, c.Mix(rose, 0.06)), (0.6, c.Mix(rose, 0.12)), (1, c.Mix(rose, 0.26)));
        }

        if (c is { Lightness: > 0.86, B: < 0.09 }) // Ivories shade towards mauve, never towards grey.
        {
            return Gradient($"{paint}L", Down, (0, Tint.White), (0.45, c), (1, c.Mix(Tint.Parse("D9A38C"), 0.45))) +
                Gradient($"{paint}R", Down, (0, c.Mix(Tint.Parse("D8A9BE"), 0.42)), (0.5, c.Mix(Tint.Parse("B07BAA"), 0.52)), (1, c.Mix(Tint.Parse("6E4A94"), 0.68)));
        }
        // Yellows shade towards amber: the violet of the night would turn them to mud.
        var yellow = c is { B: > 0.07, A: > -0.03, Lightness: > 0.7 };
        var (light, deep) = paint == Paint.Metal ? (_wire[0], _wire[4]) : (Tint.Parse("FFE2B0"), Tint.Parse(yellow ? "A8320E" : "1B0A3C"));
        var high = c.Lighter(0.13).Mix(light, 0.3);
        var low = c.Lighter(-0.13, 1.05).Mix(deep, 0.25);
        return Gradient($"{paint}L", Down, (0, high), (0.42, c), (1, low)) +
            Gradient($"{paint}R", Down, (0, c.Mix(low, 0.35)), (0.5, low), (1, c.Lighter(-0.22).Mix(deep, 0.45)));
    }
}
