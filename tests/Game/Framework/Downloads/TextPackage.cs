/*
 * Turns pairs of path and text into one package file by way of PackageWriter, storing the texts as
 * UTF-8.
 */
using System.Text;
using Quorvel.Engine.Assets;

namespace Quorvel.Game.Tests.Framework;

/// <summary>Asset packages that hold nothing but texts.</summary>
internal static class TextPackage
{
    public static void Write(string folder, string name, params (string Path, string Text)[] assets)
    {
        var writer = new PackageWriter(name);
        foreach (var (path, text) in assets)
        {
            writer.Add(path, Encoding.UTF8.GetBytes(text));
        }

        // A name may contain a slash, as deck/rare does, so the folder to create is taken from the
        // joined path.
        var file = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, writer.ToBytes());
    }
}
