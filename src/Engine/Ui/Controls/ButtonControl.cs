using Quorvel.Engine.Input;

namespace Quorvel.Engine.Ui;

/// <summary>Reports clicks.</summary>
public sealed class ButtonControl : Control, IPointerClickHandler
{
    /// <summary>Called on each click; set it to replace earlier handlers.</summary>
    public Action? Clicked { get; set; }

    /// <inheritdoc/>
    public void OnPointerClick(PointerEvent pointer) => Press();

    /// <summary>Does what a click does.</summary>
    public void Press()
    {
        if (IsUsable)
        {
            Clicked?.Invoke();
        }
    }
}
