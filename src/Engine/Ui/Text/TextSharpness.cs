using System.Numerics;

namespace Quorvel.Engine.Ui;

/// <summary>
/// Knows at which scale a text shows and at which its letters were painted. While the scale changes the letters are only
/// stretched: painting them for every frame of an animation would cost more than anyone can see.
/// </summary>
internal struct TextSharpness
{
    private const int FramesAtRest = 3;
    private const float Tolerance = 0.004f;

    // A text on something that never rests must not stay blurred for ever.
    private const int LongestWait = 15;
    private const float MuchTooSmall = 1.4f;

    private float _shown;
    private float _ofCanvas;
    private int _since;
    private bool _isWatched;
    private int _watchStart;

    /// <summary>Pixels in one unit of the text, as its letters were painted.</summary>
    public float PixelsPerUnit { get; private set; }

    public readonly bool IsAtRest => Clock.Frame - _since >= FramesAtRest
        || (Clock.Frame - _watchStart >= LongestWait && _shown > PixelsPerUnit * MuchTooSmall);

    private readonly bool IsSharp => MathF.Abs(_shown - PixelsPerUnit) <= PixelsPerUnit * Tolerance;

    /// <summary>Notes the text's place; true when its letters must be looked at again later.</summary>
    public bool Note(UiCanvas canvas, in Matrix4x4 toWorld)
    {
        var pixels = canvas.PixelsPerUnitAt(toWorld.Translation);
        var shown = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length() * pixels;
        if (MathF.Abs(shown - _shown) > _shown * Tolerance)
        {
            (_shown, _since) = (shown, Clock.Frame);
        }

        _ofCanvas = pixels * canvas.Transform.WorldScale.X;
        if (PixelsPerUnit == 0)
        {
            // A text that opens small will mostly grow to the canvas's own scale.
            PixelsPerUnit = Math.Max(shown, _ofCanvas);
        }

        if (IsSharp || _isWatched || shown <= 0)
        {
            return false;
        }

        (_isWatched, _watchStart) = (true, Clock.Frame);
        return true;
    }

    /// <summary>Letters that were painted small would be a blur all the way up: true when they take the canvas's own scale at once.</summary>
    public bool Outgrow()
    {
        if (Math.Min(_shown, _ofCanvas) <= PixelsPerUnit * MuchTooSmall)
        {
            return false;
        }

        PixelsPerUnit = _ofCanvas;
        return true;
    }

    /// <summary>Takes the shown scale for the letters; true when they must be painted anew.</summary>
    public bool Settle()
    {
        _isWatched = false;
        if (IsSharp || _shown <= 0)
        {
            return false;
        }

        PixelsPerUnit = _shown;
        return true;
    }

    /// <summary>Moves an upright text to whole pixels, on which its letters were painted.</summary>
    public readonly void Snap(UiCanvas canvas, ref Matrix4x4 toWorld)
    {
        if (!IsSharp || canvas.PixelsToWorld is not { } fromPixels || !Matrix4x4.Invert(fromPixels, out var toPixels))
        {
            return;
        }

        var place = toWorld * toPixels;
        if (place.M11 > 0 && place.M22 > 0 && MathF.Abs(place.M12) + MathF.Abs(place.M21) < Tolerance * place.M11)
        {
            place.M41 = MathF.Round(place.M41);
            place.M42 = MathF.Round(place.M42);
            toWorld = place * fromPixels;
        }
    }
}
