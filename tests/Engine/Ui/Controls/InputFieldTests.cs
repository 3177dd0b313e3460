/*
 * Drives a text field with pointer events, key presses and committed or composed text, then checks
 * its text, display, caret and callbacks. The constructor builds a field 400 wide and 60 high,
 * with the display and the placeholder as its children, and Click, Press and Type each run frames
 * so that the field has acted before a test looks at it. A field takes text only once it is in
 * use, so the tests click it or call Focus first. Full-width letters at size 40 are 40 wide, which
 * ties caret places to x positions.
 */
using Quorvel.Engine.Input;
using Quorvel.Engine.Platform;
using Quorvel.Engine.Ui;

namespace Quorvel.EngineTests.Ui;

public sealed class InputFieldTests : CanvasFixture
{
    private readonly InputFieldControl _field;
    private readonly List<string> _ended = [];

    public InputFieldTests()
    {
        _field = Add<ImageGraphic>(0, 0, 400, 60).Object.Add<InputFieldControl>();
        _field.Display = Add<TextGraphic>(0, 0, 400, 60, _field);
        _field.Display.Size = 40;
        _field.Placeholder = Add<TextGraphic>(0, 0, 400, 60, _field);
        _field.Ended = _ended.Add;
        Frames();
    }

    private void Click(float x, float y = 30)
    {
        PointerDispatcher.Down(0, new(x, y));
        PointerDispatcher.Up(0, new(x, y));
        Frames();
    }

    /// <summary>
    /// The modifiers are cleared before the frames run, so a shortcut works only if they count at
    /// the moment of KeyDown. No KeyUp follows; a test that needs the release sends it itself.
    /// </summary>
    private static void Press(Key key, bool control = false, bool shift = false)
    {
        (Controls.ControlHeld, Controls.ShiftHeld) = (control, shift);
        Controls.KeyDown(key);
        (Controls.ControlHeld, Controls.ShiftHeld) = (false, false);
        Frames();
    }

    private static void Type(string text)
    {
        TextInput.Commit(text);
        Frames();
    }

    [Fact]
    public void Kanji_are_typed_through_a_composition()
    {
        Assert.False(TextInput.IsWanted);
        Click(200);
        Assert.True(TextInput.IsWanted);
        Type("「」");
        Press(Key.Left);

        TextInput.Compose("かんじ", 3);
        Frames();
        Assert.Equal(("「」", "「かんじ」"), (_field.Text, _field.Display!.Text));
        // The caret stands after 「かんじ, four letters of 40, so at 160.
        Assert.Equal(160, TextInput.CaretArea.Centre.X, 1f);
        // During a composition this key must not reach the committed text: the opening bracket
        // before the caret is still there below.
        Press(Key.Backspace);

        TextInput.Compose("漢字", 2);
        // The composition is emptied and its result committed within one frame, and the word must
        // arrive once.
        TextInput.Compose("", 0);
        TextInput.Commit("漢字");
        Frames();
        Assert.Equal("「漢字」", _field.Text);
        Assert.Equal(120, TextInput.CaretArea.Centre.X, 1f);
        Assert.False(_field.Placeholder!.Object.ActiveSelf);

        // No Entered listener is set here, so Enter ends the editing and hands the text to Ended.
        Press(Key.Enter);
        Assert.False(TextInput.IsWanted);
        Assert.Equal(["「漢字」"], _ended);
    }

    [Fact]
    public void The_back_key_leaves_the_field_before_it_means_anything_to_the_game()
    {
        Click(200);
        // The first Escape only takes the field out of use and is hidden from WasReleased; the
        // second is seen as released.
        Assert.False(GoesBack());
        Assert.False(TextInput.IsWanted);
        Assert.True(GoesBack());

        static bool GoesBack()
        {
            Press(Key.Escape);
            Controls.KeyUp(Key.Escape);
            return Controls.WasReleased(Key.Escape);
        }
    }

    [Fact]
    public void A_field_waits_while_something_lies_over_it()
    {
        var lines = 0;
        // With an Entered listener, Enter calls it and the field stays in use, as the last
        // assertion shows.
        _field.Entered = () => lines++;
        Click(200);
        Type("一");
        var cover = Add<ImageGraphic>(0, 0, 1000, 1000).Object;
        Frames(2);
        Assert.False(TextInput.IsWanted);
        // Text and Enter sent while the cover lies on top are dropped, not kept for later: 二 is
        // missing at the end and one line is counted.
        Type("二");
        Press(Key.Enter);

        cover.Destroy();
        Frames(2);
        Type("三");
        Press(Key.Enter);
        Assert.Equal(("一三", 1, true), (_field.Text, lines, TextInput.IsWanted));
    }

