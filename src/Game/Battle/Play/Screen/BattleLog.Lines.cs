using Card = Quorvel.Game.Battle.Rules.BattleManager.Card;

namespace Quorvel.Game.Battle.Play;

public partial class BattleLog
{
    private const string Blow = "icon/battle";
    private const string Life = "icon/heart";
    private const string Deed = "icon/star";
    private const string HiddenCard = "icon/sleeve";

    public class Log(bool isSelf, string text, Card? card = null, string icon = Blow)
    {
        public bool isSelf { get; } = isSelf;

        /// <summary>The card that the line is about, if the player may know it.</summary>
        public Card? card { get; } = card;

        /// <summary>What stands for the line where no card can.</summary>
        public string Icon { get; } = icon;

        public int indent { get; internal set; }

        public virtual string GetText() => text;
    }

    private sealed class TurnLog(bool isSelf, string heading) : Log(isSelf, heading);

    /// <summary>An attack learns of its target from the damage that follows it.</summary>
    private sealed class AttackLog(bool isSelf, Card attacker) : Log(isSelf, attacker.GetFullName(), attacker)
    {
        public Hit? Hit { get; set; }

        public override string GetText() => $"{base.GetText()}が\n{Hit?.Target}に攻撃→{Hit?.Damage ?? 0}ダメージ{Hit?.Outcome}";
    }

    private sealed record Hit(string Target, int Damage, bool IsBreak)
    {
        public string Outcome => IsBreak ? " / 破壊" : "";
    }
}
