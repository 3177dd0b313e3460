/*
 * Plays random battles to check two promises of the battle rules: a log replayed from the same
 * start passes through the same states, and a clone shares nothing with its source that play can
 * change. Both tests run over two catalogues and many seeds. They use a watched battle that hashes
 * its state after each record, so that runs can be compared step by step.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Server;
using Quorvel.Support;
using Quorvel.Tools.Battles;

namespace Quorvel.ToolsTests.Battles;

public class RandomBattleTests
{
    private const int BattleCount = 50;

    private static readonly string GameFolder = Path.Combine(new ServerOptions().ContentFolder, "master");

    /// <summary>The small catalogue has every function, the game's own what players will play with.</summary>
    public static TheoryData<string> Catalogues => [RecordedBattles.MasterFolder, GameFolder];

    [Theory]
    [MemberData(nameof(Catalogues))]
    public void A_battle_is_its_seed_its_decks_and_its_log(string masterFolder)
    {
        Catalogue.Load(masterFolder);
        for (var seed = 1; seed <= BattleCount; seed++)
        {
            // The variable is filled by the callback while the battle is being played, and is read
            // only afterwards.
            WatchedBattle? played = null;
            var file = RandomBattle.Play(seed, listener => played = new WatchedBattle(listener));
            var again = new WatchedBattle(new Spectator());
            file.Start(again);
            foreach (var record in file.Log)
            {
                // The records must be executed in their order after Start, because each builds on
                // the state left by those before it.
                again.ExecuteLog(record);
            }

            Assert.True(played!.IsEnd());
            // Compares length and order too, so the first differing entry points to the record
            // where the two runs part.
            Assert.Equal(played.States, again.States);
        }
    }

    [Theory]
    [MemberData(nameof(Catalogues))]
    public void A_clone_that_plays_on_leaves_its_source_alone(string masterFolder)
    {
        Catalogue.Load(masterFolder);
        for (var seed = 1; seed <= BattleCount; seed++)
        {
            var file = RandomBattle.Play(seed);
            var battle = new WatchedBattle(new Spectator());
            file.Start(battle);
            foreach (var record in file.Log)
            {
                battle.ExecuteLog(record);
                // Samples the battle when it holds 16, 32, 48 records and so on, as a clone after
                // each would be slow. Moments when a player still has a choice to make are left
                // out.
                if (battle.Records.Count % 16 == 0 && !battle.IsAsking)
                {
                    var before = battle.HashState();
                    PlayOn(battle.Clone(), seed);
                    Assert.Equal(before, battle.HashState());
                }
            }
        }
    }

    private static void PlayOn(BattleManager copy, int seed)
    {
        // The clone gets a player of its own as listener, so its events do not go to the spectator
        // of the source.
        var player = new RandomPlayer(new Xorshift(seed));
        copy.SetEventListener(player);
        copy.SimulateMode(true);
        // 40 moves are the most; a battle that ends sooner stops the loop.
        for (var move = 0; move < 40 && !copy.IsEnd(); move++)
        {
            player.Act(copy);
        }
    }

    private sealed class Spectator : BattleManager.EventListener;

    /// <summary>Keeps a hash of the whole state after every record.</summary>
    private sealed class WatchedBattle(BattleManager.EventListener listener) : RecordedBattle(listener)
    {
        public List<int> States { get; } = [];

        public bool IsAsking => player.Exists(p => p.GetSelectMode() != SELECT_NONE);

        public override void AddLog(JSONObject log)
        {
            // The base call comes first, so the record is already kept when the hash is taken.
            base.AddLog(log);
            States.Add(HashState());
        }

        public int HashState()
        {
            // HashCode is seeded anew in each process, so these values can be compared within a
            // run but not stored.
            var hash = new HashCode();
            hash.Add(GetTurnCount());
            hash.Add(GetCurrentPlayerId());
            // Drawing a number from a clone brings the state of the random generator into the hash
            // without moving this battle's own generator.
            hash.Add(base.Clone().Rand(int.MaxValue));
            foreach (var p in player)
            {
                hash.Add((p.life, p.putNum, p.extendSummon, p.GetSelectMode(), p.enchant.Count));
                foreach (var pile in (List<Card>[])[p.hand, p.field, p.stack, p.grave, p.ash, p.trash])
                {
                    // The count marks where a pile ends. Without it, a hand of A and B with an
                    // empty field would hash like a hand of A and a field of B.
                    hash.Add(pile.Count);
                    foreach (var card in pile)
                    {
                        hash.Add((card.gid, card.atk, card.def, card.canAttackCnt, card.enchant.Count));
                    }
                }
            }

            return hash.ToHashCode();
        }
    }
}
