namespace Quorvel.Engine.Animation;

/// <summary>The curves of tweens and animation tracks. After Linear they come in threes: in, out, in and out.</summary>
public enum Easing
{
    Linear,
    InSine, OutSine, InOutSine,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

/// <summary>Computes the curves.</summary>
public static class Easings
{
    private const float BackOvershoot = 1.70158f;
    private const float ElasticPeriod = 0.3f;

    /// <summary>How much of a change is done after a part (0 to 1) of its time.</summary>
    public static float At(this Easing easing, float time)
    {
        if (time is <= 0 or >= 1 || easing == Easing.Linear)
        {
            return Math.Clamp(time, 0, 1);
        }

        var (family, way) = Math.DivRem((int)easing - 1, 3);
        return way switch
        {
            0 => In(family, time),
            1 => 1 - In(family, 1 - time),
            _ when time < 0.5f => In(family, 2 * time) / 2,
            _ => 1 - (In(family, 2 - (2 * time)) / 2),
        };
    }

    private static float In(int family, float t) => (Easing)((family * 3) + 1) switch
    {
        Easing.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Easing.InCubic => t * t * t,
        Easing.InQuart => t * t * t * t,
        Easing.InQuint => t * t * t * t * t,
        Easing.InBack => t * t * (((BackOvershoot + 1) * t) - BackOvershoot),
        Easing.InElastic => -MathF.Pow(2, 10 * (t - 1))
            * MathF.Sin((t - 1 - (ElasticPeriod / 4)) * 2 * MathF.PI / ElasticPeriod),
        Easing.InBounce => 1 - Bounce(1 - t),
        _ => t,
    };

    /// <summary>Falls on the end and bounces three times, lower each time.</summary>
    private static float Bounce(float t)
    {
        const float Steepness = 7.5625f;
        const float Unit = 1 / 2.75f;
        var (centre, height) = t switch
        {
            < Unit => (0, 0f),
            < 2 * Unit => (1.5f * Unit, 0.75f),
            < 2.5f * Unit => (2.25f * Unit, 0.9375f),
            _ => (2.625f * Unit, 0.984375f),
        };
        return (Steepness * (t - centre) * (t - centre)) + height;
    }
}
