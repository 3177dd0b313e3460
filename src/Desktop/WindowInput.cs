/*
 * Empties SDL's event queue in Read and passes each event that matters to the engine's static
 * input classes. Positions are first turned from SDL's, which count downwards from the window's
 * top, into pixels that count upwards from the lower left corner of the game's screen. Place must
 * have told where that screen lies before positions come out right. FollowCaret works the other
 * way: it tells SDL whether text is wanted and where the caret is.
 */
using System.Numerics;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using SDL;
using static SDL.SDL3;

namespace Quorvel.Desktop;

/// <summary>Hands what the player does in the window to the game, in the order in which it happened.</summary>
internal sealed unsafe class WindowInput(GameWindow window)
{
    /// <summary>
    /// The mouse is pointer 0; fingers are pointers 1 to 10, their place in the array plus one.
    /// </summary>
    private const int Mouse = 0;

    /// <summary>
    /// A finger keeps its place from down to up or cancel; null marks a free place.
    /// </summary>
    private readonly SDL_FingerID?[] _fingers = new SDL_FingerID?[10];
    private PixelArea _screen;
    private int _height;
    /// <summary>
    /// Set by the wheel, whose turns have no end event; the next Read ends the pinch instead.
    /// </summary>
    private bool _pinches;
    /// <summary>
    /// The caret area last told to SDL, so that an unchanged one is not sent again.
    /// </summary>
    private Rectangle _caret;

    /// <summary>True when the last <see cref="Read"/> heard that the window must be drawn anew.</summary>
    public bool WasExposed { get; private set; }

    /// <summary>Tells where the game's screen lies in a window of this height.</summary>
    public void Place(PixelArea screen, int windowHeight) => (_screen, _height) = (screen, windowHeight);

    /// <summary>Takes in everything that happened since the last call.</summary>
    public void Read()
    {
        // Released before new events are read, so the game has the time between two calls to see
        // the pinch.
        if (_pinches)
        {
            _pinches = false;
            TwoFingers.Release();
        }

        WasExposed = false;
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
        {
            Handle(happened);
        }
    }

    /// <summary>Opens the input method while a field wants text, and keeps its candidates beside the caret.</summary>
    public void FollowCaret()
    {
        // Asks SDL for the actual state instead of remembering it, so the two cannot drift apart.
        if (TextInput.IsWanted != SDL_TextInputActive(window.Handle))
        {
            // Forgets the old area, so that a caret in the same place is sent again after a
            // restart.
            _caret = default;
            if (TextInput.IsWanted)
            {
                SDL_StartTextInput(window.Handle);
            }
            else
            {
                SDL_StopTextInput(window.Handle);
            }
        }

        if (TextInput.IsWanted && TextInput.CaretArea is var caret && caret != _caret)
        {
            _caret = caret;
            var density = window.PixelDensity;
            // Adds the screen's offset, flips the height and divides by the density. In a window
            // 1200 pixels high with density 2 and the screen at (300, 0), a caret with left edge
            // 100 and top edge 200 lands at x = (100 + 300) / 2 = 200 and y = (1200 - 200) / 2 =
            // 500.
            var area = new SDL_Rect
            {
                x = (int)((caret.X + _screen.X) / density),
                y = (int)((_height - caret.Max.Y - _screen.Y) / density),
                w = (int)(caret.Width / density),
                h = (int)(caret.Height / density),
            };
            SDL_SetTextInputArea(window.Handle, &area, 0);
        }
    }

