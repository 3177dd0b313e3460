namespace Quorvel.Engine.Animation;

/// <summary>The curves of tweens and animation tracks.</summary>
public enum Easing
{
#pragma warning disable CS1591 // The names say it all.
    Linear,
    InSine, OutSine, InOutSine,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
#pragma warning restore CS1591
}
