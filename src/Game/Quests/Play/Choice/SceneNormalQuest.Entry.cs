/*
 * Leads from a tapped quest onto its board. onItemClick checks term and cost, then the deck screen
 * and, if there are buddies, the helper screen are opened in turn; their results come back through
 * onSceneResult. StartQuest checks again, because time has passed, and asks QuestManager to enter.
 * If stamina is short, a refill can be bought, after which StartQuest runs once more with the same
 * party.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

public sealed partial class SceneNormalQuest
{
    private const int REQUEST_SCENE_DECKSELECT = 100;
    private const int REQUEST_SCENE_FRIENDSELECT = 200;

    /// <summary>
    /// Set by onItemClick before anything else and read by all later steps, also after the return
    /// from the deck and helper screens.
    /// </summary>
    private Quest quest = null!;

    /// <summary>
    /// When this holds, a full refill would still not pay for the quest, so a refill is not
    /// offered.
    /// </summary>
    private bool IsBeyondMaxStamina => UserData.GetStaminaMax() < quest.GetStamina();

    // The screen is not yet back in front when it hears a result, so what follows waits for the next frame.
    protected override void onSceneResult(int requestCode, int resultCode, Intent? data) => Runnable.Delay(
        () =>
        {
            // A cancelled deck choice matches no case and leaves the player on this screen. The
            // unguarded helper case is reached only when the guarded one above fails, and goes one
            // step back, to the deck.
            switch (requestCode)
            {
                case REQUEST_SCENE_DECKSELECT when resultCode == RESULT_OK && data is not null:
                    ChooseHelper(data);
                    break;
                case REQUEST_SCENE_FRIENDSELECT when resultCode == RESULT_OK && data is not null:
                    StartQuest(data);
                    break;
                case REQUEST_SCENE_FRIENDSELECT:
                    ChooseDeck();
                    break;
            }
        },
        0,
        Object);

    private static void AskForLevelUp()
    {
        var dialog = DialogController.CreateDialog<InformationDialog>();
        dialog.SetMessage("このクエストに挑戦するための\nスタミナが不足しています\n\nレベルアップでスタミナ上限値を\n増やしましょう！");
        dialog.Show();
    }

    private void onItemClick(Quest tapped)
    {
        quest = tapped;
        // The order matters: the maximum is checked before the current stamina. With a cost of 30,
        // a maximum of 25 asks for a level up, while a maximum of 40 with 20 left offers a refill.
        if (!quest.IsValid(ticket))
        {
            AlertAndFinish(OutOfTerm);
        }
        else if (ticket && quest.GetNeedItem() is { } need && UserItemData.Get(need.GetId()).count < need.count)
        {
            DialogController.CreateDialog<TicketNotOwned>().Show(need);
        }
        else if (!ticket && IsBeyondMaxStamina)
        {
            AskForLevelUp();
        }
        else if (!ticket && UserData.GetStamina() < quest.GetStamina())
        {
            // Without a callback the refill starts nothing; the player taps the quest again.
            ShowStaminaHealDialog(null);
        }
        else
        {
            _unfolded.HideList();
            ChooseDeck();
        }
    }

    private void ChooseDeck() => StartScene(DeckSelectIntents.Scene, new Intent(), REQUEST_SCENE_DECKSELECT);

    private void ChooseHelper(Intent deck) => BuddyDataList.Load(() =>
    {
        // Without buddies the helper screen is skipped and the deck's own result serves as the
        // party. It has no friendId or friendCard, so StartQuest falls back to -1 and null.
        if (BuddyDataList.Count == 0)
        {
            StartQuest(deck);
        }
        else
        {
            var party = new Intent().Set(DeckSelectIntents.PickedKey, DeckSelectIntents.PickedDeck(deck));
            StartScene("scene/FriendRentalList", party, REQUEST_SCENE_FRIENDSELECT);
        }
    });

    /// <summary>Enters with the deck and helper chosen. The overlay that their screens have left on stays for the board.</summary>
    private void StartQuest(Intent party)
    {
        var deckId = DeckSelectIntents.PickedDeck(party);
        if (DeckData.GetDeck(deckId) is not { } deck || new DeckDispData(deck).uncomplete)
        {
            // The player has been to the decks while choosing a helper.
            Loading.StopLoading();
            Alert("選んだデッキが使えなくなりました。\nもう一度デッキを選んでください。", ChooseDeck);
            return;
        }

        // Checked again here because the quest may have ended, or its cost become too high, while
        // deck and helper were being chosen.
        if (quest.IsValid(ticket) && quest.IsPlayable(ticket))
        {
            QuestManager.EnterQuest(quest.GetId(), deckId, party.Get("friendId", -1), party.Get<Card?>("friendCard", null), () =>
            {
                AllowSceneStack(false);
                DeckData.GetDeck(deckId)?.touch();
                StartScene("scene/BoardGame", new Intent().Set("questId", QuestManager.GetId()), 0);
            }, error => OnEntryError(error, party), ticket);
            return;
        }

        // The overlay may still be on from the earlier screens, and no board follows on this path.
        Loading.StopLoading();
        if (!quest.IsValid(ticket))
        {
            AlertAndFinish(OutOfTerm);
        }
        else if (ticket)
        {
            Alert("チケットが足りません。");
            Finish();
        }
        else if (IsBeyondMaxStamina)
        {
            AskForLevelUp();
            Finish();
        }
        else
        {
            // Term, ticket and maximum are ruled out by now, which leaves stamina that a refill
            // can restore.
            RefillAndStart(party);
        }
    }

    /// <summary>
    /// Returns true when the error has been dealt with here, and false to let the usual handling
    /// follow.
    /// </summary>
    private bool OnEntryError(JSONObject error, Intent party)
    {
        Loading.StopLoading();
        switch (error["code"].AsInt)
        {
            case ErrorCode.QUEST_NOT_FOUND or ErrorCode.QUEST_TICKET_UNABLED or ErrorCode.OUT_OF_TERM or ErrorCode.QUEST_MAKE_MAP:
                ApiRequest.ShowErrorDialog(error, Finish);
                return true;
            case ErrorCode.QUEST_ALREADY_ENTERED:
                // The usual handling follows and leads over the title, which deals with the quest that is open.
                ApiRequest.ShowErrorDialog(error, Finish);
                return false;
            case ErrorCode.QUEST_NOT_ENOUGH_STAMINA:
                // The server can find too little stamina although the check before the request
                // passed; the same party is tried again after a refill.
                RefillAndStart(party);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Goes back through the whole of StartQuest, so the deck and the term are checked anew after
    /// the purchase.
    /// </summary>
    private void RefillAndStart(Intent party) => ShowStaminaHealDialog(() => Loading.StartLoading(true, () => StartQuest(party)));

    private void ShowStaminaHealDialog(Action? callback)
    {
        var dialog = DialogController.CreateDialog<StaminaHealConfirmDialog>();
        dialog.SetOnPositiveClickListener(() =>
        {
            // The item is not null here: the dialog's Show throws before it appears if the shop
            // row has none.
            if (UserData.GetCrystal() < ShopData.Get(StaminaHealConfirmDialog.SHOP_ID)!.needItem!.count)
            {
                Alert("クリスタルが足りません。");
            }
            else
            {
                ApiRequest.BuyUseItem(StaminaHealConfirmDialog.SHOP_ID, () => CelebrateRefill(callback));
            }
        });
        dialog.Show();
    }

    private void CelebrateRefill(Action? callback)
    {
        // The cached player data goes first, so that the status is not redrawn with the stamina
        // and crystals from before the purchase.
        UserData.ClearCache();
        RefreshPlayerStatus();
        HealStaminaEffect.Play(callback);
    }

    private sealed class TicketNotOwned() : CommonDialog("quest/ui/UI_QS_00091000_Diarog_TicketNotOwned")
    {
        public void Show(Item need)
        {
            Need<RewardIcon>("Ticket").Show(need);
            SetMessage($"このクエストに挑戦するには\n「{need.GetName()}」が{need.count}枚必要です。");
            Show();
        }
    }
}
