using System.Security.Cryptography;
using System.Text;

namespace Quorvel.Server.Platform;

/// <summary>The key with which the store signs its receipts. It is made when first needed and stays in the data folder.</summary>
public sealed class StoreKey(string folder) : IDisposable
{
    private const int KeySize = 2048;

    private readonly Lazy<RSA> _key = new(() => LoadOrCreate(Path.Combine(folder, "store-key.pem")));

    /// <summary>The half that everybody may know, in Base64.</summary>
    public string PublicKey => Convert.ToBase64String(_key.Value.ExportSubjectPublicKeyInfo());

    public string Sign(string data) => Convert.ToBase64String(
        _key.Value.SignData(Encoding.UTF8.GetBytes(data), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1));

    public bool HasSigned(ReadOnlySpan<byte> data, ReadOnlySpan<byte> signature) =>
        _key.Value.VerifyData(data, signature, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);

    public void Dispose()
    {
        if (_key.IsValueCreated)
        {
            _key.Value.Dispose();
        }
    }

    private static RSA LoadOrCreate(string path)
    {
        var key = RSA.Create(KeySize);
        if (File.Exists(path))
        {
            key.ImportFromPem(File.ReadAllText(path));
            return key;
        }

        // Half a key, left by a crash, would close the store for ever.
        WholeFile.WriteSecret(path, Encoding.ASCII.GetBytes(key.ExportPkcs8PrivateKeyPem()), replace: false);
        return key;
    }
}
