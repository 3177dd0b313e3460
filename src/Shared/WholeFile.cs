namespace Quorvel.Shared;

/// <summary>Files that are replaced as a whole: whatever stops the program or the machine, the old or the new content is there.</summary>
public static class WholeFile
{
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        var beside = path + ".tmp";
        Fill(beside, content, new() { Mode = FileMode.Create, Access = FileAccess.Write });
        File.Move(beside, path, overwrite: true);
    }

    /// <summary>
    /// Writes a file that only its owner can read. Programs may do so at the same time: when none replaces, the first one wins,
    /// and the others fail with an <see cref="IOException"/>.
    /// </summary>
    public static void WriteSecret(string path, ReadOnlySpan<byte> content, bool replace)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var beside = $"{path}.{Environment.ProcessId}";
        File.Delete(beside);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        try
        {
            Fill(beside, content, options);
            File.Move(beside, path, replace);
        }
        finally
        {
            File.Delete(beside);
        }
    }

    private static void Fill(string path, ReadOnlySpan<byte> content, FileStreamOptions options)
    {
        using var file = new FileStream(path, options);
        file.Write(content);
        // A name can reach the disk before what it names, and a power cut between them would leave an empty file.
        file.Flush(flushToDisk: true);
    }
}
