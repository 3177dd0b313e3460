using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

public static partial class UserData
{
    private const string UuidEntry = "seed";

    private static readonly List<int> loginbonus = [];

    private static string? uuid;
    private static long loginBonusCacheTime = -1;
    private static bool _isAccountReplaced;

    private static string OldUuidFile => LocalPath("seed");

    /// <summary>The server time at which the present part of the day ends, and with it the login bonus that belongs to it.</summary>
    public static long NextPartOfDay => PartOfDay.EndOf(ApiRequest.GetServerTime());

    /// <summary>The device's account id, a login secret; null when there is none yet.</summary>
    public static string? GetUUID() => uuid ??= PlatformServices.Storage.Read(UuidEntry) ?? TakeOldUuid();

    public static void SetUUID(string uuid)
    {
        PlatformServices.Storage.Write(UuidEntry, uuid);
        UserData.uuid = uuid;
    }

    /// <summary>
    /// Signs the device in, with a new account when it has none. The callback learns whether the player has yet to sign up.
    /// </summary>
    public static void Login(ApiRequest.OnLoginComplete callback)
    {
        if (_isAccountReplaced)
        {
            UserStores.Forget();
        }

        ClearAllCache();
        if (GetUUID() is null)
        {
            CreateUuid(() => Login(callback));
            return;
        }

        SignIn(isFirst => callback(isFirst, loginbonus));
    }

    /// <summary>Collects the login bonus of the present part of the day, once in each.</summary>
    public static void GetLoginBonus(Action callback)
    {
        var next = NextPartOfDay;
        if (next == loginBonusCacheTime)
        {
            callback();
            return;
        }

        SignIn(_ =>
        {
            loginBonusCacheTime = next;
            callback();
        });
    }

    /// <summary>The bonuses collected and not shown yet.</summary>
    public static List<int> GetLoginBonus() => loginbonus;

    public static void ClearLoginBonus() => loginbonus.Clear();

    /// <summary>Creates the player. The other callback runs when the name was refused and the player has read why.</summary>
    public static void Register(int charId, string name, Action callback, Action errCallback)
    {
        if (!ApiRequest.CheckInputText(name, PLAYER_NAME_MAX, errCallback))
        {
            return;
        }

        ApiRequest.Post(
            ApiPath.GameStart,
            new JSONClass { ["character_id"] = charId, ["name"] = name },
            _ => Load(callback),
            error => ApiRequest.ShowNameError(error, errCallback));
    }

    public static void Load(Action? callback)
    {
        if (enableCache)
        {
            callback?.Invoke();
            return;
        }

        ApiRequest.Get(ApiPath.PlayerGet, response =>
        {
            var loaded = new PlayerProfile(response["ret"]);
            if (profile.uid != 0 && profile.uid != loaded.uid)
            {
                UserStores.Forget();
            }

            profile = loaded;
            writeEtcKey.Clear();
            enableCache = true;
            UserOptionData.Load(callback);
            TrackProfile("ORIGINAL_ID", loaded.uid);
            TrackProfile("LEVEL", loaded.lv);
        });
    }

    public static void ClearCache() => enableCache = false;

    /// <summary>Has every store ask the server again.</summary>
    public static void ClearAllCache() => UserStores.ClearCaches();

    /// <summary>Makes the device one that has never played.</summary>
    public static void DeleteAllData()
    {
        SaveData.ChangeRecords(static () => PlatformServices.Storage.Write(UuidEntry, null));
        SaveData.ChangeRecords(static () => SaveData.Delete(OldUuidFile));
        uuid = null;
        _isAccountReplaced = true;
        DeleteLocalData("quest");
        ClearAllCache();
    }

    /// <summary>Forgets the player, but not who listens.</summary>
    public static void Reset()
    {
        (profile, enableCache) = (new(), false);
        writeEtcKey.Clear();
        loginbonus.Clear();
        uuid = null;
        loginBonusCacheTime = -1;
        _isAccountReplaced = false;
    }

    /// <summary>Begins another sign-in of the device and keeps the bonuses that it earns to be shown.</summary>
    internal static void SignIn(Action<bool> then) => ApiRequest.Login(GetUUID(), (isFirst, bonus) =>
    {
        // A sheet shows what came before as taken. The server also names bonuses again until it knows that they arrived.
        loginbonus.RemoveAll(known => bonus.Exists(next => SeriesOf(next) == SeriesOf(known)));
        loginbonus.AddRange(bonus);
        then(isFirst);
    });

    private static (int Sheet, int Type) SeriesOf(int bonus) => LoginBonusData.Get(bonus) is { } row ? (row.sheet, row.type) : (0, bonus);

    private static void CreateUuid(Action then) => ApiRequest.Get(ApiPath.UuidGet, response => Keep(response["ret"].Value, then));

    /// <summary>Nobody begins before the id is stored: whoever lost it with the program's end could never come back.</summary>
    private static void Keep(string uuid, Action then)
    {
        try
        {
            SetUUID(uuid);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            GameLog.Warning("The sign-in could not be stored: " + failure.Message);
            ApiRequest.ShowRetryDialog("データを保存できませんでした。\nパソコンの空き容量を確認して\nもう一度お試しください。", () => Keep(uuid, then));
            return;
        }

        then();
    }

    /// <summary>Early versions kept the id in a plain file. It moves to where only this user can read it.</summary>
    private static string? TakeOldUuid()
    {
        if (!File.Exists(OldUuidFile))
        {
            return null;
        }

        var id = File.ReadLines(OldUuidFile).FirstOrDefault();
        // On a full disk the id stays where it is, and moves at another start.
        SaveData.TryChange(() =>
        {
            if (!string.IsNullOrEmpty(id))
            {
                SetUUID(id);
            }

            SaveData.Delete(OldUuidFile);
        });
        return string.IsNullOrEmpty(id) ? null : id;
    }

    private static void TrackProfile(string key, object value) => PlatformServices.Analytics.Track("profile", (key, value));
}
