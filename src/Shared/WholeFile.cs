namespace Quorvel.Shared;

/// <summary>Files that are replaced as a whole: whatever stops the program, the old or the new content is there.</summary>
public static class WholeFile
{
    public static void Write(string path, byte[] bytes)
    {
        var beside = path + ".tmp";
        File.WriteAllBytes(beside, bytes);
        File.Move(beside, path, overwrite: true);
    }
}
