namespace Quorvel.Server.Accounts;

/// <summary>Error reports of clients. When the file is full it becomes the old one, and the one before that goes.</summary>
public sealed class ErrorFile(string folder)
{
    private const long MaxLength = 1 << 20;

    private readonly string _path = Path.Combine(folder, "client-errors.log");

    public void Append(IEnumerable<string> lines)
    {
        if (new FileInfo(_path) is { Exists: true, Length: > MaxLength })
        {
            File.Move(_path, _path + ".old", overwrite: true);
        }

        File.AppendAllLines(_path, lines);
    }
}
