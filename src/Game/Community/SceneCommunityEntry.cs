/*
 * Routes the buttons of the community menu to their scenes and keeps the counts and badges on them
 * up to date. Every resume clears the cached lists, loads friends and then followers, and only
 * then writes the notes. Choosing a deck is a round trip: the deck scene is started with a request
 * code, and its result comes back to onSceneResult, which issues the deck code.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Community;

/// <summary>The community tab: the way to friends, respected players, their replays, and what the player shares.</summary>
public sealed class SceneCommunityEntry : HomeSceneBase
{
    public const int REQUEST_DECKCODE = 1000;

    protected override void onCreate()
    {
        base.onCreate();
        Need<ButtonMenu>("Content").SetOnItemClickListener(onAreaItemClick);
    }

    protected override void onResume()
    {
        base.onResume();
        LetBackButtonLeadHome();
        SetTitle("コミュニティ");
        SetCurrentTabButton(HomeUI.TAB_SOCIAL);
        FriendListBase.ClearCache();
        FollowListBase.ClearCache();
        FriendDataList.Load(() => FollowerDataList.Load(ShowNews));
    }

    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        base.onSceneResult(requestCode, resultCode, data);
        // All three must hold: the answer belongs to the deck request, the player did not break
        // off, and the returned number still leads to a deck.
        if (requestCode == REQUEST_DECKCODE && resultCode == RESULT_OK && DeckData.GetDeck(DeckSelectIntents.TakeDeck(data)) is { } deck)
        {
            DeckCodeBoard.Issue(deck);
        }
    }

    /// <summary>
    /// The position in the menu decides, so the order of the buttons must match these cases; a
    /// position outside 0 to 8 does nothing.
    /// </summary>
    private void onAreaItemClick(int position)
    {
        switch (position)
        {
            case 0:
                StartScene(DeckSelectIntents.Scene, null, REQUEST_DECKCODE);
                break;
            case 1:
                // The cards are loaded before the list opens, unlike in the other cases, which
                // start their scene at once.
                UserCardData.Load(() => StartScene(CardListIntents.Scene, CardListIntents.MakeHelperIntent(), 0));
                break;
            case 2:
                StartScene("scene/FriendSearchID", null, 0);
                break;
            case >= 3 and <= 5:
                // Three neighbouring buttons share one scene: positions 3, 4 and 5 become modes 0,
                // 1 and 2.
                StartScene("scene/FriendAllList", new Intent().Set("mode", position - 3), 0);
                break;
            case 6 or 8:
                StartScene("scene/ReplayEntry", new Intent().Set("mode", position == 6 ? ReplayList.Friends : ReplayList.Respected), 0);
                break;
            case 7:
                StartScene("scene/FavoriteList", null, 0);
                break;
        }
    }

    private void ShowNews()
    {
        Describe("Btn_FriendList", $"フレンド数 {FriendDataList.DispCount}/{FriendDataList.Limit}", FriendDataList.GetEstablished().IsNewArrival());
        Describe("Btn_FriendApprovingList", $"届いた申請 {FriendDataList.GetRequested().Count}件", FriendDataList.GetRequested().IsNewArrival());
        Describe("Btn_FriendRequestingList", $"送った申請 {FriendDataList.GetRequesting().Count}件", false);
        Describe("Btn_FavoriteList", $"登録数 {FollowerDataList.Count}/{FollowerDataList.Limit}", false);
        // The friend badge on the home bar goes only when nothing new is left, so that it outlasts
        // a visit with news still unseen.
        if (!FriendDataList.IsNew())
        {
            HomeUI.dropBadge(UserBadgeData.HOME_FRIEND);
        }
    }

    private void Describe(string button, string note, bool isNew)
    {
        var entry = Need<View>(button);
        entry.Write("Note", note);
        entry.Need<View>("Badge").SetVisible(isNew);
    }
}
