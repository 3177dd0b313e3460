/*
 * Leaves the game open on a screen, lets time pass and checks that the game has kept up with it. A
 * seed chooses the places and the way in which time passes, and Live runs one such pair on a host
 * shared by the whole run. A place with GoOn finishes the input it began; any other is compared,
 * text by text, with the same screen opened afresh. Leave returns to PlayerHost.Ground between
 * places, so each starts from the same screen.
 */
using System.Text.RegularExpressions;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Tests.Cards;
using Quorvel.Server.Accounts;
using Quorvel.Support;
using Xunit.Abstractions;

namespace Quorvel.Game.Tests.Journey;

/// <summary>The game is left open somewhere, half-made input and all, while time passes in every way in which it can.</summary>
public sealed partial class DaysTests(ITestOutputHelper output)
{
    private const int Deck = 2;
    private static readonly TimeSpan Japan = TimeSpan.FromHours(9);

    /// <summary>More than a run has time for, so that each seed leaves some out.</summary>
    private const int PlacesOfARun = 13;

    /// <summary>
    /// With the 24 plain screens there are 28 places, of which a run visits 13. Intent is a factory
    /// because Live may open a place twice, and each opening gets an intent of its own.
    /// </summary>
    private static readonly Place[] Places =
    [
        .. ((string[])[
            "Home", "QuestEntry", "QuestTicketEntry", "ShopEntry", "Shop", "Booster", "Mission", "PresentBox", "ItemList", "ItemHistory",
            "FriendRentalList", "RankMatch", "PlayerBattleTop", "RoomTop", "TournamentResults", "CommunityEntry", "FriendAllList", "HelperList", "Deck", "DeckList",
            "DeckSelect", "TitleSelect", "OptionPush", "Setting"]).Select(static screen => new Place(screen)),
        new("NormalQuest") { Intent = static () => new SceneBase.Intent().Set("show", "1") },
        new("BoardGame") { Enter = static host => BoardWalker.Enter(host, 10011), GoOn = static host => new BoardWalker(host).PlayToTheEnd() },
        new("FriendSearchID") { Begin = TypeId, GoOn = FinishId },
        new("DeckEdit") { Intent = static () => new SceneBase.Intent().Set("deckId", Deck), Begin = FillGap, GoOn = SaveDeck },
    ];

    /// <summary>
    /// The functions given to AwaitNext turn a date at midnight into the awaited moment. The
    /// month's end goes to the first of the month and then one month on: 17 May becomes 1 May, then
    /// 1 June.
    /// </summary>
    private static readonly (string Name, Action<PlayerHost> Pass)[] Spans =
    [
        ("a night asleep", static host => host.Sleep(TimeSpan.FromHours(9.5))),
        ("a holiday asleep", static host => host.Sleep(TimeSpan.FromDays(11))),
        ("a new day of the game", static host => AwaitNext(host, static day => day.AddHours(4))),
        ("midnight", static host => AwaitNext(host, static day => day)),
        ("the month's end", static host => AwaitNext(host, static day => day.AddDays(1 - day.Day).AddMonths(1))),
        ("a clock set ahead", static host => host.SetClock(host.Time.GetUtcNow().AddDays(3))),
        ("a clock set back", static host => host.SetClock(host.Time.GetUtcNow().AddDays(-3))),
    ];

