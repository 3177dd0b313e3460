namespace Quorvel.Server.Accounts;

/// <summary>Stamina is kept as the moment at which it is full, and as points only above its maximum.</summary>
public sealed class Stamina
{
    public int Surplus { get; set; }

    public long FullAt { get; set; }

    public long SecondsUntilFull(long now) => Math.Max(0, FullAt - now);

    public int Current(int max, int secondsPerPoint, long now) =>
        StaminaFormula.Current(max + Surplus, max, SecondsUntilFull(now), secondsPerPoint);

    public void Add(int points, int secondsPerPoint, long now)
    {
        var missing = SecondsUntilFull(now) - ((long)points * secondsPerPoint);
        FullAt = now + Math.Max(0, missing);
        Surplus += (int)(Math.Max(0, -missing) / secondsPerPoint);
    }

    /// <summary>Takes the surplus first.</summary>
    public void Spend(int points, int secondsPerPoint, long now)
    {
        var surplus = Math.Min(Surplus, points);
        Surplus -= surplus;
        FullAt = now + SecondsUntilFull(now) + ((long)(points - surplus) * secondsPerPoint);
    }

    public void Refill() => FullAt = 0;

    /// <summary>Fills up what would take longer than from nothing: it was spent while the clock ran ahead.</summary>
    public void ForgetFutureDate(int max, int secondsPerPoint, long now)
    {
        if (SecondsUntilFull(now) > (long)max * secondsPerPoint)
        {
            Refill();
        }
    }
}
