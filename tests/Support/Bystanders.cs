/*
 * Plays the rivals around one client, choosing what they do by the screen the client is on. Act
 * remembers the last screen it saw, so queue, room list and community entry are handled once per
 * arrival, while room and battle get a new chance at each call. The rival in _opponent is carried
 * from queue or room into the battle, where Leave lets go of it. Choices and rival seeds come from
 * the one Random passed in.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Server.Api;

namespace Quorvel.Support;

/// <summary>The other players around a random tapper: they meet it in queues and rooms, give up, vanish, and have numbers to type.</summary>
internal sealed class Bystanders(PlayerHost host, RandomHand hand, Random random)
{
    private const int SecondsToComputer = 11;

    private Rival? _opponent;
    /// <summary>
    /// Set only when two rivals fill a room: its creator, while _opponent is the one who joined.
    /// </summary>
    private Rival? _owner;
    private string _screen = "";

    public void Act()
    {
        // A missing scene also returns here, since null differs from false. Leaving before _screen
        // is updated postpones an arrival until loading ends instead of losing it.
        if (Loading.IsShow() || SceneBase.GetCurrent()?.IsFinishing() != false)
        {
            return;
        }

        var hasArrived = _screen != host.ScreenName;
        _screen = host.ScreenName;
        switch (_screen)
        {
            case "Matching" when hasArrived:
                MeetInQueue();
                break;
            case "RoomTop" when hasArrived:
                OpenRoom();
                break;
            case "Room":
                MeetInRoom();
                break;
            case "MultiPlay" or "MultiPlayWatch" when _opponent is { Battle: { } battle } && battle.IsReady() && random.Next(60) == 0:
                Leave(_opponent);
                break;
            case "CommunityEntry" when hasArrived:
                Hint(Newcomer().Id);
                break;
        }
    }

    private void MeetInQueue()
    {
        // A 3 matches no case, so in a quarter of arrivals nobody comes and no time is spent.
        switch (random.Next(4))
        {
            case 0:
                hand.Note("waits for the computer");
                host.Advance(SecondsToComputer);
                break;
            case 1 or 2:
                hand.Note("a rival queues");
                NewOpponent().Match(SceneBase.GetCurrent()!.GetIntent().Get("kind", UserData.BATTLE_FREE));
                break;
        }
    }

    /// <summary>A room to join, or one to watch in which two are about to fight.</summary>
    private void OpenRoom()
    {
        _owner?.Vanish();
        _owner = null;
        var room = NewOpponent().CreateRoom();
        Hint(room);
        // The creator moves to _owner before the second rival is made, because NewOpponent makes
        // whoever is still in _opponent vanish.
        if (random.Next(2) == 0)
        {
            (_owner, _opponent) = (_opponent, null);
            NewOpponent().JoinRoom(room);
        }
    }

    private void MeetInRoom()
    {
        if (random.Next(3) > 0)
        {
            return;
        }

        // A guest comes only while the player sits alone in the room.
        if (MatchingServer.GetRoomInfo() is { player: [var alone] } && alone.uid == UserData.GetUid() && host.Shows("Text_RoomIDValue"))
        {
            hand.Note("a guest comes");
            try
            {
                NewOpponent().JoinRoom(int.Parse(host.Text("Text_RoomIDValue")));
            }
            catch (Refusal refusal) when (refusal.Error == ApiError.RoomTaken)
            {
                hand.Note("the seat is kept for the last guest");
            }
            catch (Refusal refusal) when (refusal.Error == ApiError.RoomUnknown)
            {
                host.AdvanceUntil(() => host.ScreenName != "Room", "The player stays in a room that is gone.", seconds: 3);
            }
        }

        foreach (var rival in new[] { _owner, _opponent }.Where(static rival => rival is { Battle: null, Matching.IsConnected: true }))
        {
            rival!.Ready();
        }
    }

    private void Leave(Rival rival)
    {
        var vanishes = random.Next(4) == 0;
        hand.Note(vanishes ? "the rival vanishes" : "the rival gives up");
        (vanishes ? (Action)rival.Vanish : rival.Surrender)();
        // Forgotten here, so that NewOpponent does not later call Vanish on a rival who has
        // already left.
        _opponent = null;
    }

    private void Hint(int number)
    {
        hand.Hints.Clear();
        hand.Hints.Add($"{number}");
    }

    private Rival NewOpponent()
    {
        _opponent?.Vanish();
        return _opponent = Newcomer();
    }

    private Rival Newcomer() => new(host, seed: random.Next());
}
