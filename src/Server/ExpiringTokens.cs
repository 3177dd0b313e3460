using System.Collections.Concurrent;

namespace Quorvel.Server;

/// <summary>Things that are known for a while by a token which only one client was told. They end with the server.</summary>
public sealed class ExpiringTokens<T>(TimeProvider clock, TimeSpan lifetime) where T : class
{
    private readonly ConcurrentDictionary<string, (T Value, DateTimeOffset Expires)> _known = new();

    public string Issue(T value)
    {
        var now = clock.GetUtcNow();
        foreach (var (old, known) in _known)
        {
            if (known.Expires <= now)
            {
                _known.TryRemove(old, out _);
            }
        }

        var token = Secrets.New();
        _known[token] = (value, now + lifetime);
        return token;
    }

    public T? Find(string? token) =>
        token is not null && _known.TryGetValue(token, out var known) && clock.GetUtcNow() < known.Expires ? known.Value : null;

    /// <summary>As <see cref="Find"/>, and the token is good for another lifetime from here on.</summary>
    public T? Use(string? token)
    {
        var value = Find(token);
        if (value is not null)
        {
            _known[token!] = (value, clock.GetUtcNow() + lifetime);
        }

        return value;
    }

    /// <summary>As <see cref="Find"/>, for the last time.</summary>
    public T? Redeem(string token)
    {
        var value = Find(token);
        return _known.TryRemove(token, out _) ? value : null;
    }
}
