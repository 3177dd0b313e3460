namespace Quorvel.Engine.Typesetting;

/// <summary>A line of text being written: the caret, the selection and the part that is still being converted.</summary>
internal sealed class TextEditing
{
    private int _anchor;

    /// <summary>The finished text.</summary>
    public string Text { get; private set; } = "";

    /// <summary>Where the next character goes, in UTF-16 units.</summary>
    public int Caret { get; private set; }

    /// <summary>The text being converted; it stands at the caret and is no part of <see cref="Text"/> yet.</summary>
    public string Composition { get; private set; } = "";

    /// <summary>The caret inside the composition.</summary>
    public int CompositionCaret { get; private set; }

    public int SelectionStart => Math.Min(_anchor, Caret);

    public int SelectionEnd => Math.Max(_anchor, Caret);

    public string SelectedText => Text[SelectionStart..SelectionEnd];

    /// <summary>Replaces everything; the caret goes to the end.</summary>
    public void Set(string text)
    {
        Text = text;
        Composition = "";
        CompositionCaret = 0;
        Place(text.Length, false);
    }

    public void Compose(string text, int caret)
    {
        if (text.Length > 0)
        {
            RemoveSelection();
        }

        (Composition, CompositionCaret) = (text, Math.Clamp(caret, 0, text.Length));
    }

    /// <summary>Puts text in the place of the selection, as far as the rules allow.</summary>
    public void Insert(string text, int maxLength, Func<string, int, char, char>? validate)
    {
        RemoveSelection();
        foreach (var typed in Kana.Join(text))
        {
            if (char.IsControl(typed) || (maxLength > 0 && Text.Length >= maxLength))
            {
                continue;
            }

            var allowed = validate is null ? typed : validate(Text, Caret, typed);
            if (allowed != '\0')
            {
                Text = Text.Insert(Caret, allowed.ToString());
                Place(Caret + 1, false);
            }
        }

        DropHalfCharacters();
    }

    /// <summary>Removes the selection, or the character before or after the caret.</summary>
    public void Erase(bool forward)
    {
        if (SelectionStart == SelectionEnd)
        {
            Place(Step(forward ? 1 : -1), true);
        }

        RemoveSelection();
    }

    /// <summary>Moves the caret by a character; a selection ends at its side.</summary>
    public void Move(int direction, bool select) => Place(
        select || SelectionStart == SelectionEnd ? Step(direction) : direction < 0 ? SelectionStart : SelectionEnd, select);

    /// <summary>Puts the caret somewhere; with <paramref name="select"/> the selection grows to it.</summary>
    public void Place(int caret, bool select)
    {
        Caret = Math.Clamp(caret, 0, Text.Length);
        if (!select)
        {
            _anchor = Caret;
        }
    }

    public void SelectAll()
    {
        Place(0, false);
        Place(Text.Length, true);
    }

    public void RemoveSelection()
    {
        var (start, end) = (SelectionStart, SelectionEnd);
        Text = Text.Remove(start, end - start);
        Place(start, false);
    }

    private int Step(int direction)
    {
        var next = Math.Clamp(Caret + direction, 0, Text.Length);
        var splitsPair = next > 0 && next < Text.Length && char.IsSurrogatePair(Text[next - 1], Text[next]);
        return splitsPair ? next + direction : next;
    }

    /// <summary>A limit may have let only half of a character in.</summary>
    private void DropHalfCharacters()
    {
        if (Caret > 0 && char.IsHighSurrogate(Text[Caret - 1]) && (Caret == Text.Length || !char.IsLowSurrogate(Text[Caret])))
        {
            Text = Text.Remove(Caret - 1, 1);
            Place(Caret - 1, false);
        }
    }
}
