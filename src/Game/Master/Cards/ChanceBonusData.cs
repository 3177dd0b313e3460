namespace Quorvel.Game.Master;

/// <summary>The bonus for the luck of single cards.</summary>
public sealed class ChanceBonusData : BonusDataBase
{
    private ChanceBonusData() : base(0, 0) { }

    public static void Load(int code, MasterData.onComplete? onComplete) =>
        Load($"chance_cardbonus/chance_cardbonus{code}.json", "number", onComplete);
}
