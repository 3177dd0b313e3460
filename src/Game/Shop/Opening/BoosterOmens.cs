using Quorvel.Game.Master;

namespace Quorvel.Game.Shop;

/// <summary>The signs by which a sealed pack hints that the purchase holds a very rare card.</summary>
public readonly record struct BoosterOmens(bool isChanceEffect, bool isChanceBIGEffect, bool isOutlineEffect, bool isCutEffect)
{
    /// <param name="bestRarity">Of the whole purchase.</param>
    public static BoosterOmens Draw(int bestRarity, Random random)
    {
        var key = bestRarity switch
        {
            >= 5 => 6,
            4 => 5,
            _ => 0,
        };
        return new(
            Shows(BoosterEffectData.ID_FAIRY), Shows(BoosterEffectData.ID_FAIRY_MANY),
            Shows(BoosterEffectData.ID_CHARGED_BLUE), Shows(BoosterEffectData.ID_RAINBOW_CUT));

        // Strictly below: a sign without any chance never lies.
        bool Shows(int id) => random.NextSingle() < BoosterEffectData.GetProbability(id, key);
    }
}
