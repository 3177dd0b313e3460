using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Quests.Rules;

/// <summary>
/// The quest in play. Every outcome is drawn and saved here before a screen shows it; the server hears only of the entry, of
/// items used and of the end.
/// </summary>
public static partial class QuestManager
{
    public const int BOX_NORMAL = 1;
    public const int BOX_GOLD = 2;
    public const int BOX_RAID = 3;

    public const int MAX_LIFE = BattleFigures.FullLife;

    // The quest in which the player meets the first joker.
    private const int JokerQuest = 10012;

    private static QuestSave localData = new();
    private static QuestData? questData;
    private static Xorshift? rand;

    private static QuestData Current => questData ?? throw new InvalidOperationException("No quest is in play.");

    private static BlockInfo CurrentBlock => GetMap().GetBlock(GetPos());

    public static int Rand(int max) => (rand ??= new()).Next(max);

    public static int GetId() => localData.Id;

    public static int GetDeckId() => localData.DeckId;

    public static bool IsTutorial() => questData?.IsTutorial() == true;

    public static QuestMap GetMap() => localData.Map;

    public static Vector2Int GetPos() => localData.Pos;

    public static Vector2Int GetPrevPos() => localData.PrevPos;

    /// <summary>The wheel of the next spin.</summary>
    public static int GetRouletteId() => localData.RouletteId;

    public static int GetLife() => localData.Life;

    public static int GetBox() => localData.Box;

    public static int GetGoldBox() => localData.GoldBox;

    public static int GetRaidBox() => localData.RaidBox;

    public static int GetItemCount() => localData.Items.Count - GetGoldBox() - GetRaidBox();

    public static int GetGold() => localData.Gold;

    public static int GetFriendID() => localData.FriendId;

    public static Card? GetFriendCard() => localData.FriendCard;

    /// <summary>The lecture is read in mid-battle, and after a restart that battle must be dealt as it was.</summary>
    public static bool IsEnableForceJoker() =>
        localData.ForceJoker || (GetId() == JokerQuest && !UserData.IsCompleteTutorial(TutorialData.ID_BATTLE_JOKER_TIME));

    /// <summary>The item whose use has not ended yet.</summary>
    public static int? ItemInUse => localData.ItemInUse?.Id;

    public static bool IsFinished() => localData.Finish != QuestSave.RUNNING;

    public static bool IsRetire() => localData.Finish == QuestSave.RETIRED;

    public static void SetPos(Vector2Int pos) => (localData.PrevPos, localData.Pos) = (localData.Pos, pos);

    public static void HealLife(int life) => localData.Life = Math.Min(localData.Life + life, MAX_LIFE);

    /// <summary>What a normal box holds is up to the server; the other kinds hold an item of the quest.</summary>
    public static void AddBox(int type, int count)
    {
        switch (type)
        {
            case BOX_NORMAL:
                localData.Box += count;
                break;
            case BOX_GOLD:
                localData.GoldBox += count;
                AddItem(Current.goldBox, count);
                break;
            case BOX_RAID:
                localData.RaidBox += count;
                AddItem(Current.raidBox, count);
                break;
        }
    }

    public static void AddItem(int id, int count)
    {
        if (id == 0)
        {
            GameLog.Warning($"AddItem itemId is 0 count={count}");
            return;
        }

        if (id == ItemIds.ID_GOLD)
        {
            localData.Gold += count;
        }

        localData.Items[id] = localData.Items.GetValueOrDefault(id) + count;
    }

    public static void Reset()
    {
        delaydWrite.Cancel();
        localData = new();
        questData = null;
        rand = null;
    }
}
