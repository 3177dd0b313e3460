using Quorvel.Server.Api;

namespace Quorvel.Server.Online;

public static class InvitationCalls
{
    /// <summary>Invites a friend into the caller's room; without an id, withdraws all its invitations.</summary>
    [Post(ApiPath.BattleInvite)]
    public static void Invite(PlayerCall call)
    {
        var room = call.World.Rooms.OwnedBy(call.Player.Id);
        if (call.Arguments.OptionalInt("id") is not { } friend)
        {
            room?.Invited.Clear();
            return;
        }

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
