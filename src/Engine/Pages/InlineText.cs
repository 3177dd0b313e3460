using System.Text;

namespace Quorvel.Engine.Pages;

/// <summary>
/// Gathers the text of a paragraph: runs of white space become one space, and none stays at either end. What is open when
/// a paragraph ends goes on in the next one.
/// </summary>
internal sealed class InlineText
{
    // A "<" in front of a whole tag is taken for itself.
    private const string LessThan = "<<b></b>";

    private readonly StringBuilder _text = new();
    private readonly List<(string Name, string Tag)> _open = [];
    private readonly List<LinkRange> _links = [];
    private string? _target;
    private int _linkStart;
    private bool _spaceWaits;
    private bool _isAtStart = true;
    private bool _isEmpty = true;

    /// <summary>Where links lead at this place; null outside of them.</summary>
    public string? Target
    {
        get => _target;
        set
        {
            if (_target is not null && _text.Length > _linkStart)
            {
                _links.Add(new(_linkStart, _text.Length, _target));
            }

            WriteSpace();
            (_target, _linkStart) = (value, _text.Length);
        }
    }

    public void Add(string text, bool keepSpaces)
    {
        foreach (var character in text)
        {
            if (!keepSpaces && character is ' ' or '\n' or '\r' or '\t' or '\f')
            {
                _spaceWaits = !_isAtStart;
                continue;
            }

            WriteSpace();
            _text.Append(character == '<' ? LessThan : character.ToString());
            (_isAtStart, _isEmpty) = (false, false);
        }
    }

    /// <summary>Begins a new line.</summary>
    public void Break()
    {
        _text.Append('\n');
        (_spaceWaits, _isAtStart) = (false, true);
    }

    /// <summary>Opens a tag of the engine's texts.</summary>
    public void Open(string name, string tag)
    {
        WriteSpace();
        _text.Append('<').Append(tag).Append('>');
        _open.Add((name, tag));
    }

    /// <summary>Closes the tag that was opened last.</summary>
    public void Close()
    {
        _text.Append("</").Append(_open[^1].Name).Append('>');
        _open.RemoveAt(_open.Count - 1);
    }

    /// <summary>Ends the paragraph and returns it; null when it shows nothing.</summary>
    public LinkedText? Take()
    {
        var (target, open) = (_target, _open.ToList());
        (_spaceWaits, Target) = (false, null);
        while (_open.Count > 0)
        {
            Close();
        }

        var text = _isEmpty ? null : new LinkedText(_text.ToString().TrimEnd('\n'), [.. _links]);
        _text.Clear();
        _links.Clear();
        (_isAtStart, _isEmpty) = (true, true);
        open.ForEach(tag => Open(tag.Name, tag.Tag));
        Target = target;
        return text;
    }

    private void WriteSpace()
    {
        if (_spaceWaits)
        {
            _text.Append(' ');
            _spaceWaits = false;
        }
    }
}
