/*
 * Stores a value as text: numbers and booleans are converted by JSONText on construction, and the
 * typed readers inherited from JSONObject parse the text anew on each read.
 */
using System.Text;

namespace Quorvel.Shared;

/// <summary>A leaf. It keeps the text it was read from or given; only the typed readers interpret it.</summary>
public sealed class JSONData : JSONObject
{
    private string _text;

    public JSONData(string text) => _text = text;

    public JSONData(int value) => _text = JSONText.From(value);

    public JSONData(long value) => _text = JSONText.From(value);

    public JSONData(float value) => _text = JSONText.From(value);

    public JSONData(double value) => _text = JSONText.From(value);

    public JSONData(bool value) => _text = JSONText.From(value);

    public override string Value { get => _text; set => _text = value; }

    public override void Serialize(BinaryWriter writer)
    {
        // One tag serves whatever the leaf was built from; a leaf made from 5 is stored as the
        // text "5".
        writer.Write((byte)JSONBinaryTag.Value);
        writer.Write(_text);
    }

    internal override void Write(StringBuilder output)
    {
        // The text alone decides about quotes; which constructor made the leaf plays no part.
        if (JSONText.IsBare(_text))
        {
            output.Append(_text);
            return;
        }

        JSONText.AppendQuoted(output, _text);
    }
}
