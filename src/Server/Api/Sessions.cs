using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Quorvel.Server.Api;

/// <summary>A sign-in: the token names it, the key signs its calls.</summary>
public sealed record Session(string Token, byte[] Key, int Account, DateTimeOffset Expires);

/// <summary>
/// The sign-ins of this run. The client signs in again while other calls are under way and retries old calls with their
/// old token, so a new sign-in leaves the earlier ones of its account valid.
/// </summary>
public sealed class Sessions(TimeProvider clock)
{
    private static readonly TimeSpan Lifetime = TimeSpan.FromHours(24);

    private readonly ConcurrentDictionary<string, Session> _sessions = new();

    public Session Open(int account)
    {
        var now = clock.GetUtcNow();
        foreach (var (token, old) in _sessions)
        {
            if (old.Expires <= now)
            {
                _sessions.TryRemove(token, out _);
            }
        }
        var session = new Session(
            RandomNumberGenerator.GetHexString(32, lowercase: true),
            RandomNumberGenerator.GetBytes(20),
            account,
            now + Lifetime);
        return _sessions[session.Token] = session;
    }

    public Session? Find(string? token) =>
        token is not null && _sessions.TryGetValue(token, out var session) && clock.GetUtcNow() < session.Expires
            ? session
            : null;
}