    [Fact]
    public void Text_is_selected_cut_and_pasted()
    {
        Click(200);
        Type("月夜の七宝");
        Press(Key.Home);
        Press(Key.Right, shift: true);
        Press(Key.Right, shift: true);
        Press(Key.X, control: true);
        Assert.Equal(("の七宝", "月夜"), (_field.Text, PlatformServices.Clipboard.Text));
        Press(Key.End);
        Press(Key.V, control: true);
        Press(Key.V, control: true);
        Assert.Equal("の七宝月夜月夜", _field.Text);

        // x = 41 is nearest to the boundary after the first letter, so Delete removes 七.
        Click(41);
        Press(Key.Delete);
        Assert.Equal("の宝月夜月夜", _field.Text);
        // Dragging from 121 back to 41 selects from boundary 3 to boundary 1, which is 宝月.
        PointerDispatcher.Down(0, new(121, 30));
        PointerDispatcher.Move(0, new(41, 30));
        PointerDispatcher.Up(0, new(41, 30));
        Frames();
        Press(Key.X, control: true);
        Assert.Equal("の夜月夜", _field.Text);
        Press(Key.A, control: true);
        // The moon is a surrogate pair that replaces the whole selection, and one Backspace must
        // take both halves.
        Type("🌙");
        Press(Key.Backspace);
        Assert.Equal("", _field.Text);
        Assert.True(_field.Placeholder!.Object.ActiveSelf);
    }

    [Fact]
    public void Rules_limit_what_is_typed_and_secrets_stay_hidden()
    {
        (_field.MaxLength, _field.Secret) = (4, true);
        // Returning '\0' rejects a character. Both halves of the moon go this way, the line break
        // is dropped too, and of the remaining abcde only four letters fit.
        _field.Validate = static (_, _, typed) => char.IsSurrogate(typed) ? '\0' : typed;
        Click(200);
        Type("a🌙b\ncde");
        Assert.Equal(("abcd", "●●●●"), (_field.Text, _field.Display!.Text));
        Press(Key.A, control: true);
        Press(Key.C, control: true);
        Assert.Equal("", PlatformServices.Clipboard.Text);
    }

    [Fact]
    public void What_is_typed_arrives_once_even_when_a_listener_fails()
    {
        _field.Changed = static text => throw new FormatException("changed " + text);
        _field.Ended = static text => throw new FormatException("ended " + text);
        Click(200);
        Type("a");
        Frames();
        Assert.Equal("a", _field.Text);

        // y = 500 is outside the field, which ends the editing. Each listener throws once, and the
        // extra frames must not call it again.
        Click(200, 500);
        Frames();
        Assert.Equal(["FormatException: changed a", "FormatException: ended a"], TakeLog());
    }

    [Fact]
    public void A_copy_of_a_field_in_use_shows_no_caret_until_it_is_used()
    {
        Click(200);
        var copy = _field.Object.Copy(Canvas.Transform).Get<InputFieldControl>()!;
        var marks = Assert.Single(copy.Display!.Transform.Children).Object;
        Assert.False(marks.IsActive);
        copy.Focus();
        Assert.True(Assert.Single(copy.Display.Transform.Children).Object.IsActive);
    }

    [Fact]
    public void A_long_text_shows_the_part_around_the_caret()
    {
        Click(200);
        Type("一二三四五六七八九十壱弐");
        // Ten letters of 40 fill the 400 wide field, so with the caret at the end the first two of
        // twelve are cut from the display.
        Assert.Equal("三四五六七八九十壱弐", _field.Display!.Text);
        Press(Key.Home);
        Assert.Equal("一二三四五六七八九十", _field.Display.Text);

        // Leaving the field with an open composition keeps the composed letter, at the caret in
        // front of the text.
        TextInput.Compose("あ", 1);
        Frames();
        Click(200, 500);
        Assert.Equal("あ一二三四五六七八九十壱弐", Assert.Single(_ended));
    }
}
