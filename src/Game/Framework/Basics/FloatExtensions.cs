/*
 * Compares floats within an inclusive tolerance: 1.0 and 1.5 match at threshold 0.5; NaN never
 * matches.
 */
namespace Quorvel.Game.Framework;

public static class FloatExtensions
{
    public static bool SafeEquals(this float a, float b, float threshold) => Math.Abs(a - b) <= threshold;
}
