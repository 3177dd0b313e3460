namespace Quorvel.Engine.Animation;

/// <summary>All players at work, and what they miss in their content.</summary>
public static class AnimationPlayers
{
    private static readonly List<AnimationPlayer> Listed = [];
    private static readonly HashSet<string> Missing = [];
    private static readonly HashSet<string> Warned = [];

    /// <summary>The states that were played although they do not exist, as "state of object".</summary>
    public static IReadOnlyCollection<string> MissingStates => Missing;

    internal static void Add(AnimationPlayer player)
    {
        player.IsBusy = true;
        if (!player.IsListed)
        {
            player.IsListed = true;
            Listed.Add(player);
        }
    }

    internal static void NoteMissing(AnimationPlayer player, string state)
    {
        var what = $"{state} of {player.Object}";
        Missing.Add(what);
        Warn($"There is no animation state {what} ({player.Controller?.Name ?? "no controller"}).");
    }

    /// <summary>Warns once, however often the same thing happens.</summary>
    internal static void Warn(string message)
    {
        if (Warned.Add(message))
        {
            GameLog.Warning(message);
        }
    }

    internal static void Step()
    {
        for (int i = 0, count = Listed.Count; i < count; i++)
        {
            // A fault in someone's callback must not keep the state from reaching its end.
            var player = Listed[i];
            if (!Guarded.Run(player, static p => p.Advance()))
            {
                player.IsBusy = true;
            }
        }

        Listed.RemoveAll(static player =>
        {
            player.IsListed = player.IsBusy;
            return !player.IsBusy;
        });
    }

    internal static void Reset()
    {
        Listed.Clear();
        Missing.Clear();
        Warned.Clear();
    }
}
