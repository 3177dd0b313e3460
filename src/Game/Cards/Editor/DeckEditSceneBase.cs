using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>Base of the two screens that work on a copy of a deck, which they never leave behind without asking.</summary>
public abstract class DeckEditSceneBase : DeckSceneBase
{
    protected const string Title = "デッキ編成";

    /// <summary>The working copy; null until the decks have loaded.</summary>
    protected DeckData.Deck? deckData { get; set; }

    protected bool HasUnsavedChanges => deckData is not null && DeckData.GetDeck(deckData.id) is not null && DeckData.IsChange(deckData);

    protected override void onCreate()
    {
        base.onCreate();
        UseOwnFrame(Need<View>("SubHeader"), Need<View>("SubFooter"), () => UnlessBusy(onBackPressed));
    }

    protected override void onResume()
    {
        base.onResume();
        ShowHeader(false);
        SetCurrentTabButton(HomeUI.TAB_DECK);
    }

    protected override void onPause()
    {
        base.onPause();
        FlushCardMarks();
    }

    protected override void onTabChanged(int position)
    {
        // The player may well stay.
        SetCurrentTabButton(HomeUI.TAB_DECK);
        UnlessBusy(() => AskBeforeLeaving(() =>
        {
            AllowSceneStack(false);
            base.onTabChanged(position);
        }));
    }

    protected void AskBeforeLeaving(Action leave)
    {
        if (!HasUnsavedChanges)
        {
            leave();
            return;
        }

        DialogController.CreateDialog<ConfirmBoard>()
            .Show(Title, "デッキが変更されています。\n保存せずに終了してよろしいですか？", DropAndLeave, static () => { });

        void DropAndLeave()
        {
            DeckData.DropDraft(deckData!.id);
            leave();
        }
    }

    /// <summary>Shows a card beside the one that its slot holds, and runs the action when the player wants the change.</summary>
    protected void AskToReplace(UserCardData card, Action replace)
    {
        var dialog = DialogController.CreateDialog<ReplaceConfirmDialog>();
        dialog.SetOnPositiveClickListener(replace);
        dialog.Show((UserCardData)deckData!.GetCard(card.GetNumber(), card.GetSuit()), card);
    }

    /// <summary>Opens the card list, in which a card grows.</summary>
    protected virtual void OpenWorkshop(Intent intent) => StartScene(CardListIntents.Scene, intent, 0);

    /// <summary>Gives a grid its taps, and the details of a card on a long press.</summary>
    private protected void Wire(SynthesisCardListView grid, Action<UserCardData> onTap)
    {
        grid.SetOnItemClickListener((_, _, position) => UnlessBusy(() => onTap(grid.GetCard(position))));
        grid.LongPressed += card => UnlessBusy(() => CardDetailBoard.ShowDetail(
            card,
            showLock: true,
            () => OpenWorkshop(CardListIntents.MakeSynthesisIntent(card)),
            () => OpenWorkshop(CardListIntents.MakeEvolveIntent(card)),
            () => OpenWorkshop(CardListIntents.MakeDisenchantIntent(card)),
            card.isLock,
            showFooter: true,
            WhileHere(grid.NortifyDataSetChanged)));
    }
}
