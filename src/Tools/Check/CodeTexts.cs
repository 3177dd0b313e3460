using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using Quorvel.Engine;
using Quorvel.Game;

namespace Quorvel.Tools.Check;

/// <summary>The texts that stand in the game's compiled code, among them the names of assets or how such names begin.</summary>
internal static class CodeTexts
{
    public static IEnumerable<string> Read() => new[] { typeof(Component), typeof(Client) }.SelectMany(static type => Read(type.Assembly.Location));

    private static List<string> Read(string file)
    {
        using var assembly = new PEReader(File.OpenRead(file));
        var metadata = assembly.GetMetadataReader();
        var texts = new List<string>();
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = metadata.GetNextHandle(text))
        {
            texts.Add(metadata.GetUserString(text));
        }

        return texts;
    }
}
