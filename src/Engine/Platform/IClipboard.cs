namespace Quorvel.Engine.Platform;

/// <summary>The text that the player cut or copied last.</summary>
public interface IClipboard
{
    /// <summary>The text; empty when there is none.</summary>
    string Text { get; set; }
}
