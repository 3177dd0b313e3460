using NVorbis;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Assets.Markup;
using Quorvel.Engine.Audio;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Engine.Assets;

/// <summary>Turns the entries of packages into assets. What is damaged gives null and one log line.</summary>
internal static class AssetReader
{
    public static IAsset? Read(PackageFile file, Type type, string entry)
    {
        var name = Path.ChangeExtension(entry, null);
        try
        {
            return Path.GetExtension(entry) switch
            {
                "" => PackageManifest.Parse(file.ReadText(entry)),
                ".xml" => PackageFormat.SceneIn(entry) is null ? ReadMarkup(file, type, entry, name) : null,
                ".ogg" => ReadSound(name, file.Read(entry)),
                ".otf" or ".ttf" => new FontAsset(name, file.Read(entry)),
                _ when PackageFormat.IsPicture(entry) => ReadPicture(file, type, name, PackedPicture.Parse(file.ReadText(entry))),
                _ => new TextAsset(name, file.ReadText(entry)),
            };
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or FormatException or ArgumentException)
        {
            AssetPackages.ReportDamage(entry, fault);
            return null;
        }
    }

    public static IEnumerable<SceneObject> ReadScene(PackageFile file, string entry) =>
        MarkupScope.Parse(entry, file.ReadText(entry)) is { } root ? new MarkupReader(AssetPackages.Scope).ReadScene(root) : [];

    private static IAsset? ReadMarkup(PackageFile file, Type type, string entry, string name)
    {
        if (type == typeof(StyleSheet))
        {
            return AssetPackages.ReadStyles(entry, file.ReadText(entry));
        }

        if (MarkupScope.Parse(entry, file.ReadText(entry)) is not { } root)
        {
            return null;
        }

        if (root.Name.LocalName == "States")
        {
            return new MarkupStates(AssetPackages.Scope, null).Read(name, root);
        }

        if (root.Name.LocalName == "Material")
        {
            return MarkupMaterial.Read(name, root, AssetPackages.Scope);
        }

        // A template lends its states to others.
        return type == typeof(AnimationController)
            ? (AssetPackages.Find(typeof(Template), name) as Template)?.States
            : new Template(name, new MarkupReader(AssetPackages.Scope).ReadTemplate(root));
    }

    private static IAsset? ReadPicture(PackageFile file, Type type, string name, PackedPicture picture)
    {
        if (picture.IsAlias)
        {
            return AssetPackages.Find(type, picture.Page);
        }

        var page = file.PageOf(picture);
        return type == typeof(Texture) ? page.Part(name, picture.Part) : picture.ToSprite(name, page);
    }

    private static SoundClip ReadSound(string name, byte[] sound)
    {
        using var reader = new VorbisReader(new MemoryStream(sound));
        return new(name, reader.TotalTime.TotalSeconds, () => new MemoryStream(sound, writable: false));
    }
}
