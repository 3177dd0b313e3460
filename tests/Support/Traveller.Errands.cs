/*
 * Runs the errands of a sitting through the game's own buttons: collecting rewards, buying, making
 * a friend, a ranked battle and a replay. Each errand sets out from home and ends there with a
 * line in the diary, so they can be called in any order but not from another screen. Whether
 * something can be paid is read from the client's data before the shop is entered, and the buying
 * methods themselves do not ask. Both battle errands report the winner's uid and the number of
 * turns.
 */
using Quorvel.Engine;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;

namespace Quorvel.Support;

// What there is to do besides quests and cards.
public sealed partial class Traveller
{
    public const int GoldBooster = 1;

    private const int CrystalBooster = 2;
    private const int TicketBooster = 3;
    /// <summary>
    /// An item id, not an amount; only by number is it the same as PackPrice.
    /// </summary>
    private const int BoosterTicket = 1000;

    private const int PackPrice = 1000;

    /// <summary>Gold that is kept for tickets and for growing cards.</summary>
    private const int Savings = 5000;

    /// <summary>
    /// Note counts this among the prizes won, so each collected reward shows up there once.
    /// </summary>
    public int MissionsCollected { get; private set; }

    public int PacksOpened { get; private set; }

    /// <summary>Takes what missions and the present box hold.</summary>
    public void Collect()
    {
        CollectMissions();
        Visit("BtnPresent", "PresentBox");
        // An empty box is left at once, without waiting for an answer that only a receipt brings.
        if (UserPresentBoxData.GetCount() > 0)
        {
            host.Tap("一括受取");
            host.Answer("プレゼントを獲得！");
            PassBoards();
        }

        GoHome();
        Note("has opened the present box");
    }

    private void CollectMissions()
    {
        Visit("BtnMission", "Mission");
        foreach (var tab in (string[])["Tutorial", "Daily", "Accumulation", "Event", "Battle", "Titles"])
        {
            host.Tap(tab);
            // The short advance runs once per tab, before the first look at its button. A tab with
            // nothing to collect is then passed over, and the others are tapped until the button
            // can no longer be touched.
            for (host.Advance(0.1f); host.CanTouch("受け取る"); MissionsCollected++)
            {
                host.Tap("受け取る");
                host.Answer("報酬を獲得！");
                PassBoards();
            }
        }

        GoHome();
        Note($"has collected {MissionsCollected} missions");
    }

    /// <summary>Buys boosters for what can be spared.</summary>
    public void GoShopping()
    {
        (int Booster, int Packs, Func<bool> CanAfford)[] wishes =
        [
            (TicketBooster, 1, static () => UserItemData.Get(BoosterTicket).count > 0),
            (CrystalBooster, 11, static () => UserData.GetCrystal() >= 500),
            (GoldBooster, 11, static () => UserData.GetGold() >= Savings + (10 * PackPrice)),
        ];
        // Tickets go first, then crystals, then gold. Each condition is asked again after every
        // purchase; for gold it takes 5000 + 10 * 1000 = 15000, so 14999 buys nothing.
        foreach (var (booster, packs, canAfford) in wishes)
        {
            while (canAfford())
            {
                OpenPacks(booster, packs);
            }
        }
    }

    /// <summary>
    /// Any number above 1 taps the same button, and PacksOpened grows by the number given, so it
    /// must be what that button really opens. The caller sees to it that the price can be paid.
    /// </summary>
    public void OpenPacks(int booster, int packs)
    {
        Visit("BtnBooster", "Booster");
        var name = BoosterData.Get(booster)!.name;
        host.TapInRow(name, packs > 1 ? "Btn_Multi" : "Btn_Single");
        host.Tap("UI_Btn_40003200_GoGacha");
        host.AdvanceUntil(() => host.ScreenName == "BoosterResult", "The opening never begins.");
        TapThrough("BoosterResult");
        PassBoards();
        GoHome();
        PacksOpened += packs;
        Note($"opened {packs} of {name}");
    }

    /// <summary>Buys one of an item in the shop.</summary>
    public void Buy(int item)
    {
        var name = new Item(item, 1).GetName();
        Visit("BtnShop", "ShopEntry");
        Visit("Btn_Item", "Shop");
        host.TapInRow(name, "UI_Btn_50001100_Buy");
        host.Tap("購入する");
        host.Answer($"{name}を購入しました。");
        GoHome();
        Note($"bought {name}");
    }

