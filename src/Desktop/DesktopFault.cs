namespace Quorvel.Desktop;

/// <summary>Something that this machine lacks, in one sentence for the player.</summary>
public sealed class DesktopFault(string message) : Exception(message);
