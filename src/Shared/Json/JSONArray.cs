/*
 * Holds the ordered elements of a JSON array in a list and writes them as compact text, indented
 * text or binary. Reading past the end yields a JSONLazyCreator tied to this array, which appends
 * itself as a real node once it is used. Keys have no meaning here: the members that take one
 * ignore it and append.
 */
using System.Runtime.CompilerServices;
using System.Text;

namespace Quorvel.Shared;

public sealed class JSONArray : JSONObject
{
    private readonly List<JSONObject> _list;

    public JSONArray() => _list = [];

    internal JSONArray(int capacity) => _list = new(capacity);

    public override int Count => _list.Count;

    public override IEnumerable<JSONObject> Childs => _list;

    public override JSONObject this[int index]
    {
        // The placeholder does not remember the index: writing through element 10 of a two-element
        // array creates element 2.
        get => Holds(index) ? _list[index] : new JSONLazyCreator(this, null);
        set
        {
            if (Holds(index))
            {
                _list[index] = value;
            }
            else
            {
                // An index outside the list, even a negative one, appends instead of failing or
                // padding the gap.
                _list.Add(value);
            }
        }
    }

    public override JSONObject this[string key]
    {
        get => new JSONLazyCreator(this, null);
        set => _list.Add(value);
    }

    public List<JSONObject>.Enumerator GetEnumerator() => _list.GetEnumerator();

    public override void Add(string key, JSONObject node) => _list.Add(node);

    public override JSONObject? Remove(int index)
    {
        if (!Holds(index))
        {
            return null;
        }

        var node = _list[index];
        _list.RemoveAt(index);
        return node;
    }

    public override JSONObject? Remove(JSONObject node)
    {
        // List.Remove compares through JSONObject.Equals, which goes by reference, so an
        // equal-looking node stays. The argument is returned even if it was not held, whereas
        // JSONClass throws.
        _list.Remove(node);
        return node;
    }

    public override void Serialize(BinaryWriter writer)
    {
        writer.Write((byte)JSONBinaryTag.Array);
        // The reader takes exactly this many children, so the count must precede them and match.
        writer.Write(Count);
        foreach (var child in _list)
        {
            child.Serialize(writer);
        }
    }

    internal override void Write(StringBuilder output)
    {
        // Write recurses once per nesting level; this throws a catchable exception where a stack
        // overflow would end the process.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        output.Append("[ ");
        for (var i = 0; i < _list.Count; i++)
        {
            if (i > 0)
            {
                output.Append(", ");
            }

            _list[i].Write(output);
        }

        output.Append(" ]");
    }

    internal override void WriteIndented(StringBuilder output, string prefix)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var inner = prefix + "   ";
        output.Append("[ ");
        for (var i = 0; i < _list.Count; i++)
        {
            output.Append(i > 0 ? ", \n" : "\n").Append(inner);
            _list[i].WriteIndented(output, inner);
        }

        output.Append('\n').Append(prefix).Append(']');
    }

    /// <summary>
    /// The cast turns negative indexes into huge ones, -1 into 4294967295, so one comparison checks
    /// both ends.
    /// </summary>
    private bool Holds(int index) => (uint)index < (uint)_list.Count;
}
