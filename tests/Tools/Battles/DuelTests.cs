/*
 * Lets computer-played sides fight each other with the game's own master data, to find opponents
 * that get stuck, never use their abilities or are badly balanced. A side is parsed from text or
 * built from a number, and a duel is played from two sides and a seed. The tests then read the
 * winner, the steps, the actions taken and the warnings. The seeds are fixed ranges, so a failure
 * can be repeated with the seed it names.
 */
using Quorvel.Game.Master;
using Quorvel.Server;
using Quorvel.Tools.Battles;

namespace Quorvel.ToolsTests.Battles;

/// <summary>The opponents of the game's own catalogue against each other.</summary>
public class DuelTests
{
    private const int BattleCount = 10;
    private const int StepLimit = 100;

    /// <summary>
    /// Runs before each test case, as xUnit creates a new instance for it; the sides and the tables
    /// below need the catalogue.
    /// </summary>
    public DuelTests() => Catalogue.Load(Path.Combine(new ServerOptions().ContentFolder, "master"));

    [Fact]
    public void Every_opponent_plays_whole_battles()
    {
        var player = DuelSide.Parse("character/character1@80004");
        var monsters = Enumerable.Range(0, MonsterData.Count()).Select(i => $"{MonsterData.GetAt(i).id}");
        var npcs = Enumerable.Range(0, NpcData.Count()).Select(i => $"character/character2@{NpcData.GetAt(i).id}");
        foreach (var opponent in monsters.Concat(npcs))
        {
            for (var seed = 1; seed <= BattleCount; seed++)
            {
                var duel = Duel.Play(player, DuelSide.Parse(opponent), seed);
                // A duel without a winner fails as well as one that takes more than 100 steps.
                Assert.True(duel.Winner is not null && duel.Steps <= StepLimit, $"{opponent} with seed {seed}: {duel}");
            }
        }
    }

    [Fact]
    public void Monsters_do_all_that_their_tables_say()
    {
        const int lastAction = 99;
        var player = DuelSide.Parse("character/character1@80004");
        // 40 seeds for each monster give rare actions a chance to occur. The list is read twice
        // below, and ToList keeps the duels from being played again.
        var battles = Enumerable.Range(0, MonsterData.Count())
            .SelectMany(i => Enumerable.Range(1, 4 * BattleCount).Select(seed => Duel.Play(player, new(MonsterData.GetAt(i).id, null), seed)))
            .ToList();

        // Gaps in the numbers 1 to 99 are skipped. Each action that exists must have been taken in
        // at least one battle, by whichever monster.
        Assert.Empty(Enumerable.Range(1, lastAction).Where(id => MonsterActionData.Get(id) is not null).Except(battles.SelectMany(battle => battle.Acted)));
        // A warning begins with a number, and only those above 99 are tolerated.
        Assert.DoesNotContain(battles.SelectMany(battle => battle.Warnings), warning => int.Parse(warning.Split(' ')[0]) <= lastAction);
    }

    /// <summary>Whom a new player meets in the first three quests.</summary>
    [Theory]
    [InlineData(1011)]
    [InlineData(1012)]
    [InlineData(1022)]
    [InlineData(1023)]
    public void The_first_opponents_lose_nine_battles_in_ten(int opponent)
    {
        var (player, other) = (DuelSide.Parse("character/character1@80004"), DuelSide.Parse($"npc_deck/npc_deck{opponent}@{opponent}"));

        // Winner 0 is the side passed first, here the player. With 100 duels the count is also the
        // percentage.
        var won = Enumerable.Range(1, 100).Count(seed => Duel.Play(player, other, seed).Winner == 0);

        Assert.InRange(won, 90, 100);
    }

    [Fact]
    public void Another_card_in_a_deck_is_played()
    {
        const int rareSpell = 400133;
        var (first, second) = (DuelSide.Parse("character/character1@80008"), DuelSide.Parse("character/character2@80008"));
        // With must leave its source unchanged, since the first side is still played below as the
        // deck without the spell.
        var changed = first.With(new Card(rareSpell, 0));

        Assert.DoesNotContain(Enumerable.Range(1, BattleCount), seed => Duel.Play(first, second, seed).Acted.Contains(rareSpell));
        // One battle in the ten is enough, as the card need not be drawn or played in each.
        Assert.Contains(Enumerable.Range(1, BattleCount), seed => Duel.Play(changed, second, seed).Acted.Contains(rareSpell));
    }

    [Fact]
    public void A_high_rank_beats_a_low_one_with_the_same_deck()
    {
        // Only the number after the @ differs between the two sides.
        var (high, low) = (DuelSide.Parse("character/character1@80008"), DuelSide.Parse("character/character1@80001"));

        var won = Enumerable.Range(1, 100).Count(seed => Duel.Play(high, low, seed).Winner == 0);

        Assert.InRange(won, 65, 100);
    }
}
