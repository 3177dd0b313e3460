namespace Quorvel.Server;

/// <summary>Another server, which may be another game's, has the data folder.</summary>
public sealed class OccupiedException(string message) : IOException(message);
