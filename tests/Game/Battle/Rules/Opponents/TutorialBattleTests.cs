/*
 * Plays whole battles of a starter deck against opponent 1001 and checks how they end. The
 * constructor points the asset manager at the master folder and then loads the tables, from which
 * Play takes both decks; Dispose clears the folder again. Play seeds an engine, enters both sides
 * and lets the given QuestTable act until the battle is over. Pupil and Idler replace the moves of
 * QuestTable: the first follows the lessons and records its summon levels, the second only ends
 * its turns. The seeds run from 1 to 40, so a failing battle can be played again.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Server;

namespace Quorvel.Game.Tests.Battle.Rules;

/// <summary>The first battle as the game ships it: the starter decks against the opponent of the tutorial.</summary>
public sealed class TutorialBattleTests : IDisposable
{
    private const int Opponent = 1001;
    private const int BattleCount = 40;

    public TutorialBattleTests()
    {
        AssetManager.MasterFolder = Path.Combine(new ServerOptions().ContentFolder, "master");
        QuestTable.LoadTables();
        NpcDeckData.Load(Opponent, null);
    }

    public void Dispose() => AssetManager.MasterFolder = null;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_pupil_who_does_what_the_lessons_ask_wins(int character)
    {
        var battles = Enumerable.Range(1, BattleCount).Select(seed => Play(character, seed, new Pupil())).ToList();

        // A pair, three of a kind, and after the redraw the best hand of all.
        var taught = battles.Count(battle => battle.Table is Pupil { Lessons: [>= 1, >= 3, 10] });
        Assert.InRange(taught, BattleCount * 0.8, BattleCount);
        // With 40 battles the limits are 32 taught and 34 won. The winner is a gid, which is 0 for
        // the pupil although Play enters it with 7 as its first argument.
        Assert.InRange(battles.Count(battle => battle.Winner == 0), BattleCount * 0.85, BattleCount);
    }

    [Fact]
    public void A_pupil_who_ignores_the_lessons_comes_to_an_end_too()
    {
        for (var seed = 1; seed <= BattleCount; seed++)
        {
            Play(1, seed, new QuestTable());
            Play(2, seed, new Idler());
        }
    }

    private static (QuestTable Table, int Winner) Play(int character, int seed, QuestTable table)
    {
        DefaultDeckData.Load(character, null);
        var slots = Enumerable.Range(0, DefaultDeckData.Count());
        var deck = new DeckData.Deck { card = [.. slots.Select(slot => new Game.Master.Card(DefaultDeckData.GetCardAt(slot), 0))] };
        var battle = new TutorialBattleManager(table);
        battle.SetRandomSeed(seed);
        battle.EntryPlayer(7, "", "", 0, 0, 0, 0, deck, null);
        battle.EntryNpc(Opponent, NpcDeckData.Get(), 1);
        for (var moves = 0; !battle.IsEnd(); moves++)
        {
            // A battle that never ends fails here instead of hanging the run, once 2001 calls of
            // Act have not finished it.
            Assert.InRange(moves, 0, 2000);
            table.Act(battle);
        }

        return (table, battle.GetWinPlayer()!.gid);
    }

    private sealed class Idler : QuestTable
    {
        protected override void Move(QuestBattleManager battle, BattleManager.Player user) => battle.EndTurn();
    }

    /// <summary>Fights sensibly, breaks summoned cards with a seven, and summons on the turns of the lessons.</summary>
    private sealed class Pupil : QuestTable
    {
        private static readonly int[] _lessonTurns = [7, 9, 11];

        /// <summary>The level of the last summon in each of these turns.</summary>
        public int[] Lessons { get; } = new int[_lessonTurns.Length];

        // The redraw waits for its lesson.
        protected override bool Wants(BattleManager.Card card) => !card.IsRedraw() && !card.IsJoker();

        protected override void Move(QuestBattleManager battle, BattleManager.Player user)
        {
            // A full hand takes no new cards: nothing in a starter deck may fill it before the first lesson.
            Assert.True(battle.GetTurnCount() <= _lessonTurns[0] || Lessons[0] > 0, "No pair came for the first summon");
            var lesson = Array.IndexOf(_lessonTurns, battle.GetTurnCount());
            // Each call makes one move and the loop in Play comes back for the next. On the last
            // lesson turn the redraw goes before the summon, so that the summon picks from the new
            // hand.
            if (battle.GetTurnCount() == _lessonTurns[^1] && user.putNum > 0 && user.hand.Find(card => card.IsRedraw()) is { } redraw)
            {
                battle.Put(redraw.gid, true);
            }
            else if (user.hand.Find(card => card.IsSevenKill() && battle.IsPlayable(card.gid)) is { } kill)
            {
                battle.Put(kill.gid, true);
            }
            else if (lesson >= 0 && battle.CanSummon())
            {
                battle.Summon();
                // The hand is chosen only after Summon, and its level is read before the cards are
                // handed over as the answer.
                var hand = BestHand(battle, user);
                Lessons[lesson] = battle.GetSummonLv(hand);
                battle.SelectTargets(hand);
            }
            else
            {
                base.Move(battle, user);
            }
        }

        protected override int[] Choose(QuestBattleManager battle, BattleManager.Player user, BattleManager.Card? card, BattleManager.TargetMask mask)
        {
            var targets = user.GetAllTargetGids(card, mask, null);
            return battle.GetSelectMode() switch
            {
                BattleManager.SELECT_ATTACK => [targets.MaxBy(gid => Value(battle.GetCard(gid, true)))],
                _ when mask.GetCount() == BattleManager.TargetMask.INFINITE => [.. targets],
                _ => base.Choose(battle, user, card, mask),
            };

            // A target that the attacker can break outranks the others by 1000. For an attacker of
            // 300, a creature with 200 attack and 300 defence is worth 1200, one with 900 and 400
            // only 900. A gid without a card counts 0.
            int Value(BattleManager.Card? target) =>
                target is null ? 0 : target.GetAtk() + (target.GetDef() <= card!.GetAtk() ? 1000 : 0);
        }

        /// <summary>
        /// Tries every non-empty choice of cards, each bit of the number standing for a place in
        /// the hand. Three cards give the choices 1 to 7, and 5 (binary 101) takes the first and
        /// the third. The work doubles with every further card.
        /// </summary>
        private static int[] BestHand(QuestBattleManager battle, BattleManager.Player user) =>
            Enumerable.Range(1, (1 << user.hand.Count) - 1)
                .Select(choice => user.hand.Where((_, i) => (choice >> i & 1) != 0).Select(card => card.gid).ToArray())
                .MaxBy(hand => battle.GetSummonLv(hand))!;
    }
}
