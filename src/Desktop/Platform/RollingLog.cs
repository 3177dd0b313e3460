namespace Quorvel.Desktop.Platform;

/// <summary>A file of notes, one a line. A full one is set aside in place of the one before it, so that two are there at most.</summary>
internal sealed class RollingLog(string path)
{
    private const int LongestFile = 1 << 20;

    private readonly Lock _gate = new();

    /// <summary>Adds some lines, unless the disk refuses them.</summary>
    public void Append(string text)
    {
        lock (_gate)
        {
            try
            {
                if (new FileInfo(path) is { Exists: true, Length: > LongestFile } full)
                {
                    full.MoveTo(path + ".old", overwrite: true);
                }

                File.AppendAllText(path, text + "\n");
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                // Notes are no reason to hold up the game, and the log itself is written here.
            }
        }
    }
}
