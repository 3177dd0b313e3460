using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;

namespace Quorvel.Tools.Battles;

/// <summary>
/// Plays a recorded battle and writes what happens, one JSON object a line: every report to the listener, and the whole
/// state after every record.
/// </summary>
public sealed class BattleTrace : BattleManager.EventListener
{
    private readonly TextWriter _output;
    private readonly RecordedBattle _battle;
    private int _recordCount;

    private BattleTrace(TextWriter output)
    {
        _output = output;
        _battle = new RecordedBattle(this);
    }

    public static void Write(BattleFile file, TextWriter output)
    {
        var trace = new BattleTrace(output);
        file.Start(trace._battle);
        var n = -1;
        trace.WriteState(n);
        foreach (var record in file.Log)
        {
            trace._battle.ExecuteLog(record);
            trace.WriteState(++n);
        }

        output.WriteLine(OneLineJson.Object(("winner", trace._battle.IsEnd() ? trace._battle.GetWinPlayer()!.gid : null)));
    }

    public void onReady() => Report("onReady");

    public void onStartGame() => Report("onStartGame");

    public void onMulligan(BattleManager.Player player) => Report("onMulligan", player.gid);

    public void onTurnStart(BattleManager.Player player) => Report("onTurnStart", player.gid);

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
        Report("onSpell", player.gid, card.gid, isEnd);

    public void onSpellEffect(BattleManager.Player? player, BattleManager.Card? card, SpellData.SpellEffect spell, bool isEnd) =>
        Report("onSpellEffect", player?.gid, card?.gid, (int[])[spell.func, .. spell.args], isEnd);

    public void onSkill(BattleManager.Player player, BattleManager.Card? card, SkillData? skill, bool isEnd) =>
        Report("onSkill", player.gid, card?.gid, skill?.id, isEnd);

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

    private void Report(string name, params object?[] args) =>
        _output.WriteLine(OneLineJson.Object(("event", name), ("args", args)));

    private void WriteState(int n)
    {
        var written = _battle.Records[_recordCount..];
        _recordCount = _battle.Records.Count;
        var players = new[] { _battle.GetPlayer(0)!, _battle.GetPlayer(1)! };
        _output.WriteLine(OneLineJson.Object(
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

    private static IEnumerable<int> Ids(List<BattleManager.Card> cards) => cards.Select(card => card.gid);

    private static object[] Describe(BattleManager.Enchant enchant) => enchant switch
    {
        BattleManager.PokerBuffEnchant buff => ["poker", buff.GetLife(), buff.GetAtk(), buff.GetDef()],
        BattleManager.BuffEnchant buff => ["buff", buff.GetLife(), buff.GetAtk(), buff.GetDef()],
        BattleManager.AtkIncEnchant attacks => ["attacks", attacks.GetLife(), attacks.GetInc()],
        BattleManager.SkillEnchant lent => ["skill", lent.GetLife(), lent.GetSkill().id],
        _ => throw new ArgumentException($"{enchant.GetType().Name} has no form in a trace"),
    };
}
