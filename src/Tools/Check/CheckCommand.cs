using Quorvel.Server;

namespace Quorvel.Tools.Check;

internal static class CheckCommand
{
    public static void Run(string[] args)
    {
        var findings = ContentChecks.Run(new(new ServerOptions().ContentFolder)).ToList();
        findings.ForEach(Console.WriteLine);
        if (findings.Count > 0)
        {
            throw new FormatException($"{findings.Count} findings");
        }
    }
}
