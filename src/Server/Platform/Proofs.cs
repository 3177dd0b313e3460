/*
 * Holds random strings in memory, each tied to one platform and account for ten minutes. Checking
 * a proof does not use it up, so whoever accepts one has to call Spend as well.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Quorvel.Server.Platform;

/// <summary>Short-lived proofs that somebody has signed in to a social network.</summary>
public sealed class Proofs(TimeProvider clock)
{
    private static readonly TimeSpan Lifetime = TimeSpan.FromMinutes(10);

    private readonly ConcurrentDictionary<string, (int Platform, string Account, DateTimeOffset Expires)> _proofs = new();

    public string Issue(int platform, string account)
    {
        var now = clock.GetUtcNow();
        // IsValid refuses old proofs but leaves them stored, so each issue sweeps them out.
        foreach (var (old, issued) in _proofs)
        {
            if (issued.Expires <= now)
            {
                _proofs.TryRemove(old, out _);
            }
        }
        var proof = RandomNumberGenerator.GetHexString(32, lowercase: true);
        _proofs[proof] = (platform, account, now + Lifetime);
        return proof;
    }

    /// <summary>
    /// A proof issued at 12:00:00 already fails at exactly 12:10:00, which agrees with the sweep.
    /// </summary>
    public bool IsValid(string proof, int platform, string account) =>
        _proofs.TryGetValue(proof, out var issued)
        && (issued.Platform, issued.Account) == (platform, account)
        && clock.GetUtcNow() < issued.Expires;

    /// <summary>A proof is good for one link or one sign-in.</summary>
    public void Spend(string proof) => _proofs.TryRemove(proof, out _);
}
