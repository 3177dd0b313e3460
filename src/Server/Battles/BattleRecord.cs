using System.Text.Json.Serialization;

namespace Quorvel.Server.Battles;

/// <summary>Points, wins and losses: in ranked matches, or in one event.</summary>
public sealed class BattleRecord
{
    public int Point { get; set; }

    public int Win { get; set; }

    public int Lose { get; set; }

    [JsonIgnore]
    public int Battles => Win + Lose;

    public int Streak { get; set; }

    public int BestStreak { get; set; }

    /// <summary>The rank points at the event's end, which decide the class there; null while they are still the present ones.</summary>
    public int? RankPoint { get; set; }

    /// <summary>The final place in this event has been told.</summary>
    public bool IsReported { get; set; }

    public void Book(bool isWin, int points)
    {
        Point += points;
        Win += isWin ? 1 : 0;
        Lose += isWin ? 0 : 1;
        Streak = isWin ? Streak + 1 : 0;
        BestStreak = Math.Max(BestStreak, Streak);
    }
}
