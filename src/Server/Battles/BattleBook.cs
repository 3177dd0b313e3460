using Quorvel.Server.Accounts;
using Quorvel.Server.Friends;
using Quorvel.Server.Master;

namespace Quorvel.Server.Battles;

/// <summary>Keeps the books of a player's battles.</summary>
public static class BattleBook
{
    /// <summary>The record that battles of the event count in.</summary>
    public static BattleRecord RecordOf(this Player player, BattleEvent @event) => @event.Kind == BattleKind.Ranked
        ? player.Ranked
        : player.Events.GetValueOrDefault(@event.Id) ?? new BattleRecord();

    /// <summary>The rank points that decide the player's class in the event.</summary>
    public static int RankPointIn(this Player player, BattleEvent @event) => player.RecordOf(@event).RankPoint ?? player.Ranked.Point;

    /// <summary>Notes the class in all events that are over, before the rank points change.</summary>
    public static void KeepFinalClasses(this IPlayerScope scope)
    {
        foreach (var @event in scope.Master.Events.All.Where(@event => @event.IsOver(scope.Now)))
        {
            scope.Player.Events.GetValueOrDefault(@event.Id)?.RankPoint ??= scope.Player.Ranked.Point;
        }
    }

    /// <summary>
    /// Fixes the outcome of the open battle for one side; it is booked when the client collects it. Without a winner the
    /// battle counts as never fought.
    /// </summary>
    public static void EndBattle(this IPlayerScope scope, Profile rival, bool? isWin, bool isAbsent = false)
    {
        var (player, ranks) = (scope.Player, scope.Master.Ranks);
        var battle = player.Battle ?? throw new InvalidOperationException("There is no open battle to end.");
        player.Battle = null;
        if (!isAbsent)
        {
            player.NoteSeen(scope.Now);
        }

        if (isWin is not { } win)
        {
            return;
        }

        var record = player.RecordOf(scope.Master.Events.FindOrRecall(battle.Event, battle.Kind));
        var rank = ranks.At(player.Ranked.Point).Number;
        var points = BattlePoints.Of(
            battle.Kind, win, rank, ranks.At(rival.Ranked.Point).Number, record.Streak + 1, ranks.IsLowest(rank));
        player.Result = new BattleResult(battle.Event, battle.Kind, win, points, rival.Id, isAbsent, battle.Room);
    }
}
