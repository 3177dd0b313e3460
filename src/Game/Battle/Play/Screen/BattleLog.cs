/*
 * Turns the engine's reports into lines of text and keeps them in order. BattleScene calls a Log
 * method for a report; the line goes to AddLog, which stamps it with an indent, stores it and
 * tells an open dialog. State links one report to the next: the indent is raised between the start
 * and end of a spell or skill, and the two skip sets hold the gid of cards whose next put or break
 * needs no line. The calls therefore have to come in the order of the battle.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Card = Quorvel.Game.Battle.Rules.BattleManager.Card;

namespace Quorvel.Game.Battle.Play;

/// <summary>
/// The story of a battle as the player can read it. One action brings several reports; what an earlier line has told
/// already is left out, and what follows from a spell or skill is indented below it.
/// </summary>
public sealed partial class BattleLog
{
    private readonly List<Log> list = [];

    // The cards whose coming put or break has been told. One that fell before its own blow breaks only once, so its mark would
    // wait for the next time that it is played.
    private readonly HashSet<int> putSkip = [];
    private readonly HashSet<int> breakSkip = [];

    /// <summary>
    /// Null while no dialog is open; the close listener resets it, so later lines skip the notice.
    /// </summary>
    private Dialog? dialog;
    private int indent;
    /// <summary>
    /// While Joker Time runs, the start and end of effects inside it leave the indent alone.
    /// </summary>
    private bool inJokerTime;

    public IReadOnlyList<Log> Lines => list;

    public (string Own, string Other) PlayerNames { get; set; } = ("あなた", "対戦相手");

    public (string Own, string Other) TurnHeadings { get; set; } = ("Your Turn", "Enemy Turn");

    public void ShowDialog(float offsetY)
    {
        dialog = DialogController.ShowDialog<Dialog>();
        dialog.SetPosY(offsetY);
        dialog.SetList(list);
        dialog.SetOnCloseListener(() => dialog = null);
    }

    public void CloseDialog() => dialog?.Close();

    public void LogStartTurn(bool isSelf)
    {
        indent = 0;
        AddLog(new TurnLog(isSelf, isSelf ? TurnHeadings.Own : TurnHeadings.Other));
    }

    public void LogDraw(bool isSelf, Card card, bool isShow)
    {
        // A drawn card can break anew, so a mark left from before must not swallow that line.
        breakSkip.Remove(card.gid);
        Add(isSelf, $"{(isShow ? card.GetFullName() : "札")}をドロー", isShow ? card : null, HiddenCard);
    }

    public void LogPut(bool isSelf, Card card)
    {
        breakSkip.Remove(card.gid);
        // Remove returns true if LogSummon has marked the card: the summon line has told the
        // arrival, and the mark is used up here.
        if (!putSkip.Remove(card.gid))
        {
            Add(isSelf, $"{card.GetFullName()}が場に出た", card);
        }
    }

    public void LogSpell(bool isSelf, Card card, bool isEnd)
    {
        // The flag changes before IndentEffects reads it: at the start of Joker Time the indent
        // stays as it is, at the end it returns to 0.
        if (card.IsJokerTime())
        {
            inJokerTime = !isEnd;
        }
        else if (!isEnd)
        {
            Add(isSelf, $"{card.GetFullName()}の効果", card);
        }

        // A break of the spell card while it takes effect is covered by the line above; at the end
        // the mark goes, used or not.
        ExpectBreak(card, !isEnd);
        IndentEffects(isEnd);
    }

    public void LogSummon(bool isSelf, Card card, List<Card> hands)
    {
        Add(isSelf, $"{card.GetFullName()}を召喚", card);
        putSkip.Add(card.gid);
        LogDiscards(isSelf, hands);
    }

    public void LogPokerBuff(bool isSelf, Card card, int atk, int def, List<Card> hands)
    {
        Add(isSelf, $"レイズアタック\n{card.GetFullName()}を{SpellData.MakeBuffString(atk, def)}", card);
        // The strengthened card may count for the poker hand, but stays where it is.
        LogDiscards(isSelf, hands.Where(used => used.gid != card.gid));
    }

    public void LogSkill(bool isSelf, BattleManager.Player player, Card? card, SkillData? skill, bool isEnd)
    {
        if (!isEnd)
        {
            Add(isSelf, card is not null ? $"{card.GetFullName()}のスキル「{skill?.name}」"
                : string.IsNullOrEmpty(skill?.name) ? $"{player.GetName()}の行動"
                : $"{player.GetName()}の「{skill.name}」", card, Deed);
        }

        IndentEffects(isEnd);
    }

    public void LogAttack(bool isSelf, Card card, bool isCounter)
    {
        // A counterattack stands indented under the attack that it answers. The new line has no
        // hit yet; LogHit fills it in if the damage comes while this is still the last line.
        indent = isCounter ? 1 : 0;
        AddLog(new AttackLog(isSelf, card));
        indent = 0;
    }

    public void LogDamage(bool isSelf, Card card, int damage, bool isBreak)
    {
        LogHit(isSelf, new(card.GetFullName(), damage, isBreak), card);
        // A hit that does not break the card also clears an old mark, so a later break gets its
        // line.
        ExpectBreak(card, isBreak);
    }

    public void LogDamage(bool isSelf, BattleManager.Player player, int damage, bool isBreak) =>
        LogHit(isSelf, new(GetPlayerName(isSelf), damage, isBreak), null);

    public void LogEnchant(bool isSelf, Card? card, BattleManager.Enchant enchant, bool isBreak)
    {
        // LogPokerBuff has told of the raise already, so its enchant gets lines when it ends but
        // not when it begins.
        if (enchant is BattleManager.AtkIncEnchant || (enchant is BattleManager.PokerBuffEnchant && !isBreak))
        {
            return;
        }

        if (isBreak)
        {
            Add(isSelf, $"{SourceOf(enchant)}の効果が切れた", card, Life);
        }

        // On expiry the line above serves as heading at the current indent, and this detail goes
        // to depth 1 below it.
        var line = new Log(isSelf, Describe(card?.GetFullName() ?? GetPlayerName(isSelf), enchant, isBreak), card, Life);
        AddLog(line, isBreak ? 1 : indent);
    }

    public void LogBreak(bool isSelf, Card card, bool isHand)
    {
        if (!breakSkip.Remove(card.gid))
        {
            Add(isSelf, $"{card.GetFullName()}を{(isHand ? "捨てた" : "破壊")}", card);
        }
    }

    private string GetPlayerName(bool isSelf) => isSelf ? PlayerNames.Own : PlayerNames.Other;

    private static string SourceOf(BattleManager.Enchant enchant) => enchant.GetEnchanter()?.GetFullName() ?? enchant switch
    {
        BattleManager.PokerBuffEnchant => "レイズアタック",
        BattleManager.BuffEnchant buff => buff.IsPlus() ? "バフ" : "デバフ",
        _ => "",
    };

    private static string Describe(string target, BattleManager.Enchant enchant, bool isBreak) => (enchant, isBreak) switch
    {
        (BattleManager.BuffEnchant buff, false) => $"{target}を{SpellData.MakeBuffString(buff.GetAtk(), buff.GetDef())}",
        (BattleManager.BuffEnchant buff, true) => $"{target}を{SpellData.MakeBuffString(buff.GetRecoveryAtk(), buff.GetRecoveryDef())}",
        (BattleManager.SkillEnchant lent, false) => $"{target}に「{lent.GetSkill().name}」を付与",
        (BattleManager.SkillEnchant lent, true) => $"{target}の「{lent.GetSkill().name}」が消滅",
        _ => "",
    };

    private void LogHit(bool isSelf, Hit hit, Card? card)
    {
        // Matches when the last line is an attack still without a hit. That line takes the damage
        // instead of a new one, and as nothing goes through AddLog, the dialog is told here.
        if (list is [.., AttackLog { Hit: null } attack])
        {
            attack.Hit = hit;
            dialog?.NortifyDataSetChanged();
        }
        else
        {
            // Healing arrives as negative damage: -3 becomes 3回復 with the heart, 3 becomes 3ダメージ
            // with the battle icon.
            var (text, icon) = hit.Damage < 0 ? ($"{hit.Target}を{-hit.Damage}回復", Life) : ($"{hit.Target}に{hit.Damage}ダメージ", Blow);
            Add(isSelf, text + hit.Outcome, card, icon);
        }
    }

    private void LogDiscards(bool isSelf, IEnumerable<Card> cards)
    {
        foreach (var card in cards)
        {
            // Depth 1 puts the discards below the summon or buff that used them, whatever the
            // current indent.
            AddLog(new(isSelf, $"{card.GetFullName()}を捨てた", card), 1);
            breakSkip.Add(card.gid);
        }

        indent = 0;
    }

    private void ExpectBreak(Card card, bool isTold)
    {
        if (isTold)
        {
            breakSkip.Add(card.gid);
        }
        else
        {
            breakSkip.Remove(card.gid);
        }
    }

    private void IndentEffects(bool isEnd)
    {
        if (!inJokerTime)
        {
            indent = isEnd ? 0 : 1;
        }
    }

    private void Add(bool isSelf, string text, Card? card, string icon = Blow) => AddLog(new(isSelf, text, card, icon));

    private void AddLog(Log log, int? depth = null)
    {
        log.indent = depth ?? indent;
        list.Add(log);
        dialog?.NortifyDataSetChanged();
    }
}
