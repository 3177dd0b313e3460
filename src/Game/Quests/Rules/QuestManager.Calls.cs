/*
 * Carries a quest through its calls to the server: entry, use of an item, and exit or retirement.
 * Entry draws a board and writes the save before it posts, and the later calls work on that same
 * save, localData. ExitQuest and RetireQuest both end in Close, which reports the outcome, books
 * the progress and deletes the save. Errors are sorted by ApiRequest.IsUnsettled: after a settled
 * one the prepared state is taken back, after an unsettled one it stays.
 */
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Quests.Rules;

public static partial class QuestManager
{
    /// <summary>
    /// The place in this list becomes the number in the event names, so reordering it would change
    /// what is tracked.
    /// </summary>
    private static readonly string[] Difficulties = ["カンタン", "ムズイ", "ゲキムズ", "超ヤバ", "Gヤバ"];

    public delegate void OnCompleteExitQuest(
        bool isWin, List<Item> getItems, List<Item> getChance, List<Item> getDeck, int getExp, int getGold);

    public delegate void OnCompleteUseItem(int moveStep);

    /// <summary>
    /// Quest data is loaded first because the tutorial quest is looked up in it. If the group or
    /// its top quest is missing, id 0 goes on to EnterQuest.
    /// </summary>
    public static void EnterTutorial(Action callback) => UserQuestData.Load(() => EnterQuest(
        UserQuestData.Get(QuestGroupData.ID_TUTORIAL)?.GetTopQuest(ticket: false)?.GetId() ?? 0, TutorialQuest.Deck, callback, static _ => false));

    public static void EnterQuest(int id, int deckId, Action callback, ApiRequest.OnError onError) =>
        EnterQuest(id, deckId, 0, null, callback, onError, ticket: false);

    /// <summary>Makes the save first and tells the server then. Of a random group any quest may be the one played.</summary>
    public static void EnterQuest(
        int id, int deckId, int friendId, Card? friendCard, Action callback, ApiRequest.OnError onError, bool ticket)
    {
        // The quest asked for is kept beside the drawn one, since its item is what a ticket entry
        // costs. An unknown id goes on unchanged, so that NewSaveData reports the error.
        var asked = QuestData.Get(id);
        NewSaveData(asked is null ? id : PickQuest(asked).id, deckId, friendId, friendCard, isError =>
        {
            // Without a board the server is never called, so nothing has been paid.
            if (isError)
            {
                var error = new JSONClass { ["code"] = -1, ["message"] = "マップの生成に失敗しました" };
                ApiRequest.ShowErrorDialog(error, static () => SceneBase.StartNewScene("Title"));
                return;
            }

            // Whenever the game ends, a quest that has been paid for has its file.
            delaydWrite.Flush();
            ApiRequest.Post(ApiPath.QuestEnter, EntryBody(ticket), _ =>
            {
                if (ticket && asked?.needItem is { } needItem)
                {
                    UserItemData.Remove(needItem);
                }

                UserData.ClearCache();
                callback();
            }, error =>
            {
                // An unsettled error leaves open whether the entry was booked, so the save stays.
                // Only a settled one removes it.
                if (!ApiRequest.IsUnsettled(error))
                {
                    DeleteSaveData();
                }

                return onError(error);
            });
        });
    }

    /// <summary>
    /// Has the server book the use of an item, which then acts. The call is in the save before it goes out: a board that comes back
    /// without having heard the answer uses the same item again, which counts once.
    /// </summary>
    public static void UseItem(int id, int count, OnCompleteUseItem callback)
    {
        // A pair left by an unanswered try is kept, so the repeated call carries the same nonce;
        // only without one is a new nonce made.
        var (_, nonce) = localData.ItemInUse ??= (id, ApiRequest.GenerateNonce(0));
        Save();
        // Save only arms a delayed write; the flush puts the nonce on disk before the call goes
        // out.
        delaydWrite.Flush();
        ApiRequest.PostOnce(ApiPath.QuestItemUse, new JSONClass { ["id"] = id }, nonce, _ =>
        {
            localData.ItemInUse = null;
            UserItemData.Remove(id, count);
            // What was loaded since a first try may lack the item already.
            UserItemData.ClearCache();
            var effect = UseItemData.Get(id);
            if (effect?.func == UseItemData.FUNC_HEAL)
            {
                HealLife(effect.args[0]);
            }

            // Counts the squares really walked: an item for 3 steps that meets a fort on the
            // second gives 2. Items that do not move the piece give 0.
            var moveStep = effect?.func == UseItemData.FUNC_GO ? MovePlayer(effect.args[0]) : 0;
            Save();
            callback(moveStep);
        }, static error =>
        {
            if (!ApiRequest.IsUnsettled(error))
            {
                // The use was turned down for good, so the next try starts with a fresh nonce.
                localData.ItemInUse = null;
                Save();
            }

            return false;
        });
    }

