using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Quests.Rules;

public static partial class QuestManager
{
    public const int WRITER_DELAY = 100;

    private const string FileName = "quest";

    private static readonly DelayedWrite delaydWrite = new(Write, WRITER_DELAY);

    public delegate void OnCompleteNewSaveData(bool isError);

    public delegate void OnCompleteLoadLocalSave(bool loaded);

    /// <summary>Has the save written shortly after the last of a burst of changes.</summary>
    public static void Save() => delaydWrite.Arm();

    /// <summary>Removes the file for good: no write that was due brings it back.</summary>
    public static void DeleteSaveData()
    {
        delaydWrite.Cancel();
        UserData.DeleteLocalData(FileName);
    }

    /// <summary>Draws a board for a quest and puts the piece on its start.</summary>
    public static void NewSaveData(int id, int deckId, int friendId, Card? friendCard, OnCompleteNewSaveData callback)
    {
        if (QuestData.Get(id) is not { } quest)
        {
            callback(isError: true);
            return;
        }

        MobAppearData.Load(quest.mobListId, () => BoardData.Load(quest.boardParams.id, board =>
        {
            if (MakeMap(id, board) is not { } map || !map.Squares.Any())
            {
                callback(isError: true);
                return;
            }

            questData = quest;
            localData = new()
            {
                Id = id,
                DeckId = deckId,
                FriendId = friendId,
                FriendCard = friendCard is null ? null : new(friendCard.GetId(), friendCard.evoLv),
                Map = map,
                Life = MAX_LIFE,
                RouletteId = quest.rltId,
                NoDamage = true,
            };
            SetPos(map.GetStartPos());
            Save();
            callback(isError: false);
        }));
    }

    /// <summary>
    /// Takes up the quest of an earlier run. After a failure no quest is in play; only a file that may open another time throws.
    /// </summary>
    public static void LoadLocalSave(OnCompleteLoadLocalSave callback)
    {
        var text = UserData.FindLocalDataText(FileName);
        try
        {
            localData = QuestSave.FromJson(JSONObject.Parse(text ?? "") ?? throw new FormatException("There is no quest save."));
            localData.Verify();
            if (UserData.GetOpenQuestId() is not 0 and var open && open != GetId())
            {
                throw new FormatException($"The save is of quest {GetId()}, but quest {open} is open.");
            }
        }
        catch (Exception failure)
        {
            (localData, questData) = (new(), null);
            GameLog.Warning($"Error LoadLocalSave {failure}");
            callback(loaded: false);
            return;
        }

        questData = QuestData.Get(GetId());
        MobAppearData.Load(Current.mobListId, () => callback(loaded: true));
    }

    /// <summary>Begins the open quest anew on another board; the server need not know.</summary>
    public static void RetryQuest()
    {
        DeleteSaveData();
        NewSaveData(GetId(), GetDeckId(), GetFriendID(), GetFriendCard(), static _ => { });
    }

    private static void Write()
    {
        if (App.IsQuitting)
        {
            // There is no later: another write is waited for.
            SaveData.WaitForWriter();
        }

        try
        {
            UserData.AsyncSaveLocalData(FileName, localData.ToJson());
        }
        catch (InvalidOperationException busy)
        {
            GameLog.Info($"QuestManager Save {busy.Message}");
            Save();
        }
    }
}
