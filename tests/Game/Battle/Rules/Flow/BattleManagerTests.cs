/*
 * Checks single rules of the battle engine without a screen or a computer opponent. A test builds
 * its own TestBattle from lists of effects written as JSON members, lays cards into the piles with
 * Give, and casts a list by its number, counted from one. Where an effect needs a choice, the
 * engine stops in a select mode until SelectTargets or CancelSelect answers it. The outcome is
 * read from life, piles and Winners, the list of results reported so far.
 */
using Quorvel.Game.Battle.Rules;

namespace Quorvel.Game.Tests.Battle.Rules;

public sealed class BattleManagerTests
{
    /// <summary>
    /// 300 is more than the 200 life a player has, and the test expects 0 rather than -100: life
    /// does not fall below zero.
    /// </summary>
    private const string HurtEveryone = """ "field": 65, "func": 4, "args": "300" """;

    /// <summary>
    /// The first effect opens Joker Time, the second asks for a target to hurt by 10. Two tests
    /// share the list: one answers both questions, the other cancels the first.
    /// </summary>
    private static readonly string[] JokerTimeThenHurt =
        [""" "field": 2, "cid": "500002", "count": 1, "func": 1, "args": "0,0,1", "cont": "1" """, """ "field": 512, "count": 1, "func": 4, "args": "10" """];

    [Fact]
    public void An_effect_that_fells_both_players_has_one_winner()
    {
        using var battle = new TestBattle([HurtEveryone]);

        battle.Cast(1);

        Assert.Equal((0, 0), (battle.Self.life, battle.Enemy.life));
        // Comparing the whole list also catches a second report, which would make it longer.
        Assert.Equal([1], battle.Winners);
    }

    [Fact]
    public void The_first_result_stands_once_also_where_only_a_server_ends_the_battle()
    {
        using var battle = new TestBattle(static listener => new WaitingForServer(listener), new() { enablePreTurn = false });
        var attackers = battle.Give(battle.Self.field, "Martyr", "3♠");

        // Nothing here asks whether the battle is over, so both attacks are carried out in full.
        // The later one may bring the other player to 0 but must not add a second winner.
        attackers.ForEach(card => battle.Engine.AttackEffect(battle.Self, card, [battle.Enemy.gid]));

        Assert.Equal((0, 0), (battle.Self.life, battle.Enemy.life));
        Assert.Equal([1], battle.Winners);
    }

    [Fact]
    public void A_hand_card_counts_once_however_often_it_is_chosen()
    {
        using var battle = new TestBattle();
        battle.Self.putNum = 1;
        var hand = battle.Give(battle.Self.hand, "7♠", "7♥", "9♦");

        battle.Engine.Summon();
        // The same 7 named twice is one card, and one card makes no hand: nothing is summoned and
        // the card stays where it was.
        battle.Engine.SelectTargets([hand[0].gid, hand[0].gid]);
        Assert.Empty(battle.Self.field);

        battle.Engine.Summon();
        // The unknown 9999 is passed over and 7♥ counts once, so the summoned creature has the
        // number 7 + 7 = 14; counted twice, 7♥ would make it 21. The 9♦ was not chosen and stays
        // in the hand.
        battle.Engine.SelectTargets([hand[0].gid, 9999, hand[1].gid, hand[1].gid]);
        Assert.Equal([hand[2]], battle.Self.hand);
        Assert.Equal(14, Assert.Single(battle.Self.field).GetNumber());
    }

