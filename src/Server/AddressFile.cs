using System.Text;

namespace Quorvel.Server;

/// <summary>Tells other games where a running server is. It lies in the server's data folder, so only its user's games find it.</summary>
internal sealed class AddressFile(string dataFolder)
{
    private readonly string _path = Path.Combine(dataFolder, "address");

    public Uri? Read()
    {
        try
        {
            return Uri.TryCreate(File.ReadAllText(_path), UriKind.Absolute, out var address) ? address : null;
        }
        catch (IOException)
        {
            return null;
        }
    }

    public void Write(Uri address) => WholeFile.Write(_path, Encoding.UTF8.GetBytes(address.AbsoluteUri));

    public void Delete()
    {
        // The whole folder may have been deleted meanwhile.
        if (File.Exists(_path))
        {
            File.Delete(_path);
        }
    }
}
