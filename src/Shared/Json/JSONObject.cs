using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Quorvel.Shared;

/// <summary>
/// Base of all nodes of a JSON document. Look-ups never fail: a missing member or element reads as a placeholder
/// that equals null (<c>node == null</c>, not <c>node is null</c>) and enters its parent once a value is written or
/// a typed value is read through it.
/// </summary>
public abstract partial class JSONObject
{
    public virtual string Value { get => ""; set { } }

    public virtual int Count => 0;

    public virtual IEnumerable<JSONObject> Childs => [];

    public IEnumerable<JSONObject> DeepChilds
    {
        get
        {
            foreach (var child in Childs)
            {
                yield return child;
                foreach (var below in child.DeepChilds)
                {
                    yield return below;
                }
            }
        }
    }

    /// <summary>True for a JSON null that was read from a text. A missing member is not such a null: it equals null.</summary>
    public bool IsNull => Value == "null";

    public virtual JSONObject this[int index] { get => JSONLazyCreator.Inert; set { } }

    public virtual JSONObject this[string key] { get => JSONLazyCreator.Inert; set { } }

    public virtual int AsInt { get => JSONText.ToInt(Value); set => Value = JSONText.From(value); }

    public virtual long AsLong { get => JSONText.ToLong(Value); set => Value = JSONText.From(value); }

    public virtual float AsFloat { get => JSONText.ToFloat(Value); set => Value = JSONText.From(value); }

    public virtual double AsDouble { get => JSONText.ToDouble(Value); set => Value = JSONText.From(value); }

    public virtual bool AsBool { get => JSONText.ToBool(Value); set => Value = JSONText.From(value); }

    public virtual JSONArray? AsArray => this as JSONArray;

    public virtual JSONClass? AsObject => this as JSONClass;

    public static JSONObject? Parse(string text) => new JSONParser(text).Parse();

    public static string Escape(string text)
    {
        var output = new StringBuilder(text.Length + 8);
        JSONText.AppendEscaped(output, text);
        return output.ToString();
    }

    public virtual void Add(string key, JSONObject node) { }

    public virtual void Add(JSONObject node) => Add("", node);

    public virtual string Key(int index) => "";

    public virtual JSONObject? Remove(string key) => null;

    public virtual JSONObject? Remove(int index) => null;

    public virtual JSONObject? Remove(JSONObject node) => node;

    /// <summary>The compact text that is sent to the server and signed.</summary>
    public override string ToString()
    {
        var output = new StringBuilder(256);
        Write(output);
        return output.ToString();
    }

    /// <summary>The text with one line for each value; every line but the first begins with the prefix.</summary>
    public string ToString(string prefix)
    {
        var output = new StringBuilder(256);
        WriteIndented(output, prefix);
        return output.ToString();
    }

    public override bool Equals(object? obj) => this == obj;

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    internal abstract void Write(StringBuilder output);

    internal virtual void WriteIndented(StringBuilder output, string prefix) => Write(output);

    public static bool operator ==(JSONObject? node, object? other) =>
        ReferenceEquals(node, other)
        || (other is null && node is JSONLazyCreator)
        || (node is null && other is JSONLazyCreator);

    public static bool operator !=(JSONObject? node, object? other) => !(node == other);

    public static implicit operator JSONObject(string? text) => new JSONData(text ?? "");

    public static implicit operator JSONObject(int value) => new JSONData(value);

    public static implicit operator JSONObject(long value) => new JSONData(value);

    public static implicit operator JSONObject(float value) => new JSONData(value);

    public static implicit operator JSONObject(double value) => new JSONData(value);

    public static implicit operator JSONObject(bool value) => new JSONData(value);

    [return: NotNullIfNotNull(nameof(node))]
    public static implicit operator string?(JSONObject? node) => node is null or JSONLazyCreator ? null : node.Value;
}
