using Quorvel.Game.Master;
using Quorvel.Server;
using Quorvel.Tools.Battles;

namespace Quorvel.ToolsTests.Battles;

/// <summary>The opponents of the game's own catalogue against each other.</summary>
public class DuelTests
{
    private const int BattleCount = 10;
    private const int StepLimit = 100;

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
                Assert.True(duel.Winner is not null && duel.Steps <= StepLimit, $"{opponent} with seed {seed}: {duel}");
            }
        }
    }

    [Fact]
    public void Another_card_in_a_deck_is_played()
    {
        const int rareSpell = 400133;
        var (first, second) = (DuelSide.Parse("character/character1@80008"), DuelSide.Parse("character/character2@80008"));
        var changed = first.With(new Card(rareSpell, 0));

        Assert.DoesNotContain(Enumerable.Range(1, BattleCount), seed => Duel.Play(first, second, seed).Acted.Contains(rareSpell));
        Assert.Contains(Enumerable.Range(1, BattleCount), seed => Duel.Play(changed, second, seed).Acted.Contains(rareSpell));
    }

    [Fact]
    public void A_high_rank_beats_a_low_one_with_the_same_deck()
    {
        var (high, low) = (DuelSide.Parse("character/character1@80008"), DuelSide.Parse("character/character1@80001"));

        var won = Enumerable.Range(1, 100).Count(seed => Duel.Play(high, low, seed).Winner == 0);

        Assert.InRange(won, 65, 100);
    }
}
