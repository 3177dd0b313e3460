/*
 * Turns JSON text into a tree of nodes in one pass, without recursion. Parse jumps from one stop
 * character to the next and collects the text between them as the pending token; a colon makes
 * that token the member name, and a comma or closing bracket makes it a leaf. The stack holds the
 * open containers and _current the one that receives nodes. A parser carries the state of one run,
 * so each text needs a new one.
 */
using System.Buffers;
using System.Globalization;

namespace Quorvel.Shared;

/// <summary>
/// A forgiving reader: quotes only switch whether separators count, brackets need not match in kind, values with an
/// empty text vanish, and whatever stands outside a container is ignored.
/// </summary>
internal ref struct JSONParser(string text)
{
    /// <summary>
    /// Line breaks are stops here but have no case in the switch, so raw ones inside quotes are
    /// dropped; spaces, brackets and commas stay part of the text.
    /// </summary>
    private static readonly SearchValues<char> StopsInQuotes = SearchValues.Create("\"\\\r\n");
    /// <summary>
    /// Blanks are stops too and are skipped, so an unquoted 1 2 becomes 12.
    /// </summary>
    private static readonly SearchValues<char> StopsOutside = SearchValues.Create("\"\\\r\n \t{}[]:,");

    private readonly Stack<JSONObject> _open = new();
    private readonly JSONTextCache _texts = new(text.Length);
    private JSONObject? _current;
    private string _name = "";
    /// <summary>
    /// Member count of the object closed last, used as the initial capacity of the next.
    /// </summary>
    private int _lastCount;

    // The pending token is a stretch of the source; only a token in several pieces is copied together.
    private int _tokenStart;
    private int _tokenLength;
    /// <summary>
    /// While this holds characters it is the token, and the start and length above no longer count.
    /// </summary>
    private ArrayBufferWriter<char>? _pieces;

    public JSONObject? Parse()
    {
        var inQuotes = false;
        var at = 0;
        while (at < text.Length)
        {
            // A result of 0 means a stop character is next; -1 means none is left and the rest is
            // text.
            var run = text.AsSpan(at).IndexOfAny(inQuotes ? StopsInQuotes : StopsOutside);
            if (run != 0)
            {
                run = run < 0 ? text.Length - at : run;
                Append(at, run);
                at += run;
                continue;
            }

            var stop = text[at++];
            switch (stop)
            {
                case '"':
                    inQuotes = !inQuotes;
                    break;
                case '\\':
                    // Outside quotes the backslash and the character after it are skipped.
                    at = inQuotes ? Unescape(at) : at + 1;
                    break;
                case '{' or '[':
                    Open(stop == '{' ? new JSONClass(_lastCount) : new JSONArray());
                    break;
                case '}' or ']':
                    Close();
                    break;
                case ':':
                    _name = TakeToken();
                    break;
                case ',':
                    AddLeaf(_name);
                    break;
            }
        }

        // _current still points to the outermost container after its bracket has closed, since
        // Close finds nothing further out. Text without a container gives null.
        return inQuotes ? throw new FormatException("JSON Parse: Quotation marks seems to be messed up.") : _current;
    }

    private void Open(JSONObject container)
    {
        // Must come before _current changes, as the new container belongs into the enclosing one.
        // For the root there is none, and nothing is added.
        AddToCurrent(_name.Trim(), container);
        _open.Push(container);
        _current = container;
        ClearToken();
        _name = "";
    }

    private void Close()
    {
        if (!_open.TryPop(out var closed))
        {
            throw new FormatException("JSON Parse: Too many closing brackets");
        }

        // The last value has no comma after it, so it is added here, while _current is still the
        // container being closed.
        AddLeaf(_name.Trim());
        if (closed is JSONClass)
        {
            // Rows of a table have the same members, so the next object is likely to need as much room.
            _lastCount = closed.Count;
        }

        if (_open.TryPeek(out var outer))
        {
            _current = outer;
        }
    }

    private void AddLeaf(string name)
    {
        // After a nested container the token is empty when the comma comes, so that comma must not
        // add a leaf. Likewise [1,,2] gives two elements.
        if (!Token.IsEmpty)
        {
            AddToCurrent(name, new JSONData(TakeToken()));
        }

        // Cleared even without a leaf, or the name would stick to the next value.
        _name = "";
    }

    private readonly void AddToCurrent(string name, JSONObject node)
    {
        // A nameless node in an object is dropped here; otherwise JSONClass.Add would give it a
        // random key.
        if (_current is JSONArray || name.Length > 0)
        {
            _current?.Add(name, node);
        }
    }

    private readonly bool InPieces => _pieces is { WrittenCount: > 0 };

    private readonly ReadOnlySpan<char> Token => InPieces ? _pieces!.WrittenSpan : text.AsSpan(_tokenStart, _tokenLength);

    private void ClearToken()
    {
        _tokenLength = 0;
        _pieces?.ResetWrittenCount();
    }

    private string TakeToken()
    {
        // The string has to be made first, because clearing empties the span it is made from.
        var token = _texts.Get(Token);
        ClearToken();
        return token;
    }

    private void Append(int start, int length)
    {
        // The first stretch is only remembered by position, so a token without escapes or gaps is
        // not copied into the buffer.
        if (Token.IsEmpty)
        {
            _tokenStart = start;
            _tokenLength = length;
        }
        else
        {
            AppendPiece(text.AsSpan(start, length));
        }
    }

    private void AppendPiece(scoped ReadOnlySpan<char> piece)
    {
        _pieces ??= new();
        if (!InPieces)
        {
            // Moves the remembered stretch into the buffer before the new piece: for ab\nc, first
            // ab, then the line feed, then c.
            _pieces.Write(Token);
        }

        _pieces.Write(piece);
    }

    private int Unescape(int at)
    {
        // The text ends on a backslash inside quotes; Parse then throws for the open quote.
        if (at == text.Length)
        {
            return at;
        }

        var letter = text[at++];
        if (letter == 'u' && at + 4 <= text.Length
            && ushort.TryParse(text.AsSpan(at, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code))
        {
            AppendPiece([(char)code]);
            return at + 4;
        }

        // An escaped quote, backslash or slash stands for itself, as does any letter not listed.
        // Going through AppendPiece keeps an escaped quote from ending the string.
        AppendPiece([letter switch
        {
            't' => '\t',
            'r' => '\r',
            'n' => '\n',
            'b' => '\b',
            'f' => '\f',
            _ => letter,
        }]);
        return at;
    }
}