    /// <summary>Accepts the first request that waits.</summary>
    public void MakeFriend()
    {
        Visit("BtnSocial", "CommunityEntry");
        Visit("承認待ち", "FriendAllList");
        host.Tap("承認");
        host.Answer("承認しました", "閉じる");
        GoHome();
        Note("made a friend");
    }

    /// <summary>Fights a ranked battle against whoever comes, and tells how it ended.</summary>
    public (int Winner, int Turns) FightRanked()
    {
        Visit("BtnRank", "RankMatch");
        var events = (RecyclerView)ScreenObjects.Find("Scroll View")[0].Get<ViewComponent>()!.GetView()!;
        // Single throws unless exactly one row is the ranked battle, so a changed list is noticed
        // here and not by a tap on the wrong event.
        var row = Enumerable.Range(0, events.ItemCount()).Single(position => events.GetItemType(position) == UserData.BATTLE_RANK);
        // A row that has no view yet offers no target, hence the empty list instead of a failure.
        host.TapInList("the ranked battle", () => events.GetView(row) is { } shown ? [shown.Need<View>("Btn_BattleStart")] : []);
        host.ChooseFirstDeck();
        host.AwaitBattle();
        _fighter.FightUntil(static () => false);
        // Read before the way to the result is taken, as it comes from the battle's own screen.
        var end = EndOfBattle();
        host.ToResult();
        host.PassResultBoards();
        host.Tap("Btn_OK");
        host.WaitForScreen("Home");
        GoHome();
        Note($"{(end.Winner == UserData.GetUid() ? "won" : "lost")} a ranked battle");
        return end;
    }

    /// <summary>Watches the own last battle at the highest speed, and tells how it ended.</summary>
    public (int Winner, int Turns) WatchReplay()
    {
        Visit("BtnMenu", "GameMenu");
        Visit("BtnReplay", "ReplayEntry");
        host.Tap("Btn_Individual_Off");
        host.Settle();
        host.Tap("Btn_Watch");
        // The scene alone is not enough: the speed buttons are tapped only once the loading is
        // gone too.
        host.AdvanceUntil(static () => SceneBase.GetCurrent() is SceneReplay && !Loading.IsShow(), "The replay never opens.");
        host.Tap("Btn_Speedx1");
        host.Tap("Btn_Speedx2");
        host.AdvanceUntil(static () => ScreenFighter.IsOver, "The replay never ends.", 1800);
        var end = EndOfBattle();
        host.Click(ScreenObjects.Area.Centre);
        host.WaitForScreen("ReplayEntry");
        GoHome();
        Note("watched its replay");
        return end;
    }

    /// <summary>For medals, what the best card lacks that can be helped so.</summary>
    private static ShopData? MaterialToBuy()
    {
        static ShopData? Offer(UserCardData card)
        {
            var lacking = card.GetNextEvolveNeedItems()!.Where(static item => !UserItemData.IsValid(item)).Select(static item => item.GetId()).ToList();
            // Takes the first offer that is priced in medals, can be paid and holds a lacking
            // item. An offer without an entry in the pack data counts as the single item of its
            // own id.
            return ShopData.All.FirstOrDefault(offer =>
                offer.needItem!.GetId() == ItemIds.ID_MEDAL && UserItemData.IsValid(offer.needItem)
                && (ItemPackData.Get(offer.id)?.items.Select(static item => item.GetId()) ?? [offer.id]).Any(lacking.Contains));
        }

        // Cards are tried in order of merit, and one that no offer helps is passed over for the
        // next. Null means that nothing useful can be bought, which ends the buying in GrowCards.
        return UserCardData.All.Where(static card => card.CanEvolve()).OrderByDescending(Merit).Select(Offer).FirstOrDefault(static offer => offer is not null);
    }

    /// <summary>
    /// Needs a decided battle, since the winner is taken without a check for null.
    /// </summary>
    private static (int Winner, int Turns) EndOfBattle() =>
        (ScreenFighter.Screen.battleManager.GetWinPlayer()!.uid, ScreenFighter.Screen.battleManager.GetTurnCount());

    /// <summary>Hurries a show on with taps where nothing lies.</summary>
    private void TapThrough(string screen) => host.AdvanceUntil(
        () =>
        {
            // The condition itself does the tapping, so there is one click for each time it is
            // asked, and the last may fall on the screen that follows.
            host.Click(new System.Numerics.Vector2(4, Display.Height / 4f));
            return host.ScreenName != screen;
        },
        $"The show of {screen} never ends.",
        seconds: 120);
}
