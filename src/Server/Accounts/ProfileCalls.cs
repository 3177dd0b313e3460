/*
 * Serves the calls with which a client opens, reads and edits its player's profile. Start turns an
 * account into a player, Get gathers the profile together with the point at which a restarted
 * client resumes, and the other handlers change the document that PlayerCall carries. ApiServer
 * finds these methods by their attributes and runs them inside Records.Attempt, so they refuse by
 * throwing, and the editing handlers contain no save of their own.
 */
using Quorvel.Server.Api;

namespace Quorvel.Server.Accounts;

public static class ProfileCalls
{
    [Post(ApiPath.GameStart)]
    public static void Start(AccountCall call)
    {
        // An account gets one player: a second sign-up is refused before an id is drawn or
        // anything is added.
        Refusal.If(call.Account.Player is not null, ApiError.Invalid);
        var character = call.Arguments.Int("character_id");
        var name = call.Arguments.Text("name");
        NameRule.Check(name, call.Master);

        var player = NewPlayer.Create(call, character, name);
        // Both writes belong together, because sign-in looks up the document by the id that the
        // account holds and fails when it finds none.
        call.Records.Players.Add(player);
        call.Records.Accounts.SetPlayer(call.Account.Id, player.Id);
    }

    [Get(ApiPath.PlayerGet)]
    public static object Get(PlayerCall call)
    {
        var player = call.Player;
        var level = call.Level();
        // ShowState tests in a fixed order: an open battle comes before an uncollected result, and
        // that before a quest. Stamina is worked out for this moment from the level's maximum. The
        // streak in consecutive_win_max is from ranked battles alone, the one in win_max from all
        // kinds.
        return new
        {
            id = player.Id,
            name = player.Name,
            skin_id = player.Skin,
            crystal = new { pay = player.PaidCrystals, free = player.FreeCrystals },
            level = level.Number,
            experience = player.Experience,
            gold = player.Gold,
            stamina = new
            {
                current = player.Stamina.Current(level.Stamina, call.Master.SecondsPerStamina, call.Now),
                max = level.Stamina,
                recovery = player.Stamina.SecondsUntilFull(call.Now),
            },
            numdeck = level.Decks,
            state = ShowState(call),
            title = player.Titles,
            card_id = player.LentCard,
            wallpaper = player.Wallpaper,
            numfollowed = player.Followers.Count,
            certified = false,
            character_id = player.Character,
            tutorial = player.Tutorials,
            push = player.PushTopics,
            purchase_ids = player.Purchases.Where(purchase => purchase.Order is not null).Select(purchase => purchase.Pack).Distinct(),
            data = player.Data.ToDictionary(entry => entry.Key, entry => new RawJson(entry.Value)),
            point = player.Ranked.Point,
            win = player.Ranked.Win,
            lose = player.Ranked.Lose,
            consecutive_win = player.Ranked.Streak,
            consecutive_win_max = player.Ranked.BestStreak,
            win_max = player.BestStreak,
        };
    }

    /// <summary>Where a client that starts anew has to go on.</summary>
    private static object ShowState(PlayerCall call) => call.Player switch
    {
        { Battle: { } battle } => new
        {
            state = PlayerState.Battle,
            detail = new { kind = battle.Kind, url = battle.Address, npc = battle.IsAgainstComputer, room = ShowRoom(call, battle.Room) },
        },
        { Result: { } result } => new
        {
            state = result.IsAbsent ? PlayerState.BattleTimeout : PlayerState.BattleFinished,
            detail = new { kind = result.Kind, room = ShowRoom(call, result.Room) },
        },
        { Quest: { } quest } => new { state = PlayerState.Quest, detail = new { id = quest.Id } },
        _ => new { state = PlayerState.None },
    };

    /// <summary>The room to which a battle's players can go back; null when there is none, or none any more.</summary>
    private static object? ShowRoom(PlayerCall call, int id) =>
        call.World.Rooms.Find(id) is { } room ? new { id = room.Id, host = room.Owner == call.Player.Id } : null;

    /// <summary>Changes one thing of the profile: the one that is sent.</summary>
    [Post(ApiPath.PlayerSet)]
    public static void Set(PlayerCall call)
    {
        // The first argument found wins, in the order skin_id, card_id, wallpaper, name: a request
        // with both skin_id and name changes the skin and leaves the name unread.
        var (player, arguments) = (call.Player, call.Arguments);
        if (arguments.OptionalInt("skin_id") is { } skin)
        {
            Refusal.If(!Item.IsSkin(skin) || !player.Items.ContainsKey(skin), ApiError.Invalid);
            player.Skin = skin;
        }
        else if (arguments.OptionalInt("card_id") is { } lent)
        {
            Refusal.If(!player.Owns(lent), ApiError.Invalid);
            player.LentCard = lent;
        }
        else if (arguments.OptionalInt("wallpaper") is { } wallpaper)
        {
            Refusal.If(!player.Owns(wallpaper), ApiError.Invalid);
            player.Wallpaper = wallpaper;
        }
        else
        {
            var name = arguments.Text("name");
            NameRule.Check(name, call.Master);
            player.Name = name;
        }
    }

    [Post(ApiPath.TitleSet)]
    public static void SetTitle(PlayerCall call)
    {
        var player = call.Player;
        var titles = call.Arguments.Ints("title");
        // 0 empties a place, and a title already worn stays allowed even without an entry in
        // Items.
        bool IsAllowed(int title) =>
            title == 0 || player.Titles.Contains(title) || (Item.IsTitle(title) && player.Items.ContainsKey(title));
        Refusal.If(titles.Count > player.Titles.Length || !titles.All(IsAllowed), ApiError.Invalid);
        // Missing places become 0, so [5] is kept as [5, 0] and an empty list clears both. The
        // array thus keeps two places, on which the length check above relies.
        player.Titles = [titles.ElementAtOrDefault(0), titles.ElementAtOrDefault(1)];
    }

    /// <summary>
    /// The list sent replaces the earlier one: duplicates fall together, and an empty list leaves
    /// no topic.
    /// </summary>
    [Post(ApiPath.PushSet)]
    public static void SetPushTopics(PlayerCall call) => call.Player.PushTopics = [.. call.Arguments.Ints("push")];

    [Post(ApiPath.TutorialComplete)]
    public static void CompleteTutorial(PlayerCall call) => call.Player.Tutorials.Add(call.Arguments.Int("id"));

    /// <summary>Keeps a value that only the client reads.</summary>
    [Post(ApiPath.DataPost)]
    public static void Keep(PlayerCall call)
    {
        const int maxKeys = 20;
        const int maxLength = 1 << 16;

        var data = call.Player.Data;
        data[call.Arguments.Text("key")] = call.Arguments.Raw("value");
        // Checked after the write, so that a replaced value counts with its new length: with 20
        // keys an overwrite can pass, while a new key is refused. The dictionary has changed by
        // then, so a refusal relies on Records.Attempt to drop the change. Lengths are in
        // characters, over all keys and values together.
        Refusal.If(data.Count > maxKeys || data.Sum(entry => entry.Key.Length + entry.Value.Length) > maxLength, ApiError.Invalid);
    }
}
