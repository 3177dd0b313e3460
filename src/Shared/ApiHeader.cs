namespace Quorvel.Shared;

/// <summary>The headers of the game's API. A call is signed over its body and a nonce.</summary>
public static class ApiHeader
{
    public const string Token = "QV-Token";
    public const string Nonce = "QV-Nonce";

    /// <summary>How many bytes a nonce has; the header holds them in hexadecimal.</summary>
    public const int NonceLength = 20;

    public const string Signature = "QV-Signature";

    /// <summary>With every reply: the server's clock, in Unix seconds.</summary>
    public const string Time = "QV-Time";

    /// <summary>With every reply: when the content that clients download last changed, in Unix seconds.</summary>
    public const string MasterModified = "QV-Master-Modified";
}
