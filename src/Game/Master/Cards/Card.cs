/*
 * Joins a row of the card catalogue with the count, level and evolution level of one card. Attack,
 * picture, skill and the like are read through GetStatus, which picks the row's status for the
 * current evoLv, so a change of evoLv changes them together. An id that the catalogue lacks ends
 * up on the blank row with id 0, and number, suit and the summon test then come from the card's
 * own fields. The growth rules of the class work on the same lv, evoLv and count.
 */
namespace Quorvel.Game.Master;

/// <summary>A card with its level and evolution level. A card with id 0 is an empty deck slot and knows only its place.</summary>
public partial class Card : Item
{
    /// <summary>
    /// Levels run from 0 to this, so a card has at most three statuses; CardData refuses rows
    /// beyond it.
    /// </summary>
    public const int MAX_EVOLVE_LV = 2;

    /// <summary>
    /// Looked up once, in the constructor: a card keeps its row even when CardData.Load fills the
    /// catalogue anew.
    /// </summary>
    public readonly CardData cardData;

    /// <summary>The card's level, which is also its chance value.</summary>
    public int lv;
    public int evoLv;
    /// <summary>
    /// GetNumber, GetSuit and IsSummon use number and suit for an empty slot only; for other cards
    /// they go by the table.
    /// </summary>
    public int number;
    public int suit;

    public Card(int id, int evoLv) : this(id, 0, 0, evoLv) { }

    public Card(int id, int count, int lv, int evoLv) : base(id, count)
    {
        cardData = CardData.Get(id);
        this.lv = lv;
        this.evoLv = evoLv;
    }

    /// <summary>
    /// A plain item becomes a card at evolution level 0 whose level is what one copy adds there:
    /// with an evoStep of 5, lv starts at 5.
    /// </summary>
    public Card(Item item) : base(item)
    {
        cardData = CardData.Get(item.GetId());
        lv = cardData.GetChanceStep(0);
    }

    public Card(Card other) : base(other)
    {
        cardData = other.cardData;
        lv = other.lv;
        evoLv = other.evoLv;
        number = other.number;
        suit = other.suit;
    }

    /// <summary>
    /// For an id that the catalogue lacks this is 0, not the id given to the constructor.
    /// </summary>
    public override int GetId() => cardData.id;

    public virtual int GetAtk() => GetStatus().atk;

    public virtual int GetDef() => GetStatus().def;

    public CardData.Status GetStatus() => GetStatus(evoLv);

    /// <summary>The status at a level; levels the card does not have read as its last one.</summary>
    public CardData.Status GetStatus(int level) => cardData.status[Math.Min(level, GetMaxEvoLevel())];

    public int GetRare() => GetStatus().rare;

    /// <summary>
    /// Hides the inherited GetType, so only a call through a Card variable gives the kind from the
    /// table.
    /// </summary>
    public new int GetType() => GetStatus().type;

    public int GetRace() => GetStatus().race;

    public SpellData? GetSpell() => GetStatus().spell;

    public SkillData? GetSkill() => GetStatus().skill;

    public string? GetAtkEffect() => GetStatus().atkEff;

    public string? GetAtkSe() => GetStatus().atkSe;

    public new string? GetImgPath() => GetStatus().imgPath;

    public string GetVoiceActor() => GetStatus().voiceactor;

    public string GetFlavorText() => GetStatus().flavor;

    /// <summary>
    /// The type is one of CardData.VOICE_APPEAR to VOICE_EVOLVE, 0 to 3; other values throw.
    /// </summary>
    public string? GetVoice(int type) => GetStatus().voices[type];

    public int GetNumber() => IsEmptySlot ? number : GetStatus().number;

    public int GetSuit() => IsEmptySlot ? suit : GetStatus().suit;

    public string GetNumberString() => CardData.Status.GetNumberString(GetNumber());

    public bool IsSummon() => IsEmptySlot ? number > 13 : GetStatus().IsSummon();

    public bool IsCreature() => GetStatus().IsCreature();

    public bool IsMonster() => GetStatus().IsMonster();

    public bool IsSpell() => GetStatus().IsSpell();

    public bool IsJoker() => GetStatus().IsJoker();

    public bool IsHighNumber() => GetStatus().IsHighNumber();

    public bool IsJokerTime() => cardData.IsJokerTime();

    public bool IsRedraw() => cardData.IsRedraw();

    public bool IsSevenKill() => cardData.IsSevenKill();

    /// <summary>The twos and sevens are the same in every deck.</summary>
    public bool IsFixed() => GetNumber() is 2 or 7;

    public int GetPokerHandLv() => GetStatus().GetPokerHandLv();

    [Vocabulary]
    public int GetSummonPokerHandCode() => GetPokerHandLv();

    /// <summary>
    /// Groups the levels of GetPokerHandLv: 14 to 16 are levels 1 to 3, 22 and 23 are 9 and 10. It
    /// reads the table's number, so an empty slot gives 0 even if its own number is 20.
    /// </summary>
    public int GetSummonRank() => GetStatus().number switch
    {
        >= 14 and <= 16 => 1,
        >= 17 and <= 19 => 2,
        20 or 21 => 3,
        22 or 23 => 4,
        _ => 0,
    };

    public string GetSuitString() => GetStatus().suit switch
    {
        CardCodes.SUIT_S => "♠",
        CardCodes.SUIT_D => "♦",
        CardCodes.SUIT_C => "♣",
        CardCodes.SUIT_H => "♥",
        _ => "",
    };

    public string GetRaceString() => GetRace() switch
    {
        1 => "神族",
        2 => "悪魔族",
        3 => "幻想族",
        4 => "英雄族",
        CardCodes.RACE_NORMAL => "無族",
        6 => "不死族",
        7 => "Ｇ族",
        16 => "Ｖ族",
        _ => "",
    };

    /// <summary>
    /// Jokers count as spells here. The summon test goes by the table's type, not by the place
    /// number that IsSummon reads for an empty slot.
    /// </summary>
    public string GetTypeRaceString() => IsSpell() ? "マジック" : GetStatus().IsSummon() ? "召喚獣" : GetRaceString();

    /// <summary>Suit and number, where it has them, then the name; the cards that every deck holds go without it.</summary>
    public string GetFullName()
    {
        // Summon cards have no number string; if the suit is blank too, TrimStart removes the
        // space left before the name.
        var place = GetSuitString() + GetNumberString();
        return IsSevenKill() || IsRedraw() ? place : $"{place} {GetName()}".TrimStart();
    }

    public string GetDesc() => IsSpell() ? GetSpell()?.GetDesc() ?? "" : GetSkill()?.GetDesc() ?? "スキル無し";

    public override string ToString() => GetName();

    private bool IsEmptySlot => cardData.id == 0;
}
