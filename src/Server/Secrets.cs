using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Quorvel.Server;

public static class Secrets
{
    /// <summary>Makes a secret of 32 hexadecimal digits.</summary>
    public static string New() => RandomNumberGenerator.GetHexString(32, lowercase: true);
}

/// <summary>Things that are known for a while by a secret which only one client was told. They end with the server.</summary>
public sealed class Secrets<T>(TimeProvider clock, TimeSpan lifetime) where T : class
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

        var secret = Secrets.New();
        _known[secret] = (value, now + lifetime);
        return secret;
    }

    public T? Find(string? secret) =>
        secret is not null && _known.TryGetValue(secret, out var known) && clock.GetUtcNow() < known.Expires ? known.Value : null;

    /// <summary>As <see cref="Find"/>, and the secret is good for another lifetime from here on.</summary>
    public T? Use(string? secret)
    {
        var value = Find(secret);
        if (value is not null)
        {
            _known[secret!] = (value, clock.GetUtcNow() + lifetime);
        }

        return value;
    }

    /// <summary>As <see cref="Find"/>, for the last time.</summary>
    public T? Redeem(string secret)
    {
        var value = Find(secret);
        return _known.TryRemove(secret, out _) ? value : null;
    }
}
