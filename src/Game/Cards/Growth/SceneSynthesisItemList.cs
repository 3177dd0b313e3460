/*
 * Lists the synthesis materials that the player holds, split over two tabs that share one list
 * view. Each resume and each tap on a tab goes through Show, which sets the tabs at once, loads
 * the items and then fills the list. No choice is stored, so a resume leads back to the first tab.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>The player's materials for evolutions, those of the races and those of the suits.</summary>
public sealed class SceneSynthesisItemList : DeckSceneBase
{
    private const int MostListed = 100;

    private UserItemListView _list = null!;

    protected override void onCreate()
    {
        base.onCreate();
        _list = Need<UserItemListView>("Scroll View");
        Need<View>("SetAtb").Need<ButtonView>("Off").SetOnClickListener(_ => Show(marks: false));
        Need<View>("SetMark").Need<ButtonView>("Off").SetOnClickListener(_ => Show(marks: true));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("覚醒素材一覧");
        SetCurrentTabButton(HomeUI.TAB_DECK);
        Show(marks: false);
    }

    /// <summary>
    /// Both ends of the id range count as marks; every other synthesis material belongs to the
    /// first tab.
    /// </summary>
    private static bool IsMark(Item item) => item.GetId() is >= ItemIds.ID_SYNTHESIZE_MARK_MIN and <= ItemIds.ID_SYNTHESIZE_MARK_MAX;

    private void Show(bool marks)
    {
        ShowTab("SetAtb", isChosen: !marks);
        ShowTab("SetMark", isChosen: marks);
        UserItemData.Load(() =>
        {
            // The load answers through a callback, by which time the player may have left and the
            // views may be gone.
            if (scene.IsLoaded)
            {
                Fill(marks);
            }
        });
    }

    private void ShowTab(string name, bool isChosen)
    {
        // Only "Off" carries a click listener, so hiding it on the chosen tab keeps that tab from
        // being chosen again.
        Need<View>(name).Need<View>("On").SetActive(isChosen);
        Need<View>(name).Need<View>("Off").SetActive(!isChosen);
    }

    private void Fill(bool marks)
    {
        List<UserItemData> items =
        [
            .. UserItemData.All
                .Where(static item => item.itemData.IsSynthesize() && item.count > 0).Take(MostListed).Where(item => IsMark(item) == marks),
        ];
        _list.SetList(items);
        // The view still has the scroll position of the tab shown before, so it goes back to the
        // top.
        _list.SetScrollPosition(0, false);
        Need<View>("Text_SynthesisItemNone").SetActive(items.Count == 0);
    }
}
