using Quorvel.Server.Api;

namespace Quorvel.Server.Online;

public static class InvitationCalls
{
    /// <summary>
    /// Invites a friend into the caller's room. Without an id it withdraws all invitations, and the caller from a room to which
    /// they do not come back after its battle.
    /// </summary>
    [Post(ApiPath.BattleInvite)]
    public static void Invite(PlayerCall call)
    {
        if (call.Arguments.OptionalInt("id") is not { } friend)
        {
            call.World.Rooms.Withdraw(call.Player.Id);
            return;
        }

        var room = call.World.Rooms.OwnedBy(call.Player.Id);
        Refusal.If(room is null || !call.Player.IsFriend(friend), ApiError.Invalid);
        room.Invite(friend);
        call.FindPlayer(friend)?.Player.Badges[Badge.Invitations] = call.Now;
    }

    [Get(ApiPath.BattleInvitation)]
    public static object List(PlayerCall call) => new
    {
        invitations = call.World.Rooms.Inviting(call.Player.Id).Select(room => new
        {
            room_id = room.Id,
            rival = call.FindProfile(room.Owner)?.ShowTo(call.Player),
        }),
    };
}
