using System.Security.Cryptography;
using Quorvel.Server.Api;
using Quorvel.Server.Home;
using Quorvel.Server.Missions;

namespace Quorvel.Server.Accounts;

public static class SignInCalls
{
    private const int DeviceIdLength = 16;

    [Get(ApiPath.Ping)]
    public static void Ping()
    {
    }

    /// <summary>A new device id. Nothing is stored until a device signs in with it.</summary>
    [Get(ApiPath.UuidGet)]
    public static object CreateDeviceId() => RandomNumberGenerator.GetHexString(DeviceIdLength * 2, lowercase: true);

    /// <summary>A device id that the server does not know, as after a reset, opens a new account.</summary>
    [Get(ApiPath.TokenGet)]
    public static object SignIn(Call call)
    {
        var account = call.Records.Accounts.FindOrAdd(ReadDevice(call));
        var session = new Session(account.Id, call.Now);
        var player = account.Player is { } id ? call.Records.Players.Find(id) : null;
        if (player is null && account.Player is not null)
        {
            call.World.Options.Report($"The document of player {account.Player} cannot be read.");
            throw new Refusal(ApiError.PlayerUnreadable);
        }

        return new
        {
            token = call.World.Sessions.Issue(session),
            key = Convert.ToHexString(session.Key),
            // Null, and not a missing member, is what leads to the sign-up.
            character_id = player?.Character,
            bonus = player is null ? [] : Welcome(new PlayerScope(player, call.Master, call.Now)),
        };
    }

    internal static byte[] ReadDevice(Call call) =>
        Signature.TryFromHex(call.Arguments.Text("uuid"), DeviceIdLength) ?? throw new Refusal(ApiError.Invalid);

    private static List<int> Welcome(PlayerScope scope)
    {
        scope.ForgetFutureDates();
        if (scope.Master.GameDay(scope.Player.LastSignIn) < scope.Master.GameDay(scope.Now))
        {
            scope.Count(MissionEvent.FUNC_LOGIN);
        }

        scope.Player.LastSignIn = scope.Now;
        scope.Player.NewPlaces.Clear();
        scope.Player.NewBonuses.AddRange(scope.CollectLoginBonuses());
        return scope.Player.NewBonuses;
    }
}
