/*
 * Exercises the friend, follow, rival and buddy calls by comparing the JSON replies of a server
 * that each test starts for itself. Signed-up clients act as the players, and the server's clock
 * is moved by hand, so delays pass without waiting. A new account already has 101 as a friend and
 * a request from 102, which is why the expected lists are seldom empty. The two helpers at the end
 * read a player's own id and flatten a list of users to their ids.
 */
namespace Quorvel.ServerTests.Friends;

public class FriendTests
{
    [Fact]
    public async Task Neighbours_know_a_new_player_and_answer_after_a_moment()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        var friends = await client.GetAsync("friend_get");
        // A fresh account finds 101 under "established" and 102 under "requested"; other tests
        // here rely on both when they pick an index or compare whole lists.
        Assert.Equal(("カスミ", true), (friends["established"][0]["name"].Value, friends["established"][0]["certified"].AsBool));
        Assert.Equal((102, true), (friends["requested"][0]["id"].AsInt, friends["requested"][0]["new"].AsBool));

        await client.PostAsync("friend_request", """{"id":103}""");
        // The wait is split to pin the delay: at four seconds 103 still stands under "requesting",
        // and the fifth second moves it to "established".
        server.Clock.Advance(TimeSpan.FromSeconds(4));
        Assert.Equal(103, (await client.GetAsync("friend_get"))["requesting"][0]["id"].AsInt);
        server.Clock.Advance(TimeSpan.FromSeconds(1));

        Assert.Equal("101,103", Ids((await client.GetAsync("friend_get"))["established"]));
        // Two friends are established by now while "numfollowed" is 1, so that figure is not the
        // length of the friend list.
        Assert.Equal(1, (await client.GetAsync("player_get"))["numfollowed"].AsInt);
    }

    [Fact]
    public async Task Two_players_become_friends_when_both_ask()
    {
        await using var server = await TestServer.StartAsync();
        var (yui, rei) = (await server.SignUpAsync(), await server.SignUpAsync("レイ"));
        var (yuiId, reiId) = (await IdAsync(yui), await IdAsync(rei));

        await yui.PostAsync("friend_request", $$"""{"id":{{reiId}}}""");
        // Contains is used instead of equality because the request from 102 is in the same list
        // from the start.
        Assert.Contains($"{yuiId}", Ids((await rei.GetAsync("friend_get"))["requested"]), StringComparison.Ordinal);
        await rei.PostAsync("friend_request", $$"""{"id":{{yuiId}}}""");
        // Index 0 belongs to 101, so the friend just made stands at index 1.
        var entry = (await yui.GetAsync("friend_get"))["established"][1];
        Assert.Equal((reiId, true, true), (entry["id"].AsInt, entry["new"].AsBool, entry["friend"].AsBool));

        // Reading the list does not clear "new": the mark goes only for the ids that friend_touch
        // names.
        await yui.PostAsync("friend_touch", $$"""{"ids":[{{reiId}}]}""");
        Assert.False((await yui.GetAsync("friend_get"))["established"][1]["new"].AsBool);
        // Refusing also ends a friendship that is already established, and from either end: rei
        // refuses, and the entry leaves yui's list.
        await rei.PostAsync("friend_refuse", $$"""{"id":{{yuiId}}}""");
        Assert.Equal("101", Ids((await yui.GetAsync("friend_get"))["established"]));
    }

    [Fact]
    public async Task A_friend_sees_who_is_playing_and_not_only_who_has_just_signed_in()
    {
        await using var server = await TestServer.StartAsync();
        var (yui, rei) = (await server.SignUpAsync(), await server.SignUpAsync("レイ"));
        await rei.PostAsync("friend_request", $$"""{"id":{{await IdAsync(yui)}}}""");
        server.Clock.Advance(TimeSpan.FromMinutes(20));
        // An ordinary call, not a sign-in, sets the time that friends see. The clock moves before
        // and after it, so "seen" differs both from the sign-up time and from the time at which
        // yui looks.
        await rei.GetAsync("badge");
        var seen = server.Clock.GetUtcNow().ToUnixTimeSeconds();
        server.Clock.Advance(TimeSpan.FromMinutes(20));

        // The request from 102 is in this list too, so the entry is chosen by name.
        var entry = (await yui.GetAsync("friend_get"))["requested"].Childs.Single(entry => entry["name"].Value == "レイ");
        Assert.Equal(seen, entry["login"].AsLong);
    }

    [Fact]
    public async Task A_blocked_player_asks_without_being_noticed()
    {
        await using var server = await TestServer.StartAsync();
        var (yui, rei) = (await server.SignUpAsync(), await server.SignUpAsync("レイ"));
        await yui.PostAsync("friend_block", $$"""{"id":{{await IdAsync(rei)}}}""");
        // Blocking somebody who is already a friend does not end the friendship: 101 is still
        // established below.
        await yui.PostAsync("friend_block", """{"id":101}""");
        // The badges are kept as text before an hour passes. A mark set by the blocked request
        // would carry a later time and break the comparison at the end.
        var badges = (await yui.GetAsync("badge")).ToString();
        server.Clock.Advance(TimeSpan.FromHours(1));

        await rei.PostAsync("friend_request", $$"""{"id":{{await IdAsync(yui)}}}""");

        Assert.Equal("102", Ids((await yui.GetAsync("friend_get"))["requested"]));
        Assert.Equal("101", Ids((await yui.GetAsync("friend_get"))["established"]));
        Assert.Equal(badges, (await yui.GetAsync("badge")).ToString());
    }

    [Fact]
    public async Task Limits_count_friends_and_own_requests()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        // The friend 101 and this unanswered request fill the limit, so the next request gets 252.
        // The clock stands still here, so the request cannot be answered in between.
        await client.PostAsync("friend_request", """{"id":2000000101}""");

        Assert.Equal(252, await client.RefusedAsync("friend_request", """{"id":103}"""));
        await client.PostAsync("follow", """{"id":101}""");
        // Following 101 again takes up no second place: 102 still fits, and only 103 exceeds the
        // limit with 251.
        await client.PostAsync("follow", """{"id":101}""");
        await client.PostAsync("follow", """{"id":102}""");
        Assert.Equal(251, await client.RefusedAsync("follow", """{"id":103}"""));
        await client.PostAsync("unfollow", """{"id":101}""");
        Assert.Equal(102, (await client.GetAsync("follow_list"))[0]["follow"]["id"].AsInt);
        // An id that is a number but finds no player gives 211, while one that cannot be read as a
        // number gives 51.
        Assert.Equal(211, await client.RefusedAsync("rival_get?id=999"));
        Assert.Equal(51, await client.RefusedAsync("rival_get?id=abc"));
    }

    [Fact]
    public async Task Everybody_on_the_buddy_list_lends_a_creature()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        // The last neighbour lends a summon, and the card that the third one lends does not evolve.
        var buddies = await client.GetAsync("buddy_list");
        // No friendship is needed to lend: only 101 is a friend of a new player, yet four are
        // listed. Index 2 below is therefore 103.
        Assert.Equal("101,102,103,2000000101", Ids(buddies));
        Assert.Equal(0, buddies[2]["evolution_count"].AsInt);
    }

    private static async Task<int> IdAsync(TestClient client) => (await client.GetAsync("player_get"))["id"].AsInt;

    /// <summary>
    /// The order of the reply is kept, so comparisons with this text check order as well as
    /// membership.
    /// </summary>
    private static string Ids(JSONObject users) => string.Join(',', users.Childs.Select(user => user["id"].Value));
}
