using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>Makes one deck under the number "deckId", from the starter deck or as a copy, and gives way to the editor.</summary>
public sealed class SceneDeckCreate : HomeSceneBase
{
    protected override void onCreate()
    {
        base.onCreate();
        Need<ButtonView>("BtnNew").SetOnClickListener(_ => CreateDeckFromCopy(0));
        Need<ButtonView>("BtnCopy").SetOnClickListener(_ => StartScene(DeckSelectIntents.Scene, DeckSelectIntents.MakeCopyIntent(), 0));
        // Codes are entered in the deck list only.
        Need<ButtonView>("BtnCode").SetEnabled(false);
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("デッキ新規作成");
        SetCurrentTabButton(HomeUI.TAB_DECK);
    }

    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        if (resultCode == RESULT_OK && data is not null)
        {
            CreateDeckFromCopy(DeckSelectIntents.TakeDeck(data));
        }
    }

    private void CreateDeckFromCopy(int copyId)
    {
        var deckId = GetIntent().Get("deckId", 1);
        DeckData.Load(() => DeckData.CreateDeck(deckId, copyId, () => SceneDeckEdit.Replace(this, deckId)));
    }
}
