/*
 * Maps item ids to their effects from use_item.json; an Item looks its entry up once, when it is
 * made, and keeps it.
 */
namespace Quorvel.Game.Master;

/// <summary>What an item does when it is used on the quest board.</summary>
public sealed class UseItemData
{
    public const int FUNC_GO = 1;
    public const int FUNC_HEAL = 2;

    private static readonly OrderedDictionary<int, UseItemData> list = [];

    public readonly int id;
    public readonly int func;
    public readonly IReadOnlyList<int> args;
    public readonly string se;

    private UseItemData(int id, JSONObject row)
    {
        this.id = id;
        func = row.Int("func");
        // Ints throws when the field is missing or empty, so MasterFile logs the row and it never
        // enters the list; "3,5" gives 3 and 5.
        args = row.Ints("args");
        se = "sound/se/" + row.Text("se");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("use_item.json", nameof(UseItemData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    public static UseItemData? Get(int id) => list.GetValueOrDefault(id);
}
