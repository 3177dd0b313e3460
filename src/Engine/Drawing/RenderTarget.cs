namespace Quorvel.Engine.Drawing;

/// <summary>A texture that cameras draw into.</summary>
public sealed class RenderTarget(string name, int width, int height) : Texture(name, width, height, []);
