using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quorvel.Desktop;

/// <summary>Compiles code on another core before it is needed; else the first spell or summon that shows holds up its frame.</summary>
internal static class Precompiler
{
    private const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance
        | BindingFlags.DeclaredOnly;

    public static void Start(params Assembly[] assemblies) =>
        new Thread(() => Array.ForEach(assemblies, Compile)) { Name = "Precompiler", IsBackground = true, Priority = ThreadPriority.Lowest }.Start();

    private static void Compile(Assembly assembly)
    {
        foreach (var method in assembly.GetTypes().SelectMany(static type => type.GetMembers(Declared)).OfType<MethodBase>())
        {
            if (method is { IsAbstract: false, ContainsGenericParameters: false, MethodImplementationFlags: MethodImplAttributes.IL })
            {
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }
}
