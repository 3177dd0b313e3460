/*
 * Reads an element such as position or sprite into a track. Read picks the kind by the element's
 * name: Moment serves tracks with one value at one time, and Change makes tracks that run through
 * keys. Keys come from the keys attribute by way of Key, or from the from, to and time attributes
 * by way of FromTo, and both use Numbers to bring a value into a Vector4. MarkupStates makes one
 * instance for each track and logs the FormatException it throws.
 */
using System.Numerics;
using System.Xml.Linq;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>Reads one track of an animation state. What does not fit throws a <see cref="FormatException"/>.</summary>
/// <param name="scope">Where colours and pictures come from.</param>
/// <param name="element">The track.</param>
/// <param name="stateSeconds">The length of the state, if it says so; changes without a time run until then.</param>
internal sealed class MarkupTrack(MarkupScope scope, XElement element, float? stateSeconds)
{
    private readonly MarkupAttributes _attributes = new(element, scope, withDefaults: false);

    public AnimationTrack Read() => element.Name.LocalName switch
    {
        "position" => Change(AnimatedValue.Position),
        "shift" => Change(AnimatedValue.Position, isRelative: true),
        "rotation" => Change(AnimatedValue.Rotation),
        "scale" => Change(AnimatedValue.Scale),
        "size" => Change(AnimatedValue.Size),
        "alpha" => Change(AnimatedValue.Alpha),
        "colour" => Change(AnimatedValue.Colour),
        "fill" => Change(AnimatedValue.Fill),
        "fieldOfView" => Change(AnimatedValue.FieldOfView),
        "active" => new ActiveTrack(Moment<bool>()) { Target = Target },
        "sprite" => new SpriteTrack(Moment<Sprite>()) { Target = Target },
        "event" => new EventTrack(Moment<string>()),
        var other => throw new FormatException($"States cannot change {other}."),
    };

    private string Target => _attributes.Text("of") ?? "";

    private (float Seconds, T Value) Moment<T>()
    {
        _attributes.ReportOthers("of", "at", "value");
        var value = _attributes.Text("value") ?? throw new FormatException($"{element.Name.LocalName} needs a value.");
        return (_attributes.Read<float>("at") ?? 0, (T)MarkupValues.Read(typeof(T), value, scope));
    }

    private ValueTrack Change(AnimatedValue value, bool isRelative = false)
    {
        _attributes.ReportOthers("of", "at", "time", "from", "to", "ease", "keys");
        var easing = _attributes.Read<Easing>("ease") ?? Easing.Linear;
        // The keys attribute wins over from and to. The track's ease serves the keys that name no
        // curve.
        var keys = _attributes.Text("keys") is { } text
            ? [.. MarkupValues.Split(text, ';').Select(key => Key(value, key, easing))]
            : FromTo(value, easing);
        return new(value, keys) { Target = Target, IsRelative = isRelative };
    }

    private ValueKey[] FromTo(AnimatedValue value, Easing easing)
    {
        var (from, to) = (_attributes.Text("from"), _attributes.Text("to"));
        if (from is null && to is null)
        {
            throw new FormatException($"{element.Name.LocalName} needs from, to or keys.");
        }

        var start = _attributes.Read<float>("at") ?? 0;
        // Time is a length, not an end. Without it the change fills the rest of the state: at 0.2
        // in a state of 1 second gives 0.8. With no state length the subtraction gives null, and
        // this throws.
        var seconds = _attributes.Read<float>("time") ?? stateSeconds - start
            ?? throw new FormatException($"{element.Name.LocalName} or its state needs a time.");
        // A missing from or to becomes a key with a null value.
        return [new(start, Numbers(value, from)), new(start + seconds, Numbers(value, to), easing)];
    }

    /// <summary>A moment, a value and perhaps a curve: "0.2: 0 -48 out-back".</summary>
    private ValueKey Key(AnimatedValue value, string text, Easing easing)
    {
        var colon = text.IndexOf(':', StringComparison.Ordinal);
        if (colon < 0 || !float.TryParse(text[..colon], out var seconds))
        {
            throw new FormatException($"\"{text}\" is no key such as \"0.2: 1.1\".");
        }

        var rest = text[(colon + 1)..].Trim();
        var last = rest.LastIndexOf(' ');
        // In "0.2: 0 -48 out-back" the last word starts with a letter, so it is the curve and "0
        // -48" the value. A colour may itself end in a word, so its keys take the track's curve.
        var hasCurve = last > 0 && char.IsAsciiLetter(rest[last + 1]) && value != AnimatedValue.Colour;
        return hasCurve
            ? new(seconds, Numbers(value, rest[..last]), (Easing)MarkupValues.Read(typeof(Easing), rest[(last + 1)..], scope))
            : new(seconds, Numbers(value, rest), easing);
    }

    /// <summary>
    /// The order counts: a single rotation number turns about z, "90" giving 0, 0, 90, 0, before
    /// Vector would spread it over all parts as it does for scale. Position and size need two or
    /// three numbers, and what is left takes exactly one.
    /// </summary>
    private Vector4? Numbers(AnimatedValue value, string? text) => (value, text) switch
    {
        (_, null) => null,
        (AnimatedValue.Colour, _) => ((Colour)MarkupValues.Read(typeof(Colour), text, scope)).ToVector(),
        (AnimatedValue.Position or AnimatedValue.Size, _) => MarkupValues.Vector(text, 2, 3),
        (AnimatedValue.Rotation, _) when float.TryParse(text, out var flat) => new(0, 0, flat, 0),
        (AnimatedValue.Rotation or AnimatedValue.Scale, _) => MarkupValues.Vector(text, 1, 3),
        _ => MarkupValues.Vector(text, 1, 1),
    };
}
