using System.Text;

namespace Quorvel.Server;

/// <summary>Tells other games where a running server is. It lies in the server's data folder, so only its user's games find it.</summary>
internal sealed class AddressFile(string dataFolder)
{
    private readonly string _path = Path.Combine(dataFolder, "address");

    /// <summary>Where the last server that ended was; 0 when there was none. Games that it left behind still look for it there.</summary>
    public int LastPort => Read(LastPath)?.Port ?? 0;

    private string LastPath => _path + ".old";

    public Uri? Read() => Read(_path);

    public void Write(Uri address) => WholeFile.Write(_path, Encoding.UTF8.GetBytes(address.AbsoluteUri));

    /// <summary>Nobody finds the server any more.</summary>
    public void Retire()
    {
        // The whole folder may have been deleted meanwhile.
        if (File.Exists(_path))
        {
            File.Move(_path, LastPath, overwrite: true);
        }
    }

    private static Uri? Read(string path)
    {
        try
        {
            return Uri.TryCreate(File.ReadAllText(path), UriKind.Absolute, out var address) ? address : null;
        }
        catch (IOException)
        {
            return null;
        }
    }
}
