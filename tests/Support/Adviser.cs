using Quorvel.Game.Battle.Rules;
using static Quorvel.Game.Battle.Rules.BattleManager;

namespace Quorvel.Support;

/// <summary>What can be done in the own turn.</summary>
public enum Deed
{
    EndTurn,
    Put,
    Summon,
    Buff,
    Attack,
}

/// <summary>A move of the own side, with the card that it is made with.</summary>
public readonly record struct Advice(Deed Deed, int Gid = 0);

/// <summary>
/// Knows a sensible move: it tries each on a copy of the battle, lets the attacks that are left follow, and looks at the table.
/// It thinks no further than the end of the turn, as a player of a few days does.
/// </summary>
public static class Adviser
{
    private const int MostAnswers = 24;
    private const int Victory = 100_000;

    /// <summary>The creature to lay down before the first turn. Skills do not run there, so plain numbers count.</summary>
    public static Card? Opening(IEnumerable<Card> playable) => playable.MaxBy(Worth);

    /// <summary>The next move of the own turn, of a player who may have sworn off summons.</summary>
    public static Advice Move(BattleManager battle, bool summons = true)
    {
        var self = battle.GetSelfPlayer()!;
        var plain = BestAttack(self) is { } attack ? new Advice(Deed.Attack, attack.Card.gid) : new Advice(Deed.EndTurn);
        List<Advice> plays =
        [
            .. self.hand.Where(card => battle.IsPlayable(card.gid)).Select(static card => new Advice(Deed.Put, card.gid)),
            .. self.field.Where(card => card.CanAttack() && battle.CanPokerBuff(card.gid) != 0).Select(static card => new Advice(Deed.Buff, card.gid)),
            .. summons && battle.CanSummon() ? [new Advice(Deed.Summon)] : (Advice[])[],
        ];
        return plays.Select(play => (Play: play, Score: Try(battle, copy => Make(copy, play))))
            .Prepend((Play: plain, Score: Try(battle, static _ => { }))).MaxBy(static tried => tried.Score).Play;
    }

    /// <summary>The targets for the choice that is open.</summary>
    public static int[] Answer(BattleManager battle) => Answers(battle).MaxBy(answer => Try(battle, copy => copy.SelectTargets(answer)))!;

    /// <summary>Makes the next move of the own side, without a screen.</summary>
    public static void Make(BattleManager battle, bool summons = true)
    {
        var self = battle.GetSelfPlayer()!;
        Action move = self switch
        {
            { isPreTurn: true } when battle.CanMulligan(self.gid) => () => battle.Mulligan(self.gid),
            { isPreTurn: true } when Opening(self.hand.Where(card => battle.IsPlayable(card.gid))) is { } card => () => battle.Put(self.gid, card.gid, false),
            { isPreTurn: true } => () => battle.EndPreTurn(self.gid),
            _ when !battle.IsDuringTurn() => battle.StartTurn,
            _ when self.GetSelectMode() != SELECT_NONE => () => battle.SelectTargets(Answer(battle)),
            _ => () => Make(battle, Move(battle, summons)),
        };
        move();
    }

    private static void Make(BattleManager battle, Advice advice)
    {
        Action move = advice.Deed switch
        {
            Deed.Put => () => battle.Put(advice.Gid, false),
            Deed.Summon => battle.Summon,
            Deed.Buff => () => battle.PokerBuff(advice.Gid),
            Deed.Attack => () => battle.Attack(advice.Gid),
            _ => battle.EndTurn,
        };
        move();
    }

    private static int Try(BattleManager battle, Action<BattleManager> move)
    {
        var copy = battle.Clone();
        copy.SetEventListener(new Silence());
        copy.SimulateMode(true);
        move(copy);
        var self = copy.GetSelfPlayer()!;
        if (!copy.IsEnd() && self.GetSelectMode() != SELECT_NONE)
        {
            return Answers(copy).Max(answer => Try(copy, next => next.SelectTargets(answer)));
        }

        while (!copy.IsEnd() && BestAttack(self) is var (card, target) && copy.Attack(card.gid))
        {
            copy.SelectTargets([target]);
            copy.CancelSelect();
        }

        // The hand is filled up in every turn, so a card that stays in it only takes the place of a new one.
        return copy.IsEnd() ? (copy.GetWinPlayer() == self ? Victory + self.life : -Victory) : Worth(self) - Worth(self.enemy) - self.hand.Count;
    }

    private static List<int[]> Answers(BattleManager battle)
    {
        var self = battle.GetSelfPlayer()!;
        var (mode, offered, count) = (self.GetSelectMode(), self.GetOfferedTargets(), self.GetSelectMask()!.GetCount());
        IEnumerable<int[]> Choose(int size) => QuestBattleManager.Simulator.Combi(offered, size, 0).Select(static gids => gids.ToArray());
        List<int[]> answers = mode switch
        {
            SELECT_JOKER_TIME => [[0]],
            SELECT_SUMMON or SELECT_BUFF => [.. Enumerable.Range(1, 5).SelectMany(Choose).Select(gids => (Gids: gids, Level: LevelOf(self, gids)))
                .Where(static hand => hand.Level > 0).DistinctBy(static hand => hand.Level).Select(static hand => hand.Gids)],
            _ => count > 0 && count < offered.Count ? [.. Choose(count).Take(MostAnswers)] : [],
        };
        return answers.Count > 0 ? answers : [[.. offered]];
    }

    private static int LevelOf(Player self, int[] gids) =>
        self.GetSelectMode() == SELECT_BUFF ? self.GetPokerBuffLv(self.GetSelectCard()!.gid, gids)
        : self.GetSummonLv(gids) is > 0 and var level && (self.putNum > 0 || (self.extendSummon & (1 << (level - 1))) != 0) ? level
        : 0;

    /// <summary>The attack with the best exchange, unless every one is a plain waste.</summary>
    private static (Card Card, int Target)? BestAttack(Player self)
    {
        const int waste = -25;
        var attacks = from card in self.field
                      where card.CanAttack() && card.atk > 0
                      from target in self.GetAllTargetGids(card, self.GetAttackTarget(card.gid), null)
                      let gain = self.enemy.field.Find(other => other.gid == target) is { } other ? Loss(other, card.atk) - Loss(card, other.atk) : card.atk
                      where gain > waste
                      orderby gain descending
                      select ((Card, int)?)(card, target);
        return attacks.FirstOrDefault();

        static int Loss(Card card, int damage) => damage >= card.def ? Worth(card) : damage;
    }

    private static int Worth(Player player) => player.life + player.field.Sum(Worth);

    /// <summary>What a card has gained for this turn alone is worth nothing at its end.</summary>
    private static int Worth(Card card) => 10 + card.def + card.atk - card.enchant.OfType<PokerBuffEnchant>().Sum(static buff => buff.GetAtk());

    private sealed class Silence : BattleManager.EventListener;
}
