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

    /// <summary>Tells whether the quest was cleared.</summary>
    public bool Play(QuestData quest)
    {
        var isWon = false;
        QuestManager.NewSaveData(quest.id, deck.id, 0, null, static _ => { });
        while (!QuestManager.IsFinished())
        {
            QuestManager.StartRoulette(static (_, _, _) => { });
            if (QuestManager.InBattle())
            {
                var battle = Fight();
                isWon = battle.IsEnd() && battle.IsSelf(battle.GetWinPlayer()!);
                QuestManager.FinishBattle(isWon, battle.GetSelfPlayer()!.life, false, static () => { });
            }
        }

        return isWon;
    }

    private QuestBattleManager Fight()
    {
        var battle = Begin();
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

        return battle;
    }

    private QuestBattleManager Begin()
    {
        var (battle, opponent) = (new QuestBattleManager(new Nobody()), QuestManager.GetBattleMonsterId());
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

    private sealed class Nobody : QuestBattleManager.EventListener
    {
        public void onCounterChanged(BattleManager.Player player, int idx, QuestBattleManager.ActionCounter? counter) { }
    }
}
