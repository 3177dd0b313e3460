/*
 * Builds the object tree of a scene or template from its XML. ReadScene and ReadTemplate call
 * ReadNew, which copies a template or makes an object and has Fill add components, properties,
 * place, children, label and states; Fill comes back to ReadNew through ReadChild for each new
 * child. The isNew flag runs along this path: false means that the object was there before, so its
 * look stays and named children are changed instead of added. The roots gather in _roots, and
 * references are set last, when all objects exist. A reader therefore serves one scene or
 * template.
 */
using System.Numerics;
using System.Xml.Linq;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Engine.Pages;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>
/// Builds dormant objects from the elements of a scene or template. Faults are logged with file and line, and the rest
/// is built all the same.
/// </summary>
internal sealed class MarkupReader(MarkupScope scope)
{
    private static readonly string[] ObjectAttributes =
        ["name", "use", "with", "active", "layer", "only", "states", "play", "position", "rotation", "scale"];

    private readonly List<SceneObject> _roots = [];
    private readonly MarkupProperties _properties = new(scope);

    /// <summary>The root objects of a scene.</summary>
    public IEnumerable<SceneObject> ReadScene(XElement scene)
    {
        if (scene.Attribute("script") is { } script)
        {
            var item = new SceneObject("script", rect: false, scene: null);
            _roots.Add(item);
            MarkupProperties.Component(item, script.Value, script);
        }

        _roots.AddRange(Shown(scene).Select(element => ReadNew(element, null)));
        // The roots alone are searched, so a canvas deeper down does not bring an event system.
        if (_roots.Exists(root => root.Get<UiCanvas>() is not null) && !_roots.Exists(root => root.Get<EventSystem>() is not null))
        {
            var events = new SceneObject("EventSystem", rect: false, scene: null);
            events.Add<EventSystem>();
            _roots.Add(events);
        }

        foreach (var attribute in scene.Attributes().Where(attribute => attribute.Name.LocalName is not ("script" or "link")))
        {
            MarkupScope.Report(attribute, $"A scene has no attribute {attribute.Name.LocalName}.");
        }

        // Paths may lead to any root, so this waits until the last one is added.
        _properties.SetReferences(_roots);
        return _roots;
    }

    /// <summary>The root object of a template. It always has an animation player, since the game waits for states.</summary>
    public SceneObject ReadTemplate(XElement element)
    {
        var root = ReadNew(element, null);
        root.GetOrAdd<AnimationPlayer>();
        _roots.Add(root);
        _properties.SetReferences(_roots);
        return root;
    }

    /// <summary>
    /// States are read by MarkupStates. Other values of "only" than "sample" do not hide an
    /// element.
    /// </summary>
    private IEnumerable<XElement> Shown(XElement parent) => parent.Elements().Where(element =>
        element.Name.LocalName != "States" && (scope.WithSamples || element.Attribute("only")?.Value != "sample"));

    private SceneObject ReadNew(XElement element, SceneObject? parent)
    {
        var kind = element.Name.LocalName;
        var attributes = new MarkupAttributes(element, scope, withDefaults: element.Attribute("use") is null);
        var template = CopyTemplate(attributes);
        var isRect = IsRect(kind, parent);
        // A copy keeps its template's layer; a new object takes its parent's, and a root takes Ui
        // or Default by its transform.
        var item = template ?? new(kind, isRect, scene: null) { Layer = parent?.Layer ?? (isRect ? Layers.Ui : Layers.Default) };
        item.Name = attributes.Text("name") ?? item.Name;
        parent?.Transform.AddBuilt(item.Transform);
        Fill(item, attributes, isNew: template is null);
        return item;
    }

    /// <summary>
    /// Null stands for no template as well as a missing one, and in both cases ReadNew makes a new
    /// object of the element's kind.
    /// </summary>
    private SceneObject? CopyTemplate(MarkupAttributes attributes)
    {
        // The template that a style names for all elements of a kind has such an element itself.
        if (attributes.Text("use") is not { } path || (attributes.Element.Attribute("use") is null && IsWithin(attributes.Element, path)))
        {
            return null;
        }

        if (scope.Find(typeof(Template), path) is Template template)
        {
            var copy = template.CopyDormant();
            // Samples inside a copy are destroyed even when scope.WithSamples is set; that flag
            // covers the elements read here.
            foreach (var sample in copy.FindAllBelow<SampleMark>())
            {
                sample.Object.DestroyNow();
            }

            return copy;
        }

        attributes.Report("use", $"There is no template {path}.");
        return null;
    }

