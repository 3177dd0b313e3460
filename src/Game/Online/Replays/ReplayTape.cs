using Quorvel.Game.Battle.Rules;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Game.Online;

/// <summary>Hands the records of a past battle to an engine, each when its time has come.</summary>
public sealed class ReplayTape(BattleManager engine, IEnumerable<JSONObject> records)
{
    /// <summary>No turn lasts so many milliseconds. A longer gap is an absent player or a damaged time, and is skipped.</summary>
    private const double LongestPause = 120_000;

    private readonly Queue<JSONObject> battleLogs = new(records);

    // Milliseconds with their fractions, which at high frame rates are much of a frame.
    private double playTime;
    private int playLogIdx;

    public bool IsAtEnd => battleLogs.Count == 0;

    /// <summary>A record was missing or had to be skipped, so the engine may hold another battle than was fought.</summary>
    public bool IsDamaged { get; private set; }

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

    private void PlayNext()
    {
        var wrapped = battleLogs.Dequeue();
        var (seq, record) = (wrapped[Seq], wrapped[Data]);
        IsDamaged |= !engine.IsDecided() && !seq.IsNothing() && seq.AsInt != playLogIdx;
        playLogIdx++;
        IsDamaged |= !engine.ExecutePeerLog(record) && engine.StillCounts(record);
    }
}
