/*
 * Checks that the second click of a double click does not hit what appears under a button that has
 * just closed its dialog or left its screen. Each case brings up such a button, clicks the same
 * point twice, and expects the screen that the first click leads to with nothing else opened. A
 * later single click must then act, which proves that something clickable really lies there.
 */
using Quorvel.Engine.Input;
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Tests.Framework;
using Quorvel.Game.Tests.Online;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Home;

public sealed class DoubleClickTests
{
    /// <summary>
    /// Seconds between the two clicks.
    /// </summary>
    private const float Apart = 0.35f;

    /// <summary>Below each of these buttons lies another one, of the footer or the menu.</summary>
    [Theory]
    [InlineData("キャンセル", "PlayerBattleTop")]
    [InlineData("退室する", "RoomTop")]
    [InlineData("閉じる", "GameMenu")]
    [InlineData("BtnPositive", "Home")]
    public void Only_the_first_click_of_a_double_click_acts_when_it_leads_elsewhere(string button, string place)
    {
        using var host = PlayerHost.AtHome();
        var browser = new Browser();
        // Catches pages the client would open, so that a stray click on a link can be counted.
        PlatformServices.Browser = browser;
        switch (place)
        {
            case "PlayerBattleTop":
                host.Open("scene/PlayerBattleTop");
                host.Queue();
                break;
            case "RoomTop":
                host.Open("scene/RoomTop");
                host.CreateRoom();
                break;
            case "GameMenu":
                host.Open("scene/GameMenu");
                host.Tap("BtnHelp");
                break;
            default:
                // The only case that changes screens: confirming the retreat leaves the board for
                // Home.
                BoardWalker.Enter(host, 10011);
                host.Press(Key.Escape);
                host.Tap("BtnRetire");
                host.WaitFor("ゴールドや宝箱が失われます");
                break;
        }

        host.Settle();
        // The point is taken once, after things have settled, because the button is gone when the
        // second click comes.
        var point = ScreenObjects.Reach(button);
        host.Click(point);
        host.Advance(Apart);
        host.Click(point);
        host.Settle();
        Assert.Equal((place, false, 0), (host.ScreenName, DialogController.IsShow(), browser.Opened.Count));

        host.Click(point);
        host.Settle();
        // The click counts as acting if it led to another screen or opened one page.
        Assert.True(host.ScreenName != place || browser.Opened.Count == 1, "A later click does not act either.");
    }
}
