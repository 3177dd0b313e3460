/*
 * Reads a board file into a flat list of square types and tells which type lies at a column and
 * row. Load builds a new board on each call and hands it to the callback without keeping it in a
 * static table. The static path methods turn a square type into its picture or balloon,
 * independent of any loaded board.
 */
namespace Quorvel.Game.Master;

/// <summary>The squares of a quest board.</summary>
public sealed class BoardData
{
    public const int TYPE_NONE = 0;
    public const int TYPE_START = 1;
    public const int TYPE_NORMAL = 2;
    public const int TYPE_BOSS = 3;
    public const int TYPE_MONSTER = 4;
    public const int TYPE_BOX = 5;
    public const int TYPE_RAID = 6;
    public const int TYPE_HEAL = 7;
    public const int TYPE_FORT = 8;
    public const int TYPE_GOLD_BOX = 9;

    /// <summary>Becomes another type when the board is laid out.</summary>
    public const int TYPE_RANDOM = 10;
    public const int TYPE_RLT1 = 101;
    public const int TYPE_RLT2 = 102;
    public const int TYPE_RLT3 = 103;

    public const string BALLOON_START = "board/ui/Qst_UI_20005100_BalloonStart";
    public const string BALLOON_GOLD = "board/ui/Qst_UI_20005150_BalloonGold";
    public const string BALLOON_BOSS = "board/ui/Qst_UI_20005170_BalloonBoss";
    public const string BALLOON_MONSTER = "board/ui/Qst_UI_20005120_BalloonEnemy";
    public const string BALLOON_BOX = "board/ui/Qst_UI_20005140_BalloonTreasureBox";
    public const string BALLOON_RAID = BALLOON_BOSS;
    public const string BALLOON_HEAL = "board/ui/Qst_UI_20005110_BalloonRecoverly";
    public const string BALLOON_FORT = "board/ui/Qst_UI_20005130_BalloonFort";
    public const string BALLOON_ROULETTE = "board/ui/Qst_UI_20005160_BalloonRoulette";
    public const string BALLOON_RANDOM = "board/ui/Qst_UI_20005180_BalloonRouletteRand";

    public readonly int id;
    public readonly int width;
    public readonly int height;

    /// <summary>The types, row by row.</summary>
    public readonly IReadOnlyList<int> blocks;

    private BoardData(int id, JSONObject rows)
    {
        this.id = id;
        // The length of the first row stands for the whole board. Every row has to be that long,
        // or the index in GetBlock would point to the wrong square.
        width = rows[0].Count;
        height = rows.Count;
        // Joins the rows end to end in file order, which is the layout that GetBlock counts on.
        blocks = [.. rows.Childs.SelectMany(row => row.Childs).Select(block => block.AsInt)];
    }

    public delegate void onComplete(BoardData board);

    /// <summary>
    /// The callback is required here, as it is the only way to receive the board.
    /// </summary>
    public static void Load(int id, onComplete onComplete) => onComplete(new(id, MasterFile.Fetch($"board/board{id}.json")));

    /// <summary>
    /// TYPE_NONE, TYPE_RANDOM and unknown types give null, so a random square has a picture only
    /// once it has become another type.
    /// </summary>
    public static string? GetBlockImagePath(int type) => type switch
    {
        TYPE_START => "Sqr_Base_000000001_Start",
        TYPE_NORMAL => "Sqr_Base_000000007_Gold",
        TYPE_BOSS => "Sqr_Base_000000002_Goal",
        TYPE_MONSTER or TYPE_RAID => "Sqr_Base_000000004_Minion",
        TYPE_BOX or TYPE_GOLD_BOX => "Sqr_Base_000000008_Item",
        TYPE_HEAL => "Sqr_Base_000000006_State",
        TYPE_FORT => "Sqr_Base_000000003_Closer",
        TYPE_RLT1 or TYPE_RLT2 or TYPE_RLT3 => "Sqr_Base_000000005_Card",
        _ => null,
    };

    /// <summary>
    /// Groups the types differently from GetBlockImagePath: a raid has its own entry apart from the
    /// monster, and the first roulette type gets the random balloon while the other two share the
    /// plain one.
    /// </summary>
    public static string? GetBalloonPath(int type) => type switch
    {
        TYPE_START => BALLOON_START,
        TYPE_NORMAL => BALLOON_GOLD,
        TYPE_BOSS => BALLOON_BOSS,
        TYPE_MONSTER => BALLOON_MONSTER,
        TYPE_BOX or TYPE_GOLD_BOX => BALLOON_BOX,
        TYPE_RAID => BALLOON_RAID,
        TYPE_HEAL => BALLOON_HEAL,
        TYPE_FORT => BALLOON_FORT,
        TYPE_RLT1 => BALLOON_RANDOM,
        TYPE_RLT2 or TYPE_RLT3 => BALLOON_ROULETTE,
        _ => null,
    };

    public int GetWidth() => width;

    public int GetHeight() => height;

    /// <summary>
    /// A position off the board gives TYPE_NONE and no exception, so the neighbours of an edge
    /// square can be asked for freely. Inside the board, y full rows are skipped first: with a
    /// width of 5, x 2 and y 1 give index 7.
    /// </summary>
    public int GetBlock(int x, int y) =>
        x >= 0 && x < width && y >= 0 && y < height ? blocks[x + (y * width)] : TYPE_NONE;
}
