/*
 * Checks how a boss counts down its actions, changes with its life bar and ends a turn in which it
 * can do nothing. Start seats the user at 0 and the boss at 1, and EndOrAct then moves the battle
 * on one step at a time. The QuestTable is the battle's listener and keeps the counter reports
 * that the tests read; xunit creates the class anew for each test, so the list starts empty.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;

namespace Quorvel.Game.Tests.Battle.Rules;

public sealed class BossTests
{
    private const int Monster = 101;

    private readonly QuestTable _table = new();

    public BossTests() => QuestTable.LoadCatalogue();

    [Theory]
    [InlineData(0, "3 3 2 1 0 -1 3 2")]
    [InlineData(1, "3 4 3 2 1 0 -1 3")]
    public void An_action_runs_when_both_sides_have_counted_it_down(int firstPlayer, string counts)
    {
        var (battle, boss) = Start(firstPlayer);
        // One step may report more than once, so the loop can overshoot and the check takes the
        // first eight. When the user begins, the counter goes 3, 2, 1, 0, -1 and starts at 3
        // again; when the boss begins, a 4 comes in between.
        while (_table.Counters.Count(counter => counter.Idx == 0) < 8)
        {
            EndOrAct(battle, boss);
        }

        Assert.Equal(counts, string.Join(' ', _table.Counters.Where(counter => counter.Idx == 0).Take(8).Select(counter => counter.Count)));
    }

    [Fact]
    public void A_life_bar_brings_its_own_numbers_and_actions()
    {
        var (battle, boss) = Start(0);
        while (battle.GetTurnCount() < 3)
        {
            EndOrAct(battle, boss);
        }

        Assert.Equal((25, "Sleeper"), (boss.GetAtk(), boss.GetName()));
        Assert.Equal("挑戦者に25ダメージ。", boss.FillIn("挑戦者に#atkダメージ。"));
        // From here on only the reports caused by the change of life bar are collected.
        _table.Counters.Clear();

        // Leaves the boss exactly 100 life; the new name, attack and actions are looked for only
        // after the turn has ended.
        battle.Damage([boss.gid], boss.life - 100, null);
        battle.EndTurn();

        Assert.True(boss.IsStateChanged());
        Assert.Equal((40, "Raging", 0), (boss.GetAtk(), boss.GetName(), boss.enchant.Count));
        Assert.Equal("40", boss.FillIn("#atk"));
        // The roar goes on counting where it was, and the third place has become free.
        Assert.Equal([(0, 3), (2, null)], _table.Counters);

        // Negative damage gives life back, yet the boss keeps its new state: a life bar once
        // passed does not return.
        battle.Damage([boss.gid], -80, null);
        boss.StartTurn();
        Assert.Equal("Raging", boss.GetName());
    }

    [Fact]
    public void A_monster_whose_creatures_may_attack_nobody_ends_its_turn()
    {
        var (battle, boss) = Start(1);
        // This guard of heroes is a hero too.
        var guard = battle.CreateCard(200014, 0, 0);
        guard.Enchant(new BattleManager.SkillEnchant(SkillData.Get(5)!, BattleManager.Enchant.INFINITE, null));
        battle.GetPlayer(0)!.field.Add(guard);
        boss.field.Add(battle.CreateCard(200031, 0, 0));

        // Has to come back by itself and pass the turn to seat 0; a boss that kept looking for a
        // target would never return.
        boss.ActionAll();

        Assert.Equal(0, battle.GetCurrentPlayerId());
    }

    /// <summary>
    /// Rule and seed are set before anyone enters, and the order of entry decides the seats. The
    /// fixed seed makes the counts in the tests repeatable.
    /// </summary>
    private (QuestBattleManager Battle, QuestBattleManager.Boss Boss) Start(int firstPlayer)
    {
        var battle = new QuestBattleManager(_table);
        battle.SetRule(new BattleManager.Rule { firstPlayerIdx = firstPlayer });
        battle.SetRandomSeed(1);
        battle.EntryPlayer(7, "", "", 0, 0, 0, 0, QuestTable.CreateDeck(), null);
        var boss = battle.EntryBoss(Monster, 1);
        battle.EndPreTurn(0);
        return (battle, boss);
    }

    /// <summary>
    /// Asks for the boss first, so a boss's turn is never ended from outside. Otherwise a running
    /// turn is ended, or the next one started.
    /// </summary>
    private static void EndOrAct(QuestBattleManager battle, QuestBattleManager.Boss boss)
    {
        if (battle.GetCurrentPlayer() == boss)
        {
            boss.Action();
        }
        else if (battle.IsDuringTurn())
        {
            battle.EndTurn();
        }
        else
        {
            battle.StartTurn();
        }
    }
}
