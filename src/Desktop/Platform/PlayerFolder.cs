using System.Diagnostics;

namespace Quorvel.Desktop.Platform;

/// <summary>The files of a player, which two games at once would spoil for each other.</summary>
internal static class PlayerFolder
{
    /// <summary>Enough for a game that is just closing.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>Keeps others out of the folder until the result is disposed. Another game in it has a moment to close.</summary>
    public static IDisposable Take(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var begin = Stopwatch.GetTimestamp();
            while (true)
            {
                if (FolderLock.TryTake(folder) is { } taken)
                {
                    return taken;
                }

                if (Stopwatch.GetElapsedTime(begin) >= Patience)
                {
                    throw new DesktopFault("This player's game is open already. For another player, name another folder with --data.");
                }

                Thread.Sleep(200);
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new DesktopFault($"The player's files cannot be kept in {folder}: {fault.Message}");
        }
    }
}
