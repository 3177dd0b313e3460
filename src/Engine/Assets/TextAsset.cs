namespace Quorvel.Engine.Assets;

/// <summary>A text file in a package.</summary>
public sealed record TextAsset(string Name, string Text) : IAsset;
