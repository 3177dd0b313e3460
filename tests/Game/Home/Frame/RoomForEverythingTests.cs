/*
 * Takes a player with oversized values through the screens around home and records a named moment
 * of each, in a tall and in a wide window. Exaggerate changes the player while the host is set up,
 * and the boards are passed before the window is resized. A second test resizes the window under
 * an open page and checks where the page then stands.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Server.Accounts;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Home;

/// <summary>The screens around home have room for the longest names and the largest numbers, in every shape of the window.</summary>
public sealed class RoomForEverythingTests
{
    private const string LongestName = "寿限無寿限無五劫の擦切丸";

    private static readonly string[] Screens =
    [
        "Deck", "DeckList", "CardList", "ShopEntry", "Shop", "Booster", "CommunityEntry", "FriendAllList", "HelperList", "GameMenu",
        "PresentBox", "ItemList", "TitleSelect",
    ];

    [Theory]
    [InlineData("tall", 540, 1260)]
    [InlineData("wide", 720, 960)]
    public void Nothing_runs_out_of_its_place(string shape, int width, int height)
    {
        using var host = PlayerHost.AtHome(Career.Everything, Exaggerate);
        host.PassBoards();
        host.Resize(width, height);
        Look("home");
        DialogController.ShowDialog<SettingProfileBoard>();
        Look("profile");
        DialogController.CloseDialogAll();
        foreach (var screen in Screens)
        {
            host.Open("scene/" + screen);
            Look(screen);
        }

        void Look(string name)
        {
            // The shape is part of the name, so the two runs keep separate moments, such as
            // most-tall-Shop and most-wide-Shop.
            host.Settle();
            host.Moment($"most-{shape}-{name}");
        }
    }

    [Fact]
    public void A_page_stays_in_the_middle_when_the_window_gets_wider()
    {
        using var host = PlayerHost.At("scene/PresentBox");
        host.Tap("受取履歴");
        host.Advance(1);
        host.Resize(720, 960);
        host.Advance(0.1f);
        // Half of the new width of 720 is 360.
        Assert.Equal(360, new View(ScreenObjects.Find("HistoryList")[0]).GetScreenPosition().X, tolerance: 1);
    }

    private static void Exaggerate(IPlayerScope scope)
    {
        var player = scope.Player;
        (player.Name, player.Decks[0].Name) = (LongestName, LongestName);
        (player.Gold, player.FreeCrystals) = (999_999_999, 9_999_999);
        (player.Ranked.Point, player.Ranked.Win, player.Ranked.Streak) = (999_999, 99_999, 999);
        player.Titles = [4006, 5008];
        player.Followers.UnionWith(Enumerable.Range(1_000, 1_000));
        // The keys are listed first, so the loop does not enumerate the collection it writes to.
        // An item held only once keeps its count.
        foreach (var item in player.Items.Keys.Where(item => player.Items[item] > 1).ToList())
        {
            player.Items[item] = 99_999;
        }
    }
}
