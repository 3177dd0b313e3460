/*
 * Picks the screen for a returning player once data and assets are ready. Resume checks the
 * player's state step by step: battle, quest, unfinished tutorial, and home when nothing is open.
 * A quest takes a longer way: FindQuest opens the local save, OfferQuest asks the player, and
 * ResumeQuest or GiveUpQuest acts on the answer. Dialogs here cannot be cancelled, so each one
 * ends in one of its buttons.
 */
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Home;

// Takes a returning player to where they left. The overlay is still up; the screen that opens takes it down.
public sealed partial class SceneTitle
{
    /// <summary>
    /// The first state that holds wins, so the order counts: a battle that was missed or has
    /// finished leads to its result before the check for a running battle could send the player
    /// back in.
    /// </summary>
    private void Resume()
    {
        if (UserData.HasMissedBattle())
        {
            ResumeDialog.Show("前回の対戦は、時間内に戻れなかったため\n敗北となりました。", "対戦の結果").SetPositiveButton(null, CollectResult);
        }
        else if (UserData.InBattleFinished())
        {
            CollectResult();
        }
        else if (UserData.InBattle())
        {
            // The battle marks an opponent who is a friend.
            FriendDataList.Load(() => StartScene(
                "scene/MultiPlay", WithRoom(new Intent().Set("url", UserData.GetBattleUrl()).Set("npc", UserData.IsNpcBattle())), 0));
        }
        else if (UserData.InQuest())
        {
            FindQuest();
        }
        else if (!UserData.IsCompleteTutorial(TutorialData.ID_BOARD_ROULETTE))
        {
            QuestManager.EnterTutorial(OpenTutorial);
        }
        else
        {
            OpenHome();
        }
    }

    /// <summary>
    /// The room is added only if GetBattleRoom gives one; a null does not match the pattern there,
    /// and the intent goes on unchanged.
    /// </summary>
    private void CollectResult() => MatchResultIntents.Collect(result => StartScene(MatchResultIntents.Scene, WithRoom(result), 0));

    /// <summary>Lets the result lead back into the room.</summary>
    private static Intent WithRoom(Intent intent) =>
        UserData.GetBattleRoom() is var (id, isOwner) ? intent.Set("roomId", id).Set("owner", isOwner) : intent;

    private void FindQuest()
    {
        // A save that cannot be opened now, for instance because another program holds the file,
        // may open later, so the player can retry. A save that opens but does not load comes to
        // OfferQuest as false and can only be given up. Other exceptions pass through.
        try
        {
            QuestManager.LoadLocalSave(OfferQuest);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            GameLog.Warning("The quest save cannot be opened: " + failure.Message);
            var dialog = ResumeDialog.Show("中断されたクエストの記録を\nいまは開けません。\nもう一度試しますか？");
            dialog.SetPositiveButton("リトライ", FindQuest);
            dialog.SetNegativeButton("クエストを終了", GiveUpQuest);
        }
    }

    private void OfferQuest(bool loaded)
    {
        if (!loaded)
        {
            ResumeDialog.Show("中断されたクエストの記録を\n読み込めませんでした。\nクエストを終了してホームへ戻ります。").SetPositiveButton(null, GiveUpQuest);
        }
        else if (QuestManager.IsTutorial())
        {
            // A tutorial is taken up without asking. RetryQuest comes first, as OpenTutorial asks
            // QuestManager for the quest's id.
            QuestManager.RetryQuest();
            OpenTutorial();
        }
        else
        {
            var dialog = ResumeDialog.Show("前回中断されたクエストを\n再開しますか？");
            dialog.SetPositiveButton("はい", ResumeQuest);
            // A quest that has ended is only booked, whatever the answer.
            var isOver = QuestManager.IsFinished() || QuestManager.IsRetire();
            // For an ended quest both buttons call ResumeQuest, which then books it as retired or
            // finished. Only a quest still running needs the second question, whose no leads back
            // to this dialog.
            dialog.SetNegativeButton("いいえ", isOver ? ResumeQuest : ConfirmGivingUp);
        }

        void ConfirmGivingUp()
        {
            var dialog = ResumeDialog.Show(QuestRetireConfirmDialog.Warning);
            dialog.SetPositiveButton("はい", GiveUpQuest);
            dialog.SetNegativeButton("いいえ", () => OfferQuest(loaded));
        }
    }

    private void ResumeQuest()
    {
        // Retirement is checked before the finish, so a quest for which both hold is retired and
        // never reaches the rewards of ExitQuest.
        if (QuestManager.IsRetire())
        {
            GiveUpQuest();
        }
        else if (QuestManager.IsFinished())
        {
            // Only a win builds the result intent and opens the result screen; a loss goes
            // straight home with no intent.
            QuestManager.ExitQuest((isWin, items, chance, deck, exp, gold) => StartScene(
                isWin ? "scene/QuestResult" : "scene/Home",
                isWin ? QuestManager.MakeResultIntent(items, chance, deck, exp, gold, QuestManager.GetFriendID()) : null, 0));
        }
        else
        {
            StartScene("scene/BoardGame", new Intent().Set("recovery", true), 0);
        }
    }

    private void GiveUpQuest() => QuestManager.RetireQuest(OpenHome);

    private void OpenTutorial() => StartScene("scene/TutorialBoardGame", new Intent().Set("questId", QuestManager.GetId()), 0);

    private void OpenHome() => StartScene("scene/Home", null, 0);

    /// <summary>Stands over the overlay and wants an answer: behind it there is nothing to go back to.</summary>
    private sealed class ResumeDialog : AlertDialog
    {
        public static ResumeDialog Show(string message, string title = "クエストの再開")
        {
            var dialog = DialogController.CreateDialog<ResumeDialog>();
            // The layer is set before the dialog shows, since on a lower one the loading overlay
            // would hide the question.
            dialog.SetLayer(LAYER_ERROR);
            dialog.SetTitle(title);
            dialog.SetMessage(message);
            dialog.Show();
            return dialog;
        }

        /// <summary>
        /// Were the dialog dismissed without an answer, no further step would run and the overlay
        /// would stay.
        /// </summary>
        public override bool IsCancelable() => false;
    }
}
