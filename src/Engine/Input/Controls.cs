using System.Numerics;

namespace Quorvel.Engine.Input;

/// <summary>One finger, or the mouse standing in for it.</summary>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta);

/// <summary>Keys that the game asks for.</summary>
public enum Key
{
    /// <summary>Any other key.</summary>
    None,

    /// <summary>The back key.</summary>
    Escape,

    /// <summary>Confirms a text.</summary>
    Enter,

    /// <summary>Leads to the next field.</summary>
    Tab,

    /// <summary>Deletes backwards.</summary>
    Backspace,

    /// <summary>Deletes forwards.</summary>
    Delete,

    /// <summary>Moves the caret left.</summary>
    Left,

    /// <summary>Moves the caret right.</summary>
    Right,

    /// <summary>Moves the caret to the start.</summary>
    Home,

    /// <summary>Moves the caret to the end.</summary>
    End,

    /// <summary>Select all, with control.</summary>
    A,

    /// <summary>Copy, with control.</summary>
    C,

    /// <summary>Paste, with control.</summary>
    V,

    /// <summary>Cut, with control.</summary>
    X,

    /// <summary>Switches full screen.</summary>
    F11,
}

/// <summary>What the player's devices hold at this moment. The window feeds it; tests feed it the same way.</summary>
public static class Controls
{
    private static readonly List<Touch> ActiveTouches = [];
    private static readonly HashSet<Key> Released = [];
    private static readonly HashSet<Key> Held = [];

    /// <summary>Fingers on the screen; the held left mouse button counts as one.</summary>
    public static IReadOnlyList<Touch> Touches => ActiveTouches;

    /// <summary>Where a finger came down in this frame, however short the touch was; null when none did.</summary>
    public static Vector2? TouchedAt { get; private set; }

    /// <summary>True while any mouse button is held.</summary>
    public static bool AnyButtonHeld { get; set; }

    /// <summary>True while a control key is held; the window sets it before it reports a key.</summary>
    public static bool ControlHeld { get; set; }

    /// <summary>True while a shift key is held; the window sets it before it reports a key.</summary>
    public static bool ShiftHeld { get; set; }

    /// <summary>When false only the first finger counts.</summary>
    public static bool MultiTouch { get; set; }

    /// <summary>True in the frame in which the key was let go, unless it was pressed for a field or an input method.</summary>
    public static bool WasReleased(Key key) => Released.Contains(key);

    /// <summary>Forgets everything held at this moment, so that a touch in progress does not act on what appears.</summary>
    public static void Clear()
    {
        Held.Clear();
        Released.Clear();
        ActiveTouches.Clear();
        AnyButtonHeld = false;
        PointerDispatcher.Forget();
    }

    /// <summary>Called by the window: a key went down, or repeats while it is held.</summary>
    public static void KeyDown(Key key)
    {
        if (TextInput.IsWanted)
        {
            TextInput.NoteKey(key);
        }
        else
        {
            Held.Add(key);
        }
    }

    /// <summary>Called by the window: a key was let go.</summary>
    public static void KeyUp(Key key)
    {
        if (Held.Remove(key))
        {
            Released.Add(key);
        }
    }

    /// <summary>Takes a new finger in; false when it does not count.</summary>
    internal static bool TryTouch(int id, Vector2 position)
    {
        EndTouch(id);
        if (ActiveTouches.Count > 0 && !MultiTouch)
        {
            return false;
        }

        ActiveTouches.Add(new(id, position, Vector2.Zero));
        TouchedAt = position;
        return true;
    }

    /// <summary>Moves a finger; false when it does not count or was forgotten.</summary>
    internal static bool MoveTouch(int id, Vector2 position)
    {
        var index = IndexOf(id);
        if (index < 0)
        {
            return false;
        }

        var touch = ActiveTouches[index];
        ActiveTouches[index] = new(id, position, touch.Delta + position - touch.Position);
        return true;
    }

    internal static void EndTouch(int id)
    {
        if (IndexOf(id) is var index and >= 0)
        {
            ActiveTouches.RemoveAt(index);
        }
    }

    internal static void EndFrame()
    {
        Released.Clear();
        TouchedAt = null;
        for (var i = 0; i < ActiveTouches.Count; i++)
        {
            ActiveTouches[i] = ActiveTouches[i] with { Delta = Vector2.Zero };
        }
    }

    internal static void Reset()
    {
        Clear();
        ControlHeld = false;
        ShiftHeld = false;
        MultiTouch = false;
        TouchedAt = null;
    }

    private static int IndexOf(int id)
    {
        for (var i = 0; i < ActiveTouches.Count; i++)
        {
            if (ActiveTouches[i].Id == id)
            {
                return i;
            }
        }

        return -1;
    }
}
