/*
 * Checks what a Card reports from the card, item, skill and evolve tables: status by evolution
 * level, names, growth, and what it yields when disenchanted. The test class writes one small
 * catalogue in a field initializer, which runs before the constructor loads the four tables from
 * it. xUnit makes a new instance for each test, so cards and tables start afresh, and Dispose puts
 * the former master folder back.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;

namespace Quorvel.Game.Tests.Master;

public sealed class CardTests : IDisposable
{
    /// <summary>
    /// The rows hold deliberate gaps: level 1 of 200121 stands before level 0, the second evolve
    /// material has no count, and level 1 of 200144 lacks aeff.
    /// </summary>
    private readonly MasterFiles _files = new()
    {
        ["item.json"] = """{"200121": {"name": "黒の女王"}, "200144": {"name": "竜"}, "500008": {"name": "七殺"}, "6": {"name": "スペード"}, "3001": {"name": "進化の石"}}""",
        ["skill.json"] = """[{"id": 7, "name": "s", "desc": "skill text", "field": 4096, "number": "0", "cid": "0", "count": 1, "func": 19, "args": "0", "cont": "0", "trigger": 32}]""",
        ["evolve.json"] = """
            [
            {"id": 200121, "ch": 8, "gold": 100, "niid0": 3001, "nic0": 2, "niid1": 3001},
            {"id": 200121, "ch": 10, "gold": 200}
            ]
            """,
        ["card.json"] = """
            [
            {"id": 200121, "elv": 1, "name": "黒の女王", "number": 12, "suit": 1, "type": 1, "race": 16, "aeff": "0", "ase": "0", "img": "b", "atk": 20, "def": 30, "skill": 7, "cup": 0, "cmax": 12, "cmaxb": 5},
            {"id": 200121, "elv": 0, "name": "黒の女王", "number": 12, "suit": 1, "type": 1, "race": 16, "aeff": "0", "ase": "slash", "img": "a", "atk": 10, "def": 30, "cup": 3, "cmax": 10, "cmaxb": 5, "fid1": 6, "fcount1": 2, "voatk": "0", "voskl": "v"},
            {"id": 200144, "elv": 0, "name": "竜", "number": 20, "type": 3, "aeff": "0", "ase": "0"},
            {"id": 200144, "elv": 1, "name": "竜", "number": 20, "type": 3, "ase": "0"},
            {"id": 500008, "elv": 0, "name": "七殺", "number": 7, "suit": 2, "type": 2, "aeff": "0", "ase": "0"}
            ]
            """,
    };

    public CardTests()
    {
        ItemData.Load(null);
        SkillData.Load(null);
        EvolveData.Load(null);
        CardData.Load(null);
    }

    public void Dispose() => _files.Dispose();

    [Fact]
    public void A_card_reads_its_status_at_its_level()
    {
        var young = new Card(200121, 0);
        // The table ends at evolution level 1, so a card at 2 reads the status of level 1: attack
        // 20, image "b" and skill 7.
        var grown = new Card(200121, 2);

        Assert.Equal((10, "a", "スキル無し"), (young.GetAtk(), young.GetImgPath(), young.GetDesc()));
        Assert.Equal((20, "b", "skill text\n"), (grown.GetAtk(), grown.GetImgPath(), grown.GetDesc()));
        Assert.Equal(("♠Q 黒の女王", "Ｖ族"), (young.GetFullName(), young.GetTypeRaceString()));
        // The text "0" in an effect or voice column comes out as null, while other text is passed
        // on.
        Assert.Equal((null, "slash", null, "v"), (young.GetAtkEffect(), young.GetAtkSe(), young.GetVoice(CardData.VOICE_ATTACK), young.GetVoice(CardData.VOICE_SKILL)));
        // A type 2 card shows suit and number alone, although its row has a name.
        Assert.Equal("♦7", new Card(500008, 0).GetFullName());
        Assert.Equal((7, 3, "４カード", "召喚獣"), (new Card(200144, 0).GetPokerHandLv(), new Card(200144, 0).GetSummonRank(), new Card(200144, 0).GetPokerHandName(), new Card(200144, 0).GetTypeRaceString()));
    }

    /// <summary>
    /// The level 1 row is dropped for want of aeff, so the highest evolution level stays 0 from the
    /// row before it.
    /// </summary>
    [Fact]
    public void A_row_that_cannot_be_read_leaves_the_card_as_it_was() => Assert.Equal(0, new Card(200144, 1).GetMaxEvoLevel());

    [Fact]
    public void An_empty_slot_knows_its_place()
    {
        // Id 0 has no row to read, so number and suit come from what is set on the slot itself.
        // Number 12 is still a queen, and 14 makes the slot a summon.
        var slot = new Card(0, 0) { number = 12, suit = 4 };
        Assert.Equal((0, 12, 4, "Q", false), (slot.GetId(), slot.GetNumber(), slot.GetSuit(), slot.GetNumberString(), slot.IsSummon()));
        slot.number = 14;
        Assert.True(slot.IsSummon());
        Assert.Equal((-1, "0"), (new Card(CardData.MISS, 0).GetId(), new Card(CardData.MISS, 0).GetImgPath()));
    }

    [Fact]
    public void Growth_follows_the_tables()
    {
        // One of the 4 copies is the card itself and the other 3 become its level.
        var card = new Card(new Item(200121, 4));
        Assert.Equal((3, 8, 100, 1), (card.lv, card.GetNextEvolveNeedLv(), card.GetNextEvolveNeedGold(), card.GetNextEvolveNeedCount()));
        // Both material columns name item 3001, but only the first has a count, so one entry is
        // left.
        Assert.Equal("進化の石 2コ", Assert.Single(card.GetNextEvolveNeedItems()!).ToString());
        Assert.Equal(2, card.GetSynthesisCount());
        Assert.False(card.CanEvolve());
        card.lv = 8;
        Assert.True(card.CanEvolve());
        card.lv = 10;
        // At level 10 the luck reaches its cap, cmax 10 plus cmaxb 5.
        Assert.Equal((15, 15, true, false), (card.GetLuck(), card.GetMaxChance(), card.isChanceMax, card.isChanceEvoMax));
        // The evolve table has two rows for this card, one for each step, so at evolution level 2
        // there is no next step and no list of materials.
        card.evoLv = 2;
        Assert.False(card.CanEvolve());
        Assert.Null(card.GetNextEvolveNeedItems());
    }

    [Fact]
    public void The_last_copy_gives_its_level_back()
    {
        var card = new Card(200121, 2, 5, 0);
        Assert.Equal("スペード 2コ", card.GetDisenchantItem(1)!.ToString());
        // One copy gives fcount1, which is 2. Giving up both adds the 5 levels to the copies: (2 +
        // 5) × 2 = 14.
        Assert.Equal("スペード 14コ", card.GetDisenchantItem(2)!.ToString());
        Assert.Null(new Card(0, 0).GetDisenchantItem(1));
    }
}
