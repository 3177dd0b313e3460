/*
 * Copies a resource of this assembly whole into a new array at each call, and throws when no
 * resource has the name.
 */
namespace Quorvel.Engine.Typesetting;

/// <summary>Fonts and tables inside the engine.</summary>
internal static class EmbeddedFiles
{
    public static byte[] Read(string name)
    {
        using var stream = typeof(EmbeddedFiles).Assembly.GetManifestResourceStream(name)
            ?? throw new InvalidOperationException($"The engine lacks its file {name}.");
        var file = new byte[stream.Length];
        stream.ReadExactly(file);
        return file;
    }
}
