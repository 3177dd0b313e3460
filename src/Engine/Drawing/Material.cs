namespace Quorvel.Engine.Drawing;

/// <summary>How colours meet what is drawn already.</summary>
public enum Blend
{
    /// <summary>Covers by alpha.</summary>
    Normal,

    /// <summary>Adds light.</summary>
    Additive,

    /// <summary>Brightens without burning out.</summary>
    Screen,

    /// <summary>Darkens.</summary>
    Multiply,
}

/// <summary>How a surface is drawn.</summary>
public sealed class Material(string name) : IAsset
{
    /// <inheritdoc/>
    public string Name { get; } = name;

    /// <summary>The main texture; null takes the renderer's own picture.</summary>
    public Texture? Texture
    {
        get;
        set => ChangeCounter.Set(ref field, value);
    }

    /// <summary>Multiplied with everything drawn.</summary>
    public Colour Tint
    {
        get;
        set => ChangeCounter.Set(ref field, value);
    } = Colour.White;

    /// <summary>How the colours meet what is drawn already.</summary>
    public Blend Blend
    {
        get;
        set => ChangeCounter.Set(ref field, value);
    }

    /// <summary>0 keeps the colours, 1 draws in grey, 2 leaves the bare shape in the colour of the tint.</summary>
    public float Grey
    {
        get;
        set => ChangeCounter.Set(ref field, value);
    }

    /// <summary>Hidden behind nearer solids. A mesh with it is a solid itself.</summary>
    public bool DepthTest
    {
        get;
        set => ChangeCounter.Set(ref field, value);
    }

    /// <summary>Shows only from the front.</summary>
    public bool OneSided
    {
        get;
        set => ChangeCounter.Set(ref field, value);
    }

    /// <summary>A copy with the same settings.</summary>
    public Material Copy() => new(Name)
    {
        Texture = Texture,
        Tint = Tint,
        Blend = Blend,
        Grey = Grey,
        DepthTest = DepthTest,
        OneSided = OneSided,
    };
}
