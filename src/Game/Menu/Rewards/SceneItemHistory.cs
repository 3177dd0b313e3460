/*
 * Shows the player's item history, which is loaded again on each resume. The list and the "Empty"
 * view are filled only in the callback of that load.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>Everything the player has got, with where it came from.</summary>
public sealed class SceneItemHistory : HomeSceneBase
{
    private HistoryItemListView itemListView = null!;

    protected override void onCreate()
    {
        base.onCreate();
        itemListView = Need<HistoryItemListView>("Scroll View");
        Need<ButtonView>("BtnLead").SetOnClickListener(_ => StartScene("scene/QuestEntry", null, 0));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("アイテム獲得履歴");
        UserItemHistoryData.Load(UserItemHistoryData.MODE_DEFAULT, () =>
        {
            // The present box passes its limit of 100 here; int.MaxValue leaves the history
            // practically uncut.
            itemListView.ShowHistory(int.MaxValue, static record => ($"{record}", record.GetTitle()));
            // Asked after ShowHistory, so that the count is that of the new list.
            Need<View>("Empty").SetVisible(itemListView.ItemCount() == 0);
        });
    }
}
