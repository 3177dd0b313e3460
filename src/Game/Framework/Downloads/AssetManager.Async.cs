/*
 * Loads packages, and assets out of them, through callbacks instead of blocking. A package load
 * makes sure of the manifest, loads the dependencies one after another, and then opens the first
 * of the package's files that yields a package. Opened packages are kept in bundles, where later
 * loads find them; Opening holds only the operations still running. A callback may run before the
 * call returns if nothing has to be waited for, and a package that cannot be had arrives as null.
 */
using Quorvel.Engine.Assets;

namespace Quorvel.Game.Framework;

public static partial class AssetManager
{
    // Two loads of a package at the same time share one opening of its file.
    private static readonly Dictionary<string, AsyncOperation<AssetPackage?>> Opening = [];

    /// <summary>Loads a package after those that it needs, without holding the frame up.</summary>
    public static void AsyncLoadPackage(string name, OnCompleteLoadPackage? onComplete) =>
        AsyncLoadPackage(name.ToLowerInvariant(), [], onComplete);

    /// <summary>Loads packages one after another.</summary>
    [Vocabulary]
    public static void AsyncLoadPackages(string[] names, Action? onComplete) => AsyncLoadPackages(names, 0, [], onComplete);

    private static void AsyncLoadFromPackage<T>(string path, OnCompleteLoad<T>? onComplete) where T : class, IAsset =>
        AsyncLoadManifest(() =>
        {
            if (FindPackageName(path.ToLowerInvariant()) is not { } name)
            {
                GameLog.Warning("GetAssetBundlePath: not found AssetBundle " + path);
                onComplete?.Invoke(null);
                return;
            }

            AsyncLoadPackage(name, package =>
            {
                if (package is null)
                {
                    onComplete?.Invoke(null);
                    return;
                }

                var load = package.LoadLater(typeof(T), path);
                Runnable.AsyncComplete(load, () => onComplete?.Invoke(load.Result as T));
            });
        });

    /// <summary>
    /// Calls onComplete whether or not a manifest was found, so what runs in it must cope with
    /// manifest still being null.
    /// </summary>
    private static void AsyncLoadManifest(Action onComplete)
    {
        if (manifest is not null)
        {
            onComplete();
            return;
        }

        AsyncOpenFirst(BUNDLE_NAME, package =>
        {
            if (package is null)
            {
                onComplete();
                return;
            }

            var load = package.LoadLater(typeof(PackageManifest), "AssetBundleManifest");
            Runnable.AsyncComplete(load, () =>
            {
                TakeManifest(package, load.Result);
                // One that was damaged leaves the shipped one.
                LoadManifest();
                onComplete();
            });
        });
    }

    /// <param name="dependents">The packages that wait for this one; meeting one of them again is a cycle.</param>
    private static void AsyncLoadPackage(string name, string[] dependents, OnCompleteLoadPackage? onComplete)
    {
        if (bundles.GetValueOrDefault(name) is { } loaded)
        {
            onComplete?.Invoke(loaded);
            return;
        }

        // If a needs b and b needs a, loading a reaches b with [a], then a again with [b, a]. That
        // inner load gives null, which the chain ignores, so b is opened and then a; without the
        // check the two would wait for each other endlessly.
        if (dependents.Contains(name))
        {
            ReportCycle(name, dependents);
            onComplete?.Invoke(null);
            return;
        }

        // The package's own name joins the dependents only for the loads below it, so two packages
        // may share a dependency without it counting as a cycle.
        AsyncLoadManifest(() => AsyncLoadPackages(
            [.. manifest?.DependenciesOf(name) ?? []], 0, [name, .. dependents], () => AsyncOpen(name, onComplete)));
    }

    private static void AsyncLoadPackages(string[] names, int index, string[] dependents, Action? onComplete)
    {
        if (index == names.Length)
        {
            onComplete?.Invoke();
            return;
        }

        // The next load starts only from the callback of the one before. Its result is dropped: a
        // dependency that fails does not keep the others, or the package that needs it, from
        // loading.
        AsyncLoadPackage(names[index].ToLowerInvariant(), dependents, _ =>
            AsyncLoadPackages(names, index + 1, dependents, onComplete));
    }

    private static void AsyncOpen(string name, OnCompleteLoadPackage? onComplete) => AsyncOpenFirst(name, package =>
    {
        // Another load may have been faster.
        package = bundles.GetValueOrDefault(name) ?? package;
        if (package is null)
        {
            GameLog.Warning("AsyncLoadAssetBundle: not found AssetBundle " + name);
        }
        else
        {
            bundles[name] = package;
        }

        onComplete?.Invoke(package);
    });

    private static void AsyncOpenFirst(string name, Action<AssetPackage?> onComplete) =>
        AsyncOpenFirst(new Queue<string>(FilesOf(name)), onComplete);

    /// <summary>
    /// Takes the files in queue order and moves on when one yields no package; an empty queue ends
    /// the search with null.
    /// </summary>
    private static void AsyncOpenFirst(Queue<string> files, Action<AssetPackage?> onComplete)
    {
        if (!files.TryDequeue(out var file))
        {
            onComplete(null);
            return;
        }

        // A second caller for the same file waits on the operation already stored here. The entry
        // goes on completion, whatever the result, so a later call can try the file anew.
        if (!Opening.TryGetValue(file, out var open))
        {
            Opening[file] = open = AssetPackage.OpenLater(file);
        }

        Runnable.AsyncComplete(open, () =>
        {
            Opening.Remove(file);
            if (open.Result is null)
            {
                AsyncOpenFirst(files, onComplete);
            }
            else
            {
                onComplete(open.Result);
            }
        });
    }
}
