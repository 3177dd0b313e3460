/*
 * Shows the deck list as a chooser and hands the picked deck's number back to its opener as the
 * scene result. onCreate reads the options from the intent, and onResume applies the title, back
 * key and frame each time the screen returns to the front. A tap runs through OnDeckClick, which
 * either ends the screen through OnSelectDeck or, for an incomplete deck, explains the matter in
 * TellIncomplete.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>Lets the player choose a deck; <see cref="DeckSelectIntents"/> tells how.</summary>
public sealed class SceneDeckSelect : SceneDeckListBase
{
    private string title = "";
    private bool modeDelete;
    private bool modeNoDeckEdit;
    private bool enableBackKey;
    private bool enableHeader;

    protected override void onCreate()
    {
        // Must come first, since the base finds the listView that is used below.
        base.onCreate();
        AllowSceneStack(false);
        // Set before onResume, which would otherwise start the deck music over that of the opener.
        defaultDeckBGM = false;
        var intent = GetIntent();
        title = intent.Get(DeckSelectIntents.TitleKey, "デッキ選択");
        modeDelete = intent.Get(DeckSelectIntents.DeleteKey, false);
        modeNoDeckEdit = intent.Get(DeckSelectIntents.NoEditKey, false);
        enableBackKey = intent.Get(DeckSelectIntents.BackKey, true);
        enableHeader = intent.Get(DeckSelectIntents.HeaderKey, true);
        listView.ShowSettingIcon(false);
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle(title);
        EnableBackKey(enableBackKey);
        // Either option alone removes the shell. With the back key off and the header on, the
        // plain head appears without its back button.
        if (!enableBackKey || !enableHeader)
        {
            StandAlone();
        }
    }

    protected override void OnDeckClick(DeckDispData row)
    {
        // An incomplete deck can still be deleted, but not picked for anything else. The row has a
        // deck in either case, because modeMake stays false here and no empty row is added.
        if (row.uncomplete && !modeDelete)
        {
            TellIncomplete(row.deck!);
            return;
        }

        OnSelectDeck(row.deck!.id);
    }

    private void OnSelectDeck(int deckId)
    {
        Sound.PlaySe(SeData.Get(SeData.ID.BUTTON_OK));
        Loading.StartLoading(true);
        // The result has to be set before Finish, or the opener would get no deck number.
        SetResult(RESULT_OK, new Intent().Set(DeckSelectIntents.PickedKey, deckId));
        Finish();
    }

    /// <summary>Without the home shell the screen has a plain head of its own, and the list takes the room.</summary>
    private void StandAlone()
    {
        SetTitle(null);
        ShowHeader(false);
        ShowTab(false);
        var head = Need<View>("OwnHeader");
        head.SetActive(true);
        head.Write("TxtTitle", title);
        head.Need<View>("BtnBack").SetActive(enableBackKey);
        head.Need<NegativeButton>("BtnBack").SetOnClickListener(_ => onBackPressed());
        Need<View>("Decks").SetParent(Need<View>("WithoutShell"), false);
    }

    private void TellIncomplete(DeckData.Deck deck)
    {
        var alert = DialogController.ShowDialog<AlertDialog>();
        alert.SetTitle(deck.name);
        if (modeNoDeckEdit)
        {
            alert.SetMessage("デッキが完成していません。");
            return;
        }

        // The editor's list opens on this deck alone and ends after its editor; back here,
        // onResume builds the rows anew.
        alert.SetMessage("デッキが完成していません。\n編成画面へ移動しますか？");
        alert.SetNegativeButton("いいえ", null);
        alert.SetPositiveButton("デッキ編成へ", () => StartScene(
            "scene/DeckList", SceneDeckList.MakeMendIntent(deck.id), SceneDeckList.REQUEST_UNCOMPLETEDECK));
    }
}
