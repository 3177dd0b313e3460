/*
 * Plays the other side for neighbours, who have an Attitude instead of a client. GreetNewPlayer
 * sets up the first relations, AnswerRequests later accepts what FriendCalls.Request left at
 * Asked, and both write only to the scope's own player. Befriend is the shared step that makes one
 * side a friend, so a friendship between two players takes a call for each.
 */
using Quorvel.Server.Accounts;
using Quorvel.Server.Master;
using Quorvel.Server.Missions;

namespace Quorvel.Server.Friends;

/// <summary>What the neighbours that the server plays do for a player.</summary>
public static class Neighbourhood
{
    private const int SecondsToAnswer = 5;

    /// <summary>Some know a new player already.</summary>
    public static void GreetNewPlayer(this IPlayerScope scope)
    {
        foreach (var neighbour in scope.Master.Neighbours.All)
        {
            Relation? relation = neighbour.Attitude switch
            {
                Attitude.Friend => new(RelationKind.Friend, scope.Now),
                Attitude.Asks => new(RelationKind.Asking, scope.Now, IsNew: true),
                _ => null,
            };
            if (relation is not null)
            {
                // Add throws on an id that is already there, so this must run before the player
                // has relations to neighbours.
                scope.Player.Relations.Add(neighbour.Profile.Id, relation);
            }

            if (relation is { IsNew: true })
            {
                scope.Player.Badges[Badge.Friends] = scope.Now;
            }
        }
    }

    /// <summary>Lets them answer the requests that have waited long enough.</summary>
    public static void AnswerRequests(this IPlayerScope scope)
    {
        var player = scope.Player;
        // Loops over a copy, because Befriend writes to the same relations.
        foreach (var (id, relation) in player.Relations.ToList())
        {
            // A request made at 100 is answered by the first call from 105 on; neighbours with
            // another attitude leave it open.
            if (relation.Kind == RelationKind.Asked
                && relation.Since + SecondsToAnswer <= scope.Now
                && scope.Master.Neighbours.Find(id)?.Attitude == Attitude.Accepts)
            {
                scope.Befriend(id, isNew: true);
                player.Followers.Add(id);
            }
        }
    }

    /// <summary>
    /// Replaces whatever relation there was, restarts its time and counts towards missions.
    /// </summary>
    public static void Befriend(this IPlayerScope scope, int id, bool isNew = false)
    {
        scope.Player.Relations[id] = new Relation(RelationKind.Friend, scope.Now, isNew);
        scope.Count(MissionEvent.FUNC_FRIEND);
        if (isNew)
        {
            scope.Player.Badges[Badge.Friends] = scope.Now;
        }
    }
}
