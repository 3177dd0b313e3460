/*
 * Defines the filters and orders that CardQuery applies and that the boards and the query bar
 * offer. Each entry joins a code, a label and an icon to a predicate or a comparison, so display
 * and effect cannot drift apart. CardQuery keeps only the codes and looks the entry up in the list
 * of the family in force. A code therefore has meaning only together with its list.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using static Quorvel.Game.Profile.UserCardData;

namespace Quorvel.Game.Widgets;

/// <summary>Every way in which lists of cards are narrowed and ordered: how it reads, and what it does.</summary>
public static class CardChoices
{
    /// <summary>
    /// Equals the initial FilterCode of a CardQuery family; the query bar colours the filter's name
    /// by whether the code differs from this.
    /// </summary>
    public const int Everything = 0;

    /// <summary>
    /// CardQuery stores sort codes as text in the player's options, so renumbering would turn a
    /// stored choice into another order.
    /// </summary>
    public const int SORT_DEFAULT = 0;
    public const int SORT_CANEVOLVE = 4;
    public const int SORT_GETTIME = 5;
    public const int SORT_NUMBER = 6;
    public const int SORT_HAND_HAND = 6;
    /// <summary>
    /// The spell list has no awakening orders, so 3 means time here but awakening stage in the
    /// lists of creatures and summons.
    /// </summary>
    public const int SORT_MAGIC_GETTIME = 3;
    public const int SORT_MAGIC_NUMBER = 4;

    /// <summary>
    /// These shared entries must stand above the lists: static initializers run in textual order,
    /// and a list built earlier would take up null.
    /// </summary>
    private static readonly FilterChoice Any = new(Everything, "すべて", "icon/deck", static _ => true);
    private static readonly SortChoice<UserCardData> ById = new(SORT_DEFAULT, "標準", "icon/sort", SortIDAsc);
    private static readonly SortChoice<UserCardData> ByRarity = new(1, "レアリティ順", "icon/crystal", SortRarityDesc);
    private static readonly SortChoice<UserCardData> ByChance = new(2, "チャンス順", "icon/dice", SortChanceDesc);
    private static readonly SortChoice<UserCardData> ByTime = new(SORT_GETTIME, "入手順", "icon/clock", SortGetTimeDesc);
    private static readonly SortChoice<UserCardData> ByNumber = new(SORT_NUMBER, "数字順", "icon/poker", SortNumberAsc);

    /// <summary>
    /// The first number is the choice's code, the second the race it matches, and they differ: code
    /// 2 passes cards of race 1, code 9 those of race 16.
    /// </summary>
    public static Choices<FilterChoice> Races { get; } = new("種族で絞り込み",
    [
        Any,
        Race(6, CardCodes.RACE_NORMAL, "無族", "none"),
        Race(2, 1, "神族", "god"),
        Race(3, 2, "悪魔族", "devil"),
        Race(4, 3, "幻想族", "fantasy"),
        Race(5, 4, "英雄族", "hero"),
        Race(7, 6, "不死族", "immortal"),
        Race(9, 16, "Ｖ族", "v"),
        Race(8, 7, "Ｇ族", "galaxy"),
    ]);

    /// <summary>
    /// Gives levels 1 to 10, as the second argument of Range is a count; the level serves as the
    /// code too.
    /// </summary>
    public static Choices<FilterChoice> Hands { get; } = new("役で絞り込み", [Any, .. Enumerable.Range(1, 10).Select(Hand)]);

    public static Choices<FilterChoice> Effects { get; } = new("効果で絞り込み",
    [
        Any,
        Effect(SpellData.TYPE_BUFF, "強化", "buff"),
        Effect(SpellData.TYPE_DEBUFF, "弱体化", "debuff"),
        Effect(SpellData.TYPE_DAMAGE, "キャラにダメージ", "damage"),
        Effect(SpellData.TYPE_DRAW, "ドロー", "draw"),
        Effect(SpellData.TYPE_DIRECT_DAMAGE, "直接ダメージ", "direct"),
        Effect(SpellData.TYPE_HEAL, "回復", "heal"),
        Effect(SpellData.TYPE_BREAK, "破壊", "break"),
    ]);

    public static Choices<FilterChoice> Suits { get; } = new("マークで絞り込み",
    [
        Any,
        Suit(CardCodes.SUIT_S, "スペード", "spade"),
        Suit(CardCodes.SUIT_D, "ダイヤ", "diamond"),
        Suit(CardCodes.SUIT_C, "クラブ", "club"),
        Suit(CardCodes.SUIT_H, "ハート", "heart"),
    ]);

    /// <summary>
    /// The code is not the card's number: code 1 passes number 11, and code 4 passes number 1.
    /// </summary>
    public static Choices<FilterChoice> Numbers { get; } =
        new("数字で絞り込み", [Any, Number(1, 11), Number(2, 12), Number(3, 13), Number(4, 1)]);

    public static Choices<SortChoice<UserCardData>> CreatureSorts { get; } = FighterSorts(ByNumber);

    public static Choices<SortChoice<UserCardData>> SummonSorts { get; } = FighterSorts(new(SORT_HAND_HAND, "役の強い順", "icon/poker", SortNumberDesc));

    /// <summary>
    /// The copies change the code alone and keep label, icon and comparison; the shared entries
    /// still carry 5 and 6 for the other lists.
    /// </summary>
    public static Choices<SortChoice<UserCardData>> SpellSorts { get; } =
        Sorts([ById, ByRarity, ByChance, ByTime with { Code = SORT_MAGIC_GETTIME }, ByNumber with { Code = SORT_MAGIC_NUMBER }]);

    /// <summary>
    /// Codes run from 0 to 8 in step with the positions, so the entry passed in must carry 6, as
    /// both callers' entries do.
    /// </summary>
    private static Choices<SortChoice<UserCardData>> FighterSorts(SortChoice<UserCardData> byNumber) => Sorts(
    [
        ById,
        ByRarity,
        ByChance,
        new(3, "覚醒段階順", "icon/star", SortEvolveDesc),
        new(SORT_CANEVOLVE, "覚醒可能順", "icon/evolve", SortCanEvolve),
        ByTime,
        byNumber,
        new(7, "攻撃力順", "icon/attack", SortAttackDesc),
        new(8, "体力順", "icon/defence", SortDefenceDesc),
    ]);

    private static Choices<SortChoice<UserCardData>> Sorts(SortChoice<UserCardData>[] all) => new("並べ替え", all) { Fallback = ByTime };

    private static FilterChoice Race(int code, int race, string label, string mark) =>
        new(code, label, "art/marks/race-" + mark, card => card.GetRace() == race);

    private static FilterChoice Hand(int level) =>
        new(level, Poker.GetPokerHandLvString(level), "art/marks/hand-" + level, card => card.GetPokerHandLv() == level);

    /// <summary>
    /// A card without a spell gives null, which is not true, so it fails the filter.
    /// </summary>
    private static FilterChoice Effect(int type, string label, string mark) =>
        new(type, label, "art/card/effect-" + mark, card => card.GetSpell()?.IsFilter(type) == true);

    private static FilterChoice Suit(int suit, string label, string mark) =>
        new(suit, label, "art/marks/" + mark, card => card.GetSuit() == suit);

    private static FilterChoice Number(int code, int number) =>
        new(code, CardData.Status.GetNumberString(number), null, card => card.GetNumber() == number);
}
