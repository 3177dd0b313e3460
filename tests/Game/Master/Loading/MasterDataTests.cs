/*
 * Checks that the load of the whole catalogue gets past broken or missing side tables but fails
 * without the card or define table. The tests start from the smallest catalogue that loads and
 * then overwrite single files. Results are read straight after Load returns, so they rely on its
 * callbacks having run by then.
 */
using Quorvel.Engine;
using Quorvel.Game.Master;

namespace Quorvel.Game.Tests.Master;

public sealed class MasterDataTests
{
    [Fact]
    public void Broken_and_missing_files_leave_the_game_running()
    {
        using var files = SmallestCatalogue();
        files["shop.json"] = "<html>";
        files["rank.json"] = """[{"rank": 1, "srank": "unfinished""";
        List<string> log = [];
        void Write(LogRecord record) => log.Add(record.Message);
        // Subscribed after the catalogue is made, so the log holds nothing from the load that
        // MasterFiles does on the empty folder. The event is static and would keep the handler if
        // it were not removed.
        GameLog.Written += Write;
        var loaded = 0;
        MasterData.Load(() => loaded++, Assert.Fail);
        MasterData.Load(() => loaded++, Assert.Fail);
        GameLog.Written -= Write;

        Assert.Equal((2, true, 1), (loaded, MasterData.IsLoaded(), CardData.Count() - 1));
        Assert.Equal((14400, 0), (DefineData.GetInt("TIME_MIDNIGHT"), DefineData.GetInt("other")));
        // With its file unreadable the rank table still answers with a rank, whose text is empty.
        Assert.Equal("", RankData.GetData(0).rankStr);
        // The first set must be contained in the second, so further messages are allowed. The file
        // npc.json is never written and stands for a missing one.
        Assert.Superset(
            new HashSet<string> { "CardData 2", "\"aeff\" is missing", "LoadMasterData shop.json", "LoadMasterData rank.json", "LoadMasterData npc.json" },
            log.ToHashSet());
    }

    [Theory]
    [InlineData("card.json")]
    [InlineData("define.json")]
    public void Without_its_main_tables_the_game_does_not_start(string missing)
    {
        using var files = SmallestCatalogue();
        // An empty file replaces the good one, and the error text has to name it.
        files[missing] = "";
        var message = "";
        MasterData.Load(() => Assert.Fail("loaded"), text => message = text);

        Assert.Contains(missing, message);
        Assert.False(MasterData.IsLoaded());
    }

    /// <summary>Just enough for the game to start, with a broken card.</summary>
    private static MasterFiles SmallestCatalogue() => new()
    {
        ["card.json"] = """[{"id": 1, "aeff": "0", "ase": "0"}, {"id": 2}]""",
        ["item.json"] = """{"1": {"name": "a"}}""",
        ["define.json"] = """{"TIME_MIDNIGHT": {"val": 14400}}""",
        ["roulette.json"] = """{"0": {}}""",
        ["quest.json"] = """{"1": {}}""",
    };
}
