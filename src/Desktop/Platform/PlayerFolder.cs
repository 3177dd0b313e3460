namespace Quorvel.Desktop.Platform;

/// <summary>The files of a player, which two games at once would spoil for each other.</summary>
internal static class PlayerFolder
{
    /// <summary>Waits until no other game uses the folder, and keeps others out until the result is disposed.</summary>
    public static IDisposable Take(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var taken = FolderLock.TryTake(folder);
            if (taken is null)
            {
                Console.Error.WriteLine(
                    "This player's game is open already, so this one waits until it is closed. For another player, name another folder with --data.");
            }

            while (taken is null)
            {
                Thread.Sleep(200);
                taken = FolderLock.TryTake(folder);
            }

            return taken;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new DesktopFault($"The player's files cannot be kept in {folder}: {fault.Message}");
        }
    }
}
