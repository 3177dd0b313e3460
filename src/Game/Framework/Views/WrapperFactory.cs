using System.Reflection;

namespace Quorvel.Game.Framework;

/// <summary>Makes wrappers of any class around scene objects, through the constructor that takes one.</summary>
internal static class WrapperFactory<T> where T : class
{
    private static readonly Lazy<ConstructorInvoker> Constructor = new(static () => ConstructorInvoker.Create(
        typeof(T).GetConstructor(
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [typeof(SceneObject)])
        ?? throw new InvalidOperationException($"{typeof(T).Name} needs a constructor that takes a scene object.")));

    public static T Wrap(SceneObject item) => (T)Constructor.Value.Invoke(item);
}