    [Theory]
    [InlineData(""" "field": 32768, "count": 1, "func": 6 """)]
    [InlineData(""" "field": 32768, "count": 1, "func": 1 """)]
    public void A_card_that_an_effect_moves_lies_in_one_pile(string move)
    {
        // Both lists end with the same move, applied once to a card of the own field and once to
        // one that began on the enemy's.
        using var battle = new TestBattle(
            [""" "field": 8, "count": 0, "func": 22, "cont": "2" """, move],
            [""" "field": 512, "count": 0, "func": 8, "cont": "2" """, move]);
        var token = battle.Give(battle.Self.field, "3♠")[0];
        var captive = battle.Give(battle.Enemy.field, "5♠")[0];

        battle.Cast(1);
        battle.Cast(2);

        foreach (var card in new[] { token, captive })
        {
            // Hand and field are joined because one of the two moves may end in either; the card
            // has to occur exactly once in both together, so a copy left behind in the other pile
            // fails.
            Assert.Single(battle.Self.hand.Concat(battle.Self.field), card);
            Assert.DoesNotContain(card, battle.Self.trash.Concat(battle.Enemy.field));
        }
    }

    [Fact]
    public void A_lent_skill_is_carried_out_although_it_breaks_its_bearer()
    {
        using var battle = new TestBattle([$""" "field": 8, "count": 1, "func": 17, "args": "{TestBattle.Revenge},-1" """]);
        var bearer = battle.Give(battle.Self.field, "3♠")[0];
        battle.Cast(1);
        // The effect asks for one card, and the skill is lent only when this answer names the
        // bearer.
        battle.Engine.SelectTargets([bearer.gid]);

        battle.Engine.AttackEffect(battle.Self, bearer, [battle.Enemy.gid]);

        Assert.Empty(battle.Self.field);
        // 200 less 50 leaves 150. The full sum is reached although the bearer has left the field,
        // so breaking it does not cut the lent skill short.
        Assert.Equal(200 - 20 - 10 - 20, battle.Enemy.life);
    }

    [Fact]
    public void A_choice_that_comes_up_during_Joker_Time_follows_it()
    {
        using var battle = new TestBattle(JokerTimeThenHurt);
        battle.Self.stack.AddRange(battle.Give([], "JokerTime"));
        var targets = battle.Give(battle.Enemy.field, "3♠", "5♠");

        battle.Cast(1);
        Assert.Equal(BattleManager.SELECT_JOKER_TIME, battle.Engine.GetSelectMode());
        // Answers Joker Time first. Only then does the spell's own question come up, which is why
        // the select mode is looked at before and after.
        battle.Engine.SelectTargets([2]);
        Assert.Equal(BattleManager.SELECT_SPELL, battle.Engine.GetSelectMode());
        battle.Engine.SelectTargets([targets[1].gid]);

        // Both creatures start with 30 defence, and only the chosen second one loses 10.
        Assert.Equal((30, 20), (targets[0].GetDef(), targets[1].GetDef()));
        Assert.Equal(2, battle.Self.GetStackCount(BattleManager.Player.STACK_JOKER) - 1);
    }

    [Fact]
    public void Cancelling_Joker_Time_completes_the_choice_that_waited_for_it()
    {
        using var battle = new TestBattle(JokerTimeThenHurt);
        battle.Self.stack.AddRange(battle.Give([], "JokerTime"));
        var targets = battle.Give(battle.Enemy.field, "3♠", "5♠");

        battle.Cast(1);
        // One cancel has to settle both questions. The damage still falls, 30 + 30 - 10 = 50, and
        // the sum leaves open which of the two creatures was hit.
        battle.Engine.CancelSelect();

        Assert.Equal((BattleManager.SELECT_NONE, 50), (battle.Engine.GetSelectMode(), targets.Sum(static card => card.GetDef())));
    }

    [Theory]
    [InlineData("""{"pid": 0, "act": "attack", "gid": 5}""", true)]
    [InlineData("""{"pid": 1, "act": "attack", "gid": 5}""", false)]
    [InlineData("""{"act": "attack", "gid": 5}""", false)]
    [InlineData("""{"pid": 1, "act": "put", "gid": 5}""", false)]
    [InlineData("""{"pid": 1, "act": "surrender"}""", true)]
    public void A_record_may_act_for_its_own_seat_only(string record, bool isAllowed)
    {
        using var battle = new TestBattle();
        var log = JSONObject.Parse(record)!;

        // A record without pid is asked about for seat 0 and still refused, so a missing seat is
        // not taken for the first one. Attacking with gid 5 is allowed to seat 0 and refused to
        // seat 1, so the owner of the card counts as well as the seat named. No record may act for
        // a seat 2.
        Assert.Equal(isAllowed, battle.Engine.IsActionOf(log, log["pid"] == null ? 0 : log["pid"].AsInt));
        Assert.False(battle.Engine.IsActionOf(log, 2));
    }

