/*
 * Bundles the steps that room tests repeat: opening a room, typing a number, choosing a deck, and
 * filling a room with two rivals. The methods go through the player's own screens where the player
 * acts, and through Rival where others do.
 */
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

/// <summary>The clicks of room battles.</summary>
internal static class RoomPlay
{
    public const string Lobby = "scene/RoomTop";
    public const string Join = "UI_PB_00032000_Join";
    public const string Watch = "UI_PB_00033000_Watch";

    /// <summary>Opens a room from the lobby, and tells its number.</summary>
    public static int CreateRoom(this PlayerHost host)
    {
        host.Tap("ルームを作る");
        host.WaitForScreen("Room");
        return int.Parse(host.Text("Text_RoomIDValue"));
    }

    /// <summary>
    /// The number may be any object, so tests can pass a room's number as well as text that is
    /// none. The answer is left to the caller to await.
    /// </summary>
    public static void EnterNumber(this PlayerHost host, string button, object number)
    {
        host.Tap(button);
        host.Tap("InputField");
        host.Type($"{number}");
        host.Tap("決定");
    }

    /// <summary>
    /// The deck comes first, because a player without one is refused when reporting ready.
    /// </summary>
    public static void GetReady(this PlayerHost host)
    {
        host.Tap("デッキ選択");
        host.ChooseFirstDeck();
        host.WaitForScreen("Room");
        host.Tap("準備完了");
    }

    /// <summary>Two others in a room of theirs.</summary>
    public static (Rival Owner, Rival Guest, int Room) FillRoom(this PlayerHost host, int seed = 1)
    {
        var (owner, guest) = (new Rival(host, "レン", 2, seed), new Rival(host, "じゅげむじゅげむごこうの", 1, seed + 1));
        var room = owner.CreateRoom();
        guest.JoinRoom(room);
        return (owner, guest, room);
    }

    public static void Befriend(this PlayerHost host, Rival friend)
    {
        // The rival asks first and the player's own request follows, so both sides have asked.
        // Await returns when the second request is done.
        friend.Post("friend_request", $$"""{"id":{{UserData.GetUid()}}}""");
        host.Await(done => FriendListCore.Search(friend.Id, found => FriendDataList.Request(found, done)));
    }
}
