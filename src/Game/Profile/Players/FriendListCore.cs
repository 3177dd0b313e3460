using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>The calls about another player that friends and respect have in common.</summary>
public abstract class FriendListCore
{
    public delegate void OnSearchComplete(FriendData found);

    protected static UserLevelData? OwnLevel => UserLevelData.Get(UserData.GetLv());

    /// <summary>Looks a player up. When there is none, the server's message shows and <paramref name="onError"/> follows it.</summary>
    public static void Search(int id, OnSearchComplete? callback, Action? onError = null) => ApiRequest.Get(
        ApiPath.RivalGet,
        About(id),
        response => callback?.Invoke(FriendDataListBase.CreateData(response["ret"])),
        error => ApiRequest.ShowExpectedError(error, onError, ErrorCode.INVALID_ARGUMENT, ErrorCode.PLAYER_NOT_FOUND));

    public static void Block(int id, Action? callback) => ServerRequest(About(id), ApiPath.FriendBlock, _ => callback?.Invoke());

    public static void Unblock(int id, Action? callback) => ServerRequest(About(id), ApiPath.FriendUnblock, _ => callback?.Invoke());

    protected static JSONClass About(int id) => new() { ["id"] = id };

    /// <summary>Changes a relation. A refusal shows the server's message, and <paramref name="onRefused"/> follows it.</summary>
    protected static void ServerRequest(JSONClass body, string api, Action<JSONObject> callback, Action? onRefused = null) => ApiRequest.Post(
        api,
        body,
        response => callback(response["ret"]),
        error => ApiRequest.ShowExpectedError(
            error,
            onRefused,
            ErrorCode.PLAYER_NOT_FOUND,
            ErrorCode.FOLLOW_LIMIT_EXCEEDED,
            ErrorCode.FRIEND_LIMIT_EXCEEDED,
            ErrorCode.FRIEND_NOT_ESTABLISHED));
}
