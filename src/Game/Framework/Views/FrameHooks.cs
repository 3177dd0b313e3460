using System.Collections.Concurrent;
using System.Reflection;

namespace Quorvel.Game.Framework;

/// <summary>Knows which wrapper classes want calls in every frame: those that override a hook of their base.</summary>
internal static class FrameHooks
{
    private static readonly ConcurrentDictionary<Type, bool> Wanted = new();

    public static bool AreWanted(object wrapper, Type root, params string[] hooks) =>
        Wanted.GetOrAdd(wrapper.GetType(), type => hooks.Any(hook => IsOverridden(type, root, hook)));

    private static bool IsOverridden(Type type, Type root, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != root;
}
