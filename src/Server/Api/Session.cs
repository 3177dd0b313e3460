using System.Security.Cryptography;

namespace Quorvel.Server.Api;

/// <summary>
/// A sign-in, with the key that signs its calls. The client signs in again while other calls are under way and retries old
/// calls with their old token, so a new sign-in leaves the earlier ones of its account valid.
/// </summary>
public sealed record Session(int Account, long Opened)
{
    /// <summary>How long a sign-in lasts that nobody uses.</summary>
    public static readonly TimeSpan Lifetime = TimeSpan.FromHours(24);

    public byte[] Key { get; } = RandomNumberGenerator.GetBytes(20);
}
