using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Quorvel.Support;

/// <summary>
/// The runtime calls this in every program that starts while DOTNET_STARTUP_HOOKS names this library. In the game it seats a
/// player before the window, so the program that is tried is the very one that players get.
/// </summary>
[SuppressMessage("Design", "CA1050", Justification = "The runtime looks for it outside all namespaces.")]
internal static class StartupHook
{
    public static void Initialize()
    {
        if (Assembly.GetEntryAssembly()?.GetName().Name == "Quorvel.Desktop")
        {
            new Thread(static () => FirstEvening.Play()) { IsBackground = true }.Start();
        }
    }
}
