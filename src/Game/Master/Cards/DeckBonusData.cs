namespace Quorvel.Game.Master;

/// <summary>The bonus for the luck of the whole deck.</summary>
public sealed class DeckBonusData : BonusDataBase
{
    private DeckBonusData() : base(0, 0) { }

    public static void Load(int code, MasterData.onComplete? onComplete) =>
        Load($"chance_deckbonus/chance_deckbonus{code}.json", "chance", onComplete);
}
