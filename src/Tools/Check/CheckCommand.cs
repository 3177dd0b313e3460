using Quorvel.Server;

namespace Quorvel.Tools.Check;

internal static class CheckCommand
{
    public static void Run(string[] args)
    {
        var content = new ServerOptions().ContentFolder;
        var findings = ContentChecks.Run(new(content)).Concat(Templates.Run(content)).Concat(AssetUse.Run(content, CodeTexts.Read())).ToList();
        findings.ForEach(Console.WriteLine);
        if (findings.Count > 0)
        {
            throw new FormatException($"{findings.Count} findings");
        }
    }
}
