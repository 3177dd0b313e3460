namespace Quorvel.Server.Sockets;

/// <summary>
/// How many packets a connection has dealt with and sent; the client's entry counts as one. With a client's own counts it
/// tells whether anything is still on its way, which whoever steps the clock has to wait for.
/// </summary>
public readonly record struct Traffic(string Id, int Received, int Sent, bool AwaitsPong);
