/*
 * Runs ContentChecks over the game's content, where nothing but missing pictures may be found, and
 * over copies with one edit each, where a particular finding must appear. The content itself is
 * read in place and never written to; each edit goes into a temporary copy. xUnit makes a new
 * instance of the class for each row, so each edit starts from a fresh folder, which Dispose
 * deletes afterwards. The rows quote the content word for word, so a change to the content can
 * call for a change to a row.
 */
using Quorvel.Server;
using Quorvel.Tools.Check;

namespace Quorvel.ToolsTests.Check;

public sealed class ContentChecksTests : IDisposable
{
    private static readonly string Content = new ServerOptions().ContentFolder;

    /// <summary>
    /// Stays empty until CopyContent fills it, which only the test of the faults asks for.
    /// </summary>
    private readonly string _copy = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(_copy, true);

    [Fact]
    public void The_content_has_no_faults() =>
        // Pictures are drawn after the rows that name them.
        Assert.DoesNotContain(ContentChecks.Run(new(Content)), finding => !finding.Message.StartsWith("no picture"));

    /// <summary>
    /// A row gives a file below master, a text that stands in it, its replacement and a part of the
    /// finding. Paths that start with ../ leave master for the templates, and an empty replacement
    /// takes the text out. The finding may lie in another file than the edit: renaming 4001 to 3999
    /// in item.json is reported at master/title.json:2, which still needs 4001, and the edit of
    /// Shield.xml is reported in RefMagic.xml.
    /// </summary>
    [Theory]
    [InlineData("card.json", "\"elv\": 2, \"name\": \"新月の魔女\"", "\"elv\": 1, \"name\": \"新月の魔女\"", "evolution levels")]
    [InlineData("card.json", "\"number\": 3, \"suit\": 1, \"rare\": 1, \"type\": 1", "\"number\": 4, \"suit\": 1, \"rare\": 1, \"type\": 1", "cannot have the type")]
    [InlineData("card.json", "\"name\": \"影ねずみ\"", "\"name\": \"荷運びろば\"", "same name")]
    [InlineData("card.json", "\"rare\": 5", "\"rare\": 6", "rare: 6 is not one of 1-5")]
    [InlineData("card.json", "\"aeff\": \"0\"", "\"aef\": \"0\"", "nothing reads \"aef\"")]
    [InlineData("card.json", "\"aeff\": \"0\"", "\"aeff\": \"\"", "empty text")]
    [InlineData("card.json", "\"skill\": 2,", "\"skill\": 99,", "no skill 99")]
    [InlineData("card.json", "{\"id\": 200101, \"elv\": 0,", "{\"id\": 200101 \"elv\": 0,", "not one row of JSON")]
    [InlineData("character/character1.json", "{\"cardId\": 200051}", "{\"cardId\": 200606}", "the tutorial needs card")]
    [InlineData("npc_deck/npc_deck1001.json", "{\"cardId\": 300107, \"weight\": 3},\n", "", "62 cards, not 61")]
    [InlineData("spell.json", "\"args\": \"20,0,1\"", "\"args\": \"20,10,1\"", "kills its target")]
    [InlineData("spell.json", "\"args\": \"20,0,1\"", "\"args\": \"#atk,0,1\"", "only monster actions")]
    [InlineData("spell.json", "\"args\": \"20,0,1\"", "\"args\": \"20,0\"", "needs 3 arguments")]
    [InlineData("skill.json", "\"number\": \"2,3,4,5,6,7,8,9,10\"", "\"number\": \"0\"", "guards itself")]
    [InlineData("skill.json", "\"trigger\": 1, ", "\"trigger\": 64, ", "cannot be asked")]
    [InlineData("skill.json", "\"field\": 16, \"type\": 1, \"number\": \"0\"", "\"field\": 8, \"type\": 1, \"number\": \"0\"", "also guards")]
    [InlineData("skill.json", "\"cont\": \"4,3\"", "\"cont\": \"4,2\"", "no step leads here")]
    [InlineData("item.json", "\"4001\": {", "\"3999\": {", "master/title.json:2: item.json needs 4001 too")]
    [InlineData("item_pack.json", "\"iid\": 6,", "\"iid\": 501,", "holds itself")]
    [InlineData("roulette/roulette1.json", "\"ratio\": 6}", "\"ratio\": 7}", "not 36")]
    [InlineData("roulette/roulette2.json", "\"args\": \"101,1\"", "\"args\": \"199,1\"", "no item 199")]
    [InlineData("roulette/roulette2.json", "\"args\": \"102,1\"", "\"args\": \"102\"", "how many")]
    [InlineData("roulette/roulette2.json", "\"args\": \"2,1\"", "\"args\": \"4,1\"", "no box of kind 4")]
    [InlineData("board/board1.json", "[0, 0, 0, 0, 0, 10, 0]", "[0, 0, 0, 2, 0, 10, 0]", "touches 3 others")]
    [InlineData("quest.json", "\"raid\": 20301, ", "", "leads to a raid")]
    [InlineData("quest.json", "\"board\": 2", "\"board\": 9", "no board 9")]
    [InlineData("quest_schedule.json", "{\"id\": 10012, ", "{\"id\": 10013, ", "never opens")]
    [InlineData("quest.json", "\"iid\": 10000, \"iamount\": 1, ", "", "open for a ticket, but names none")]
    [InlineData("monster.json", "\"healh\": 20, ", "", "the text of phoenix_rise names healh")]
    [InlineData("npc.json", "\"atk\": \"0_rand\"", "\"atk\": \"0_best\"", "not defined sort order best")]
    [InlineData("battle_schedule.json", "\"kind\": 3", "\"kind\": 2", "battles of kind 3")]
    [InlineData("battle_schedule.json", "2026/01/01 00:00:00", "2026-01-01", "is no date")]
    [InlineData("loginbonus.json", "\"type\": 3", "\"type\": 5", "is not one of 1-4")]
    [InlineData("mission.json", "\"pos\": 601", "\"pos\": 602", "no tab")]
    [InlineData("se.json", "se_145", "se_999", "there is no sound/se/se_999.ogg")]
    [InlineData("define.json", "TIME_MIDNIGHT", "TIME_NOON", "TIME_MIDNIGHT is missing")]
    [InlineData("mob_appear/mob_appear1.json", "[", "(", "bracket")]
    [InlineData("effect.json", "Eff_Damage_00006000_Fire", "Eff_Damage_00006000_Smoke", "no template battle/effects/Prefabs/Eff_Damage_00006000_Smoke")]
    [InlineData("quest.json", "\"stg\": 12000", "\"stg\": 19000", "no template battle/BattleField/BG_BattleField_00019000")]
    [InlineData("../battle/BattleField/BG_BattleField_00002000/BG_BattleField_00002000.xml", "00002100", "00002200", "has no BG_StageStand_00002100_NP")]
    [InlineData("../battle/effects/Parts/Shield.xml", "\"Off\"", "\"Out\"", "RefMagic.xml:1: no state Off")]
    public void A_fault_is_found_where_it_is(string file, string right, string wrong, string finding)
    {
        CopyContent();
        var path = Path.Combine(_copy, "master", file);
        var text = File.ReadAllText(path);
        // Replace leaves the text as it is, without an error, when there is nothing to replace.
        // This line tells a row that no longer fits the content from a check that misses a fault.
        Assert.Contains(right, text);
        // Each occurrence is replaced, so a short text such as "rare": 5 may alter many rows at
        // once.
        File.WriteAllText(path, text.Replace(right, wrong));

        // One edit may cause several findings, so it is enough that one of them contains the text.
        Assert.Contains(ContentChecks.Run(new(_copy)), found => found.ToString().Contains(finding));
    }

    private void CopyContent()
    {
        foreach (var file in Directory.EnumerateFiles(Content, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(_copy, Path.GetRelativePath(Content, file));
            // File.Copy and File.Create do not make missing folders, and CreateDirectory does
            // nothing when the folder is there already.
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            // Another kind of file whose text the checks come to read has to be added here, or
            // they would see it empty.
            if (Path.GetExtension(file) is ".json" or ".xml")
            {
                File.Copy(file, copy);
            }
            else
            {
                // Only the names of pictures and sounds count.
                File.Create(copy).Dispose();
            }
        }
    }
}