    /// <summary>
    /// Reports a finished quest and collects its rewards. The callback runs before experience, gold and progress are booked; a
    /// screen that it opens loads in a later frame and finds them.
    /// </summary>
    public static void ExitQuest(OnCompleteExitQuest callback)
    {
        var completed = localData.Finish == QuestSave.CLEARED;
        var body = new JSONClass
        {
            ["completed"] = completed,
            ["count_reward"] = GetBox(),
            ["item_get"] = localData.ItemsToJson(),
        };
        // Each step waits for the one before: mission progress, then options, then the exit
        // itself.
        UserMissionProgress.SendMissionProgress(() => UserOptionData.Save(() => ApiRequest.Post(ApiPath.QuestExit, body, response =>
        {
            var ret = response["ret"];
            var (exp, gold) = (ret["experience"].AsInt, ret["gold"].AsInt);
            // Collect books the items here, so they are already the player's when the callback
            // runs.
            var (items, chance, deck) = (Collect(ret["items"]), Collect(ret["cardbonus"]), Collect(ret["deckbonus"]));
            callback(completed, items, chance, deck, exp, gold);
            UserData.AddExp(exp);
            UserData.AddGold(gold);
            Close();
        })));
    }

    /// <summary>Gives the open quest up, also one whose save could not be read.</summary>
    public static void RetireQuest(Action callback)
    {
        // After a failed load questData is null and localData is blank; saving then would put the
        // blank state into the file.
        if (questData is not null)
        {
            localData.Finish = QuestSave.RETIRED;
            Save();
        }

        // Mission progress made in a quest given up is dropped, whereas ExitQuest sends it.
        UserMissionProgress.ClearAllProgress();
        ApiRequest.Post(ApiPath.QuestExit, null, _ =>
        {
            Close();
            UserOptionData.Save(callback);
        });
    }

    public static SceneBase.Intent MakeResultIntent(
        List<Item> getItems, List<Item> getChance, List<Item> getDeck, int getExp, int getGold, int buddyID) => new SceneBase.Intent()
        .Set("questId", GetId())
        .Set("getItems", getItems)
        .Set("getChanceItems", getChance)
        .Set("getDeckItems", getDeck)
        .Set("getExp", getExp)
        .Set("getGold", getGold)
        .Set("deckId", GetDeckId())
        .Set("buddyId", buddyID);

    /// <summary>
    /// Tracks up to two events: a won event quest of the second difficulty sends QUEST_EVENT_2 with
    /// "win", and QUEST_WIN with its id. A state other than the three outcomes sends no second
    /// event, and a group type without a name no first.
    /// </summary>
    public static void SendFinishEvent(QuestData? questData, int state)
    {
        if (questData is null)
        {
            return;
        }

        var outcome = state switch { QuestSave.CLEARED => "win", QuestSave.LOST => "lose", QuestSave.RETIRED => "retire", _ => "" };
        if (GroupEvent(questData) is { } name)
        {
            PlatformServices.Analytics.Track(name, ("value", outcome));
        }

        if (outcome != "")
        {
            PlatformServices.Analytics.Track("QUEST_" + outcome.ToUpperInvariant(), ("value", $"{questData.id}"));
        }
    }

    private static string? GroupEvent(QuestData quest)
    {
        // IndexOf gives -1 for a name not in the list, which becomes 0; the third name has index 2
        // and becomes 3.
        var difficulty = Array.IndexOf(Difficulties, quest.name) + 1;
        return quest.GetGroupType() switch
        {
            QuestGroupData.TYPE_NORMAL => "QUEST_NORMAL",
            QuestGroupData.TYPE_DOW => $"QUEST_DOW_{difficulty}",
            QuestGroupData.TYPE_EVENT => $"QUEST_EVENT_{difficulty}",
            QuestGroupData.TYPE_GUERRILLA => $"QUEST_GUERRILLA_{difficulty}",
            QuestGroupData.TYPE_RIVAL => $"QUEST_RIVAL_{difficulty}",
            _ => null,
        };
    }

    private static QuestData PickQuest(QuestData asked)
    {
        // An ordinary quest forms a list of one, which the shuffle cannot change. A random group
        // needs at least one row, or taking the first fails.
        var members = asked.IsRandomQuest() ? QuestData.GetFromRandomGroup(asked.randomGroupId) : [asked];
        Util.Shuffle(members);
        return members[0];
    }

    /// <summary>
    /// Reads the ids from the new save, so it must run after NewSaveData; the id sent is that of
    /// the drawn quest. Friend and item are left out when not used.
    /// </summary>
    private static JSONClass EntryBody(bool ticket)
    {
        var body = new JSONClass { ["id"] = GetId(), ["deck_id"] = GetDeckId() };
        if (GetFriendID() != 0)
        {
            body["player_id"] = GetFriendID();
        }

        if (ticket)
        {
            body["use_item"] = true;
        }

        return body;
    }

    private static List<Item> Collect(JSONObject rewards)
    {
        List<Item> items = [.. rewards.Items()];
        items.ForEach(UserItemData.Add);
        return items;
    }

    /// <summary>The server knows that the quest is over.</summary>
    private static void Close()
    {
        // A lost or retired quest is passed on as not cleared. Deleting the save also cancels a
        // write still due, such as the one RetireQuest has armed.
        SendFinishEvent(questData, localData.Finish);
        UserQuestData.CompleteQuest(GetId(), localData.Finish == QuestSave.CLEARED);
        DeleteSaveData();
        BuddyDataList.ClearCache();
    }
}
