namespace Quorvel.Engine.Ui;

/// <summary>A line of text that the player types, with composition of Japanese text.</summary>
public sealed class InputFieldControl : Control
{
    /// <summary>What was typed; setting it reports a change.</summary>
    public string Text { get; set; } = "";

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

    /// <summary>True while the field takes the keyboard.</summary>
    public bool IsFocused { get; private set; }

    /// <summary>Takes the keyboard.</summary>
    public void Focus() => IsFocused = true;
}
