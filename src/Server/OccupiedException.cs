namespace Quorvel.Server;

/// <summary>Another program, which may be another game's server, has the port or the data folder.</summary>
public sealed class OccupiedException(string message, Exception cause) : IOException(message, cause);
