using System.Runtime.CompilerServices;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;

namespace Quorvel.Support;

/// <summary>What stays in memory of a screen that has gone. A camera alone holds all that it last drew, whole pages of letters too.</summary>
public static class Afterlife
{
    /// <summary>Leaves the current screen, and names what the collector could not take of it and its cameras.</summary>
    public static List<string> After(Action leave)
    {
        var watched = Watch();
        leave();
        GC.Collect();
        return [.. watched.Where(static part => part.Reference.IsAlive).Select(static part => part.Name)];
    }

    // Inlined, its locals would keep alive what it watches.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static List<(string Name, WeakReference Reference)> Watch()
    {
        var screen = SceneBase.GetCurrent()!;
        return
        [
            (screen.GetType().Name, new(screen)),
            .. ScreenObjects.All().Where(item => item.Scene == screen.Object.Scene && item.Get<WorldCamera>() is not null)
                .Select(static item => (item.Name, new WeakReference(item.Get<WorldCamera>()))),
        ];
    }
}
