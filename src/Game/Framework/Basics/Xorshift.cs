namespace Quorvel.Game.Framework;

/// <summary>The generator xorshift128: the same seed gives the same battle and board on every machine.</summary>
public sealed class Xorshift : Random
{
    private uint x, y, z, w;

    public Xorshift() : this((int)UnixTime.TimeProvider.GetLocalNow().Ticks) { }

    public Xorshift(int seed) => SetSeed(seed);

    /// <summary>What the whole sequence follows from.</summary>
    public int Seed { get; private set; }

    public void SetSeed(int seed)
    {
        Seed = seed;
        x = 123456789;
        y = 362436069;
        z = 521288629;
        w = (uint)seed;
    }

    /// <summary>A generator that goes on with the same sequence on its own.</summary>
    public Xorshift Clone() => (Xorshift)MemberwiseClone();

    public override int Next()
    {
        var t = x ^ (x << 11);
        x = y;
        y = z;
        z = w;
        w = w ^ (w >> 19) ^ t ^ (t >> 8);
        return (int)w;
    }

    public override int Next(int maxValue) => maxValue == 0 ? 0 : (int)((uint)Next() % (uint)maxValue);

    public override int Next(int minValue, int maxValue) => minValue + Next(maxValue - minValue);

    public void Shuffle<T>(IList<T> list)
    {
        for (var n = list.Count; n > 1; n--)
        {
            var i = Next(n);
            (list[i], list[n - 1]) = (list[n - 1], list[i]);
        }
    }

    public override void NextBytes(byte[] buffer)
    {
        for (var i = 0; i < buffer.Length; i++)
        {
            buffer[i] = (byte)Next(256);
        }
    }
}
