namespace Quorvel.Shared;

/// <summary>Files that are replaced as a whole: whatever stops the program or the machine, the old or the new content is there.</summary>
public static class WholeFile
{
    public static void Write(string path, byte[] bytes)
    {
        var beside = path + ".tmp";
        using (var file = File.Create(beside))
        {
            file.Write(bytes);
            // A name can reach the disk before what it names, and a power cut between them would leave an empty file.
            file.Flush(flushToDisk: true);
        }

        File.Move(beside, path, overwrite: true);
    }
}
