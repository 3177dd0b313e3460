using Quorvel.Game.Battle.Rules;

namespace Quorvel.Tools.Battles;

/// <summary>A battle in which the computer plays both sides.</summary>
public sealed class Duel : QuestBattleManager
{
    private const int TurnLimit = 300;

    private readonly DuelSide _first;

    private Duel(Scorer scorer, DuelSide first) : base(scorer) => _first = first;

    /// <summary>
    /// How a duel went. The winner is null when it has no end; the summons are counted by player and level of the poker
    /// hand, and the steps are the most that one turn took.
    /// </summary>
    public sealed record Result(int? Winner, int Turns, int[] Life, int[,] Summons, int Steps);

    /// <summary>Plays one duel. The two sides take turns at going first.</summary>
    public static Result Play(DuelSide first, DuelSide second, int seed)
    {
        var scorer = new Scorer();
        var duel = new Duel(scorer, first);
        duel.SetRule(new Rule { firstPlayerIdx = seed % PLAYER_NUM });
        duel.SetRandomSeed(seed);
        duel.EntryPlayer(0, "", "", 0, 0, 0, 0, first.Deck ?? throw new FormatException("The first side needs a deck"), null);
        if (second.Deck is { } deck)
        {
            duel.EntryNpc(second.Id, deck, 0);
        }
        else
        {
            duel.EntryBoss(second.Id, 0);
        }

        var steps = duel.PlayToTheEnd();
        return new Result(
            duel.IsEnd() ? duel.GetWinPlayer()!.gid : null,
            duel.GetTurnCount(),
            [.. duel.player.Select(p => p.life)],
            scorer.Summons,
            steps);
    }

    public override void StartTurn()
    {
        base.StartTurn();
        if (GetCurrentPlayerId() == 0)
        {
            ((Enemy)player[0]).StartTurn();
        }
    }

    protected override Player CreatePlayer() => new Npc(this, _first.Id);

    private int PlayToTheEnd()
    {
        ((Enemy)player[0]).PreTurn();
        var most = 0;
        while (!IsEnd() && GetTurnCount() < TurnLimit)
        {
            if (!IsDuringTurn())
            {
                StartTurn();
            }

            var turn = GetTurnCount();
            var current = (Enemy)GetCurrentPlayer()!;
            for (var steps = 1; !IsEnd() && GetTurnCount() == turn && GetCurrentPlayer() == current; steps++)
            {
                current.Action();
                most = Math.Max(most, steps);
            }
        }

        return most;
    }

    private sealed class Scorer : EventListener
    {
        public int[,] Summons { get; } = new int[PLAYER_NUM, 11];

        public void onSummon(Player player, Card card, int handLv, List<Card> hands) => Summons[player.gid, handLv]++;

        public void onCounterChanged(Player player, int idx, ActionCounter? counter) { }
    }
}
