using Quorvel.Engine;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;

namespace Quorvel.Support;

// What there is to do besides quests and cards.
public sealed partial class Traveller
{
    private const int RivalLetter = 10000;
    private const int BoosterTicket = 1000;

    /// <summary>Gold that is kept for growing cards.</summary>
    private const int Savings = 6000;

    public int MissionsCollected { get; private set; }

    public int PacksOpened { get; private set; }

    /// <summary>Takes what missions and the present box hold.</summary>
    public void Collect()
    {
        Visit("BtnMission", "Mission");
        foreach (var tab in (string[])["Tutorial", "Daily", "Accumulation", "Event", "Battle", "Titles"])
        {
            host.Tap(tab);
            for (host.Advance(0.1f); host.CanTouch("受け取る"); MissionsCollected++)
            {
                host.Tap("受け取る");
                host.Answer("報酬を獲得！");
                PassBoards();
            }
        }

        GoHome();
        Visit("BtnPresent", "PresentBox");
        if (UserPresentBoxData.GetCount() > 0)
        {
            host.Tap("一括受取");
            host.Answer("プレゼントを獲得！");
            PassBoards();
        }

        GoHome();
        Note($"has collected {MissionsCollected} missions");
    }

    /// <summary>Buys a letter when a rival waits, and boosters for what can be spared.</summary>
    public void GoShopping()
    {
        var wantsLetter = _cleared.Contains(RivalsWaitFor) && QuestsLeft.Exists(IsRival);
        if (wantsLetter && UserItemData.Get(RivalLetter).count == 0 && UserData.GetGold() >= ShopData.Get(RivalLetter)!.needItem!.count)
        {
            Visit("BtnShop", "ShopEntry");
            Visit("Btn_Item", "Shop");
            host.TapInRow(UserItemData.Get(RivalLetter).GetName(), "UI_Btn_50001100_Buy");
            host.Tap("購入する");
            host.Answer("を購入しました。");
            GoHome();
            Note("bought a rival's letter");
        }

        OpenPacks("引換券ブースター", 1, static () => UserItemData.Get(BoosterTicket).count > 0);
        OpenPacks("月夜ブースター", 11, static () => UserData.GetCrystal() >= 500);
        OpenPacks("金貨ブースター", 11, () => !wantsLetter && UserData.GetGold() >= Savings + 10_000);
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
        host.TapInRow("つぎのランクまで", "Btn_BattleStart");
        host.ChooseFirstDeck();
        host.AwaitBattle();
        _fighter.FightUntil(static () => false);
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

    private static (int Winner, int Turns) EndOfBattle() =>
        (ScreenFighter.Screen.battleManager.GetWinPlayer()!.uid, ScreenFighter.Screen.battleManager.GetTurnCount());

    private void OpenPacks(string booster, int packs, Func<bool> canAfford)
    {
        while (canAfford())
        {
            Visit("BtnBooster", "Booster");
            host.TapInRow(booster, packs > 1 ? "Btn_Multi" : "Btn_Single");
            host.Tap("UI_Btn_40003200_GoGacha");
            host.AdvanceUntil(() => host.ScreenName == "BoosterResult", "The opening never begins.");
            TapThrough("BoosterResult");
            PassBoards();
            GoHome();
            PacksOpened += packs;
            Note($"opened {packs} of {booster}");
        }
    }

    /// <summary>Hurries a show on with taps where nothing lies.</summary>
    private void TapThrough(string screen) => host.AdvanceUntil(
        () =>
        {
            host.Click(new System.Numerics.Vector2(4, Display.Height / 4f));
            return host.ScreenName != screen;
        },
        $"The show of {screen} never ends.",
        seconds: 120);
}
