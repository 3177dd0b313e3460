using System.Text;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>A line that the player types. What cannot be seen is refused, and so are characters beyond the basic plane, such as emoji.</summary>
public class EditText : View
{
    private readonly InputFieldControl input;

    public EditText(SceneObject obj) : base(obj)
    {
        input = obj.GetOrAdd<InputFieldControl>();
        var before = input.Validate;
        input.Validate = (text, charIndex, addedChar) =>
            ValidateInput(before?.Invoke(text, charIndex, addedChar) ?? addedChar);
    }

    public void SetText(string text) => input.Text = text;

    public string GetText() => input.Text;

    /// <summary>A text that is too long stays: the note beside it tells, in the second colour of its palette, and the button waits.</summary>
    public void Limit(int max, TextView note, ButtonView button)
    {
        var request = note.GetText();
        input.Changed += text =>
        {
            var isTooLong = text.Length > max;
            note.SetText(isTooLong ? $"最大{max}文字までです" : request);
            note.SetTextColor(Palette.Of(note, isTooLong));
            button.SetEnabled(!isTooLong);
        };
    }

    /// <summary>Lets the player type at once.</summary>
    public void Focus() => input.Focus();

    /// <summary>The Enter key presses this button.</summary>
    public void ConfirmWith(ButtonView button) => input.Entered = button.Press;

    private char ValidateInput(char addedChar) =>
        Rune.TryCreate(addedChar, out var rune) && !Invisible.Is(rune) && (input.Secret || FontAsset.Standard.Has(addedChar)) ? addedChar : '\0';
}
