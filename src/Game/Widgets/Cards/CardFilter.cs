using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>A set of kinds of cards. The card list opens on the category that it names.</summary>
public sealed class CardFilter(int type)
{
    public const int TYPE_NONE = 0;
    public const int ALL = 0;
    public const int TYPE_CREATURE = 1;
    public const int TYPE_SPELL = 2;
    public const int TYPE_SUMMON = 4;
    public const int TYPE_JOKER = 8;

    public CardCategory Category => type switch
    {
        TYPE_CREATURE => CardCategory.High,
        TYPE_SPELL => CardCategory.Magic,
        TYPE_SUMMON => CardCategory.Summon,
        _ => CardCategory.All,
    };

    public static int Mask(int val) => 1 << val;

    [Vocabulary]
    public new int GetType() => type;

    [Vocabulary]
    public bool IsPass(Card card) => type == ALL || (type & Mask(card.GetType() - 1)) != 0;
}
