/*
 * Loads a whole embedded font into a new array, with nothing cached.
 */
namespace Quorvel.Engine.Typesetting;

/// <summary>The fonts inside the engine.</summary>
internal static class FontFiles
{
    public static byte[] Read(string name)
    {
        using var stream = typeof(FontFiles).Assembly.GetManifestResourceStream(name)
            ?? throw new InvalidOperationException($"The engine lacks its font {name}.");
        var file = new byte[stream.Length];
        // Fills the array or throws, where a plain Read may stop early.
        stream.ReadExactly(file);
        return file;
    }
}
