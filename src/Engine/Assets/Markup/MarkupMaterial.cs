using System.Xml.Linq;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>Reads a file that holds one material, whose attributes are the material's properties.</summary>
internal static class MarkupMaterial
{
    public static Material Read(string name, XElement element, MarkupScope scope)
    {
        var material = new Material(name);
        foreach (var attribute in element.Attributes())
        {
            if (MarkupMember.Find(typeof(Material), attribute.Name.LocalName) is not { } member)
            {
                MarkupScope.Report(attribute, $"A material has no attribute {attribute.Name.LocalName}.");
                continue;
            }

            try
            {
                member.Set(material, MarkupValues.Read(member.Type, attribute.Value, scope));
            }
            catch (FormatException fault)
            {
                MarkupScope.Report(attribute, fault.Message);
            }
        }

        return material;
    }
}
