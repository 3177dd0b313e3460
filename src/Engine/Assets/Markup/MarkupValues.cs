/*
 * Reads attribute text by the type that is wanted. Read tries the plain types in Readers first,
 * then enumerations, colours, meshes, assets and at last arrays and lists, for which it calls
 * itself on each item. A text that does not fit ends in a FormatException, which MarkupProperties
 * logs for a property and MarkupStates for a track. Vector, Split, ElementType and List also serve
 * those readers directly. No state changes between calls.
 */
using System.Collections;
using System.Collections.Frozen;
using System.Globalization;
using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>Turns the text of an attribute into the value that a property takes.</summary>
internal static class MarkupValues
{
    /// <summary>
    /// Types are matched exactly. A whole number may have a sign but no spaces or separators, and a
    /// single number fills a Vector2, Vector3 or Vector4, while a Rectangle needs all four.
    /// </summary>
    private static readonly FrozenDictionary<Type, Func<string, object>> Readers = new Dictionary<Type, Func<string, object>>
    {
        [typeof(string)] = static text => text.Replace("\\n", "\n", StringComparison.Ordinal),
        [typeof(bool)] = static text => text switch
        {
            "yes" => true,
            "no" => false,
            _ => throw new FormatException($"{text} is neither yes nor no."),
        },
        [typeof(int)] = static text => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"{text} is no whole number."),
        [typeof(float)] = static text => Numbers(text, 1, 1)[0],
        [typeof(Vector2)] = static text => Vector(text, 1, 2).AsVector2(),
        [typeof(Vector3)] = static text => Vector(text, 1, 3).AsVector3(),
        [typeof(Vector4)] = static text => Vector(text, 1, 4),
        [typeof(Rectangle)] = static text => new Rectangle(Vector(text, 4, 4)),
    }.ToFrozenDictionary();

    /// <summary>The value; a text that does not fit throws a <see cref="FormatException"/> that says why.</summary>
    public static object Read(Type type, string text, MarkupScope scope)
    {
        // A float? is read as a float.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (Readers.TryGetValue(type, out var read))
        {
            return read(text);
        }

        if (type.IsEnum)
        {
            // Dashes and case are ignored, so out-back finds OutBack. Parsing also accepts
            // numbers, so Word turns away those that no word stands for.
            return Word(type, text);
        }

        if (type == typeof(Colour))
        {
            return scope.Styles.FindColour(text) ?? throw new FormatException($"There is no colour {text}.");
        }

        // A text that names no shape goes on to the checks below.
        if (type == typeof(Mesh) && MeshShapes.Find(text) is { } shape)
        {
            return shape;
        }

        if (type.IsAssignableTo(typeof(IAsset)))
        {
            // A font is looked for in the style sheet before its path is tried.
            return (type == typeof(FontAsset) ? scope.Styles.FindFont(text, scope.Find) : null)
                ?? scope.Find(type, text) ?? throw new FormatException($"There is no {type.Name} at {text}.");
        }

        // Commas part the items here, so the parts of a vector in a list need spaces: "1 2, 3 4"
        // gives two Vector2.
        return ElementType(type) is { } element
            ? List(type, element, [.. Split(text, ',').Select(item => Read(element, item, scope))])
            : throw new FormatException($"A {type.Name} cannot be written as an attribute.");
    }

    /// <summary>Numbers between spaces or commas; a single one, where it is enough, stands for all parts.</summary>
    public static Vector4 Vector(string text, int least, int most)
    {
        var numbers = Numbers(text, least, most);
        if (numbers.Length == 1)
        {
            return new(numbers[0]);
        }

        // The Vector4 constructor needs four numbers, so missing ones become 0: "1 2" gives 1, 2,
        // 0, 0.
        Array.Resize(ref numbers, 4);
        return new(numbers);
    }

    /// <summary>The type of the items when a type is an array or a list.</summary>
    public static Type? ElementType(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    public static IList List(Type type, Type element, object?[] items)
    {
        var array = Array.CreateInstance(element, items.Length);
        // Copying casts or unboxes each item to the element type. The typed array is then the
        // result itself or what the new list is filled from.
        items.CopyTo(array, 0);
        return type.IsArray ? array : (IList)Activator.CreateInstance(type, array)!;
    }

    public static string[] Split(string text, char at) =>
        text.Split(at, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    /// <summary>A word of an enumeration, written like outBack or out-back.</summary>
    private static object Word(Type type, string text) =>
        Enum.TryParse(type, text.Replace("-", "", StringComparison.Ordinal), ignoreCase: true, out var value)
            && Enum.IsDefined(type, value)
            ? value
            : throw new FormatException($"{text} is none of {string.Join(", ", Enum.GetNames(type))}.");

    private static float[] Numbers(string text, int least, int most)
    {
        var words = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[words.Length];
        for (var i = 0; i < words.Length; i++)
        {
            if (!float.TryParse(words[i], CultureInfo.InvariantCulture, out numbers[i]))
            {
                throw new FormatException($"{words[i]} is no number.");
            }
        }

        // Both bounds are allowed: with 1 and 3, one, two or three numbers pass. A text of spaces
        // alone has none and throws when least is 1 or more.
        return numbers.Length >= least && numbers.Length <= most
            ? numbers
            : throw new FormatException($"\"{text}\" has {numbers.Length} numbers where {most} are needed.");
    }
}
