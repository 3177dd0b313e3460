/*
 * Times two ranking calls on a small and a large server, to show how their cost grows with the
 * number of players. SignIn fills a server and returns a client that carries one player's token.
 * Run hands both clients' calls to Measure.Rivals and prints the large server's time and its ratio
 * to the small one's.
 */
namespace Quorvel.Bench;

/// <summary>A ranking call among 5,000 players against one among 25.</summary>
internal static class Rankings
{
    public static void Run()
    {
        using var small = new BenchServer();
        using var large = new BenchServer();
        using var few = SignIn(small, 25);
        using var many = SignIn(large, 5000);
        foreach (var call in (string[])["battle_ranking?ids=1", "battle_schedule_status"])
        {
            var (one, other) = Measure.Rivals(() => few.GetStringAsync(call).Wait(), () => many.GetStringAsync(call).Wait(), rounds: 2000);
            Console.WriteLine($"ranking: {call} {other * 1000:0.00} ms with 5,000 players, {other / one:0.00} times that with 25 (goal: at most 3)");
        }
    }

    /// <summary>Fills the ranking and signs in as somebody in its middle.</summary>
    private static HttpClient SignIn(BenchServer server, int players)
    {
        const int mostPoints = 5000;
        // The fixed seed repeats the same points in each run. The device id must be the same in
        // the account linked below and in the token request, or the token would not belong to the
        // player in the middle.
        var (random, device) = (new Random(1), Guid.NewGuid().ToByteArray());
        server.AddPlayers(players - 1, "{}", call => call.Player.Ranked.Book(isWin: true, random.Next(mostPoints)));
        server.AddPlayers(1, "{}", call =>
        {
            call.Player.Ranked.Book(isWin: true, mostPoints / 2);
            call.Records.Accounts.SetPlayer(call.Records.Accounts.FindOrAdd(device).Id, call.Player.Id);
        });
        var http = new HttpClient { BaseAddress = new Uri(server.Server.Address, "api/current/") };
        var reply = JSON.Parse(http.GetStringAsync($"token_get?uuid={Convert.ToHexStringLower(device)}").Result)!;
        http.DefaultRequestHeaders.Add("QV-Token", reply["ret"]["token"].Value);
        return http;
    }
}
