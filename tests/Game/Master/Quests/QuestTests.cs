/*
 * Checks quests with their groups and roulettes, then boards, then the two bonus tables. Loading
 * the quests reads the roulettes as well, since a quest that names an unknown roulette is left
 * out. Boards and bonus tables are loaded by number from files of their own and are checked inside
 * the callback given to Load.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Tests.Master;

public sealed class QuestTests
{
    [Fact]
    public void A_quest_knows_its_group_and_roulettes()
    {
        using var files = new MasterFiles
        {
            ["roulette.json"] = """{"7": {"icon": "a"}, "8": {"icon": "b"}}""",
            ["roulette/roulette7.json"] = """[{"func": 1, "args": "3", "ratio": 10}, {"func": 2, "args": "1,200", "ratio": 20}, {"func": 99, "args": "1", "ratio": 6}]""",
            ["quest_group.json"] = """{"1": {"type": 1, "name": "草原", "bg": 12}}""",
            ["quest.json"] = """
                {
                "10011": {"group": 1, "name": "はじまり", "jt": 2, "fbr": 12.5, "bgold": 3, "bmob": 5, "bheal": 1, "brlt1": 2, "brltid1": 7, "brltid2": 8, "brltid3": 8, "rltid": 8},
                "10012": {"group": 1, "name": "no such roulette", "brltid1": 99, "brltid2": 8, "brltid3": 8}
                }
                """,
        };
        QuestData.Load(null);
        QuestGroupData.Load(null);

        var quest = QuestData.Get(10011)!;
        // Only one quest is left, as 10012 asks for roulette 99, which does not exist. The fbr of
        // 12.5 is held in thousandths, and a jt of 2 does not switch joker time on.
        Assert.Equal((1, "草原 はじまり", 12500, false), (QuestData.Count(), quest.GetFullName(), quest.fortBossRatio, quest.enableJokerTime));
        // Squares without a count in the row are still listed, with 0, and the comparison depends
        // on their order.
        Assert.Equal("2:3 5:0 4:5 7:1 101:2 102:0 103:0", string.Join(' ', quest.boardParams.randomBlockTables.Select(square => $"{square.Key}:{square.Value}")));
        // Index 0 gives the quest's own roulette from rltid, and 1 the first board roulette from
        // brltid1.
        Assert.Equal((8, 7), (quest.GetRoulette(0), quest.GetRoulette(1)));
        // Ratios are laid end to end: 10 covers positions 0 to 9 and 20 covers 10 to 29. Position
        // 30 falls to the row with func 99, which yields no pocket.
        Assert.Equal(
            [1, 1, 2, 2, 0],
            Array.ConvertAll([0, 9, 10, 29, 30], position => (int?)RouletteData.Get(7).GetPocket(position)?.func ?? 0));
        Assert.Equal("quest/ui/Textures/UI_QSSB_00000012", quest.GetGroup().GetBackGroundFilePath());
        Assert.Equal(("", 0), (QuestGroupData.Get(7).name, QuestGroupData.Get(7).type));

        // With roulette 7 gone from the file, loading the quests again drops 10011 too.
        files["roulette.json"] = """{"8": {"icon": "b"}}""";
        QuestData.Load(null);
        Assert.Equal(0, QuestData.Count());
    }

    [Fact]
    public void Boards_have_no_squares_outside_their_rows()
    {
        using var files = new MasterFiles { ["board/board1.json"] = "[[1,2,2],[0,4,3]]" };
        BoardData.Load(1, board =>
        {
            // The column comes first and the row second, so (2, 1) is the last square of the
            // second row.
            Assert.Equal((3, 2, 3), (board.width, board.height, board.GetBlock(2, 1)));
            Assert.Equal((0, 0, 0), (board.GetBlock(3, 0), board.GetBlock(-1, 0), board.GetBlock(0, 2)));
        });
        // A board without a file still reaches the callback, with 0 for its squares.
        BoardData.Load(2, board => Assert.Equal(0, board.GetBlock(0, 0)));
    }

    [Fact]
    public void The_bonus_table_loaded_last_counts()
    {
        using var files = new MasterFiles
        {
            ["chance_deckbonus/chance_deckbonus1.json"] = """[{"chance": 100, "bonus": 5}]""",
            ["chance_cardbonus/chance_cardbonus2.json"] = """[{"number": 1, "bonus": 2}, {"number": 3, "bonus": 4}]""",
        };
        // The rows are asked for by position alone, without the table's number, so they belong to
        // the table just loaded. The column chance is read into number here, as the column number
        // is for the card bonus.
        DeckBonusData.Load(1, () => Assert.Equal((1, 100), (DeckBonusData.Count, DeckBonusData.GetAt(0).number)));
        ChanceBonusData.Load(2, () => Assert.Equal((2, 3), (ChanceBonusData.Count, ChanceBonusData.GetAt(1).number)));
    }
}
