/*
 * Keeps the rows of tutorial.json in a static table, keyed by id, so that a lecture can be fetched
 * by one of the ID constants. Load empties the table, refills it through the private constructor
 * and then runs the callback; before that, Get finds nothing. Loading again builds new instances,
 * so one fetched earlier is no longer the one in the table.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Master;

/// <summary>The lectures: their pages, title card and spoken line.</summary>
public sealed class TutorialData
{
    public const int ID_BOARD_ROULETTE = 1;
    public const int ID_BOARD_GOLD_BLOCK = 2;
    public const int ID_BOARD_BOSS_BLOCK = 3;
    public const int ID_BATTLE_PRE_TURN = 4;
    public const int ID_BATTLE_ATTACK = 5;
    public const int ID_BATTLE_PUT = 6;
    public const int ID_BATTLE_DIRECT_ATTACK = 7;
    public const int ID_BATTLE_SUMMON_KILL = 8;
    public const int ID_BATTLE_SUMMON = 9;
    public const int ID_BATTLE_REDRAW = 10;
    public const int ID_BATTLE_SPELL = 11;
    public const int ID_BATTLE_JOKER_TIME = 12;
    public const int ID_BATTLE_JOKER = 13;
    public const int ID_BATTLE_POKER_BUFF = 14;
    public const int ID_BATTLE_SKILL = 15;
    public const int ID_BATTLE_MENU = 16;
    public const int ID_BATTLE_CONTINUE = 17;
    public const int ID_DECK_EDIT = 18;
    public const int ID_CARD_SYNTHESIS = 19;
    public const int ID_CARD_EVOLVE = 20;
    public const int ID_PVP = 21;
    public const int ID_PVP_RANK = 22;
    public const int ID_BOARD_FORT_BLOCK = 23;
    public const int ID_HOME_GACHA = 24;
    public const int ID_BATTLE_JOKER_TIME_ENABLE = 25;
    public const int ID_BATTLE_RACE = 26;
    public const int ID_BATTLE_COUNT_DOWN_ACTION = 27;
    public const int ID_BATTLE_MONSTER = 28;
    public const int ID_REVIEW = 29;

    private static readonly OrderedDictionary<int, TutorialData> list = [];

    public readonly int id;
    public readonly string dialogFile;
    public readonly string? titleFile;
    public readonly Sound.SoundStream? voice;

    private TutorialData(int id, JSONObject row)
    {
        this.id = id;
        dialogFile = row.Text("dialog");
        titleFile = row.Name("title");
        // The stream is built only when the row names a voice. Otherwise the field stays null, and
        // a caller has to check it before use.
        voice = row.Name("voice") is { } names ? new(names, SystemVoiceData.Folder) : null;
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        // Setting by key lets a later row with the same id replace the earlier one, where Add
        // would throw.
        MasterFile.ReadKeyed("tutorial.json", nameof(TutorialData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    /// <summary>
    /// An unknown id gives null, not an empty lecture.
    /// </summary>
    public static TutorialData? Get(int id) => list.GetValueOrDefault(id);

    public static int Count() => list.Count;
}
