using Quorvel.Engine.Input;
using Quorvel.Engine.Platform;
using Quorvel.Engine.Typesetting;

namespace Quorvel.Engine.Ui;

/// <summary>A line of text that the player types, with composition of Japanese text.</summary>
public sealed class InputFieldControl : Control, IPointerClickHandler, ITextTarget
{
    private const char Bullet = '●';

    private string _text = "";
    [NotCopied] private readonly TextEditing _editing = new();
    private InputMarks? _marks;
    [NotCopied] private int _firstShown;

    /// <summary>What was typed; setting it reports a change.</summary>
    public string Text
    {
        get => _text;
        set
        {
            _editing.Set(value ?? "");
            TakeOver();
        }
    }

    /// <summary>The text that shows the value.</summary>
    public TextGraphic? Display { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public Graphic? Placeholder { get; set; }

    /// <summary>The largest number of characters, 0 for no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>Shows bullets in place of the characters.</summary>
    public bool Secret { get; set; }

    /// <summary>Asked for each character before it is inserted; '\0' refuses it.</summary>
    public Func<string, int, char, char>? Validate { get; set; }

    /// <summary>Called with the new text on each change.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Called when the player ends typing.</summary>
    public Action<string>? Ended { get; set; }

    /// <summary>What the Enter key does; without it, it ends the typing.</summary>
    public Action? Entered { get; set; }

    /// <summary>Where the Tab key leads.</summary>
    public InputFieldControl? Next { get; set; }

    /// <summary>True while the field takes the keyboard.</summary>
    [field: NotCopied]
    public bool IsFocused { get; private set; }

    Rectangle ITextTarget.CaretArea => _marks?.CaretOnScreen ?? default;

    /// <summary>Takes the keyboard.</summary>
    public void Focus()
    {
        if (IsFocused || !IsUsable)
        {
            return;
        }

        IsFocused = true;
        _editing.Set(_text);
        TextInput.Take(this);
        ShowText();
    }

    /// <inheritdoc/>
    public void OnPointerClick(PointerEvent pointer)
    {
        Focus();
        PlaceCaret(pointer, Controls.ShiftHeld);
    }

    /// <summary>Moves the caret to the letter under the pointer.</summary>
    internal void PlaceCaret(PointerEvent pointer, bool select)
    {
        if (IsFocused && _editing.Composition.Length == 0 && Display is { } display
            && ScreenRay.ToLocal(display.Rect, pointer.Position, pointer.PressCamera) is { } point)
        {
            _editing.Place(_firstShown + display.IndexAt(point.X), select);
            ShowText();
        }
    }

    void ITextTarget.Insert(string text)
    {
        _editing.Compose("", 0);
        _editing.Insert(text, MaxLength, Validate);
        TakeOver();
    }

    void ITextTarget.Compose(string text, int caret)
    {
        _editing.Compose(text, caret);
        TakeOver();
    }

    void ITextTarget.Press(Key key, bool control, bool shift)
    {
        // While text is converted, the keys belong to the input method.
        if (_editing.Composition.Length > 0)
        {
            return;
        }

        switch (key)
        {
            case Key.Enter when Entered is not null:
                Entered();
                return;
            case Key.Enter or Key.Escape:
                TextInput.Release(this);
                return;
            case Key.Tab:
                Next?.Focus();
                return;
            case Key.Backspace or Key.Delete:
                _editing.Erase(forward: key == Key.Delete);
                break;
            case Key.Left or Key.Right:
                _editing.Move(key == Key.Left ? -1 : 1, shift);
                break;
            case Key.Home or Key.End:
                _editing.Place(key == Key.Home ? 0 : int.MaxValue, shift);
                break;
            case Key.A when control:
                _editing.SelectAll();
                break;
            case Key.C or Key.X when control && !Secret && _editing.SelectedText.Length > 0:
                PlatformServices.Clipboard.Text = _editing.SelectedText;
                if (key == Key.X)
                {
                    _editing.RemoveSelection();
                }

                break;
            case Key.V when control:
                _editing.Insert(PlatformServices.Clipboard.Text, MaxLength, Validate);
                break;
            default:
                return;
        }

        TakeOver();
    }

    void ITextTarget.Leave()
    {
        IsFocused = false;
        // What was still being converted is kept as it stood.
        var rest = _editing.Composition;
        _editing.Compose("", 0);
        _editing.Insert(rest, MaxLength, Validate);
        TakeOver();
        Ended?.Invoke(_text);
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowText();
    }

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        TextInput.Release(this);
    }

    private void TakeOver()
    {
        var changed = _text != _editing.Text;
        _text = _editing.Text;
        ShowText();
        if (changed)
        {
            Changed?.Invoke(_text);
        }
    }

    private void ShowText()
    {
        Placeholder?.Object.SetActive(_text.Length + _editing.Composition.Length == 0);
        if (Display is not { } display)
        {
            return;
        }

        display.Wrap = false;
        var (composed, caret) = (_editing.Composition, _editing.Caret);
        var shown = Secret ? new string(Bullet, _text.Length + composed.Length) : IsFocused ? _text.Insert(caret, composed) : _text;
        var (first, count) = display.FindPart(shown, _firstShown, IsFocused ? caret + composed.Length : 0);
        _firstShown = first;
        display.Text = shown.Substring(first, count);
        ShowMarks(display);
    }

    private void ShowMarks(TextGraphic display)
    {
        if (_marks is null && IsFocused)
        {
            _marks = InputMarks.Over(display, this);
        }

        _marks?.Object.SetActive(IsFocused);
        _marks?.Mark(
            _editing.Caret + _editing.CompositionCaret - _firstShown,
            _editing.SelectionStart - _firstShown, _editing.SelectionEnd - _firstShown,
            _editing.Caret - _firstShown, _editing.Caret + _editing.Composition.Length - _firstShown);
    }
}