    [Fact]
    public void Records_that_make_no_sense_change_nothing()
    {
        using var battle = new TestBattle();
        var records = battle.Engine.GetLogCount();

        // An unknown act, no act, a seat beyond the two and a negative seat. An exception would
        // fail the test just as a new log entry does.
        foreach (var record in new[] { """{"act": "dance"}""", """{"pid": 0}""", """{"pid": 7, "act": "put"}""", """{"pid": -1, "act": "stamp"}""" })
        {
            battle.Engine.ExecuteLog(JSONObject.Parse(record)!);
        }

        Assert.Equal(records, battle.Engine.GetLogCount());
    }

    [Fact]
    public void A_buff_preview_leaves_the_card_alone()
    {
        using var battle = new TestBattle();
        var target = battle.Give(battle.Self.field, "7♠")[0];
        var hand = battle.Give(battle.Self.hand, "7♥", "7♦", "9♦").ConvertAll(card => card.gid);

        // The two sevens raise the attack from 20 to 60 in the preview; with the 9 among them
        // there is no valid hand and the answer is null. The card's own attack is read last, after
        // both previews.
        Assert.Equal(60, battle.Engine.GetPokerBuffPreview(target.gid, hand[..2])!.GetAtk());
        Assert.Null(battle.Engine.GetPokerBuffPreview(target.gid, hand));
        Assert.Equal(20, target.GetAtk());
    }

    [Fact]
    public void A_turn_has_ninety_nine_seconds()
    {
        using var battle = new TestBattle(new BattleManager.Rule { enablePreTurn = false });
        var engine = battle.Engine;

        // Times are in milliseconds: 41,500 have passed, so the turn time is 41 whole seconds and
        // 99,000 - 41,500 = 57,500 remain. After 1,000 seconds the remainder stops at 0, while a
        // battle with the default rule and no start time answers -1.
        engine.SetTurnStartTime(1_000_000);
        engine.SetCurrentTime(1_041_500);
        Assert.Equal((41, 57_500), (engine.GetTurnTime(), engine.GetTurnRemTime()));
        engine.SetCurrentTime(2_000_000);
        Assert.Equal(0, engine.GetTurnRemTime());

        using var untimed = new TestBattle();
        Assert.Equal(-1, untimed.Engine.GetTurnRemTime());
    }

    [Fact]
    public void A_beaten_player_may_go_on_as_often_as_the_rule_says()
    {
        using var battle = new TestBattle(
            new BattleManager.Rule { enablePreTurn = false, continueCount = 1 },
            [""" "field": 1, "count": 1, "func": 4, "args": "300" """]);
        battle.Give(battle.Enemy.field, "3♠");

        battle.Cast(1);
        // Uses up the one continue the rule grants: the life is back at 200 and the enemy's field
        // is cleared. The same call after the second defeat changes nothing, and the battle stays
        // ended.
        battle.Engine.Continue(0);
        Assert.False(battle.Engine.IsEnd());
        Assert.Equal((200, 0), (battle.Self.life, battle.Enemy.field.Count));

        battle.Cast(1);
        battle.Engine.Continue(0);
        Assert.True(battle.Engine.IsEnd());
    }

    /// <summary>
    /// Hands the result to the listener without calling the base method, so what the engine itself
    /// does at the end is left out.
    /// </summary>
    private sealed class WaitingForServer(BattleManager.EventListener listener) : BattleManager(listener)
    {
        public override void DispatchGameResult(Player player) => Listener.onGameResult(player);
    }
}
