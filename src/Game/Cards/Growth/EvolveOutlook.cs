using Quorvel.Game.Master;

namespace Quorvel.Game.Cards;

/// <summary>How near a card is to its next evolution when it has a given level.</summary>
internal readonly record struct EvolveOutlook(Card Card, int Level)
{
    public bool IsReady => Card.isEvolve() && CopiesNeeded == 0;

    public string Text =>
        !Card.isEvolve() ? (Card.evoLv == 0 ? "この札は覚醒しません" : "最後まで覚醒した札です")
        : IsReady ? $"{Card.evoLv + 1}回目の覚醒ができます！"
        : $"{Card.evoLv + 1}回目の覚醒まで あと{CopiesNeeded}枚";

    private int CopiesNeeded => (int)Math.Ceiling(Math.Max(Card.GetNextEvolveNeedLv() - Level, 0) / (float)Math.Max(Card.GetChanceStep(), 1));
}
