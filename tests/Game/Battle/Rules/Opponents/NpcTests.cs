/*
 * Checks what a computer opponent does with its turn: which cards it summons with, how its steps
 * are spaced over time, and which cards it leaves alone. Start seats the user at 0 and the
 * opponent at 1 and gives the opponent the first turn. Two tests call Npc.Action directly and so
 * need no clock; the one about timing goes through EnemyAction and the frame loop, and therefore
 * has to build a scene and reset the global state afterwards.
 */
using Quorvel.Engine;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Battle.Rules;

public sealed class NpcTests
{
    private const int Plain = 1;
    private const int Master = 2;
    private const int Rival = 3;

    public NpcTests() => QuestTable.LoadCatalogue();

    /// <summary>
    /// By the numbering in QuestTable.CardAt the first hand is 7, 3, 7, 9, of which only the pair
    /// is used. The second is three sevens and two threes, a full house that takes all five. In the
    /// third, 500001 joins the pair and the 3 stays behind.
    /// </summary>
    [Theory]
    [InlineData("500007 200031 500008 400091", "500007 500008")]
    [InlineData("500007 200031 500008 200032 500009", "500007 200031 500008 200032 500009")]
    [InlineData("500007 200031 500008 500001", "500007 500008 500001")]
    public void An_opponent_summons_with_the_cards_of_its_best_hand_alone(string hand, string used)
    {
        var listener = new SummonListener();
        var (battle, npc) = Start(Rival, listener);
        npc.hand = [.. hand.Split(' ').Select(id => battle.CreateCard(int.Parse(id), 0, 0))];

        // Stops at the first summon, or when the turn passes without one; then Used is empty and
        // the comparison fails instead of the loop running on.
        while (listener.Used.Count == 0 && battle.GetCurrentPlayer() == npc)
        {
            npc.Action();
        }

        Assert.Equal(used.Split(' ').Order(), listener.Used.Order());
    }

    [Fact]
    public void Steps_come_half_a_second_apart_and_only_while_the_turn_lasts()
    {
        // Steps that wait for time need a Runnable in a scene, and it is given one frame before
        // the battle starts.
        Scenes.AddEmpty("modules");
        new SceneObject("Runnable").Add<Runnable>();
        FrameLoop.Step(0.1f);
        try
        {
            var (battle, _) = Start(Plain, new QuestTable());
            var frames = 0;
            // EnemyAction is called on every frame of 0.1 seconds, but a step comes only every
            // half second: three steps take 15 frames, the lower bound below. The limit of 200
            // makes a stuck opponent fail rather than hang.
            for (; frames < 200 && battle.GetCurrentPlayerId() == 1; frames++)
            {
                battle.EnemyAction();
                FrameLoop.Step(0.1f);
            }
            // It chooses a creature, puts it and looks at what is left before it ends the turn.
            Assert.InRange(frames, 15, 100);

            battle.StartTurn();
            battle.EndTurn();
            // Sets the opponent's next step going and ends the battle before it is due. The
            // one-second frame then passes that moment, and the step must not disturb the ended
            // battle.
            battle.EnemyAction();
            battle.Surrender(0);
            FrameLoop.Step(1);
            Assert.True(battle.IsEnd());
        }
        finally
        {
            // Scene, Runnable and clock are global, so they are cleared even when an assertion
            // fails, or later tests would meet them.
            EngineState.Reset();
            GameState.Reset();
        }
    }

    /// <summary>A redraw with nothing to throw away, and a spell that costs the last 10 of its life.</summary>
    [Theory]
    [InlineData(Master, CardCodes.REDRAW)]
    [InlineData(Rival, 400042)]
    public void A_card_that_would_do_it_harm_stays_in_the_hand_and_does_not_hold_the_turn_up(int opponent, int card)
    {
        var (battle, npc) = Start(opponent, new SummonListener());
        var user = battle.GetPlayer(0)!;
        user.field = [battle.CreateCard(user.summon[0], 0)];
        npc.hand = [battle.CreateCard(card, 0, 0)];
        npc.life = 10;
        npc.StartTurn();

        // The opponent has to pass the turn within 20 steps although its card is never played; the
        // limit of 100 only keeps a failure from looping for ever.
        var steps = 0;
        for (; steps < 100 && battle.GetCurrentPlayer() == npc; steps++)
        {
            npc.Action();
        }

        Assert.InRange(steps, 1, 20);
        Assert.Equal((card, 10), (npc.hand[0].GetId(), npc.life));
    }

    /// <summary>
    /// With firstPlayerIdx 1 the opponent is to move as soon as the user ends the preparation, so
    /// the tests can call it at once.
    /// </summary>
    private static (QuestBattleManager Battle, QuestBattleManager.Npc Npc) Start(int opponent, QuestBattleManager.EventListener listener)
    {
        var battle = new QuestBattleManager(listener);
        battle.SetRule(new BattleManager.Rule { firstPlayerIdx = 1, enablePlayFirstPut = true });
        battle.SetRandomSeed(1);
        battle.EntryPlayer(7, "", "", 0, 0, 0, 0, QuestTable.CreateDeck(), null);
        var npc = battle.EntryNpc(opponent, QuestTable.CreateDeck(), 1);
        battle.EndPreTurn(0);
        return (battle, npc);
    }

    private sealed class SummonListener : QuestBattleManager.EventListener
    {
        public List<string> Used { get; } = [];

        /// <summary>
        /// Notes the cards spent on the summon, not the creature that comes of it.
        /// </summary>
        public void onSummon(BattleManager.Player player, BattleManager.Card card, int handLv, List<BattleManager.Card> hands) =>
            Used.AddRange(hands.Select(hand => $"{hand.GetId()}"));

        public void onCounterChanged(BattleManager.Player player, int idx, QuestBattleManager.ActionCounter? counter) { }
    }
}
