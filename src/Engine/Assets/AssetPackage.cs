namespace Quorvel.Engine.Assets;

/// <summary>A package file with assets: templates, scenes, pictures, sounds, animation states.</summary>
public sealed class AssetPackage
{
    private AssetPackage(string name) => Name = name;

    /// <summary>The package's name, lower case.</summary>
    public string Name { get; }

    /// <summary>Paths of the assets below content/, lower case, with their file endings, in the package's order.</summary>
    public IReadOnlyList<string> AssetNames { get; } = [];

    /// <summary>Opens a package file; null when there is none or it is damaged. Its scenes can be loaded from now on.</summary>
    public static AssetPackage? Open(string file) => throw new NotImplementedException(file);

    /// <summary>The same without holding the frame up.</summary>
    public static AsyncOperation<AssetPackage?> OpenLater(string file) => throw new NotImplementedException(file);

    /// <summary>An asset by its path, with or without the package's own name in front and the file ending; null when there is none.</summary>
    public IAsset? Load(Type type, string path) => throw new NotImplementedException(path);

    /// <summary>The same without holding the frame up.</summary>
    public AsyncOperation<IAsset?> LoadLater(Type type, string path) => throw new NotImplementedException(path);

    /// <summary>Forgets the package and every asset loaded from it.</summary>
    public void Close() => throw new NotImplementedException();
}
