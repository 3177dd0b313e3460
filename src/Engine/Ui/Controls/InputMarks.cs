/*
 * Draws a field's caret, selection and conversion line as quads over its text, and turns drags
 * there into selection. Over builds the object and ties it to field and text; Mark then stores
 * letter indices and asks for new vertices, and Fill turns those indices into places through the
 * text graphic. OnFrame asks for a rebuild when the caret blinks. CaretOnScreen reads the
 * rectangle that the last Fill left, so it follows Mark only after the vertices are rebuilt.
 */
using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;

namespace Quorvel.Engine.Ui;

/// <summary>
/// The caret, the selection and the line under text that is being converted. It lies over the text of a field that has the
/// keyboard, where it also takes the drags that select.
/// </summary>
internal sealed class InputMarks : Graphic, IBeginDragHandler, IDragHandler
{
    private const double BlinkSeconds = 0.5;

    // Parts of the letters' size.
    private const float CaretWidth = 0.08f;
    private const float CaretHeight = 1.1f;
    /// <summary>
    /// Lower edge of the conversion line, measured down from the letter's place; its thickness is
    /// CaretWidth, so at size 50 it runs from 26 to 22 units below.
    /// </summary>
    private const float LineDepth = 0.52f;

    private static readonly Colour SelectionColour = Colour.Parse("7456C466");

    private InputFieldControl? _field;
    private TextGraphic? _text;
    /// <summary>
    /// Indices count from the first shown letter, so a selection that begins before the shown part
    /// has a negative From.
    /// </summary>
    private (int Caret, int From, int To, int ComposedFrom, int ComposedTo) _marks;
    private Rectangle _caret;
    private double _since;
    private bool _caretShown = true;

    /// <summary>Where the caret stands on the screen.</summary>
    public Rectangle CaretOnScreen
    {
        get
        {
            var (low, high) = (OnScreen(_caret.Min), OnScreen(_caret.Max));
            return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    public static InputMarks Over(TextGraphic text, InputFieldControl field)
    {
        var item = new SceneObject("InputMarks", rect: true) { Layer = text.Object.Layer };
        item.Transform.SetParent(text.Transform, false);
        item.UseRect().Stretch();
        // With the same area and pivot as the text, local coordinates agree, and Fill can use
        // PlaceOf's results unconverted.
        item.UseRect().Pivot = text.Rect.Pivot;
        var marks = item.Add<InputMarks>();
        (marks._field, marks._text) = (field, text);
        return marks;
    }

    public void Mark(int caret, int from, int to, int composedFrom, int composedTo)
    {
        _marks = (caret, from, to, composedFrom, composedTo);
        // A caret that has just moved must be seen.
        (_since, _caretShown) = (Clock.RealTime, true);
        SetVerticesDirty();
    }

    /// <summary>
    /// The start of a drag sets the selection's fixed end; OnDrag then moves only the caret.
    /// </summary>
    public void OnBeginDrag(PointerEvent pointer) => _field!.PlaceCaret(pointer, select: false);

    public void OnDrag(PointerEvent pointer) => _field!.PlaceCaret(pointer, select: true);

    protected internal override void OnFrame()
    {
        // Even half seconds since the last Mark show the caret: 0.7 s gives 1, hidden; 1.2 s gives
        // 2, shown.
        var shown = (int)((Clock.RealTime - _since) / BlinkSeconds) % 2 == 0;
        if (shown != _caretShown)
        {
            _caretShown = shown;
            SetVerticesDirty();
        }
    }

    protected internal override void Fill(List<UiVertex> vertices)
    {
        if (_text is null)
        {
            return;
        }

        var (colour, size, place) = (new Colour32(_text.Colour), _text.Size, _text.PlaceOf(_marks.Caret));
        _caret = new(place.X - (size * CaretWidth / 2), place.Y - (size * CaretHeight / 2), size * CaretWidth, size * CaretHeight);
        AddBar(_marks.From, _marks.To, -size * CaretHeight / 2, size * CaretHeight, new(SelectionColour));
        AddBar(_marks.ComposedFrom, _marks.ComposedTo, -size * LineDepth, size * CaretWidth, colour);
        if (_caretShown)
        {
            vertices.AddQuad(_caret, new(0, 0, 1, 1), colour);
        }

        void AddBar(int from, int to, float below, float height, Colour32 of)
        {
            var (start, end) = (_text.PlaceOf(from), _text.PlaceOf(to));
            // Equal ends, as when nothing is being converted, give no bar.
            if (end.X > start.X)
            {
                vertices.AddQuad(new(start.X, start.Y + below, end.X - start.X, height), new(0, 0, 1, 1), of);
            }
        }
    }

    private Vector2 OnScreen(Vector2 local)
    {
        var world = Rect.ToWorldPoint(new(local, 0));
        var canvas = UiCanvases.FindRoot(Transform);
        // Without a camera, or on an overlay canvas, world coordinates are taken as screen
        // coordinates.
        var point = canvas is { IsOverlay: false, Camera: { } camera } ? camera.ToScreenPoint(world) : world;
        return new(point.X, point.Y);
    }
}
