using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Tests.Master;

/// <summary>Master files of one test, in place of the game's own until disposed.</summary>
internal sealed class MasterFiles : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("master").FullName;
    private readonly string? _before = AssetManager.MasterFolder;

    public MasterFiles()
    {
        AssetManager.MasterFolder = _folder;
        // Tables outlive a test; from an empty folder they come out empty.
        MasterData.Load(static () => { }, static _ => { });
    }

    public string this[string file]
    {
        set
        {
            var path = Path.Combine(_folder, file);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, value);
        }
    }

    public void Dispose()
    {
        AssetManager.MasterFolder = _before;
        Directory.Delete(_folder, true);
    }
}
