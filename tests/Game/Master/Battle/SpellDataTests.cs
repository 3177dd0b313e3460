/*
 * Checks how rows of the spell, skill and effect tables are read: default arguments, rejected
 * rows, the kind worked out for a step, and values converted on the way in. The tables are static,
 * so a test first makes a MasterFiles, which empties them, then writes its JSON and only then
 * calls Load. Tests of a single step go through the helper Step, which wraps one row as spell 9
 * and hands back the step read from it, or null.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Tests.Master;

public sealed class SpellDataTests
{
    /// <summary>
    /// Arguments left out are filled in by func: 1 with "200011" reads as 200011,0,1, while
    /// "200011,2" lacks just the final 1. Func 15 is rewritten to 25 with a 3 put in front. Names
    /// after # turn into negative codes, which InVariable reports.
    /// </summary>
    [Theory]
    [InlineData(1, "200011", "200011,0,1")]
    [InlineData(1, "200011,2", "200011,2,1")]
    [InlineData(4, "30", "30,1")]
    [InlineData(4, "#ATK,#tcnt", "-10004,-10015")]
    [InlineData(5, "10,10,1", "10,10,1,1")]
    [InlineData(6, "200011", "200011,0")]
    [InlineData(15, "7", "3,7")]
    public void Steps_get_their_default_arguments(int func, string args, string read)
    {
        var step = Step($$"""{"func": {{func}}, "args": "{{args}}", "number": "0,14,1", "cid": "0,5", "cont": "3,2"}""")!;

        Assert.Equal(read, string.Join(',', step.args));
        // A number list becomes bits, n setting bit n - 1 and 0 setting none: "0,14,1" gives 8192
        // + 1 = 8193. The two values of cont land in continueFlag and elseJump.
        Assert.Equal((func == 15 ? 25 : func, 8193, 3, 2), (step.func, step.number, step.continueFlag, step.elseJump));
        Assert.Equal([5], step.cardIds);
        Assert.Equal(args.Contains('#'), step.InVariable());
        // The clone must own its argument array. No case starts with 1, so a shared array would
        // show up in the next assertion.
        step.Clone().args[0] = 1;
        Assert.Equal(read, string.Join(',', step.args));
    }

    /// <summary>
    /// An unknown variable name, an empty argument between commas and a missing number each cost
    /// the row its step.
    /// </summary>
    [Theory]
    [InlineData("""{"func": 4, "args": "#Foo", "number": "0", "cid": "0", "cont": "0"}""")]
    [InlineData("""{"func": 4, "args": "1,,2", "number": "0", "cid": "0", "cont": "0"}""")]
    [InlineData("""{"func": 4, "args": "1", "cid": "0", "cont": "0"}""")]
    public void A_bad_step_is_left_out(string row) => Assert.Null(Step(row));

    /// <summary>
    /// The kind hangs on field, func and arguments together. For func 4, field 64 alone is direct
    /// damage, but 576, which is 512 + 64, is plain damage; on field 1 only the negative amount has
    /// a kind. For func 1, "0" is filled up to 0,0,1 and is a draw, whereas "0,0,0" ends in 0 and
    /// has none.
    /// </summary>
    [Theory]
    [InlineData(32768, 4, "30", SpellData.TYPE_UNKNOWN)]
    [InlineData(2, 1, "0", SpellData.TYPE_DRAW)]
    [InlineData(2, 1, "0,0,0", SpellData.TYPE_UNKNOWN)]
    [InlineData(512, 2, "0", SpellData.TYPE_BREAK)]
    [InlineData(8, 2, "0", SpellData.TYPE_UNKNOWN)]
    [InlineData(1, 4, "-30", SpellData.TYPE_HEAL)]
    [InlineData(64, 4, "30", SpellData.TYPE_DIRECT_DAMAGE)]
    [InlineData(1, 4, "30", SpellData.TYPE_UNKNOWN)]
    [InlineData(576, 4, "30", SpellData.TYPE_DAMAGE)]
    [InlineData(512, 5, "-20,10,1", SpellData.TYPE_DEBUFF)]
    [InlineData(8, 5, "0,0,1", SpellData.TYPE_BUFF)]
    public void Steps_have_a_kind(int field, int func, string args, int type) =>
        Assert.Equal(type, Step($$"""{"field": {{field}}, "func": {{func}}, "args": "{{args}}", "number": "0", "cid": "0", "cont": "0"}""")!.GetSpellType());

    [Fact]
    public void A_spell_gathers_its_rows()
    {
        // The rows of spell 1 are parted by one of spell 2, so gathering can't depend on
        // neighbours. Descriptions are joined with a line break after each, and self damage adds
        // up to 20 + 10 = 30.
        using var files = new MasterFiles
        {
            ["spell.json"] = """
                [
                {"id": 1, "desc": "a", "field": 1, "func": 4, "args": "20", "number": "0", "cid": "0", "cont": "1", "filter": "3,5"},
                {"id": 2, "field": 2, "func": 1, "args": "0", "number": "0", "cid": "0", "cont": "0"},
                {"id": 1, "desc": "b", "field": 1, "func": 4, "args": "10", "number": "0", "cid": "0", "cont": "0"}
                ]
                """,
        };
        SpellData.Load(null);
        var spell = SpellData.Get(1)!;

        Assert.Equal((2, "a\nb\n", 30), (spell.effects.Count, spell.GetDesc(), spell.GetSelfDamage()));
        Assert.Equal((true, false), (spell.IsFilter(5), spell.IsFilter(1)));
        // Neither step has a kind, and the list still holds one entry, which is null; code walking
        // it has to allow for that.
        Assert.Null(Assert.Single(spell.GetSpellTypeEffects()));
        Assert.Null(SpellData.Get(3));
    }

    /// <summary>
    /// A zero takes the sign of the other value, so 0 and -2 read "-0/-2"; two zeros are shown with
    /// plus.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "+0/+0")]
    [InlineData(3, -5, "+3/-5")]
    [InlineData(0, -2, "-0/-2")]
    public void Buffs_are_shown_with_their_signs(int atk, int def, string text) => Assert.Equal(text, SpellData.MakeBuffString(atk, def));

    [Theory]
    [InlineData("4,1,5", "1")]
    [InlineData("4,1", "0")]
    public void A_skill_shows_the_kinds_after_its_last_plain_step(string functions, string types)
    {
        // Each func number becomes one row of the same skill. Func 1 gets "0,0,0" to stay without
        // a kind, which makes it the plain step: in "4,1,5" only the kind of 5 is left, and in
        // "4,1" nothing follows, which gives a lone 0.
        var rows = functions.Split(',').Select(func =>
            $$"""{"id": 1, "name": "s", "field": {{(func == "4" ? 512 : 8)}}, "func": {{func}}, "args": "{{(func == "1" ? "0,0,0" : "1,1,1")}}", "number": "0", "cid": "0", "cont": "0"}""");
        using var files = new MasterFiles { ["skill.json"] = $"[{string.Join(',', rows)}]" };
        SkillData.Load(null);

        Assert.Equal(types, string.Join(',', SkillData.Get(1)!.GetSpellType()));
    }

    [Fact]
    public void Effects_last_milliseconds_or_until_they_have_played()
    {
        using var files = new MasterFiles { ["effect.json"] = """{"a": {"dur": -1, "se": "hit", "sed": 0.25}, "b": {"dur": 0.25, "whole": 2, "se": "0"}}""" };
        EffectData.Load(null);

        // Seconds become milliseconds, 0.25 giving 250, but a duration of -1 is kept as it is.
        Assert.Equal((-1, "hit", 250), (EffectData.Get("a").duration, EffectData.Get("a").se, EffectData.Get("a").seDelay));
        // The text "0" means no sound, and a whole of 2 does not count as true.
        Assert.Equal((250, null, false), (EffectData.Get("b").duration, EffectData.Get("b").se, EffectData.Get("b").whole));
        // An unknown name gives an effect without an id, not null.
        Assert.Null(EffectData.Get("c").id);
    }

    private static SpellData.SpellEffect? Step(string row)
    {
        // The row's opening brace is cut off so that the id can go in front; its closing brace
        // stays and ends the object.
        using var files = new MasterFiles { ["spell.json"] = $"[{{\"id\": 9, {row[1..]}]" };
        SpellData.Load(null);
        return SpellData.Get(9)?.effects.SingleOrDefault();
    }
}
