/*
 * Shows the helper card on a banner whose button opens the card list to choose another. The banner
 * is filled on creation and again when that list returns with RESULT_OK; a choice that was broken
 * off changes nothing.
 */
using Quorvel.Game.Home;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Community;

/// <summary>The card that the player lends to others, and the way to another one.</summary>
public sealed class SceneCommHelperList : HomeSceneBase
{
    public const int REQUEST_CHANGE = 1;

    private FriendMonsterChangeListRow _banner = null!;

    protected override void onCreate()
    {
        base.onCreate();
        _banner = Need<FriendMonsterChangeListRow>("Helper");
        _banner.SetOnChangeClickListener(_ => StartScene(CardListIntents.Scene, CardListIntents.MakeHelperIntent(), REQUEST_CHANGE));
        SetHelperList();
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("Sメイト使用キャラ");
    }

    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        base.onSceneResult(requestCode, resultCode, data);
        if (requestCode == REQUEST_CHANGE && resultCode == RESULT_OK)
        {
            SetHelperList();
        }
    }

    /// <summary>
    /// The player's data and then the cards are loaded before the helper is looked up. Without a
    /// helper the banner gets a null card and a possession of 0, and it is still made visible.
    /// </summary>
    private void SetHelperList() => UserData.Load(() => UserCardData.Load(() =>
    {
        var helper = UserCardData.FindHelper();
        _banner.SetCard(helper is null ? null : new UserCardData(helper));
        _banner.SetPossession(helper?.count ?? 0);
        _banner.SetVisible(true);
    }));
}
