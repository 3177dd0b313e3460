namespace Quorvel.Engine.Assets;

/// <summary>A package file with assets: templates, scenes, pictures, sounds, animation states.</summary>
public sealed class AssetPackage
{
    private readonly Dictionary<(Type, string), IAsset?> _loaded = [];
    private bool _isClosed;

    private AssetPackage(PackageFile file)
    {
        File = file;
        AssetPackages.Add(this);
        foreach (var asset in AssetNames)
        {
            if (PackageFormat.SceneIn(asset) is { } scene)
            {
                Scenes.Register(scene, () => AssetReader.ReadScene(file, asset));
            }
        }
    }

    /// <summary>The package's name, lower case.</summary>
    public string Name => File.Name;

    /// <summary>Paths of the assets below content/, lower case, with their file endings, in the package's order.</summary>
    public IReadOnlyList<string> AssetNames => File.AssetNames;

    internal PackageFile File { get; }

    /// <summary>Opens a package file; null when there is none or it is damaged. Its scenes can be loaded from now on.</summary>
    public static AssetPackage? Open(string file) => PackageFile.Open(file) is { } opened ? new(opened) : null;

    /// <summary>The same without holding the frame up.</summary>
    public static AsyncOperation<AssetPackage?> OpenLater(string file)
    {
        var operation = new AsyncOperation<AssetPackage?>();
        OutsideWork.Run(() => PackageFile.Open(file), opened => operation.Complete(opened is null ? null : new(opened)));
        return operation;
    }

    /// <summary>An asset by its path, with or without the package's own name in front and the file ending; null when there is none.</summary>
    public IAsset? Load(Type type, string path)
    {
        // What was asked for before the package closed may come back to it later.
        if (_isClosed || File.Find(path) is not { } entry)
        {
            return null;
        }

        if (!_loaded.TryGetValue((type, entry), out var asset))
        {
            // A template that nests itself finds nothing here.
            _loaded[(type, entry)] = null;
            asset = AssetReader.Read(File, type, entry);
            _loaded[(type, entry)] = asset = type.IsInstanceOfType(asset) ? asset : null;
        }

        return asset;
    }

    /// <summary>The same in the next frame.</summary>
    public AsyncOperation<IAsset?> LoadLater(Type type, string path)
    {
        var operation = new AsyncOperation<IAsset?>();
        OutsideWork.Post(() => operation.Complete(Load(type, path)));
        return operation;
    }

    /// <summary>Builds a scene, template or file of states and lets go of it, so that its faults reach the log.</summary>
    public void Probe(string asset)
    {
        if (PackageFormat.SceneIn(asset) is not null)
        {
            AssetReader.ReadScene(File, asset);
        }
        else if (Load(typeof(Template), asset) is null)
        {
            Load(typeof(Animation.AnimationController), asset);
        }
    }

    /// <summary>Forgets the package and every asset loaded from it.</summary>
    public void Close()
    {
        foreach (var scene in AssetNames.Select(PackageFormat.SceneIn).OfType<string>())
        {
            Scenes.Unregister(scene);
        }

        _isClosed = true;
        AssetPackages.Remove(this);
        _loaded.Clear();
        File.Dispose();
    }

    /// <summary>Lets go of everything loaded until the returned action takes back what is still in use.</summary>
    internal Action Loosen()
    {
        var assets = _loaded.Where(static asset => asset.Value is not null)
            .Select(static asset => (asset.Key, Asset: new WeakReference<IAsset>(asset.Value!))).ToList();
        _loaded.Clear();
        return File.LoosenPages() + (() =>
        {
            foreach (var (key, weak) in assets)
            {
                if (weak.TryGetTarget(out var asset))
                {
                    _loaded[key] = asset;
                }
            }
        });
    }
}
