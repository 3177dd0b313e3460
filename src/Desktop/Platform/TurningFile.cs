using Quorvel.Engine;

namespace Quorvel.Desktop.Platform;

/// <summary>A file of notes, one a line. A full one is set aside in place of the one before it, so that two are there at most.</summary>
internal sealed class TurningFile(string path)
{
    private const int LongestFile = 1 << 20;

    private readonly Lock _gate = new();

    /// <summary>Adds some lines; false when the disk refuses them.</summary>
    public bool Append(string text)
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
                return true;
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                return false;
            }
        }
    }
}
