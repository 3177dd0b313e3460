using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Tools.Battles;

namespace Quorvel.Support;

/// <summary>
/// Plays quests by their rules alone, board and battles, without helper, items or Joker Time. One takes a few milliseconds, so
/// many of them tell how hard a quest is.
/// </summary>
/// <param name="slips">The share of the moves that are left to chance; the others are the adviser's.</param>
public sealed class QuestTrial(DeckData.Deck deck, double slips)
{
    private const int MostTurns = 300;

    private readonly Random _random = new(1);

    /// <summary>
    /// The shares of the trials that were cleared, and that were cleared without damage in the last battle or in any; and the
    /// life with which those who came so far met the boss.
    /// </summary>
    public sealed record Odds(double Cleared, double BossUnhurt, double Unhurt, double LifeAtBoss);

    public Odds Play(QuestData quest, int times)
    {
        var trials = Enumerable.Range(0, times).Select(_ => Play(quest)).ToList();
        var cleared = trials.FindAll(static battles => battles[^1].IsWon);
        return new(
            (double)cleared.Count / times,
            (double)cleared.Count(static battles => !battles[^1].IsHurt) / times,
            (double)cleared.Count(static battles => !battles.Exists(static battle => battle.IsHurt)) / times,
            trials.Select(static battles => battles[^1]).Where(static last => last.IsBoss).Select(static boss => boss.Life).DefaultIfEmpty().Average());
    }

    private List<Witness> Play(QuestData quest)
    {
        List<Witness> battles = [];
        QuestManager.NewSaveData(quest.id, deck.id, 0, null, static _ => { });
        while (!QuestManager.IsFinished())
        {
            QuestManager.StartRoulette(static (_, _, _) => { });
            if (QuestManager.InBattle())
            {
                battles.Add(new(QuestManager.GetLife(), QuestManager.GetBattleType() == QuestData.BATTLE_BOSS));
                var life = Fight(Begin(battles[^1]));
                QuestManager.FinishBattle(battles[^1].IsWon, life, false, static () => { });
            }
        }

        return battles;
    }

    /// <summary>Tells the life that is left.</summary>
    private int Fight(QuestBattleManager battle)
    {
        while (!battle.IsEnd() && battle.GetTurnCount() < MostTurns)
        {
            if (!battle.IsPreTurn() && battle.GetCurrentPlayer() is QuestBattleManager.Enemy enemy)
            {
                enemy.Action();
            }
            else if (_random.NextDouble() >= slips || !RandomMoves.Make(battle, _random))
            {
                Adviser.Make(battle);
            }
        }

        return battle.GetSelfPlayer()!.life;
    }

    private QuestBattleManager Begin(Witness witness)
    {
        var (battle, opponent) = (new QuestBattleManager(witness), QuestManager.GetBattleMonsterId());
        battle.SetRule(new() { firstPlayerIdx = QuestManager.IsPlayFirst() ? 0 : 1 });
        battle.SetRandomSeed(QuestManager.GetBattleSeed());
        battle.EntryPlayer(0, "", "", 0, 0, 0, QuestManager.GetLife(), deck, null);
        if (NpcData.Get(opponent) is null)
        {
            battle.EntryBoss(opponent, 0);
        }
        else
        {
            battle.EntryNpc(opponent, DuelSide.Parse($"npc_deck/npc_deck{opponent}@{opponent}").Deck!, 0);
        }

        battle.Ready();
        return battle;
    }

    private sealed class Witness(int life, bool isBoss) : QuestBattleManager.EventListener
    {
        /// <summary>The player's, before the battle.</summary>
        public int Life => life;

        public bool IsBoss => isBoss;

        public bool IsWon { get; private set; }

        public bool IsHurt { get; private set; }

        public void onGameResult(BattleManager.Player player) => IsWon = player is not QuestBattleManager.Enemy;

        public void onDamage(BattleManager.Player player, BattleManager.Card? card, int damage, bool isBreak, BattleManager.Player? attacker) =>
            IsHurt |= card is null && player is not QuestBattleManager.Enemy;

        public void onCounterChanged(BattleManager.Player player, int idx, QuestBattleManager.ActionCounter? counter) { }
    }
}
