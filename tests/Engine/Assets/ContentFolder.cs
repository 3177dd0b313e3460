using System.Text;
using Quorvel.Engine;
using Quorvel.Engine.Assets;
using SkiaSharp;

namespace Quorvel.EngineTests.Assets;

/// <summary>A program's folder with small packages, and what the engine logs about them.</summary>
internal sealed class ContentFolder : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;

    public ContentFolder()
    {
        EngineState.Reset();
        App.ShippedFolder = _folder;
        GameLog.Written += record => Log.Add(record.Message);
        Scenes.AddEmpty("test");
    }

    public List<string> Log { get; } = [];

    /// <summary>Writes a package of text assets and returns its file.</summary>
    public string Pack(string name, params (string Path, string Text)[] assets)
    {
        var writer = new PackageWriter(name);
        foreach (var (path, text) in assets)
        {
            writer.Add(path, Encoding.UTF8.GetBytes(text));
        }

        return Write(name, writer);
    }

    /// <summary>Writes a package with two pictures on one page: a plain one, and a button that casts a shadow.</summary>
    public string PackPictures(string name)
    {
        var writer = new PackageWriter(name);
        using var page = new SKBitmap(new SKImageInfo(60, 40, SKColorType.Rgba8888, SKAlphaType.Premul));
        page.Erase(SKColors.Red);
        writer.Add("~page.webp", page.Encode(SKEncodedImageFormat.Webp, 100).ToArray());
        Add("plain.svg", new("~page.webp", new(0, 0, 20, 40)) { Size = new(10, 20) });
        Add("button.svg", new("~page.webp", new(20, 0, 40, 40)) { Size = new(30, 30), Border = new(8), Bleed = new(5) });
        Add("other-name.svg", new($"{name}/plain", default));
        return Write(name, writer);

        void Add(string path, PackedPicture picture) => writer.Add($"{name}/{path}", Encoding.UTF8.GetBytes(picture.ToString()));
    }

    public void Dispose()
    {
        EngineState.Reset();
        Directory.Delete(_folder, recursive: true);
    }

    private string Write(string name, PackageWriter package)
    {
        var file = Path.Combine(_folder, "AssetBundle", name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, package.ToBytes());
        return file;
    }
}