    private void Handle(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                WasExposed = true;
                break;
            case SDL_EventType.SDL_EVENT_QUIT:
                App.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                App.TellFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                App.TellFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                HandleButton(happened.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                HandleMotion(happened.motion);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                HandleWheel(happened.wheel);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION
                or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                HandleFinger(happened.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                // Modifiers are noted first, so that they are current when the key itself arrives.
                // They come from the event and thus fit its moment in the queue.
                NoteModifiers(happened.key.mod);
                HandleKeyDown(happened.key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                NoteModifiers(happened.key.mod);
                Controls.KeyUp(ToKey(happened.key.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                // Text that is null is passed on as an empty string.
                TextInput.Commit(happened.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                var composition = happened.edit.GetText() ?? "";
                // Input methods that tell no place for the caret report 0 or less, and have it at the end.
                TextInput.Compose(composition, happened.edit.start > 0 ? happened.edit.start : composition.Length);
                break;
        }
    }

    private void HandleButton(in SDL_MouseButtonEvent button)
    {
        // The state covers all buttons, so letting go of one while another is down leaves this
        // true.
        Controls.AnyButtonHeld = SDL_GetMouseState(null, null) != 0;
        var position = ToScreen(button.x, button.y);
        // Other buttons only affect AnyButtonHeld above.
        switch (button.Button, (bool)button.down)
        {
            case (SDLButton.SDL_BUTTON_LEFT, true):
                PointerDispatcher.Down(Mouse, position, ToSeconds(button.timestamp));
                break;
            case (SDLButton.SDL_BUTTON_LEFT, false):
                PointerDispatcher.Up(Mouse, position, ToSeconds(button.timestamp));
                break;
            // Dragging with the right button stands in for a drag with two fingers.
            case (SDLButton.SDL_BUTTON_RIGHT, true):
                TwoFingers.Drag(position);
                break;
            case (SDLButton.SDL_BUTTON_RIGHT, false):
                TwoFingers.Release();
                break;
        }
    }

    private void HandleMotion(in SDL_MouseMotionEvent motion)
    {
        var position = ToScreen(motion.x, motion.y);
        PointerDispatcher.Move(Mouse, position);
        // The event carries the buttons held during the motion, so no state of the right button is
        // kept here.
        if ((motion.state & SDL_MouseButtonFlags.SDL_BUTTON_RMASK) != 0)
        {
            TwoFingers.Drag(position);
        }
    }

    private void HandleWheel(in SDL_MouseWheelEvent wheel)
    {
        var position = ToScreen(wheel.mouse_x, wheel.mouse_y);
        PointerDispatcher.Wheel(position, new(wheel.x, wheel.y));
        TwoFingers.Pinch(position, wheel.y);
        _pinches = true;
    }

    private void HandleFinger(in SDL_TouchFingerEvent finger)
    {
        var (width, height) = window.PixelSize;
        // SDL gives fingers as fractions of the window, from 0 to 1, so they are scaled by its
        // pixel size and not by density. In a window of 2000 by 1200 with the screen at (600, 0),
        // a finger at (0.5, 0.25) becomes (400, 900).
        var position = new Vector2((finger.x * width) - _screen.X, ((1 - finger.y) * height) - _screen.Y);
        // Gives -1 for a finger that has no place; its motion and its end are then ignored.
        var place = Array.IndexOf(_fingers, finger.fingerID);
        if (finger.type == SDL_EventType.SDL_EVENT_FINGER_DOWN)
        {
            // Takes the lowest free place. With ten fingers down there is none, and an eleventh is
            // left out until it touches anew.
            place = Array.IndexOf(_fingers, null);
            if (place >= 0)
            {
                _fingers[place] = finger.fingerID;
                PointerDispatcher.Down(place + 1, position, ToSeconds(finger.timestamp));
            }
        }
        else if (place >= 0 && finger.type == SDL_EventType.SDL_EVENT_FINGER_MOTION)
        {
            PointerDispatcher.Move(place + 1, position);
        }
        else if (place >= 0)
        {
            // Frees the place, so the next finger to touch may get the same pointer number.
            _fingers[place] = null;
            if (finger.type == SDL_EventType.SDL_EVENT_FINGER_CANCELED)
            {
                PointerDispatcher.Cancel(place + 1);
            }
            else
            {
                PointerDispatcher.Up(place + 1, position, ToSeconds(finger.timestamp));
            }
        }
    }

    private void HandleKeyDown(in SDL_KeyboardEvent pressed)
    {
        var key = ToKey(pressed.key);
        // A held key repeats, which would switch full screen back and forth. The repeats still
        // reach Controls below.
        if (key == Key.F11 && !pressed.repeat)
        {
            window.ToggleFullScreen();
        }

        Controls.KeyDown(key);
    }

    private static double ToSeconds(ulong nanoseconds) => nanoseconds / 1e9;

    private static void NoteModifiers(SDL_Keymod held)
    {
        // The GUI key, which is Command on a Mac, counts as Control.
        Controls.ControlHeld = (held & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;
        Controls.ShiftHeld = (held & SDL_Keymod.SDL_KMOD_SHIFT) != 0;
    }

    private Vector2 ToScreen(float x, float y)
    {
        var density = window.PixelDensity;
        // With density 2, a window 1200 pixels high and the screen at (300, 0), the mouse at (250,
        // 100) becomes (200, 1000). Nothing is clamped: left of the screen x is negative.
        return new((x * density) - _screen.X, _height - (y * density) - _screen.Y);
    }

    /// <summary>
    /// Key codes follow the keyboard layout, so A, C, V and X are the letters the player's layout
    /// gives. Keys not listed become None, which is still passed on to Controls.
    /// </summary>
    private static Key ToKey(SDL_Keycode code) => code switch
    {
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        SDL_Keycode.SDLK_F11 => Key.F11,
        _ => Key.None,
    };
}
