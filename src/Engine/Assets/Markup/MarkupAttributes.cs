using System.Xml.Linq;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>The attributes of an element together with those of its styles; the element's own win.</summary>
internal sealed class MarkupAttributes
{
    private const string SamplePrefix = "sample-";

    private readonly Dictionary<string, XAttribute> _attributes = [];
    private readonly MarkupScope _scope;

    /// <param name="element">The element.</param>
    /// <param name="scope">Where styles and assets come from.</param>
    /// <param name="withDefaults">Also takes over what holds for all elements of the kind.</param>
    public MarkupAttributes(XElement element, MarkupScope scope, bool withDefaults)
    {
        _scope = scope;
        Element = element;
        var kind = element.Name.LocalName;
        if (withDefaults)
        {
            Add(scope.Styles.Find(kind) ?? []);
        }

        foreach (var name in MarkupValues.Split(element.Attribute("style")?.Value ?? "", ' '))
        {
            if (scope.Styles.Find(kind, name) is { } style)
            {
                Add(style);
            }
            else
            {
                MarkupScope.Report(element, $"There is no {kind} style {name}.");
            }
        }

        Add(element.Attributes().Where(static attribute => attribute.Name.LocalName != "style"));
    }

    public XElement Element { get; }

    public IEnumerable<KeyValuePair<string, XAttribute>> All => _attributes;

    public string? Text(string name) => _attributes.GetValueOrDefault(name)?.Value;

    /// <summary>An attribute as a value; null when it is not there or does not fit, which is reported.</summary>
    public T? Read<T>(string name) where T : struct
    {
        if (!_attributes.TryGetValue(name, out var attribute))
        {
            return null;
        }

        try
        {
            return (T)MarkupValues.Read(typeof(T), attribute.Value, _scope);
        }
        catch (FormatException fault)
        {
            MarkupScope.Report(attribute, fault.Message);
            return null;
        }
    }

    /// <summary>Reports every attribute but the named ones as unknown.</summary>
    public void ReportOthers(params ReadOnlySpan<string> known)
    {
        foreach (var (name, attribute) in _attributes)
        {
            if (!known.Contains(name))
            {
                MarkupScope.Report(attribute, $"{Element.Name.LocalName} has no attribute {name}.");
            }
        }
    }

    public void Report(string name, string message) => MarkupScope.Report(_attributes[name], message);

    private void Add(IEnumerable<XAttribute> attributes)
    {
        foreach (var attribute in attributes.OrderBy(IsSample))
        {
            var name = attribute.Name.LocalName;
            if (!IsSample(attribute))
            {
                _attributes[name] = attribute;
            }
            else if (_scope.WithSamples)
            {
                _attributes[name[SamplePrefix.Length..]] = attribute;
            }
        }
    }

    private static bool IsSample(XAttribute attribute) =>
        attribute.Name.LocalName.StartsWith(SamplePrefix, StringComparison.Ordinal);
}
