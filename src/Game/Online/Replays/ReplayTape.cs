using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Game.Online;

/// <summary>Hands the records of a past battle to an engine, each when its time has come.</summary>
public sealed class ReplayTape(BattleManager engine, IEnumerable<JSONObject> records)
{
    /// <summary>No turn lasts so many milliseconds. A longer gap is an absent player or a damaged time, and is skipped.</summary>
    private const double LongestPause = 120_000;

    private readonly Queue<JSONObject> battleLogs = new(records);

    // Otherwise a difference can only be a lie of one of the players, which no more changes the replay than it did the battle.
    private readonly bool _isOutdated = records.FirstOrDefault()?[Time].AsLong < ApiRequest.GetAssetLastUpdateTime() * 1000;

    // Milliseconds with their fractions, which at high frame rates are much of a frame.
    private double playTime;
    private int playLogIdx;

    public bool IsAtEnd => battleLogs.Count == 0;

    /// <summary>The records are not those that the server has kept, so the engine may hold another battle than was fought.</summary>
    public bool IsDamaged { get; private set; }

    /// <summary>The battle takes another way than it took: cards or rules have changed since. The tape has ended there.</summary>
    public bool HasDrifted { get; private set; }

    private double NextTime => battleLogs.Peek()[Time].AsLong;

    /// <summary>Plays all that precedes the first turn, and sets the clock to its end.</summary>
    public void PlayOpening()
    {
        playTime = IsAtEnd ? 0 : NextTime;
        while (!IsAtEnd && battleLogs.Peek()[Data]["act"].Value != BattleAct.StartTurn)
        {
            playTime = NextTime;
            PlayNext();
        }

        engine.SetCurrentTime((long)playTime);
    }

    public void Advance(float seconds)
    {
        playTime += seconds * 1000d;
        if (seconds > 0 && !IsAtEnd && NextTime - playTime > LongestPause)
        {
            playTime = NextTime;
        }

        while (!IsAtEnd && NextTime <= playTime)
        {
            PlayNext();
        }

        engine.SetCurrentTime((long)playTime);
    }

    /// <summary>Whether the battle has ended as it did then: the lives after the last blow are told after its record.</summary>
    public bool ConfirmsEnd(BattleManager.Player winner)
    {
        CompareLives(winner.enemy.isSurrender ? null : battleLogs.FirstOrDefault(TellsLives));
        return !IsDamaged && !HasDrifted;
    }

    private void PlayNext()
    {
        var wrapped = battleLogs.Dequeue();
        if (!engine.IsDecided())
        {
            IsDamaged |= !IsGenuine(wrapped);
            CompareLives(TellsLives(wrapped) ? wrapped : null);
        }

        playLogIdx++;
        // What broke the rules has been skipped by both players too.
        engine.ExecutePeerLog(wrapped[Data]);
    }

    /// <summary>The server numbers the records, knows their acts, and lets people act for themselves and for the computer alone.</summary>
    private bool IsGenuine(JSONObject wrapped)
    {
        var (seq, record) = (wrapped[Seq], wrapped[Data]);
        return (seq.IsNothing() || seq.AsInt == playLogIdx)
            && BattleAct.Online.Contains(record["act"].Value)
            && (record["act"].Value == BattleAct.PlayerState || IsFrom(wrapped, engine.GetPlayer(record["pid"].AsInt)));
    }

    private static bool IsFrom(JSONObject wrapped, BattleManager.Player? side) =>
        side is not null && (side.uid == wrapped[Uid].AsInt || (side.attr & UserData.ATTR_NPC) != 0);

    /// <summary>The word of the side whose turn it is: the other's may have crossed a move.</summary>
    private bool TellsLives(JSONObject wrapped) =>
        wrapped[Data]["act"].Value == BattleAct.PlayerState && !engine.IsPreTurn() && IsFrom(wrapped, engine.GetCurrentPlayer());

    private void CompareLives(JSONObject? told)
    {
        if (_isOutdated && told is not null && !engine.HasLives(told[Data]))
        {
            HasDrifted = true;
            battleLogs.Clear();
        }
    }
}
