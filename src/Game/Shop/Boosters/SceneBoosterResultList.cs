/*
 * Shows the cards passed in the intent as a grid and opens a card's details on a press. The list
 * is set on each resume, and pending touch and lock changes are flushed on pause.
 */
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

/// <summary>A plain grid of cards that were just obtained.</summary>
public sealed class SceneBoosterResultList : BoosterSceneBase
{
    private CardListView cardListView = null!;

    protected override void onCreate()
    {
        base.onCreate();
        cardListView = Need<CardListView>("Scroll View");
        cardListView.SetOnItemClickListener((_, _, position) =>
            CardDetailBoard.ShowDetail(cardListView.GetItem(position), showLock: true, null, null, null, isLock: false, showFooter: true, null));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("取得カード一覧");
        SetCurrentTabButton(HomeUI.TAB_DECK);
        // An intent without cards gives an empty grid.
        cardListView.SetList(GetIntent().Get<List<BuyCard>>(CardListIntents.ItemsKey, []));
    }

    protected override void onPause()
    {
        base.onPause();
        // The lock flush starts from the callback of the touch flush, so the two run in order.
        UserCardData.FlushTouch(static () => UserCardData.FlushLock(static () => { }));
    }
}
