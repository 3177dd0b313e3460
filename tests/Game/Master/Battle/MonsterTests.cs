/*
 * Checks how the loaders for monsters and other opponents turn JSON tables into objects, and which
 * rows they refuse. Each test lays small tables through MasterFiles before it calls Load, then
 * reads the results through the static Get methods. Good and broken rows stand side by side, so
 * the counts show that a bad row is dropped without taking its neighbours along.
 */
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Tests.Master;

public sealed class MonsterTests
{
    /// <summary>
    /// Both actions share these fields, so they differ only in id and name.
    /// </summary>
    private const string Step = "\"field\": 576, \"count\": 1, \"func\": 4, \"args\": \"#atk\", \"number\": \"0\", \"cid\": \"0\", \"cont\": \"0\"";

    [Fact]
    public void Monsters_go_through_their_life_bars()
    {
        using var files = new MasterFiles
        {
            ["action/action.json"] = $$"""[{"id": 1, "name": "爪", {{Step}}}, {"id": 2, {{Step}}}]""",
            ["action/base_action.json"] = """
                [
                {"id": "claw", "seq": 1, "weight": 1, "aid": "1"},
                {"id": "broken", "seq": 1, "weight": 1, "aid": "99"},
                {"seq": 1, "weight": 1, "aid": "1"}
                ]
                """,
            ["action/unique_action.json"] = """[{"id": "claw", "seq": 2, "weight": 1, "aid": "1", "name": "大爪", "desc": "d"}]""",
            ["action/clist/low.json"] = """[{"id": 200011, "elv": 1, "ratio": 3}]""",
            ["monster.json"] = """
                [
                {"id": 5, "sta": 1, "life": 100, "img": "m", "dact": "claw", "csetl": "low", "c1": "3/2", "c1a": "claw", "c2": "x", "c2a": "0", "pcid1": "#CL", "voapp": "a,(b,c)", "bgm": "0"},
                {"id": 5, "sta": 2, "life": 50, "name": "王", "csetl": "low", "uact": "0", "c1": "3", "c1a": "claw", "bgm": "boss"},
                {"id": 5, "sta": 3, "life": 50, "dact": "broken"},
                {"id": 5, "sta": 3, "life": 50, "csetl": "../secret"},
                {"id": 5, "sta": 3, "life": 50, "pcid1": "#x"},
                {"id": 5, "sta": 3, "life": 50}
                ]
                """,
        };
        var loaded = 0;
        MonsterData.Load(() => loaded++);

        var monster = MonsterData.Get(5)!;
        // Of the six rows three remain. Those with an unknown action, a path as card list and an
        // unknown card variable are dropped, and the last plain row becomes state 3. The life adds
        // up to 100 + 50 + 50 = 200.
        Assert.Equal((1, 3, 200), (loaded, monster.states.Count, monster.GetTotalLife()));
        // The life left selects the state: 1 to 50 is the third, 51 to 100 the second, anything
        // above the first, even 999, which exceeds the total. At 0 there is none.
        Assert.Equal(
            [0, 3, 3, 2, 2, 1, 1],
            Array.ConvertAll([0, 1, 50, 51, 100, 101, 999], life => monster.GetState(life)?.sta ?? 0));
        // Each value comes from the first state that has one: the image from state 1, name and
        // music from state 2, as state 1 has no name and a "0" for music.
        Assert.Equal(("王", "m", "boss"), (monster.GetName(), monster.GetImgPath(), monster.GetBgm()));

        var first = monster.states[0];
        Assert.Equal((3, 2), (first.cntAct.Single().start, first.cntAct.Single().interval));
        // "3/2" means start 3 and interval 2; a lone "3" serves as both. The pair with "x" is left
        // out, so Single succeeds.
        Assert.Equal((3, 3), (monster.states[1].cntAct.Single().start, monster.states[1].cntAct.Single().interval));
        Assert.Equal((2, "claw"), (first.defAct!.GetMaxSeq(), first.defAct.GetId()));
        Assert.Equal(["爪", "大爪"], first.defAct.acts.Select(row => row.skill!.name));
        // The unique row joins the base rows of the same id as step 2 and renames the action, yet
        // both steps share one list of effects.
        Assert.Same(first.defAct.acts[0].skill!.effects, first.defAct.acts[1].skill!.effects);
        Assert.Equal((200011, SpellData.VAR_CL), (first.lowSet!.Single().id, first.preCards.Single().id));
        Assert.Equal("sound/voice/a", first.voices[MonsterData.VOICE_APPEAR]!.GetTop());
    }

    [Fact]
    public void Opponents_are_read_once_and_bad_ones_left_out()
    {
        using var files = new MasterFiles
        {
            ["npc.json"] = """
                {
                "1": {"name": "A", "fr": 0.0015, "sr": 100, "sen": "1,13", "ren": "0", "atk": "16_atkd,rand/0_defa/32/atka/4_rand_x"},
                "2": {"name": "B", "sen": "0", "ren": "0"},
                "3": {"name": "C", "sen": "0", "ren": "0", "atk": "best"}
                }
                """,
            ["npc_deck/npc_deck1.json"] = """[{"cardId": 1, "weight": 5, "elv": 1}, {"cardId": 2}]""",
        };
        NpcData.Load(null);
        NpcDeckData.Load(1, null);

        var npc = NpcData.Get(1)!;
        // The second opponent has no attack order and the third an unknown word in it; neither is
        // kept.
        Assert.Equal((1, null, null), (NpcData.Count(), NpcData.Get(2), NpcData.Get(3)));
        Assert.Equal((1, NpcData.MAX_RATIO), (npc.followRatio, npc.summonRatio));
        Assert.Equal((true, false, true, false), (npc.IsSummonExclusionNumber(1), npc.IsSummonExclusionNumber(2), npc.IsSummonExclusionNumber(13), npc.IsRaiseExclusionNumber(1)));
        // Slashes separate the entries, the number before an underscore is the filter and the
        // words are sort orders. "32" alone gets order 0, "atka" alone gets filter 0, and the "x"
        // is dropped.
        Assert.Equal(
            ["16:8,0", "0:5", "32:0", "0:7", "4:0"],
            npc.atkPriority.filters.Select(filter => $"{filter.filter}:{string.Join(',', filter.sortOrder)}"));
        // The row without weight and elv still counts. The first card's weight arrives as lv, and
        // the sleeve of 7000 is a default, since the table names none.
        Assert.Equal((2, 5, 1, 7000), (NpcDeckData.Get().card.Count, NpcDeckData.Get().card[0].lv, NpcDeckData.Get().card[0].evoLv, NpcDeckData.Get().sleeve));
    }
}
