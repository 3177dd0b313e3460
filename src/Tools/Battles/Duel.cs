using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;

namespace Quorvel.Tools.Battles;

/// <summary>A battle in which the computer plays both sides.</summary>
public sealed class Duel : QuestBattleManager
{
    private const int TurnLimit = 300;

    private readonly DuelSide _first;

    private Duel(Scorer scorer, DuelSide first) : base(scorer) => _first = first;

    /// <summary>
    /// How a duel went. The winner is null when it has no end; the summons are counted by player and level of the poker
    /// hand, the steps are the most that one turn took, and those who acted are the ids of the cards whose spell or skill ran and of
    /// the monster's actions.
    /// </summary>
    public sealed record Result(
        int? Winner, int Turns, int[] Life, int[,] Summons, int Steps, IReadOnlySet<int> Acted, IReadOnlySet<string> Warnings);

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
            steps,
            scorer.Acted,
            scorer.Warnings);
    }

    /// <summary>Plays duels with the seeds from 1 to their number, side by side and in no fixed order.</summary>
    public static Result[] PlayMany(DuelSide first, DuelSide second, int count) =>
        [.. ParallelEnumerable.Range(1, count).Select(seed => Play(first, second, seed))];

    public override void StartTurn()
    {
        base.StartTurn();
        if (GetCurrentPlayerId() == 0)
        {
            ((Enemy)player[0]).StartTurn();
        }
    }

    /// <summary>Opponents attack once with each card. The one who stands in for a player uses all attacks that a card has.</summary>
    public override void EndTurn()
    {
        foreach (var card in GetCurrentPlayerId() == 0 ? player[0].field.ToArray() : [])
        {
            for (var left = int.MaxValue; card.GetAtk() > 0 && card.canAttackCnt > 0 && card.canAttackCnt < left && !IsEnd();)
            {
                left = card.canAttackCnt;
                Attack(card.gid);
                ((Enemy)player[0]).RunIntrAction();
            }
        }

        base.EndTurn();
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
        private int _acting;

        public int[,] Summons { get; } = new int[PLAYER_NUM, 11];

        public HashSet<int> Acted { get; } = [];

        public HashSet<string> Warnings { get; } = [];

        public void onSummon(Player player, Card card, int handLv, List<Card> hands) => Summons[player.gid, handLv]++;

        public void onSpell(Player player, Card card, bool isEnd) => Act(card.GetId(), isEnd);

        public void onSkill(Player player, Card? card, SkillData? skill, bool isEnd) => Act(card?.GetId() ?? skill!.id, isEnd);

        public void onWarning(Player player, string message) => Warnings.Add($"{_acting} {message}");

        public void onCounterChanged(Player player, int idx, ActionCounter? counter) { }

        private void Act(int id, bool isEnd)
        {
            _acting = isEnd ? 0 : id;
            Acted.Add(id);
        }
    }
}