    public static TheoryData<int> Seeds => [.. RandomTapper.Seeds(1)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Wherever_the_game_is_left_open_it_goes_on_in_the_present(int seed)
    {
        var random = new Random(seed);
        using var host = new PlayerHost(Career.MidGame, DeckPlay.AddGappyDeck);
        random.Shuffle(Places);
        foreach (var place in Places.Take(PlacesOfARun))
        {
            var (name, pass) = Spans[random.Next(Spans.Length)];
            var moment = $"{place.Scene} over {name}, from {host.Time.GetUtcNow().ToOffset(Japan):yyyy-MM-dd HH:mm:ss}";
            output.WriteLine(moment);
            try
            {
                Live(host, place, pass);
            }
            catch (Exception fault)
            {
                // The seed, place and span go into the message so that a failure can be traced to
                // its case; the fault itself stays as the inner exception.
                throw new InvalidOperationException($"Seed {seed}, {moment}: {fault.Message}", fault);
            }
        }

        host.AssertAgrees();
    }

    private static void Live(PlayerHost host, Place place, Action<PlayerHost> pass)
    {
        // Brings stamina down to 10, spending 35 of 45 for instance, so that it can refill while
        // time passes and a screen that still shows the old number stands out. Load then lets the
        // client know of the change.
        host.ChangePlayer(static scope => scope.Player.Stamina.Spend(CurrentStamina(scope) - 10, scope.Master.SecondsPerStamina, scope.Now));
        host.Load();
        place.Open(host);
        place.Begin?.Invoke(host);
        // Read only after the place is open and its input begun, so whatever that cost is not
        // taken for a change caused by time.
        var purse = Purse(host);

        pass(host);
        host.Advance(2);
        place.PassBoards(host);
        Assert.Equal((place.Scene, purse), (host.ScreenName, Purse(host)));
        // The client's idea of the server's time may lag by up to two seconds but may not run
        // ahead.
        Assert.InRange(ApiRequest.GetServerTime() - host.Time.GetUtcNow().ToUnixTimeSeconds(), -2, 0);
        Assert.Empty(host.Errors);
        if (place.GoOn is not null)
        {
            place.GoOn(host);
            Leave(host);
            return;
        }

        // The texts must be taken before leaving, for they belong to the screen that stayed open
        // over the span.
        var shown = Texts();
        Leave(host);
        place.Open(host);
        Assert.Equal(Texts(), shown);
        Leave(host);
    }

    private static int CurrentStamina(IPlayerScope scope) =>
        scope.Player.Stamina.Current(scope.Level().Stamina, scope.Master.SecondsPerStamina, scope.Now);

    private static string Purse(PlayerHost host) => host.AtServer(static player => $"{player.Gold} gold, {player.FreeCrystals} crystals");

    /// <summary>Minutes and seconds run on between two looks.</summary>
    private static List<string> Texts() => [.. ScreenObjects.Texts().Select(static text => Running().Replace(text, "…"))];

    /// <summary>
    /// Does nothing when the host is already on the ground, so SaveDeck may leave by itself before
    /// Live does.
    /// </summary>
    private static void Leave(PlayerHost host)
    {
        if (host.ScreenName == "Home")
        {
            // Below home lies no other screen.
            host.Open(PlayerHost.Ground);
        }
        else if (host.ScreenName != PlayerHost.Ground)
        {
            SceneBase.GetCurrent()!.Finish();
            host.WaitForScreen(PlayerHost.Ground);
        }
    }

    /// <summary>Is awake at a moment that the calendar of Japan says for a day.</summary>
    private static void AwaitNext(PlayerHost host, Func<DateTime, DateTime> momentOf)
    {
        var now = host.Time.GetUtcNow().ToOffset(Japan).DateTime;
        // At 02:00 the next 04:00 is today's, at 05:00 it is tomorrow's. The host sleeps until
        // three seconds before and is then awake for four, so the moment passes while the game
        // runs.
        var next = momentOf(now.Date) > now ? momentOf(now.Date) : momentOf(now.Date.AddDays(1));
        host.Sleep(next - now - TimeSpan.FromSeconds(3));
        host.Advance(4);
    }

    /// <summary>
    /// Types only half of the number. FinishId adds the 3 and expects 123, which fails if the first
    /// two digits were lost meanwhile.
    /// </summary>
    private static void TypeId(PlayerHost host)
    {
        host.Tap("InputField_ID");
        host.Type("12");
    }

    private static void FinishId(PlayerHost host)
    {
        host.Type("3");
        Assert.True(host.Sees("123"));
    }

    private static void FillGap(PlayerHost host) => DeckEditTests.Change(host, DeckPlay.Gap);

    private static void SaveDeck(PlayerHost host)
    {
        host.Tap("保存");
        host.Answer("保存しました。", "閉じる");
        Assert.NotEqual(0, host.Stored(Deck)[DeckPlay.Gap]);
        Leave(host);
        // Empties the slot again, so that places visited later find the deck with its gap.
        host.ChangePlayer(static scope => scope.Player.FindDeck(Deck)!.Cards[DeckPlay.Gap] = 0);
        host.Load();
    }

    /// <summary>
    /// Matches 12:34, 1:02:03, 5分 and 30秒. Hours and days written in words stay in the text, so a
    /// screen that is hours behind still differs from a fresh one.
    /// </summary>
    [GeneratedRegex(@"\d+:\d\d(:\d\d)?|\d+[分秒]")]
    private static partial Regex Running();

    private sealed record Place(string Scene)
    {
        public Func<SceneBase.Intent>? Intent { get; init; }

        /// <summary>The way to it, where it needs one of its own.</summary>
        public Action<PlayerHost>? Enter { get; init; }

        /// <summary>What the player has begun there.</summary>
        public Action<PlayerHost>? Begin { get; init; }

        /// <summary>Finishes that. Without it, the screen is compared with one opened afresh.</summary>
        public Action<PlayerHost>? GoOn { get; init; }

        /// <summary>
        /// Where Enter is set it replaces the ordinary opening, and Intent is not used.
        /// </summary>
        public void Open(PlayerHost host)
        {
            if (Enter is null)
            {
                host.Open("scene/" + Scene, Intent?.Invoke());
            }
            else
            {
                Enter(host);
            }

            PassBoards(host);
        }

        /// <summary>
        /// Boards are passed only on Home or while a dialog is up; other screens are left
        /// untouched, with their input.
        /// </summary>
        public void PassBoards(PlayerHost host)
        {
            if (Scene == "Home" || DialogController.IsShow())
            {
                host.PassBoards();
            }
        }
    }
}
