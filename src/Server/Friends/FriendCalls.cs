/*
 * Answers the client's calls about friends, friend requests, blocks, followed players and those
 * who lend for quests. A request, refusal or follow is written to the caller's Player and, where
 * FindPlayer gives one, mirrored at the other player, since each side keeps its own entries. Calls
 * that name one player resolve the id through Profile first, which refuses an id without a
 * profile. A profile may have no Player behind it; a request to such a one stays at Asked until
 * Neighbourhood.AnswerRequests settles it.
 */
using Quorvel.Server.Accounts;
using Quorvel.Server.Api;

namespace Quorvel.Server.Friends;

public static class FriendCalls
{
    [Get(ApiPath.FriendGet)]
    public static object List(PlayerCall call)
    {
        var player = call.Player;
        // A request from a blocked player stays stored and is only left out here, so it shows
        // again once that player is unblocked.
        object Show(RelationKind kind) => call.Show(player.Relations
            .Where(relation => relation.Value.Kind == kind && !(kind == RelationKind.Asking && player.Blocked.Contains(relation.Key)))
            .Select(relation => relation.Key));
        return new
        {
            established = Show(RelationKind.Friend),
            requesting = Show(RelationKind.Asked),
            requested = Show(RelationKind.Asking),
        };
    }

    /// <summary>
    /// Text that is no number is refused as malformed, a number without a profile as an unknown
    /// player.
    /// </summary>
    [Get(ApiPath.RivalGet)]
    public static object Find(PlayerCall call) => int.TryParse(call.Arguments.Text("id"), out var id)
        ? Profile(call, id).ShowTo(call.Player)
        : throw new Refusal(ApiError.MalformedCode);

    /// <summary>The player has seen these new entries.</summary>
    [Post(ApiPath.FriendTouch)]
    public static void Touch(PlayerCall call)
    {
        foreach (var id in call.Arguments.Ints("ids"))
        {
            // Ids without a relation are skipped, as the other side may have ended it in the
            // meantime.
            if (call.Player.Relations.TryGetValue(id, out var relation))
            {
                call.Player.Relations[id] = relation with { IsNew = false };
            }
        }
    }

    /// <summary>
    /// Asks another player to be a friend, or accepts when that one asked first. The reply says whether they are friends, as the
    /// other may have asked, or thought better of it, unseen by the client.
    /// </summary>
    [Post(ApiPath.FriendRequest)]
    public static object Request(PlayerCall call)
    {
        var id = Profile(call, call.Arguments.Int("id")).Id;
        var (player, other) = (call.Player, call.FindPlayer(id));
        Refusal.If(id == player.Id, ApiError.Invalid);
        var present = player.Relations.GetValueOrDefault(id)?.Kind;
        if (present is RelationKind.Friend or RelationKind.Asked)
        {
            return Reply();
        }

        // Requests received do not count, so others cannot fill this player's list, but open
        // requests sent do. With a limit of 10, 7 friends and 3 open requests leave no room,
        // neither for asking nor for accepting.
        var count = player.Relations.Values.Count(relation => relation.Kind != RelationKind.Asking);
        Refusal.If(count >= call.Level().Friends, ApiError.FriendLimit);
        if (present == RelationKind.Asking)
        {
            call.Befriend(id);
            // The other side is marked as new because it learns of the acceptance only later; its
            // own Asked entry turns into Friend.
            other?.Befriend(player.Id, isNew: true);
            return Reply();
        }

        player.Relations[id] = new Relation(RelationKind.Asked, call.Now);
        if (other is not null)
        {
            other.Player.Relations[player.Id] = new Relation(RelationKind.Asking, call.Now, IsNew: true);
            // A blocked asker's request is stored all the same, without a badge, and the reply to
            // the asker does not differ.
            if (!other.Player.Blocked.Contains(player.Id))
            {
                other.Player.Badges[Badge.Friends] = call.Now;
            }
        }

        return Reply();

        // Reads the relation at the moment of the call, so it has to run after the change: true
        // after accepting, false after a first request.
        object Reply() => new { established = player.IsFriend(id) };
    }

