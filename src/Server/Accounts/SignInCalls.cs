using System.Security.Cryptography;
using Quorvel.Server.Api;

namespace Quorvel.Server.Accounts;

public static class SignInCalls
{
    private const int DeviceIdLength = 16;

    [Get("ping")]
    public static void Ping()
    {
    }

    /// <summary>A new device id. Nothing is stored until a device signs in with it.</summary>
    [Get("uuid_get")]
    public static object CreateDeviceId() => RandomNumberGenerator.GetHexString(DeviceIdLength * 2, lowercase: true);

    /// <summary>A device id that the server does not know, as after a reset, opens a new account.</summary>
    [Get("token_get")]
    public static object SignIn(Call call)
    {
        var device = Signature.TryFromHex(call.Arguments.Text("uuid"), DeviceIdLength);
        Refusal.If(device is null, ApiError.Invalid);

        var account = call.Records.Accounts.FindOrAdd(device);
        var session = call.World.Sessions.Open(account.Id);
        var player = account.Player is { } id ? call.Records.Players.Find(id) : null;
        return new
        {
            token = session.Token,
            key = Convert.ToHexString(session.Key),
            // Null, and not a missing member, is what leads to the sign-up.
            character_id = player?.Character,
            bonus = Array.Empty<int>(),
        };
    }
}
