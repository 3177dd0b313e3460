using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using Quorvel.Engine;
using Quorvel.Game;

namespace Quorvel.Tools.Check;

/// <summary>The texts that stand in the game's compiled code, among them the names of assets or how such names begin.</summary>
public static class CodeTexts
{
    public static IEnumerable<string> Read() => new[] { typeof(Component), typeof(Client) }.SelectMany(static type => Read(type.Assembly));

    public static IReadOnlyList<string> Read(Assembly assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly.Location));
        var metadata = file.GetMetadataReader();
        var texts = new List<string>();
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = metadata.GetNextHandle(text))
        {
            texts.Add(metadata.GetUserString(text));
        }

        return texts;
    }
}
