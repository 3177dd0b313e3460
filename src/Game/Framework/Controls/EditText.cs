using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>A line that the player types. Characters beyond the basic plane, such as emoji, are refused.</summary>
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

    /// <summary>Lets the player type at once.</summary>
    public void Focus() => input.Focus();

    private static char ValidateInput(char addedChar) =>
        char.IsSurrogate(addedChar) ? '\0' : addedChar;
}
