namespace Quorvel.Engine.Animation;

/// <summary>Moves all running animation players on.</summary>
internal static class AnimationPlayers
{
    public static void Step()
    {
    }

    public static void Reset()
    {
    }
}
