using System.Globalization;
using System.Numerics;
using System.Xml;
using Quorvel.Engine.Assets;

namespace Quorvel.Tools.Pack;

/// <summary>A picture to be packed: its path below the content folder and its SVG text, whose root says how the game uses it.</summary>
public sealed class Drawing
{
    private readonly Dictionary<string, string> _attributes = [];

    /// <exception cref="FormatException">The text is no SVG, or an attribute does not fit.</exception>
    public Drawing(string path, string svg)
    {
        (Path, Svg) = (path, svg);
        ReadRoot();
        Full = new(Numbers("width", 1)[0], Numbers("height", 1)[0]);
        Scale = Numbers("data-scale", 1, 1)[0];
        Slice = new(Numbers("data-slice", 4, 0, 0, 0, 0));
        Bleed = new(Numbers("data-bleed", 4, 0, 0, 0, 0));
        Pivot = new(Numbers("data-pivot", 2, 0.5f, 0.5f));
        if (Full.X <= 0 || Full.Y <= 0 || Scale <= 0)
        {
            throw new FormatException("width, height and data-scale must be more than nothing");
        }
    }

    public string Path { get; }

    public string Svg { get; }

    /// <summary>The game itself reads the pixels of masks, so they do not lie on a large page.</summary>
    public bool IsMask => _attributes.GetValueOrDefault("data-mask") == "yes";

    /// <summary>Width and height in pixels.</summary>
    public (int Width, int Height) Pixels =>
        ((int)Math.Ceiling((Full.X * Scale) - 0.01f), (int)Math.Ceiling((Full.Y * Scale) - 0.01f));

    private Vector2 Full { get; }

    private float Scale { get; }

    private Vector4 Slice { get; }

    private Vector4 Bleed { get; }

    private Vector2 Pivot { get; }

    /// <summary>How the package notes the picture when its pixels lie at a place on a page.</summary>
    public PackedPicture At(string page, int x, int y) => new(page, new(x, y, Pixels.Width, Pixels.Height))
    {
        Size = Full - new Vector2(Bleed.X + Bleed.Z, Bleed.Y + Bleed.W),
        Border = Slice,
        Bleed = Bleed,
        Pivot = Pivot,
    };

    private void ReadRoot()
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(Svg), new() { DtdProcessing = DtdProcessing.Ignore });
            reader.MoveToContent();
            while (reader.MoveToNextAttribute())
            {
                _attributes[reader.Name] = reader.Value;
            }
        }
        catch (XmlException fault)
        {
            throw new FormatException(fault.Message, fault);
        }
    }

    private float[] Numbers(string name, int count, params float[] otherwise)
    {
        if (!_attributes.TryGetValue(name, out var text))
        {
            return otherwise.Length > 0 ? otherwise : throw new FormatException($"{name} is missing");
        }

        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[words.Length];
        for (var i = 0; i < words.Length; i++)
        {
            if (!float.TryParse(words[i], CultureInfo.InvariantCulture, out numbers[i]))
            {
                throw new FormatException($"{name} holds {words[i]}, which is no number");
            }
        }

        return numbers.Length == count ? numbers : throw new FormatException($"{name} needs {count} numbers");
    }
}
