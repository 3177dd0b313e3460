using System.Numerics;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>
/// Places a rectangle in its parent by the distances of its edges. What is not said follows: a missing size is the
/// picture's own, and without a picture the rectangle reaches to the parent's edges.
/// </summary>
internal sealed class MarkupPlace(MarkupAttributes attributes)
{
    /// <summary>A distance or length: a part of the parent's size and canvas units on top.</summary>
    private readonly record struct Length(float Part, float Units)
    {
        public static Length operator +(Length a, Length b) => new(a.Part + b.Part, a.Units + b.Units);

        public static Length operator -(Length a, Length b) => new(a.Part - b.Part, a.Units - b.Units);

        public static Length operator /(Length a, float by) => new(a.Part / by, a.Units / by);
    }

    private static readonly string[] Names = ["anchor", "left", "right", "top", "bottom", "width", "height", "x", "y", "pivot"];

    public static bool Knows(string attribute) => Names.Contains(attribute);

    /// <param name="rect">The rectangle; what a template has set up stays where the attributes say nothing.</param>
    /// <param name="isNew">True when nothing has placed the rectangle yet.</param>
    /// <param name="ownSize">The size of what the rectangle shows, if that has one.</param>
    public void Apply(RectTransform rect, bool isNew, Vector2? ownSize)
    {
        if (attributes.Read<Vector2>("pivot") is { } pivot)
        {
            rect.Pivot = pivot;
        }

        var words = attributes.Text("anchor")?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];
        var horizontal = new Axis(this, words, "left", "right", "width", "x");
        var vertical = new Axis(this, words, "bottom", "top", "height", "y");
        if (words.Except(["left", "right", "top", "bottom", "centre", "stretch"]).FirstOrDefault() is { } unknown)
        {
            attributes.Report("anchor", $"An anchor is centre, stretch, or one or two of left, right, top and bottom, not {unknown}.");
        }

        var (min, max, position, size) = (rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition, rect.SizeDelta);
        (min.X, max.X, position.X, size.X) =
            horizontal.Solve(isNew, (min.X, max.X, position.X, size.X), rect.Pivot.X, ownSize?.X);
        (min.Y, max.Y, position.Y, size.Y) =
            vertical.Solve(isNew, (min.Y, max.Y, position.Y, size.Y), rect.Pivot.Y, ownSize?.Y);
        rect.AnchorMin = min;
        rect.AnchorMax = max;
        rect.AnchoredPosition = position;
        rect.SizeDelta = size;
    }

    private Length? Read(string name)
    {
        if (attributes.Text(name) is not { } text)
        {
            return null;
        }

        var isPart = text.EndsWith('%');
        if (!float.TryParse(isPart ? text[..^1] : text, out var number))
        {
            attributes.Report(name, $"{text} is no distance: a number of canvas units, or 50% of the parent.");
        }

        return isPart ? new(number / 100, 0) : new(0, number);
    }

    /// <summary>One direction: near is left or bottom, far is right or top.</summary>
    private sealed class Axis(MarkupPlace place, string[] words, string near, string far, string size, string offset)
    {
        private readonly Length? _near = place.Read(near) ?? Word(words, near, far);
        private readonly Length? _far = place.Read(far) ?? Word(words, far, near);
        private readonly Length? _size = place.Read(size);
        private readonly float? _offset = place.Read(offset)?.Units;

        public (float Min, float Max, float Position, float Size) Solve(
            bool isNew, (float Min, float Max, float Position, float Size) now, float pivot, float? ownSize)
        {
            if (!isNew && _near is null && _far is null && !words.Contains("centre") && _size is null or { Part: 0 })
            {
                // A nested template keeps its place; only what is named changes.
                return (now.Min, now.Max, _offset ?? now.Position, _size?.Units ?? now.Size);
            }

            ownSize ??= !isNew && now.Min == now.Max ? now.Size : null;
            var length = _size ?? (ownSize is { } own ? new Length(0, own) : null);
            var (near, far) = (_near, new Length(1, 0) - _far);
            if (!isNew && length is null)
            {
                // Where a nested template stretches, the edge that is not named stays.
                near ??= new(now.Min, now.Position - (now.Size * pivot));
                far ??= new(now.Max, now.Position + (now.Size * (1 - pivot)));
            }

            var (from, to) = (near, far, length) switch
            {
                ({ } min, { } max, _) => (min, max),
                ({ } min, null, { } all) => (min, min + all),
                (null, { } max, { } all) => (max - all, max),
                (null, null, { } all) => (new Length(0.5f, 0) - (all / 2), new Length(0.5f, 0) + (all / 2)),
                var (min, max, _) => (min ?? new(0, 0), max ?? new(1, 0)),
            };
            return (from.Part, to.Part, float.Lerp(from.Units, to.Units, pivot) + (_offset ?? 0), to.Units - from.Units);
        }

        /// <summary>"stretch top" lies along the whole upper edge.</summary>
        private static Length? Word(string[] words, string edge, string opposite) =>
            words.Contains(edge) || (words.Contains("stretch") && !words.Contains(opposite)) ? new(0, 0) : null;
    }
}
