using System.Security.Cryptography;
using System.Text;

namespace Quorvel.Server.Platform;

/// <summary>The key with which the store signs its receipts. It is made when first needed and stays in the data folder.</summary>
public sealed class StoreKey(string folder) : IDisposable
{
    private const int KeySize = 2048;

    private readonly string _path = Path.Combine(folder, "store-key.pem");
    private readonly Lock _lock = new();
    private RSA? _key;

    /// <summary>The half that everybody may know, in Base64.</summary>
    public string PublicKey => Convert.ToBase64String(Key.ExportSubjectPublicKeyInfo());

    /// <summary>After a failure, as on a full disk, the next one who needs it tries again.</summary>
    private RSA Key
    {
        get
        {
            lock (_lock)
            {
                return _key ??= LoadOrCreate();
            }
        }
    }

    public string Sign(string data) => Convert.ToBase64String(
        Key.SignData(Encoding.UTF8.GetBytes(data), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1));

    public bool HasSigned(ReadOnlySpan<byte> data, ReadOnlySpan<byte> signature) =>
        Key.VerifyData(data, signature, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);

    public void Dispose() => _key?.Dispose();

    private RSA LoadOrCreate()
    {
        var key = RSA.Create(KeySize);
        try
        {
            key.ImportFromPem(File.ReadAllText(_path));
        }
        // Nobody keeps a receipt, so a new key is as good as one that is missing or damaged.
        catch (Exception e) when (e is FileNotFoundException or ArgumentException or CryptographicException)
        {
            WholeFile.WriteSecret(_path, Encoding.ASCII.GetBytes(key.ExportPkcs8PrivateKeyPem()), replace: true);
        }

        return key;
    }
}
