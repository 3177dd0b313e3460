using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Quorvel.Engine.Assets;
using Quorvel.Server;

namespace Quorvel.Tools.Pack;

/// <summary>Turns the content folder into what the program and its server read. Only what changed is built anew.</summary>
/// <param name="content">The content folder.</param>
/// <param name="output">The folder to fill.</param>
/// <param name="work">A folder for what makes the next run short.</param>
/// <param name="pictures">A folder for drawn pictures; several source trees may share it.</param>
public sealed class Packer(string content, string output, string work, string pictures)
{
    private const string Tables = "master";
    private const int DaysToKeepPictures = 30;

    private readonly ConcurrentBag<string> _faults = [];
    private readonly ConcurrentDictionary<string, PackedPackage> _packages = new();
    private readonly HashSet<string> _files = [];

    public string Content { get; } = content;

    public string Output { get; } = output;

    /// <summary>The package of samples, which only tools and tests open. It lies outside the output: no player gets it.</summary>
    public string ShowFile => Path.Combine(work, ContentSources.Show);

    private IEnumerable<KeyValuePair<string, PackedPackage>> Downloads =>
        _packages.Where(package => package.Key is not (PackageFormat.Resources or ContentSources.Show));

    /// <summary>Packs the content of the source tree to where program, server and tests look for it.</summary>
    public static Packer OfSourceTree() => new(
        new ServerOptions().ContentFolder,
        PackedContent.Folder,
        PackedContent.Folder + "-work",
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "Quorvel",
            "pictures"));

    /// <summary>What could not be packed, each with its file and line.</summary>
    public IEnumerable<string> Faults => _faults.Order(StringComparer.Ordinal);

    /// <summary>Packs everything and returns how many packages were built.</summary>
    public int Run()
    {
        Directory.CreateDirectory(work);
        using var turn = WaitForTurn(Path.Combine(work, "lock"));
        var state = Path.Combine(work, "state.json");
        var known = File.Exists(state) ? JsonSerializer.Deserialize<Dictionary<string, PackedPackage>>(File.ReadAllBytes(state))! : [];
        var built = 0;
        var all = ContentSources.Find(Content);
        Parallel.ForEach(all, sources =>
        {
            if (known.GetValueOrDefault(sources.Name) is { } last && File.Exists(FileOf(sources.Name))
                && last.Fingerprint == PackageBuilder.Fingerprint(sources))
            {
                _packages[sources.Name] = last;
            }
            else
            {
                Build(sources);
                Interlocked.Increment(ref built);
            }
        });

        CheckAliases(all);
        WriteManifest();
        WriteAssetList();
        DeleteOthers();
        DeleteOldPictures();
        ReplaceIfChanged(state, JsonSerializer.SerializeToUtf8Bytes(new SortedDictionary<string, PackedPackage>(_packages)));
        return built;
    }

    /// <summary>Two runs at a time would tread on each other's files.</summary>
    private static FileStream WaitForTurn(string file)
    {
        while (true)
        {
            try
            {
                return new(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(100);
            }
        }
    }

    private static void ReplaceIfChanged(string file, byte[] bytes)
    {
        if (File.Exists(file) && new FileInfo(file).Length == bytes.Length && File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes))
        {
            return;
        }

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file + ".new", bytes);
        File.Move(file + ".new", file, overwrite: true);
    }

    private void Build(PackageSources sources)
    {
        var builder = new PackageBuilder(sources, pictures);
        var (package, bytes) = builder.Build();
        ReplaceIfChanged(FileOf(sources.Name), bytes);
        // What failed is tried again, and told again, the next time.
        _packages[sources.Name] = builder.Faults.Count == 0 ? package : package with { Fingerprint = "" };
        foreach (var fault in builder.Faults)
        {
            _faults.Add(fault);
        }
    }

    private void CheckAliases(IReadOnlyList<PackageSources> all)
    {
        var drawn = _packages.Values.SelectMany(package => package.Assets).ToHashSet();
        foreach (var (name, picture) in all.SelectMany(sources => sources.Aliases).Where(alias => !drawn.Contains(alias.Value.ToLowerInvariant())))
        {
            _faults.Add($"{ContentSources.Aliases}:1: {name} shows {picture}, which is not there");
        }
    }

    /// <summary>What is built into the program lies apart from what can be downloaded.</summary>
    private string FileOf(string package) => package switch
    {
        PackageFormat.Resources => Path.Combine(Output, package),
        ContentSources.Show => ShowFile,
        _ => Path.Combine(Output, PackageFormat.ManifestPackage, package),
    };

    private void WriteManifest()
    {
        var packages = Downloads.OrderBy(package => package.Key, StringComparer.Ordinal).ToList();
        var manifest = new PackageManifest(PackageFormat.Manifest, PackageDependencies.Find(packages))
        {
            LinkScenes = [.. packages.SelectMany(package => package.Value.LinkScenes)],
        };
        var writer = new PackageWriter(PackageFormat.ManifestPackage);
        writer.Add(PackageFormat.Manifest, Encoding.UTF8.GetBytes(manifest.ToString()));
        ReplaceIfChanged(FileOf(PackageFormat.ManifestPackage), writer.ToBytes());
    }

    /// <summary>Brings the tables along and lists every file that clients download.</summary>
    private void WriteAssetList()
    {
        var list = new SortedDictionary<string, object>(StringComparer.Ordinal);
        foreach (var (name, package) in Downloads)
        {
            list[$"{PackageFormat.ManifestPackage}/{name}"] = new { hash = package.Hash, size = package.Size };
        }

        var manifest = File.ReadAllBytes(FileOf(PackageFormat.ManifestPackage));
        list[$"{PackageFormat.ManifestPackage}/{PackageFormat.ManifestPackage}"] = Entry(manifest);
        foreach (var file in Directory.EnumerateFiles(Path.Combine(Content, Tables), "*.json", SearchOption.AllDirectories))
        {
            var table = File.ReadAllBytes(file);
            var path = Path.GetRelativePath(Content, file).Replace('\\', '/');
            ReplaceIfChanged(Path.Combine(Output, path), table);
            list[path] = Entry(table);
        }

        ReplaceIfChanged(Path.Combine(Output, PackedContent.AssetList), JsonSerializer.SerializeToUtf8Bytes(list));
        _files.UnionWith(list.Keys);

        static object Entry(byte[] file) => new { hash = Convert.ToHexStringLower(MD5.HashData(file)), size = file.Length };
    }

    private void DeleteOthers()
    {
        foreach (var folder in (IEnumerable<string>)[PackageFormat.ManifestPackage, Tables])
        {
            foreach (var file in Directory.EnumerateFiles(Path.Combine(Output, folder), "*", SearchOption.AllDirectories))
            {
                if (!_files.Contains(Path.GetRelativePath(Output, file).Replace('\\', '/')))
                {
                    File.Delete(file);
                }
            }
        }
    }

    private void DeleteOldPictures()
    {
        Directory.CreateDirectory(pictures);
        foreach (var file in new DirectoryInfo(pictures).EnumerateFiles())
        {
            if (file.LastWriteTimeUtc < DateTime.UtcNow.AddDays(-DaysToKeepPictures))
            {
                file.Delete();
            }
        }
    }
}
