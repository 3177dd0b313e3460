using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Journey;

/// <summary>The game as a whole, played by pointer alone over several days.</summary>
public sealed class JourneyTests
{
    private const int FirstLandsEnd = 10014;
    private const int Potion = 102;

    /// <summary>Where the diary of the long journey goes; without it the journey ends with the first land.</summary>
    private static string? DiaryFile => Environment.GetEnvironmentVariable("QUORVEL_JOURNEY");

    [Fact]
    public void A_new_player_comes_to_the_end_without_paying()
    {
        foreach (var seed in RandomTapper.Seeds(1))
        {
            using var host = new HeadlessHost(withServer: true);
            // The clock seeds the game's chance, so each journey sets out at a second of its own.
            host.Sleep(TimeSpan.FromSeconds(seed));
            host.RestartProgram();
            var traveller = new Traveller(host, seed) { Diary = DiaryFile is { } file ? line => File.AppendAllLines(file, [line]) : null };
            // Once in some hundred quests bad luck alone makes one last twenty minutes.
            var (quests, cards, mostDays, longestWait) = DiaryFile is null ? (2, 2, 5, 20) : (6, 8, 21, 30);
            traveller.SetOut();
            traveller.MakeFriend();
            var goal = DiaryFile is null ? FirstLandsEnd : int.MaxValue;
            while (traveller.QuestsLeft.Exists(quest => quest.id <= goal))
            {
                Assert.True(traveller.Day <= mostDays, $"These quests take too long: {string.Join(", ", traveller.QuestsLeft.Select(static quest => quest.id))}");
                traveller.PlayForADay(quests, cards);
                Assert.Equal(traveller.FightRanked(), traveller.WatchReplay());

                // What the client has booked over the day is what the server tells it at the next start.
                var booked = Wealth();
                traveller.Sleep();
                Assert.Equal(booked, Wealth());
            }

            Assert.All([traveller.MissionsCollected, traveller.PacksOpened, traveller.CardsSynthesized, traveller.CardsEvolved, traveller.SlotsChanged], static count => Assert.True(count > 0));
            Assert.True(traveller.LongestWait < TimeSpan.FromMinutes(longestWait), $"Nothing was won for {traveller.LongestWait.TotalMinutes:0} minutes.");
            Assert.Empty(host.Errors);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void Years_on_quests_boosters_shop_and_ranked_battles_are_still_open(int years)
    {
        using var host = new PlayerHost(Career.MidGame, static scope => scope.Player.FreeCrystals = 500);
        host.Sleep(host.Time.GetUtcNow().AddYears(years) - host.Time.GetUtcNow());
        host.RestartOverTitle();
        host.PassBoards();
        var traveller = new Traveller(host);

        Assert.True(traveller.PlayNextQuest());
        traveller.OpenPacks(Traveller.GoldBooster, 1);
        traveller.Buy(Potion);
        traveller.FightRanked();

        Assert.Empty(host.Errors);
        host.AssertInStep();
    }

    private static string Wealth() => $"{UserData.GetExp()} experience, {UserData.GetGold()} gold, {UserData.GetCrystal()} crystals\n{PlayerHost.Holdings()}";
}
