/*
 * Saves documents to streams, files and Base64 and loads them again. Saving goes through the
 * virtual Serialize, which containers override to write themselves and then their children;
 * loading goes through the private Deserialize, which picks the node type by tag and calls
 * ReadChildren for containers, which calls it back for each child. Both directions must agree on
 * the order of tag, count, key and value. The compressed variants throw NotSupportedException.
 */
using System.Text;

namespace Quorvel.Shared;

/// <summary>
/// The binary form of a document: each node is its <see cref="JSONBinaryTag"/>, then a count and the children, or its value.
/// Leaves are written as their text, so that they come back letter for letter.
/// </summary>
public abstract partial class JSONObject
{
    /// <summary>
    /// Bounds the recursion while loading. The root has depth 0, so a node at depth 512 is still
    /// read and one at 513 is refused.
    /// </summary>
    private const int MaxBinaryDepth = 512;

    public static JSONObject Deserialize(BinaryReader reader) => Deserialize(reader, 0);

    public static JSONObject LoadFromStream(Stream stream)
    {
        // The stream stays open because it belongs to the caller.
        using var reader = new BinaryReader(stream, Encoding.UTF8, leaveOpen: true);
        return Deserialize(reader);
    }

    public static JSONObject LoadFromFile(string path) => LoadFromStream(new MemoryStream(File.ReadAllBytes(path)));

    public static JSONObject LoadFromBase64(string text) => LoadFromStream(new MemoryStream(Convert.FromBase64String(text)));

    public static JSONObject LoadFromCompressedStream(Stream stream) => throw NoCompression();

    public static JSONObject LoadFromCompressedFile(string path) => throw NoCompression();

    public static JSONObject LoadFromCompressedBase64(string text) => throw NoCompression();

    /// <summary>
    /// A node type without an override writes nothing at all, not even a tag; JSONLazyCreator is
    /// one.
    /// </summary>
    public virtual void Serialize(BinaryWriter writer) { }

    public void SaveToStream(Stream stream)
    {
        using var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        Serialize(writer);
    }

    /// <summary>
    /// The bytes are complete before the file is touched, so an exception while serializing leaves
    /// it as it was.
    /// </summary>
    public void SaveToFile(string path) => WholeFile.Write(path, ToBytes());

    public string SaveToBase64() => Convert.ToBase64String(ToBytes());

    public void SaveToCompressedStream(Stream stream) => throw NoCompression();

    public void SaveToCompressedFile(string path) => throw NoCompression();

    public string SaveToCompressedBase64() => throw NoCompression();

    private static NotSupportedException NoCompression() => new("Compression is not available.");

    /// <summary>
    /// The depth arm stands first, so that a container nested too deeply is refused before its
    /// children are read. Nodes here write only the Array, Class and Value tags; the typed tags are
    /// accepted when loading, and their values become text in JSONData.
    /// </summary>
    private static JSONObject Deserialize(BinaryReader reader, int depth) => (JSONBinaryTag)reader.ReadByte() switch
    {
        _ when depth > MaxBinaryDepth => throw new FormatException("Error deserializing JSON. It is nested too deeply."),
        JSONBinaryTag.Array => ReadChildren(new JSONArray(), reader, depth),
        JSONBinaryTag.Class => ReadChildren(new JSONClass(), reader, depth),
        JSONBinaryTag.Value => new JSONData(reader.ReadString()),
        JSONBinaryTag.IntValue => new JSONData(reader.ReadInt32()),
        JSONBinaryTag.DoubleValue => new JSONData(reader.ReadDouble()),
        JSONBinaryTag.BoolValue => new JSONData(reader.ReadBoolean()),
        JSONBinaryTag.FloatValue => new JSONData(reader.ReadSingle()),
        var tag => throw new FormatException($"Error deserializing JSON. Unknown tag: {(int)tag}"),
    };

    private static JSONObject ReadChildren(JSONObject parent, BinaryReader reader, int depth)
    {
        // A count of zero or less gives an empty container. Input that ends early makes the reader
        // throw.
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            // Arguments are evaluated from left to right, so the key is read before the child, as
            // it was written. Arrays have no keys in the stream and ignore the empty one.
            parent.Add(parent is JSONClass ? reader.ReadString() : "", Deserialize(reader, depth + 1));
        }

        return parent;
    }

    private byte[] ToBytes()
    {
        using var bytes = new MemoryStream();
        SaveToStream(bytes);
        return bytes.ToArray();
    }
}
