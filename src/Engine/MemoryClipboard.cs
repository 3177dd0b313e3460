namespace Quorvel.Engine;

/// <summary>A clipboard of the program's own, for machines and tests without one.</summary>
public sealed class MemoryClipboard : IClipboard
{
    /// <inheritdoc/>
    public string Text { get; set; } = "";
}
