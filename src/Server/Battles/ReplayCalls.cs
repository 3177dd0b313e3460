/*
 * Answers requests to list fought battles, fetch one for playback and hide one. List picks a query
 * by the kind asked for, while Show and Close load a battle by the id argument and use IsOwn to
 * tell its fighters from everybody else. A closed battle stays open to those who fought it. The
 * log is read only for playback, so lists go without it.
 */
using Quorvel.Server.Api;

namespace Quorvel.Server.Battles;

public static class ReplayCalls
{
    [Get(ApiPath.BattleList)]
    public static object List(PlayerCall call)
    {
        var (player, replays) = (call.Player, call.Records.Replays);
        // Only the player's own list asks for closed battles too; the others leave them out, the
        // ranked one by its query. An unknown kind is refused.
        var list = call.Arguments.Int("kind") switch
        {
            ReplayList.Ranked => replays.List(BattleKind.Ranked),
            ReplayList.Own => replays.List([player.Id], withClosed: true),
            ReplayList.Friends => replays.List(player.Relations.Keys.Where(player.IsFriend), withClosed: false),
            ReplayList.Respected => replays.List(player.Follows, withClosed: false),
            _ => throw new Refusal(ApiError.Invalid),
        };
        return list.Select(replay => new
        {
            id = replay.Id,
            view_count = replay.Views,
            time = replay.Time,
            closed = replay.IsClosed,
            winner_id = replay.Winner,
            players = replay.Sides.Select(ShowInList),
        });
    }

    /// <summary>All that it takes to play the battle again.</summary>
    [Get(ApiPath.BattleDetail)]
    public static object Show(PlayerCall call)
    {
        var replay = Find(call);
        // Strangers get the same error for a closed battle as for one that does not exist, so the
        // answer does not give away that it is there.
        Refusal.If(replay.IsClosed && !IsOwn(call, replay), ApiError.BattleUnknown);
        // Fetching a battle repeatedly counts as one view until another is fetched: the order 7,
        // 7, 8, 7 adds two views to battle 7. Closed battles gain none, but still become the last
        // one fetched.
        if (call.Player.LastReplay != replay.Id && !replay.IsClosed)
        {
            call.Records.Replays.AddView(replay.Id);
            // The record was read before the count went up, so the copy is raised to show this
            // view too.
            replay = replay with { Views = replay.Views + 1 };
        }

        call.Player.LastReplay = replay.Id;
        return Show(replay, call.Records.Replays.ReadLog(replay.Id));
    }

    /// <summary>A battle as clients play it again.</summary>
    public static object Show(Replay replay, string log) => new
    {
        view_count = replay.Views,
        seed = replay.Seed,
        players = replay.Sides.Select(side => Fighter.Show(side, idKey: "id")),
        log = new RawJson(log),
    };

    /// <summary>Hides an own battle from everybody else.</summary>
    [Post(ApiPath.BattleClose)]
    public static void Close(PlayerCall call)
    {
        var replay = Find(call);
        Refusal.If(!IsOwn(call, replay), ApiError.BattleUnknown);
        Refusal.If(replay.IsClosed, ApiError.BattleClosed);
        call.Records.Replays.Close(replay.Id);
    }

    private static Replay Find(PlayerCall call) =>
        call.Records.Replays.Find(call.Arguments.Int("id")) ?? throw new Refusal(ApiError.BattleUnknown);

    private static bool IsOwn(PlayerCall call, Replay replay) => replay.Sides.Any(side => side.Profile.Id == call.Player.Id);

    private static object ShowInList(ReplaySide side) => new
    {
        id = side.Profile.Id,
        name = side.Profile.Name,
        title = side.Profile.Titles,
        skin_id = side.Profile.Skin,
        win = side.Profile.Ranked.Win,
        lose = side.Profile.Ranked.Lose,
        consecutive_win = side.Profile.Ranked.Streak,
        consecutive_win_max = side.Profile.Ranked.BestStreak,
        point = side.Profile.Ranked.Point,
        login = side.Profile.LastSignIn,
        numfollow = side.Profile.Followers,
        life = side.Life,
        certified = side.Profile.IsCertified,
        deck = new
        {
            id = side.Deck.Id,
            name = side.Deck.Name,
            card_id = side.Deck.Thumbnail,
            sleeve_id = side.Deck.Sleeve,
            card = Fighter.ShowCards(side),
        },
    };
}
