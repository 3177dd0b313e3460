/*
 * Signs a member in by platform and name, or registers them when that pair is new, and returns the
 * random account id either way. The password itself is not stored, only its salted PBKDF2 hash.
 */
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;
using Quorvel.Server.Storage;

namespace Quorvel.Server.Platform;

/// <summary>The members of the social networks.</summary>
public sealed class SocialAccountTable(SqliteConnection connection)
{
    /// <summary>
    /// Rows do not record this count, so changing it would make the passwords already stored fail.
    /// </summary>
    private const int Iterations = 100_000;

    /// <summary>The public id of the account, or null when the password is wrong.</summary>
    public string? FindOrAdd(int platform, string name, string password)
    {
        var known = connection.First(
            "select account, salt, hash from social_account where platform = $1 and name = $2",
            row => (Id: row.GetString(0), Salt: row.GetFieldValue<byte[]>(1), Hash: row.GetFieldValue<byte[]>(2)),
            platform,
            name);
        if (known.Id is not null)
        {
            // The comparison takes equally long wherever the hashes differ, so timing does not
            // tell how close a guess came.
            return CryptographicOperations.FixedTimeEquals(known.Hash, Hash(password, known.Salt)) ? known.Id : null;
        }

        var (id, salt) = (RandomNumberGenerator.GetHexString(16, lowercase: true), RandomNumberGenerator.GetBytes(16));
        connection.Execute(
            "insert into social_account (platform, name, account, salt, hash) values ($1, $2, $3, $4, $5)",
            platform, name, id, salt, Hash(password, salt));
        return id;
    }

    private static byte[] Hash(string password, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, Iterations, HashAlgorithmName.SHA256, 32);
}
