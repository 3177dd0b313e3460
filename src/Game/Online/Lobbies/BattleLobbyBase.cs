using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

/// <summary>A screen that leads into matching: the player chooses a deck, and enters with it.</summary>
public abstract class BattleLobbyBase : HomeSceneBase
{
    private const int REQUEST_DECK = 3;

    private int kind;

    /// <summary>The overlay under which the deck selection ended stays until the matching screen takes it down.</summary>
    private bool keepLoading;

    protected void ChooseDeck(int kind)
    {
        this.kind = kind;
        StartScene(DeckSelectIntents.Scene, null, REQUEST_DECK);
    }

    protected override void onResume()
    {
        base.onResume();
        if (!keepLoading)
        {
            Loading.StopLoading();
        }

        keepLoading = false;
    }

    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        if (requestCode == REQUEST_DECK && resultCode == RESULT_OK)
        {
            keepLoading = true;
            UserData.EntryBattle(
                kind, DeckSelectIntents.PickedDeck(data), OpenMatching, error => ApiRequest.ShowExpectedError(error, GiveUp, ErrorCode.OUT_OF_TERM));
        }
    }

    private void OpenMatching(string url)
    {
        if (url.Length == 0)
        {
            GiveUp();
            return;
        }

        // The battle marks an opponent who is a friend.
        FriendDataList.Load(() => StartScene("scene/Matching", new Intent().Set("url", url).Set("kind", kind), 0));
    }

    private void GiveUp()
    {
        Loading.StopLoading();
        Finish();
    }
}
