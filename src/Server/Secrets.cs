using System.Security.Cryptography;

namespace Quorvel.Server;

public static class Secrets
{
    /// <summary>Makes a secret of 32 hexadecimal digits.</summary>
    public static string New() => RandomNumberGenerator.GetHexString(32, lowercase: true);
}
