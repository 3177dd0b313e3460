/*
 * Runs the content rules, the template check and the asset check to their end, prints every
 * finding on its own line, and only then throws if there were any.
 */
using Quorvel.Tools.Pack;

namespace Quorvel.Tools.Check;

internal static class CheckCommand
{
    public static void Run(string[] args)
    {
        var packer = Packer.OfSourceTree();
        var findings = ContentChecks.Run(new(packer.Content))
            .Concat(Templates.Run(packer))
            .Concat(AssetUse.Run(packer.Content, CodeTexts.Read()))
            .ToList();
        findings.ForEach(Console.WriteLine);
        if (findings.Count > 0)
        {
            throw new FormatException($"{findings.Count} findings");
        }
    }
}
