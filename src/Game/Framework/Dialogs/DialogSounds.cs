namespace Quorvel.Game.Framework;

/// <summary>The sound files of a dialog: of its buttons, and of its coming and going.</summary>
public sealed record DialogSounds(
    string? Ok = null, string? Cancel = null, string? Back = null, string? Open = null, string? Close = null);