    /// <summary>Ends whatever relation there is; without an id, refuses everybody who asks.</summary>
    [Post(ApiPath.FriendRefuse)]
    public static void Refuse(PlayerCall call)
    {
        var relations = call.Player.Relations;
        // An id ends a relation of whichever kind, friendship included; without one only received
        // requests go. The ids are copied into a list because the loop removes from the same
        // relations.
        var ids = call.Arguments.OptionalInt("id") is { } id
            ? [Profile(call, id).Id]
            : relations.Keys.Where(key => relations[key].Kind == RelationKind.Asking).ToList();
        foreach (var other in ids)
        {
            relations.Remove(other);
            call.FindPlayer(other)?.Player.Relations.Remove(call.Player.Id);
        }
    }

    /// <summary>
    /// Existing relations and follows stay; a block only hides requests in List and keeps their
    /// badge away.
    /// </summary>
    [Post(ApiPath.FriendBlock)]
    public static void Block(PlayerCall call) => call.Player.Blocked.Add(Profile(call, call.Arguments.Int("id")).Id);

    [Post(ApiPath.FriendUnblock)]
    public static void Unblock(PlayerCall call) => call.Player.Blocked.Remove(Profile(call, call.Arguments.Int("id")).Id);

    [Get(ApiPath.FollowList)]
    public static object ListFollowed(PlayerCall call) => call.Show(call.Player.Follows).Select(user => new { follow = user });

    [Post(ApiPath.Follow)]
    public static void Follow(PlayerCall call)
    {
        var id = Profile(call, call.Arguments.Int("id")).Id;
        var follows = call.Player.Follows;
        Refusal.If(id == call.Player.Id, ApiError.Invalid);
        // Comes before the limit, so that following somebody again with a full list passes quietly
        // instead of being refused.
        if (follows.Contains(id))
        {
            return;
        }

        Refusal.If(follows.Count >= call.Level().Follows, ApiError.FollowLimit);
        follows.Add(id);
        call.FindPlayer(id)?.Player.Followers.Add(call.Player.Id);
    }

    [Post(ApiPath.Unfollow)]
    public static void Unfollow(PlayerCall call)
    {
        var id = Profile(call, call.Arguments.Int("id")).Id;
        call.Player.Follows.Remove(id);
        call.FindPlayer(id)?.Player.Followers.Remove(call.Player.Id);
    }

    /// <summary>Those who lend a creature for a quest: friends, respected players, and a few neighbours who change daily.</summary>
    [Get(ApiPath.BuddyList)]
    public static object ListBuddies(PlayerCall call)
    {
        const int visitors = 5;
        var player = call.Player;
        var neighbours = call.Master.Neighbours.All.Select(neighbour => neighbour.Profile.Id).ToList();
        var first = call.Master.GameDay(call.Now) * visitors;
        // The neighbours' window moves by five places a day and wraps around. With 12 of them, day
        // 1 gives first = 5 and picks indexes 7 to 11, day 2 gives 10 and picks 2 to 6. Five or
        // fewer all lend daily. Distinct drops a neighbour who is also a friend or followed.
        var lenders = player.Relations.Keys.Where(player.IsFriend)
            .Concat(player.Follows)
            .Concat(neighbours.Where((_, i) => (i + first) % neighbours.Count < visitors))
            .Distinct()
            .Where(id => call.FindProfile(id) is { } lender && call.Master.Cards[lender.Lent.Id].At(0).Type == CardCodes.TYPE_CREATURE);
        return call.Show(lenders);
    }

    private static Profile Profile(Call call, int id) => call.FindProfile(id) ?? throw new Refusal(ApiError.PlayerUnknown);

    /// <summary>
    /// Ids without a profile drop out here, so that one missing player does not fail a whole list.
    /// </summary>
    private static IEnumerable<object> Show(this PlayerCall call, IEnumerable<int> ids) =>
        ids.Select(call.FindProfile).OfType<Profile>().Select(profile => profile.ShowTo(call.Player));
}
