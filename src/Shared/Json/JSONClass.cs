/*
 * Holds the members of a JSON object in a dictionary that can be reached by key and by position. A
 * missing key reads as a JSONLazyCreator that remembers the key and adds itself here when it is
 * used, which is how nested paths come into being on assignment. The text and binary writers walk
 * the members by position, so the output is stable for the same sequence of insertions.
 */
using System.Runtime.CompilerServices;
using System.Text;

namespace Quorvel.Shared;

/// <summary>An object. Its members keep the order in which their keys first came.</summary>
public sealed class JSONClass : JSONObject
{
    private readonly OrderedDictionary<string, JSONObject> _members;

    public JSONClass() => _members = [];

    internal JSONClass(int capacity) => _members = new(capacity);

    public override int Count => _members.Count;

    public override IEnumerable<JSONObject> Childs => _members.Values;

    public override JSONObject this[int index]
    {
        // A position cannot supply a key for a new member, so the shared Inert placeholder is
        // returned, and what is written through it is lost.
        get => Holds(index) ? _members.GetAt(index).Value : JSONLazyCreator.Inert;
        set
        {
            // For the same reason a value set at an unknown position is dropped, where JSONArray
            // would append it.
            if (Holds(index))
            {
                _members.SetAt(index, value);
            }
        }
    }

    public override JSONObject this[string key]
    {
        // Reading a typed value through this placeholder also changes the object: AsInt on a
        // missing key adds a member with the value 0.
        get => _members.TryGetValue(key, out var node) ? node : new JSONLazyCreator(this, key);
        // Replacing the value of a known key leaves its position as it was.
        set => _members[key] = value;
    }

    public OrderedDictionary<string, JSONObject>.Enumerator GetEnumerator() => _members.GetEnumerator();

    /// <summary>
    /// A node without a key gets a random one, so that several unnamed nodes do not overwrite each
    /// other.
    /// </summary>
    public override void Add(string key, JSONObject node) =>
        _members[string.IsNullOrEmpty(key) ? Guid.NewGuid().ToString() : key] = node;

    /// <summary>
    /// Throws for a position out of range, unlike the base method, which returns an empty string.
    /// </summary>
    public override string Key(int index) => _members.GetAt(index).Key;

    public override JSONObject? Remove(string key) => _members.Remove(key, out var node) ? node : null;

    public override JSONObject? Remove(int index)
    {
        if (!Holds(index))
        {
            return null;
        }

        var node = _members.GetAt(index).Value;
        _members.RemoveAt(index);
        return node;
    }

    public override JSONObject? Remove(JSONObject node)
    {
        // Searches by identity, because two members may hold equal text. If the same node sits
        // under two keys, only the first goes. Returning at once matters, since removal shifts the
        // later positions.
        for (var i = 0; i < _members.Count; i++)
        {
            if (ReferenceEquals(_members.GetAt(i).Value, node))
            {
                return Remove(i);
            }
        }

        throw new ArgumentException("The object does not hold this node.", nameof(node));
    }

    public override void Serialize(BinaryWriter writer)
    {
        writer.Write((byte)JSONBinaryTag.Class);
        writer.Write(Count);
        foreach (var (key, child) in _members)
        {
            // The key comes before its child, the order in which ReadChildren reads them.
            writer.Write(key);
            child.Serialize(writer);
        }
    }

    internal override void Write(StringBuilder output)
    {
        // Guards the recursion against very deep documents, as in JSONArray.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        output.Append('{');
        for (var i = 0; i < _members.Count; i++)
        {
            if (i > 0)
            {
                output.Append(", ");
            }

            var (key, node) = _members.GetAt(i);
            JSONText.AppendQuoted(output, key);
            output.Append(':');
            node.Write(output);
        }

        output.Append('}');
    }

    internal override void WriteIndented(StringBuilder output, string prefix)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var inner = prefix + "   ";
        output.Append("{ ");
        for (var i = 0; i < _members.Count; i++)
        {
            var (key, node) = _members.GetAt(i);
            // The comma belongs to the line before, so it is written ahead of each member except
            // the first.
            output.Append(i > 0 ? ", \n" : "\n").Append(inner);
            JSONText.AppendQuoted(output, key);
            output.Append(" : ");
            node.WriteIndented(output, inner);
        }

        output.Append('\n').Append(prefix).Append('}');
    }

    private bool Holds(int index) => (uint)index < (uint)_members.Count;
}
