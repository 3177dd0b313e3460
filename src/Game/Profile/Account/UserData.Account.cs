using Quorvel.Engine.Platform;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

public static partial class UserData
{
    /// <summary>False when the account is linked with another player's data already.</summary>
    public delegate void OnSetSocialID(bool result);

    /// <summary>Type 0 and no id when no social account is linked.</summary>
    public delegate void OnGetSocialID(int type, string? id);

    public static void SetUserName(string name, Action callback)
    {
        if (ApiRequest.CheckInputText(name, PLAYER_NAME_MAX))
        {
            Set("name", name, () => profile.name = name, callback, ApiRequest.ShowNameError);
        }
    }

    public static void SetUserSkin(int id, Action callback) =>
        Set("skin_id", id, () => profile.skin = id, callback);

    public static void SetUserHelper(int id, Action callback) =>
        Set("card_id", id, () => profile.helper = id, callback);

    public static void SetUserWallpaper(int id, Action callback) =>
        Set("wallpaper", id, () => profile.wallpaper = id, callback);

    public static void SetTitles(int[] ids, Action callback) =>
        Post(ApiPath.TitleSet, "title", ids.Take(2).ToJSON(), () => profile.title = ids, callback);

    public static void CompleteTutorial(int id, Action callback) =>
        Post(ApiPath.TutorialComplete, "id", id, () => profile.completeTutorialIds.Add(id), callback);

    /// <summary>Replaces the push topics that are switched on. They hold here at once: the next screen may show them before the reply.</summary>
    public static void SetNotify(HashSet<int> ids, Action callback)
    {
        profile.notifyIds = ids;
        Post(ApiPath.PushSet, "push", ids.ToJSON(), static () => { }, callback);
    }

    /// <summary>Links a social account with the player, and with force takes it away from another one.</summary>
    public static void SetSocialID(int type, SocialAccount account, bool force, OnSetSocialID callback)
    {
        var body = ToJSON(type, account);
        body["force"] = force;
        ApiRequest.Post(ApiPath.SocialConnect, body, response => callback(response["ret"].AsBool));
    }

    public static void GetSocialID(OnGetSocialID callback) => ApiRequest.Get(
        ApiPath.SocialGet, response => callback(response["ret"][0]["social_id"].AsInt, response["ret"][0]["account"]));

    /// <summary>From the next sign-in on this device opens the player who is linked with the social account.</summary>
    public static void SocialSignin(int type, SocialAccount account, Action callback)
    {
        if (GetUUID() is not { } device)
        {
            CreateUuid(() => SocialSignin(type, account, callback));
            return;
        }

        // Not only with the reply, which may be lost.
        _isAccountReplaced = true;
        // Unsigned: there may be no session yet.
        ApiRequest.Post(
            $"{ApiPath.SocialSignin}?uuid={device}",
            ToJSON(type, account),
            _ => callback(),
            static error => ApiRequest.ShowExpectedError(error, null, ErrorCode.SOCIAL_ACCOUNT_NOT_FOUND),
            ApiRequest.GetBaseHeader());
    }

    public static void SocialSignout(int type, Action callback) =>
        ApiRequest.Post(ApiPath.SocialUnconnect, new JSONClass { ["social_id"] = type }, _ => callback());

    /// <summary>Has the server check a purchase of the store and book its crystals.</summary>
    public static void Purchase(
        string? receipt,
        string? signature,
        string? transactionId,
        int purchaseId,
        Action callback,
        ApiRequest.OnError? onError)
    {
        var body = new JSONClass { ["receipt"] = receipt, ["signature"] = signature, ["transaction_id"] = transactionId };
        ApiRequest.Post(
            ApiPath.PurchaseReceipt,
            body,
            _ =>
            {
                // A product may be a pack with items and cards in it.
                ClearCache();
                UserItemData.ClearCache();
                UserCardData.ClearCache();
                DeckData.ClearCache();
                if (!IsPurchased(purchaseId))
                {
                    profile.purchasedIds.Add(purchaseId);
                }

                callback();
            },
            onError);
    }

    private static void Set(
        string key, JSONObject value, Action patch, Action callback, ApiRequest.OnError? onError = null) =>
        Post(ApiPath.PlayerSet, key, value, patch, callback, onError);

    /// <summary>Sends one value, and changes the profile once the server has taken it.</summary>
    private static void Post(
        string api,
        string key,
        JSONObject value,
        Action patch,
        Action callback,
        ApiRequest.OnError? onError = null) =>
        ApiRequest.Post(
            api,
            new JSONClass { [key] = value },
            _ =>
            {
                patch();
                callback();
            },
            onError);

    private static JSONClass ToJSON(int type, SocialAccount account) =>
        new() { ["social_id"] = type, ["account"] = account.Id, ["proof"] = account.Proof };
}
