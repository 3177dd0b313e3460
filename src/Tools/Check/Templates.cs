/*
 * Packs the content, then opens the packages with the engine and probes their XML assets,
 * gathering what the log says. Run joins both sets of faults, and a file that already failed to
 * pack is not reported again for what the engine says of it.
 */
using Quorvel.Engine;
using Quorvel.Engine.Assets;
using Quorvel.Game;
using Quorvel.Tools.Pack;

namespace Quorvel.Tools.Check;

/// <summary>Every scene, template, state and style can be packed and built, samples included.</summary>
public static class Templates
{
    /// <summary>Packs the content and has the engine build everything in it.</summary>
    public static IEnumerable<Finding> Run(Packer packer)
    {
        packer.Run();
        // What cannot be packed is told once.
        var faults = packer.Faults.Select(Finding.Parse).ToList();
        // Maps lower-case paths back to their spelling on disk. This has to happen before the
        // comparison below, since packing faults carry the spelling on disk.
        var names = ContentSources.Find(packer.Content).SelectMany(package => package.Assets.Keys)
            .ToDictionary(path => path.ToLowerInvariant(), StringComparer.Ordinal);
        return faults.Concat(Build(packer).Distinct().Select(Finding.Parse)
            .Select(finding => finding with { File = names.GetValueOrDefault(finding.File, finding.File) })
            .Where(finding => !faults.Exists(fault => fault.File == finding.File)));
    }

    private static List<string> Build(Packer packer)
    {
        EngineState.Reset();
        var log = new List<string>();
        GameLog.Written += record => log.Add(record.Message);
        App.ShippedFolder = packer.Output;
        ComponentTypes.Register(typeof(Client).Assembly);
        AssetPackages.WithSamples = true;
        var folder = Path.Combine(packer.Output, PackageFormat.ManifestPackage);
        // The list opens all packages before the first probe, so assets can find what lies in
        // other packages. Those that open as null are dropped.
        var packages = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Append(packer.ShowFile).Select(AssetPackage.Open).Append(AssetPackages.OpenResources()).OfType<AssetPackage>().ToList();
        // The styles package is opened with the others but not probed itself.
        foreach (var package in packages.Where(package => package.Name != PackageFormat.Styles))
        {
            foreach (var asset in package.AssetNames.Where(asset => Path.GetExtension(asset) == ".xml"))
            {
                package.Probe(asset);
            }
        }

        EngineState.Reset();
        return log;
    }
}
