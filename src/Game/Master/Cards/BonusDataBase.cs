namespace Quorvel.Game.Master;

/// <summary>
/// The steps of a chance bonus on the quest result. There are tables for decks and for cards, of which the one loaded last
/// is kept.
/// </summary>
public class BonusDataBase
{
    private static readonly List<BonusDataBase> Steps = [];

    /// <summary>The value to reach.</summary>
    public readonly int number;
    public readonly int bonus;

    private protected BonusDataBase(int number, int bonus)
    {
        this.number = number;
        this.bonus = bonus;
    }

    public static int Count => Steps.Count;

    public static BonusDataBase GetAt(int idx) => Steps[idx];

    private protected static void Load(string file, string numberKey, MasterData.onComplete? onComplete)
    {
        Steps.Clear();
        MasterFile.ReadRows(file, nameof(BonusDataBase), row => Steps.Add(new(row.Int(numberKey), row.Int("bonus"))));
        onComplete?.Invoke();
    }
}
