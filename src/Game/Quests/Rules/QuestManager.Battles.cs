using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Quests.Rules;

public static partial class QuestManager
{
    /// <summary>Keeps the records of a quest battle in the save, from which the battle comes back after a restart.</summary>
    public static QuestBattleManager.IBattleLogs BattleLogs => new SavedBattleLogs();

    public static bool InBattle() => localData.BattleId != 0;

    public static int GetBattleMonsterId() => localData.BattleId;

    public static int GetBattleSeed() => localData.BattleSeed;

    public static bool IsPlayFirst() => IsTutorial() || localData.PlayFirst;

    public static int GetBattleType() => localData.BattleType;

    public static IReadOnlyList<JSONObject> GetBattleLogs() => localData.BattleLogs;

    public static void AddBattleLog(JSONObject log)
    {
        if (questData is not null)
        {
            localData.BattleLogs.Add(log);
            Save();
        }
    }

    /// <summary>
    /// The nonce under which a continue of the battle is being bought. It is written before the call goes out: a battle that comes back
    /// without having heard the answer makes the same call again, which is paid once.
    /// </summary>
    public static string? ContinueNonce
    {
        get => localData.ContinueNonce;
        set
        {
            localData.ContinueNonce = value;
            if (questData is not null)
            {
                Save();
                delaydWrite.Flush();
            }
        }
    }

    /// <summary>Notes that a battle is due, and draws all that is left to chance in it.</summary>
    public static void EnterBattle(int id)
    {
        localData.BattleId = id;
        localData.BattleSeed = Rand(int.MaxValue);
        localData.PlayFirst = Rand(2) == 1;
        localData.ForceJoker = IsEnableForceJoker();
    }

    public static void FinishBattle(bool isWin, int life, bool isNoDamage, Action callback)
    {
        // Effects can heal beyond the limit, but only within the battle.
        localData.Life = Math.Min(life, MAX_LIFE);
        ScoreBattle(isWin);
        (localData.BattleId, localData.ForceJoker) = (0, false);
        localData.BattleLogs.Clear();
        localData.ContinueNonce = null;
        localData.NoDamage &= isNoDamage;
        if (isWin)
        {
            UserMissionProgress.ForwardMission(
                MissionEvent.FUNC_QUEST_BATTLE_CLEAR, GetId(), UserMissionProgress.QuestBattleType(GetBattleType()));
        }

        if (localData is { Finish: QuestSave.CLEARED, NoDamage: true })
        {
            UserMissionProgress.ForwardMission(MissionEvent.FUNC_QUEST_NODAMAGE, GetId());
        }

        Save();
        callback();
    }

    /// <summary>The square under the piece decides what a battle means, whatever began it.</summary>
    private static void ScoreBattle(bool isWin)
    {
        if (CurrentBlock.id == BoardData.TYPE_RAID)
        {
            if (isWin)
            {
                AddBox(BOX_RAID, 1);
            }

            HealLife(MAX_LIFE);
        }
        else if (!isWin)
        {
            localData.Finish = QuestSave.LOST;
        }
        else if (CurrentBlock.id == BoardData.TYPE_BOSS)
        {
            localData.Finish = QuestSave.CLEARED;
        }
        else
        {
            AddBox(BOX_NORMAL, 1);
        }
    }

    private sealed class SavedBattleLogs : QuestBattleManager.IBattleLogs
    {
        IReadOnlyList<JSONObject> QuestBattleManager.IBattleLogs.GetBattleLogs() => GetBattleLogs();

        void QuestBattleManager.IBattleLogs.AddBattleLog(JSONObject log) => AddBattleLog(log);
    }
}
