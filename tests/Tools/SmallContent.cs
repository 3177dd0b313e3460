using Quorvel.Tools.Pack;

namespace Quorvel.ToolsTests;

/// <summary>A content folder that a test fills itself, with room beside it for what is packed.</summary>
public sealed class SmallContent : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("quorvel-content-");

    public string Folder => PathOf("content");

    public Packer CreatePacker() => new(Folder, PathOf("out"), PathOf("work"), PathOf("pictures"));

    public void Write(string path, string text)
    {
        var file = Path.Combine(Folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    public void Dispose() => _folder.Delete(recursive: true);

    private string PathOf(string name) => Path.Combine(_folder.FullName, name);
}