    /// <summary>
    /// The file's path without its extension is compared with the template's path, so
    /// Panels/Shop.xml lies within Panels/Shop. This stops a style's template from asking for
    /// itself without end.
    /// </summary>
    private static bool IsWithin(XElement element, string path) =>
        Path.ChangeExtension(element.BaseUri, null).Equals(path, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Engine components go by their namespace, with PageViewer as an exception. A component from
    /// another assembly or an unknown kind follows its parent, and as a root it gets no rectangle.
    /// </summary>
    private static bool IsRect(string kind, SceneObject? parent) => kind switch
    {
        "Group" => true,
        "Object" => false,
        _ when ComponentTypes.Find(kind) is { } type && type.Assembly == typeof(Component).Assembly
            => type.Namespace == typeof(Graphic).Namespace || type == typeof(PageViewer),
        _ => parent?.Transform is RectTransform,
    };

    private void Fill(SceneObject item, MarkupAttributes attributes, bool isNew)
    {
        var element = attributes.Element;
        var kind = element.Name.LocalName;
        // Components come first, as the attributes below are set on them.
        AddComponents(item, attributes, kind);
        SetObject(item, attributes);
        foreach (var (name, attribute) in attributes.All)
        {
            var isKnown = ObjectAttributes.Contains(name)
                || (item.Transform is RectTransform ? MarkupPlace.Knows(name) : name == "position");
            if (!isKnown)
            {
                _properties.Set(item, kind, name, attribute);
            }
        }

        if (item.Transform is RectTransform rect)
        {
            // This has to follow the loop above, which sets the sprite that SetLook examines.
            var sprite = isNew ? SetLook(item, kind, attributes) : null;
            new MarkupPlace(attributes).Apply(rect, isNew, sprite?.Size);
        }

        foreach (var child in Shown(element))
        {
            ReadChild(child, item, isNew);
        }

        // Both steps need the children: SetLabel looks for one called Text, and MarkupStates
        // checks that the objects its tracks move exist.
        SetLabel(item, attributes);
        new MarkupStates(scope, item).Apply(attributes);
    }

    private void ReadChild(XElement child, SceneObject parent, bool isParentNew)
    {
        // In a nested template a name that exists means that object.
        if (!isParentNew && child.Attribute("name") is { } name && parent.Transform.FindBelow(name.Value) is { } known)
        {
            Fill(known, new(child, scope, withDefaults: false), isNew: false);
            return;
        }

        var added = ReadNew(child, parent);
        // The mark lets CopyTemplate find and destroy the object when this template is used inside
        // another file.
        if (child.Attribute("only") is not null)
        {
            added.Add<SampleMark>();
        }
    }

    private static void AddComponents(SceneObject item, MarkupAttributes attributes, string kind)
    {
        // A copy or a known object may have its picture already, and then no second one is added.
        if (kind is "Button" or "ImageMask" && item.Get<ImageGraphic>() is null)
        {
            item.Add<ImageGraphic>();
        }

        if (kind == nameof(ParticleSystem) && item.Get<ParticleRenderer>() is null)
        {
            item.Add<ParticleRenderer>();
        }

        if (kind is not ("Group" or "Object"))
        {
            MarkupProperties.Component(item, kind, attributes.Element);
        }

        foreach (var name in MarkupValues.Split(attributes.Text("with") ?? "", ' '))
        {
            MarkupProperties.Component(item, name, attributes.Element);
        }
    }

    /// <summary>Pictures with edges for stretching are sliced, and a button without a picture is an unseen touch area.</summary>
    private static Sprite? SetLook(SceneObject item, string kind, MarkupAttributes attributes)
    {
        if (item.Get<ImageGraphic>() is not { } image)
        {
            return null;
        }

        // An explicit kind or colour attribute wins over these choices.
        if (image.Sprite is { } sprite && sprite.Border != Vector4.Zero && attributes.Text("kind") is null)
        {
            image.Kind = ImageKind.Sliced;
        }
        else if (image.Sprite is null && kind == "Button" && attributes.Text("colour") is null)
        {
            image.Colour = Colour.Clear;
        }

        return image.Sprite;
    }

    private static void SetObject(SceneObject item, MarkupAttributes attributes)
    {
        if (attributes.Read<bool>("active") is { } active)
        {
            item.SetActive(active);
        }

        if (attributes.Text("layer") is { } layer)
        {
            if (Layers.Find(layer) is { } number)
            {
                item.Layer = number;
            }
            else
            {
                attributes.Report("layer", $"There is no layer {layer}.");
            }
        }

        // The place of a rectangle is left to MarkupPlace.
        if (attributes.Read<Vector3>("position") is { } position && item.Transform is not RectTransform)
        {
            item.Transform.LocalPosition = position;
        }

        if (attributes.Read<Vector3>("scale") is { } scale)
        {
            item.Transform.LocalScale = scale;
        }

        if (attributes.Text("rotation") is { } rotation)
        {
            // A single number turns about z, so "90" gives 0, 0, 90. It is tried first because
            // MarkupValues reads one number as all three parts of a Vector3. A text that is
            // neither gives no rotation.
            item.Transform.LocalEuler = float.TryParse(rotation, out var flat)
                ? new(0, 0, flat)
                : attributes.Read<Vector3>("rotation") ?? default;
        }
    }

    /// <summary>The text of something that shows none itself belongs to its label.</summary>
    private void SetLabel(SceneObject item, MarkupAttributes attributes)
    {
        var (text, style) = (attributes.Text("text"), attributes.Text("textStyle"));
        if ((text is null && style is null) || item.Get<TextGraphic>() is not null)
        {
            return;
        }

        // The label's element is made below and has no file or line, so a missing style is logged
        // here at the real attribute, then dropped.
        if (style is not null && scope.Styles.Find("text", style) is null)
        {
            attributes.Report("textStyle", $"There is no text style {style}.");
            style = null;
        }

        var element = new XElement("Text", text is null ? null : new XAttribute("text", text), style is null ? null : new XAttribute("style", style));
        // A label from a template or from the children just read gets the new text and style but
        // keeps its alignment. A new label is called Text after its kind, which is how a later
        // read finds it.
        if (item.Transform.FindBelow("Text") is { } label)
        {
            Fill(label, new(element, scope, withDefaults: false), isNew: false);
        }
        else
        {
            element.Add(new XAttribute("align", "middle"), new XAttribute("verticalAlign", "middle"));
            ReadNew(element, item);
        }
    }
}
