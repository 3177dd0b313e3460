/*
 * Walks in and out of the game's screens and gathers the faults that a WayWalker finds when a
 * screen is met again. Plain screens open by name, some need an intent, and others are reached
 * through a button by Follow. All walks of a seed share one host and run in list order, so a
 * screen is met in the state that the earlier walks left behind.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests;

public sealed class WaysTests
{
    /// <summary>The screens with header and footer that need no more than their name.</summary>
    private static readonly string[] Plain =
    [
        "Home", "Deck", "ShopEntry", "Booster", "CommunityEntry", "GameMenu", "QuestEntry", "QuestTicketEntry", "NormalQuest", "PresentBox",
        "Mission", "ItemList", "ItemHistory", "TitleSelect", "GameSetting", "Setting", "OptionPush", "ContactUs", "About", "DeckList", "DeckCreate",
        "DeckSelect", "SynthesisItemList", "FriendAllList", "FriendSearchID", "FavoriteList", "HelperList", "ReplayEntry", "RankMatch", "Ranking",
        "TournamentResults", "PlayerBattleTop", "RoomTop", "Shop",
    ];

    /// <summary>One unless others are named; eleven in a row take every way out of every screen.</summary>
    public static TheoryData<int> Seeds => [.. RandomTapper.Seeds()];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void A_screen_found_again_is_as_it_was_left_or_as_new(int seed)
    {
        using var host = PlayerHost.AtHome();
        List<(string Name, Action Open)> screens =
        [
            .. Plain.Select(name => (name, (Action)(() => host.Open("scene/" + name)))),
            ("CardList", () => host.Open(CardListIntents.Scene, CardListIntents.Make(CardListIntents.TYPE_DISENCHANT))),
            ("DeckEdit", () => host.Open("scene/DeckEdit", new SceneBase.Intent().Set("deckId", 1))),
            ("FriendRentalList", () => host.Open("scene/FriendRentalList", new SceneBase.Intent().Set("deckId", 1))),
            ("BoosterConfirm", () => Follow("scene/Booster", "シングルガチャ")),
            ("Room", () => Follow("scene/RoomTop", "ルームを作る")),
        ];
        // Faults are collected rather than asserted at once, so one run reports all the faulty
        // screens, with up to ten faults for each.
        var faults = new List<string>();
        foreach (var (index, (name, open)) in screens.Index())
        {
            // Multiplying the seed by 1000 keeps the walkers' seeds apart: seed 2 and index 3 give
            // 2003. The way is only the sum, here 5, so the next seed moves each screen on to its
            // next way.
            var walker = new WayWalker(host, (seed * 1000) + index, way: seed + index) { Forgetful = ["Home", "NormalQuest", "SynthesisItemList"] };
            if (walker.Walk(name, open) is [_, ..] wrong)
            {
                faults.Add($"{name} {string.Join("\n  and ", wrong.Take(10))}\n{walker.Tell()}");
            }
        }

        Assert.True(faults.Count == 0, string.Join("\n\n", faults));

        void Follow(string scene, string button)
        {
            host.Open(scene);
            host.Tap(button);
            host.Settle();
        }
    }
}
