namespace Quorvel.Engine.Input;

/// <summary>
/// Carries typed text from the window to the field that has the keyboard, and tells the window when and where a field
/// wants text, so that it opens the input method and places its candidates beside the caret.
/// </summary>
public static class TextInput
{
    private static readonly List<TypedInput> Waiting = [];
    private static ITextTarget? _target;
    private static int _takenIn;

    /// <summary>True while a field wants text and a tap would reach it.</summary>
    public static bool IsWanted { get; private set; }

    /// <summary>Where the caret stands on the screen, in pixels from the lower left.</summary>
    public static Rectangle CaretArea => _target?.CaretArea ?? default;

    /// <summary>Called by the window: text that is finished.</summary>
    public static void Commit(string text) => Waiting.Add(new(text, null, 0, Key.None));

    /// <summary>Called by the window: the text being converted, empty when there is none any more, and the caret in it.</summary>
    public static void Compose(string text, int caret) => Waiting.Add(new(null, text, caret, Key.None));

    internal static void NoteKey(Key key) =>
        Waiting.Add(new(null, null, 0, key) { Control = Controls.ControlHeld, Shift = Controls.ShiftHeld });

    /// <summary>A press anywhere else takes the keyboard from the field.</summary>
    internal static void NotePress(SceneObject? pressed)
    {
        if (_target is { } target && pressed?.Transform.IsWithin(target.Object.Transform) != true)
        {
            Release(target);
        }
    }

    internal static void Take(ITextTarget target)
    {
        if (_target != target)
        {
            var before = _target;
            (_target, _takenIn) = (target, Clock.Frame);
            Waiting.Clear();
            Leave(before);
        }
    }

    internal static void Release(ITextTarget target)
    {
        if (_target == target)
        {
            _target = null;
            Waiting.Clear();
            Leave(target);
        }
    }

    internal static void Dispatch()
    {
        // A field may give the keyboard away while it reads; what follows was not meant for the next one.
        for (var i = 0; i < Waiting.Count && FindTarget() is { } target; i++)
        {
            Guarded.Run(target, Waiting[i], static (field, input) => input.WriteTo(field));
        }

        Waiting.Clear();
        IsWanted = FindTarget() is not null;
    }

    internal static void Reset()
    {
        _target = null;
        _takenIn = 0;
        IsWanted = false;
        Waiting.Clear();
    }

    /// <summary>The field with the keyboard, unless a dialog or the like lies over it or its screen is leaving: it waits then.</summary>
    private static ITextTarget? FindTarget()
    {
        // A dialog fades in: there is nothing to tap in the frame after the one that opened it.
        var isInReach = _target is { } target && (_takenIn >= Clock.Frame - 1
            || PointerDispatcher.HitTop(target.CaretArea.Centre)?.Object.Transform.IsWithin(target.Object.Transform) == true);
        return isInReach ? _target : null;
    }

    private static void Leave(ITextTarget? target)
    {
        if (target is not null)
        {
            Guarded.Run(target, static field => field.Leave());
        }
    }

    private readonly record struct TypedInput(string? Text, string? Composition, int Caret, Key Key)
    {
        public bool Control { get; init; }

        public bool Shift { get; init; }

        public void WriteTo(ITextTarget field)
        {
            if (Text is not null)
            {
                field.Insert(Text);
            }
            else if (Composition is not null)
            {
                field.Compose(Composition, Caret);
            }
            else
            {
                field.Press(Key, Control, Shift);
            }
        }
    }
}
