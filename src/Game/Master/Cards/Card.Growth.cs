namespace Quorvel.Game.Master;

public partial class Card
{
    public bool isChanceMax => lv >= GetMaxLevel();

    public bool isEvoMax => evoLv == GetMaxEvoLevel();

    public bool isChanceEvoMax => isChanceMax && isEvoMax;

    public int GetMaxEvoLevel() => cardData.status.Count - 1;

    public int GetMaxLevel() => GetStatus().evoMax;

    public int GetMaxChance() => GetStatus().evoMax + GetStatus().evoBonus;

    public int GetChanceStep() => GetStatus().evoStep;

    public int GetSynthesizeGold() => GetStatus().goldSynthesize;

    public IReadOnlyList<Item> GetDisenchantItems() => GetStatus().itemFuse;

    /// <summary>What the card adds to the luck of its deck.</summary>
    public int GetLuck() => ConvChanceValue(lv);

    public int ConvChanceValue(int lv) => GrowthFormula.Luck(lv, GetMaxLevel(), GetStatus().evoBonus);

    /// <summary>How many copies can still be merged into this one; the last copy always stays.</summary>
    public int GetSynthesisCount() => GrowthFormula.SynthesisCount(count, lv, GetMaxLevel(), GetChanceStep());

    [Vocabulary]
    public int GetEvolveNeedLv() => cardData.GetEvolveNeedLv(evoLv);

    public int GetNextEvolveNeedLv() => GetNextEvolveNeedLv(evoLv);

    public int GetNextEvolveNeedLv(int evoLV) => cardData.GetEvolveNeedLv(Math.Min(evoLV + 1, MAX_EVOLVE_LV));

    public int GetNextEvolveNeedGold() => cardData.GetEvolveNeedGold(evoLv + 1);

    public IReadOnlyList<Item>? GetNextEvolveNeedItems() => cardData.GetEvolveNeedItems(evoLv + 1);

    /// <summary>How many copies the next evolution still needs.</summary>
    public int GetNextEvolveNeedCount() => (GetNextEvolveNeedLv() - lv) / Math.Max(GetChanceStep(), 1);

    public bool isEvolve() => evoLv < MAX_EVOLVE_LV && GetNextEvolveNeedLv() > 0;

    public bool CanEvolve() => isEvolve() && lv >= GetNextEvolveNeedLv();

    /// <summary>The material for disenchanting some copies; the last copy also gives back the card's level.</summary>
    public Item? GetDisenchantItem(int count)
    {
        var material = IsSummon() ? ItemIds.ID_MAT_SUMMON : GetSuit() switch
        {
            CardCodes.SUIT_S => ItemIds.ID_MAT_S,
            CardCodes.SUIT_D => ItemIds.ID_MAT_D,
            CardCodes.SUIT_C => ItemIds.ID_MAT_C,
            CardCodes.SUIT_H => ItemIds.ID_MAT_H,
            _ => 0,
        };
        if (material == 0)
        {
            return null;
        }

        var amount = this.count > count ? count : count + lv;
        return new(material, IsHighNumber() ? amount * 2 : amount);
    }
}
