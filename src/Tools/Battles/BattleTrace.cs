/*
 * Listens to a battle and writes JSON lines in one of two modes. Without a followed number, Report
 * writes every event and WriteState the whole state. With one, both go through WriteChange, which
 * compares the followed value with the last one written and stays silent while they are equal.
 * Watch must be called before the battle reports anything; Play then alternates between carrying
 * out a record and writing the state, and ends with the winner. A trace keeps its counters and
 * last value, so it serves one battle.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;

namespace Quorvel.Tools.Battles;

/// <summary>
/// Writes what happens in a battle, one JSON object a line: every report to the listener, and the whole state after every
/// record. Or it follows one card or player, and writes only the steps that change it, with what it was and became.
/// </summary>
public sealed class BattleTrace(TextWriter output, int? followed = null) : QuestBattleManager.EventListener
{
    /// <summary>
    /// The spells and skills now running, innermost on top, each already as JSON text.
    /// </summary>
    private readonly Stack<string> _causes = [];
    private BattleManager _battle = null!;
    private IReadOnlyList<JSONObject> _records = [];
    /// <summary>
    /// How many of the battle's records earlier states have covered; the next state writes only
    /// those after them.
    /// </summary>
    private int _recordCount;
    /// <summary>
    /// Starts at -1 so that the opening state has n = -1 and the state after the first record n =
    /// 0, which makes n the index of the record in the log.
    /// </summary>
    private int _stateCount = -1;
    /// <summary>
    /// The followed value as JSON text when it was last written. C# null means that no value was
    /// ever found, while the text "null" means that it was there and is gone.
    /// </summary>
    private string? _last;

    /// <summary>How to read what this trace writes.</summary>
    public string Legend => followed is null
        ? "Cards go by their numbers in this battle; in \"field\" attack, health and attacks left follow. What comes in pairs is player 0's and player 1's."
        : "\"was\" and \"is\": a player's life; a card's id, attack, health and attacks left; or, asked for by its id, its number in place of that.";

    /// <summary>Names the battle, which reports to this trace, before it starts.</summary>
    public void Watch(BattleManager battle, IReadOnlyList<JSONObject> records) => (_battle, _records) = (battle, records);

    /// <summary>Carries the records out, one after another, in a battle that has just started.</summary>
    public void Play(IEnumerable<JSONObject> records, Action<JSONObject> execute)
    {
        // The opening state comes before any record, so that the first record has something to be
        // compared with.
        WriteState();
        foreach (var record in records)
        {
            execute(record);
            WriteState();
        }

        WriteWinner();
    }

    /// <summary>
    /// Ends the trace. A followed number that never matched anything is an error here and not
    /// earlier, because a card may first turn up late in the battle. The winner is null if the
    /// records stop before the battle ends.
    /// </summary>
    public void WriteWinner()
    {
        if (followed is not null && _last is null)
        {
            throw new FormatException($"No player or card of this battle has the number or id {followed}");
        }

        output.WriteLine(OneLineJson.Object(("winner", _battle.IsEnd() ? _battle.GetWinPlayer()!.gid : null)));
    }

    public void onReady() => Report("onReady");

    public void onStartGame() => Report("onStartGame");

    public void onMulligan(BattleManager.Player player) => Report("onMulligan", player.gid);

    /// <summary>
    /// The causes are cleared before the report, so a change noticed at the start of a turn is not
    /// put down to a spell of the turn before.
    /// </summary>
    public void onTurnStart(BattleManager.Player player)
    {
        // Not every spell reports its end.
        _causes.Clear();
        Report("onTurnStart", player.gid);
    }

    public void onDeckReset(BattleManager.Player player) => Report("onDeckReset", player.gid);

    public void onDraw(BattleManager.Player player, BattleManager.Card card, bool addHand) =>
        Report("onDraw", player.gid, card.gid, card.GetId(), addHand);

    public void onSelectTarget(BattleManager.Player player, int mode, BattleManager.Card? card, BattleManager.TargetMask mask) =>
        Report("onSelectTarget", player.gid, mode, card?.gid, mask.GetCount(), player.GetAllTargetGids(card, mask, null));

    public void onPutField(BattleManager.Player player, BattleManager.Card card) =>
        Report("onPutField", player.gid, card.gid, card.GetId());

    public void onSummon(BattleManager.Player player, BattleManager.Card card, int handLv, List<BattleManager.Card> hands) =>
        Report("onSummon", player.gid, card.gid, handLv, Ids(hands));

    public void onPokerBuff(BattleManager.Player player, BattleManager.Card card, int atk, int def, int handLv, List<BattleManager.Card> hands) =>
        Report("onPokerBuff", player.gid, card.gid, atk, def, handLv, Ids(hands));

    public void onSpell(BattleManager.Player player, BattleManager.Card card, bool isEnd) =>
        ReportCause(isEnd, "onSpell", player.gid, card.gid, isEnd);

    /// <summary>
    /// The effect's func and args go out as one array: func 3 with args 1 and 2 becomes [3, 1, 2].
    /// An effect is not put among the causes; the spell or skill around it is.
    /// </summary>
    public void onSpellEffect(BattleManager.Player? player, BattleManager.Card? card, SpellData.SpellEffect spell, bool isEnd) =>
        Report("onSpellEffect", player?.gid, card?.gid, (int[])[spell.func, .. spell.args], isEnd);

    public void onSkill(BattleManager.Player player, BattleManager.Card? card, SkillData? skill, bool isEnd) =>
        ReportCause(isEnd, "onSkill", player.gid, card?.gid, skill?.id, isEnd);

    public void onAttack(BattleManager.Player player, BattleManager.Card card, int damage, bool isCounter) =>
        Report("onAttack", player.gid, card.gid, damage, isCounter);

    public void onDamage(BattleManager.Player player, BattleManager.Card? card, int damage, bool isBreak, BattleManager.Player? attacker) =>
        Report("onDamage", player.gid, card?.gid, damage, isBreak, attacker?.gid);

    public void onBreak(BattleManager.Player player, BattleManager.Card? card, BattleManager.Player? breaker) =>
        Report("onBreak", player.gid, card?.gid, breaker?.gid);

    public void onEnchant(BattleManager.Player player, BattleManager.Card? card, BattleManager.Enchant enchant, bool isBreak) =>
        Report("onEnchant", player.gid, card?.gid, Describe(enchant), isBreak);

    public void onTurnEnd(BattleManager.Player player) => Report("onTurnEnd", player.gid);

    public void onStamp(BattleManager.Player player, int stampId) => Report("onStamp", player.gid, stampId);

    public void onGameResult(BattleManager.Player player) => Report("onGameResult", player.gid);

    public void onError(string error) => Report("onError", error);

    public void onWarning(BattleManager.Player player, string message) => Report("onWarning", player.gid, message);

    public void onCounterChanged(BattleManager.Player player, int idx, QuestBattleManager.ActionCounter? counter) =>
        Report("onCounterChanged", player.gid, idx, counter?.count);

    /// <summary>Writes the state after a record; the first time, after the opening draw.</summary>
    public void WriteState()
    {
        // The new records are copied out before the count moves on, so each record appears under
        // one state only.
        var (n, written) = (_stateCount++, _records.Skip(_recordCount).ToList());
        _recordCount = _records.Count;
        if (followed is not null)
        {
            WriteChange(("n", n), ("wrote", written));
            return;
        }

        var players = new[] { _battle.GetPlayer(0)!, _battle.GetPlayer(1)! };
        // "next" shows where the random numbers stand. It is drawn from a clone, since a draw from
        // the battle itself would use up a number and change what follows.
        output.WriteLine(OneLineJson.Object(
            ("n", n),
            ("wrote", written),
            ("turn", _battle.GetTurnCount()),
            ("player", _battle.GetCurrentPlayerId()),
            ("life", players.Select(p => p.life)),
            ("puts", players.Select(p => p.putNum)),
            ("mode", players.Select(p => p.GetSelectMode())),
            ("hand", players.Select(p => Ids(p.hand))),
            ("field", players.Select(p => p.field.Select(card => (int[])[card.gid, card.atk, card.def, card.canAttackCnt]))),
            ("stack", players.Select(p => Ids(p.stack))),
            ("grave", players.Select(p => Ids(p.grave))),
            ("ash", players.Select(p => Ids(p.ash))),
            ("trash", players.Select(p => Ids(p.trash))),
            ("playable", players.SelectMany(p => p.hand.Concat(p.field)).Select(card => card.gid).Where(_battle.IsPlayable)),
            ("poker", _battle.GetPokerHand()),
            ("next", _battle.Clone().Rand(1000))));
    }

    private void Report(string name, params object?[] args)
    {
        if (followed is null)
        {
            output.WriteLine(OneLineJson.Object(("event", name), ("args", args)));
        }
        else
        {
            WriteChange(("event", name), ("args", args));
        }
    }

    /// <summary>Reports a spell or skill, whose effects come between its two reports.</summary>
    private void ReportCause(bool isEnd, string name, params object?[] args)
    {
        // The report comes before the push or pop. A change noticed at the opening report is thus
        // not within this cause, while one noticed at the closing report still is.
        Report(name, args);
        if (!isEnd)
        {
            // The last argument, isEnd, is dropped: onSpell by player 0 with card 12 is kept as
            // its name, 0 and 12.
            _causes.Push(OneLineJson.Value((object?[])[name, .. args[..^1]]));
        }
        else
        {
            // TryPop bears an empty stack, which an end can meet after the causes were cleared at
            // the start of a turn.
            _causes.TryPop(out _);
        }
    }

    /// <summary>
    /// Writes a line only if the followed value differs from the last one written. The battle is
    /// looked at only when it reports or a record is done, so a change is shown with the first such
    /// step after it, which need not be the one that caused it.
    /// </summary>
    private void WriteChange(params IEnumerable<(string Key, object? Value)> step)
    {
        var (was, now) = (_last ?? "null", ValueOf(followed!.Value));
        if (now != was)
        {
            // The closing brace is cut off so that the causes and both values, which are JSON text
            // already, can be added without being quoted again. A stack lists its newest entry
            // first; Reverse puts the outermost cause in front.
            output.WriteLine($"{OneLineJson.Object([("turn", _battle.GetTurnCount()), .. step])[..^1]}, \"within\": [{string.Join(", ", _causes.Reverse())}], \"was\": {was}, \"is\": {now}}}");
            _last = now;
        }
    }

    /// <summary>
    /// The number is tried as a player, then as a card's number in this battle, and last as a card
    /// id, so 0 and 1 mean the players. It is looked up anew each time, as the cards with an id can
    /// change during the battle.
    /// </summary>
    private string ValueOf(int number) => (_battle.GetPlayer(number), _battle.GetCard(number, fieldOnly: false)) switch
    {
        ({ } player, _) => OneLineJson.Value(player.life),
        (_, { } card) => OneLineJson.Value((int[])[card.GetId(), card.atk, card.def, card.canAttackCnt]),
        _ when CardsOf(number) is { Count: > 0 } cards => OneLineJson.Value(cards),
        _ => "null",
    };

    /// <summary>Both players may have a card, and its id is never the number of another.</summary>
    private List<int[]> CardsOf(int id) =>
    [
        .. new[] { _battle.GetPlayer(0), _battle.GetPlayer(1) }.OfType<BattleManager.Player>()
            .SelectMany(static side => (List<BattleManager.Card>)[.. side.hand, .. side.field, .. side.stack, .. side.grave, .. side.trash])
            .Where(card => card.GetId() == id)
            .OrderBy(static card => card.gid)
            .Select(static card => (int[])[card.gid, card.atk, card.def, card.canAttackCnt]),
    ];

    /// <summary>
    /// These are the gids, which tell two copies of a card apart, and not what GetId returns.
    /// </summary>
    private static IEnumerable<int> Ids(List<BattleManager.Card> cards) => cards.Select(card => card.gid);

    /// <summary>
    /// The kind comes first, then its remaining life and its values. Another kind of enchant
    /// throws, even while a single card is followed, because the arguments are built before Report
    /// checks the mode; a new kind therefore needs a case here.
    /// </summary>
    private static object[] Describe(BattleManager.Enchant enchant) => enchant switch
    {
        BattleManager.PokerBuffEnchant buff => ["poker", buff.GetLife(), buff.GetAtk(), buff.GetDef()],
        BattleManager.BuffEnchant buff => ["buff", buff.GetLife(), buff.GetAtk(), buff.GetDef()],
        BattleManager.AtkIncEnchant attacks => ["attacks", attacks.GetLife(), attacks.GetInc()],
        BattleManager.SkillEnchant lent => ["skill", lent.GetLife(), lent.GetSkill().id],
        _ => throw new ArgumentException($"{enchant.GetType().Name} has no form in a trace"),
    };
}
