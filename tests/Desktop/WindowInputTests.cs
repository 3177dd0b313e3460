/*
 * Pushes SDL events into a hidden window and checks what the engine's controls and an input field
 * make of them. Happen is one full round: it queues the events, lets WindowInput read them, steps
 * a frame and then lets the window follow the caret. The constructor runs an empty round, so the
 * scene has had a frame before the first event.
 */
using System.Runtime.InteropServices;
using Quorvel.Desktop;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using SDL;
using static SDL.SDL3;

namespace Quorvel.DesktopTests;

/// <summary>Events of the window system reach a field that covers the game's screen, 720 × 960 in a window 1000 wide.</summary>
public sealed unsafe class WindowInputTests : IDisposable
{
    private readonly GameWindow _window = GameWindow.OpenHidden();
    private readonly WindowInput _input;
    private readonly InputFieldControl _field;

    public WindowInputTests()
    {
        Display.Resize(720, 960, 96);
        Scenes.AddEmpty("test");
        new SceneObject("EventSystem").Add<EventSystem>();
        var canvas = new SceneObject("Canvas", rect: true).Add<UiCanvas>();
        _field = canvas.Object.Add<ImageGraphic>().Object.Add<InputFieldControl>();
        _input = new(_window);
        // The screen is 960 × 3 / 4 = 720 wide and centred in 1000, so it spans x from 140 to 860.
        _input.Place(ScreenLayout.Fit(1000, 960), 960);
        Happen();
    }

    public void Dispose()
    {
        _window.Dispose();
        EngineState.Reset();
    }

    [Fact]
    public void Short_clicks_and_compositions_reach_the_field()
    {
        // Down and up arrive within one round; x = 50 is left of the screen and must not focus the
        // field, while 500 is its middle.
        Happen(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 50), Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 50));
        Assert.False(_field.IsFocused);

        Happen(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 500), Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 500));
        Assert.True(_field.IsFocused);
        Assert.True(SDL_TextInputActive(_window.Handle));

        var (kana, kanji) = (Marshal.StringToCoTaskMemUTF8("かんじ"), Marshal.StringToCoTaskMemUTF8("漢字"));
        // A composition in progress must leave the text alone; only the finished input enters it.
        Happen(new SDL_Event { edit = new() { type = SDL_EventType.SDL_EVENT_TEXT_EDITING, text = (byte*)kana, start = 3 } });
        Assert.Equal("", _field.Text);
        Happen(new SDL_Event { text = new() { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = (byte*)kanji } });
        Assert.Equal("漢字", _field.Text);
    }

    [Fact]
    public void Shift_is_held_until_its_own_key_comes_up()
    {
        Happen(KeyOf(SDL_EventType.SDL_EVENT_KEY_DOWN, SDL_Keymod.SDL_KMOD_LSHIFT));
        Assert.True(Controls.ShiftHeld);
        Happen(KeyOf(SDL_EventType.SDL_EVENT_KEY_UP, SDL_Keymod.SDL_KMOD_NONE));
        Assert.False(Controls.ShiftHeld);

        static SDL_Event KeyOf(SDL_EventType type, SDL_Keymod held) =>
            new() { key = new() { type = type, key = SDL_Keycode.SDLK_LSHIFT, mod = held } };
    }

    [Fact]
    public void The_mouse_plays_two_fingers_where_a_screen_takes_them()
    {
        var wheel = new SDL_Event { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = 1, mouse_x = 500, mouse_y = 480 } };
        Happen(wheel);
        Assert.Empty(Controls.Touches);

        Controls.MultiTouch = true;
        // Read alone, without the frame that Happen would run, shows the touches while they last:
        // the first stays put and the second moves to the right.
        SDL_PushEvent(&wheel);
        _input.Read();
        Assert.Equal((0, true), (Controls.Touches[0].Delta.X, Controls.Touches[1].Delta.X > 0));
        Happen();
        Assert.Empty(Controls.Touches);
    }

    /// <summary>
    /// The width is 3:4 of the height if that fits: 1080 gives 810, with (1920 − 810) / 2 = 555 on
    /// the left. Otherwise it is 9:16: 600 is less than 720, so 540 with 30 on the left. A window
    /// narrower still is filled.
    /// </summary>
    [Theory]
    [InlineData(540, 960, 0, 540)]
    [InlineData(1920, 1080, 555, 810)]
    [InlineData(300, 960, 0, 300)]
    [InlineData(600, 960, 30, 540)]
    public void The_screen_stands_upright_in_any_window(int width, int height, int left, int screen) =>
        Assert.Equal(new PixelArea(left, 0, screen, height), ScreenLayout.Fit(width, height));

    private static SDL_Event Button(SDL_EventType type, float x) => new()
    {
        button = new()
        {
            type = type,
            button = (byte)SDLButton.SDL_BUTTON_LEFT,
            down = type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN,
            x = x,
            y = 480,
        },
    };

    private void Happen(params SDL_Event[] events)
    {
        foreach (var happened in events)
        {
            // SDL copies the event into its queue, so the address of a local is enough.
            SDL_PushEvent(&happened);
        }

        _input.Read();
        FrameLoop.Step(0.1f);
        _input.FollowCaret();
    }
}
