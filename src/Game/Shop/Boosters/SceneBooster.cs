/*
 * Lists the boosters that can be offered at the server's current time and opens the confirm screen
 * for the chosen option. The list is built anew on each resume and when the day changes.
 */
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Shop;

/// <summary>The boosters that are on sale now.</summary>
public sealed partial class SceneBooster : BoosterSceneBase
{
    private BoosterListview layout = null!;

    protected override void onCreate()
    {
        base.onCreate();
        layout = Need<BoosterListview>("Scroll View");
        layout.SetOnButtonClickListener(ShowBoosterPanel);
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("ガチャ");
        SetCurrentTabButton(HomeUI.TAB_BOOSTER);
        LetBackButtonLeadHome();
        Refresh();
    }

    protected override void onDayChanged()
    {
        base.onDayChanged();
        Refresh();
    }

    /// <summary>
    /// A booster with displayBuyPossible set also needs one option whose price the player holds.
    /// </summary>
    private static bool IsOffered(BoosterData booster) => BoosterSchedule.Get(booster.id, ApiRequest.GetServerTime()) is not null
        && (!booster.displayBuyPossible || booster.quantity.Any(static option => UserItemData.HasItem(option.needItem) is not null));

    /// <summary>
    /// The filter reads the player's items, so it runs only after they are loaded.
    /// </summary>
    private void Refresh() => UserItemData.Load(() => layout.SetList([.. BoosterData.All.Where(IsOffered)]));

    private void ShowBoosterPanel(BoosterData data, int quantity) =>
        StartScene(SceneBoosterConfirm.Scene, SceneBoosterConfirm.MakeIntent(data, quantity), 0);
}
