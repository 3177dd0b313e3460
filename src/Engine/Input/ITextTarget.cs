namespace Quorvel.Engine.Input;

/// <summary>What the keyboard writes into.</summary>
internal interface ITextTarget
{
    /// <summary>The object that the player sees as the field.</summary>
    SceneObject Object { get; }

    /// <summary>Where the caret stands on the screen, in pixels from the lower left.</summary>
    Rectangle CaretArea { get; }

    /// <summary>Takes finished text in.</summary>
    void Insert(string text);

    /// <summary>Shows text that is still being converted.</summary>
    void Compose(string text, int caret);

    /// <summary>A key went down.</summary>
    void Press(Key key, bool control, bool shift);

    /// <summary>The field loses the keyboard.</summary>
    void Leave();
}
