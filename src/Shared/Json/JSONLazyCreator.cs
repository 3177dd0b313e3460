using System.Text;

namespace Quorvel.Shared;

/// <summary>
/// The placeholder for a missing member or element. It enters its parent once, with the first value written or
/// typed value read through it, and builds missing containers on the way up.
/// </summary>
public sealed class JSONLazyCreator : JSONObject
{
    /// <summary>Stands for "nothing there" below a leaf, which can hold nothing.</summary>
    public static readonly JSONLazyCreator Inert = new(null, null);

    private readonly string? _key;
    private JSONObject? _parent;

    internal JSONLazyCreator(JSONObject? parent, string? key)
    {
        _parent = parent;
        _key = key;
    }

    public override JSONObject this[int index]
    {
        get => new JSONLazyCreator(this, null);
        set => Add(value);
    }

    public override JSONObject this[string key]
    {
        get => new JSONLazyCreator(this, key);
        set => Add(key, value);
    }

    public override int AsInt { get => Insert(new JSONData(0)).AsInt; set => Insert(new JSONData(value)); }

    public override long AsLong { get => Insert(new JSONData(0)).AsLong; set => Insert(new JSONData(value)); }

    public override float AsFloat { get => Insert(new JSONData(0)).AsFloat; set => Insert(new JSONData(value)); }

    public override double AsDouble { get => Insert(new JSONData(0)).AsDouble; set => Insert(new JSONData(value)); }

    public override bool AsBool { get => Insert(new JSONData(false)).AsBool; set => Insert(new JSONData(value)); }

    public override JSONArray AsArray => Insert(new JSONArray());

    public override JSONClass AsObject => Insert(new JSONClass());

    public override void Add(string key, JSONObject node)
    {
        var container = new JSONClass();
        container.Add(key, node);
        Insert(container);
    }

    public override void Add(JSONObject node)
    {
        var container = new JSONArray();
        container.Add(node);
        Insert(container);
    }

    internal override void Write(StringBuilder output) { }

    private T Insert<T>(T node) where T : JSONObject
    {
        var parent = _parent;
        _parent = null;
        if (_key is null)
        {
            parent?.Add(node);
        }
        else
        {
            parent?.Add(_key, node);
        }

        return node;
    }
}
