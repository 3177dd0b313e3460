using System.Xml;
using System.Xml.Linq;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>What reading a file of scenes, templates or states needs from around it.</summary>
/// <param name="Styles">The named looks.</param>
/// <param name="Find">Finds an asset of a kind by its path.</param>
/// <param name="WithSamples">Also reads what only shows how a template looks when it is filled.</param>
internal sealed record MarkupScope(StyleSheet Styles, Func<Type, string, IAsset?> Find, bool WithSamples)
{
    /// <summary>Parses a file; null with a log line when it is no XML.</summary>
    public static XElement? Parse(string file, string text)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(text), null, file);
            return XDocument.Load(reader, LoadOptions.SetLineInfo | LoadOptions.SetBaseUri).Root;
        }
        catch (XmlException fault)
        {
            GameLog.Error($"{file}:{fault.LineNumber}: {fault.Message}");
            return null;
        }
    }

    /// <summary>Logs a fault with its file and line.</summary>
    public static void Report(XObject at, string message) =>
        GameLog.Error($"{at.BaseUri}:{((IXmlLineInfo)at).LineNumber}: {message}");
}
