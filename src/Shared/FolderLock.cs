namespace Quorvel.Shared;

/// <summary>Folders that one program at a time may use.</summary>
public static class FolderLock
{
    // What the systems call a file that somebody else has opened for themselves.
    private const int HeldOnLinux = 11;
    private const int HeldOnMac = 35;
    private const int HeldOnWindows = unchecked((int)0x80070020);

    /// <summary>Keeps others out of a folder until the result is disposed or the program ends; null while somebody else is in it.</summary>
    public static IDisposable? TryTake(string folder)
    {
        try
        {
            return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e) when (e.HResult is HeldOnLinux or HeldOnMac or HeldOnWindows)
        {
            return null;
        }
    }
}
