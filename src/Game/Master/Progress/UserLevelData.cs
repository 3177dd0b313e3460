namespace Quorvel.Game.Master;

/// <summary>The player levels: from which experience they begin and what they allow.</summary>
public sealed class UserLevelData
{
    private static readonly List<UserLevelData> levels = [];

    public readonly int lv;
    public readonly int exp;
    public readonly int stamina;
    public readonly int deck;
    public readonly int follow;
    public readonly int friend;

    private UserLevelData(JSONObject row)
    {
        lv = row.Int("lv");
        exp = row.Int("exp");
        stamina = row.Int("stamina");
        deck = row.Int("deck");
        follow = row.Int("follow");
        friend = row.Int("friend");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        levels.Clear();
        MasterFile.ReadRows("player_lv.json", nameof(UserLevelData), row => levels.Add(new(row)));
        onComplete?.Invoke();
    }

    public static int GetLv(int exp) => levels.FindLast(level => level.exp <= exp)?.lv ?? 0;

    /// <summary>The row of a level; null above the highest.</summary>
    public static UserLevelData? Get(int lv) => levels.ElementAtOrDefault(lv - 1);

    /// <summary>The experience at which the next level begins; 0 at the top.</summary>
    public static int GetNextLvExp(int exp) => Get(GetLv(exp) + 1)?.exp ?? 0;

    /// <summary>How much of the way to the next level is done.</summary>
    public static float GetExpRatio(int exp)
    {
        var next = GetNextLvExp(exp);
        var current = Get(GetLv(exp))?.exp ?? 0;
        return exp < next ? (float)(exp - current) / (next - current) : 1;
    }
}
