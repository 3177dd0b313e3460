using Quorvel.Engine.Input;

namespace Quorvel.Engine;

/// <summary>The running program as the game sees it.</summary>
public static class App
{
    private static string FirstDataFolder => Path.Combine(Path.GetTempPath(), "quorvel");

    private static string FirstShippedFolder => Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Told when the program is about to end.</summary>
    public static event Action? Quitting;

    /// <summary>Told when the window gained (true) or lost (false) the player's attention.</summary>
    public static event Action<bool>? FocusChanged;

    /// <summary>The program's version, as its server knows it.</summary>
    public static string Version { get; } = "1.0.0";

    /// <summary>The identification under which local files are protected.</summary>
    public static string Identifier { get; } = "com.quorvel.client";

    /// <summary>The folder for files that survive a restart.</summary>
    public static string DataFolder { get; set; } = FirstDataFolder;

    /// <summary>The folder of the packages and files that ship with the program.</summary>
    public static string ShippedFolder { get; set; } = FirstShippedFolder;

    /// <summary>Frames a second that the program aims at; 0 for as many as possible.</summary>
    public static int TargetFrameRate { get; set; } = 30;

    /// <summary>True once someone asked the program to end.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit()
    {
        if (IsQuitting)
        {
            return;
        }

        IsQuitting = true;
        // One after another: each may have something to store.
        foreach (var listener in Delegate.EnumerateInvocationList(Quitting))
        {
            Guarded.Run(listener);
        }
    }

    /// <summary>Called by the window. What is held when it loses the player's attention may be let go where the game does not hear of it.</summary>
    public static void TellFocus(bool focused)
    {
        if (!focused)
        {
            PointerDispatcher.CancelAll();
        }

        FocusChanged?.Invoke(focused);
    }

    internal static void Reset()
    {
        Quitting = null;
        FocusChanged = null;
        IsQuitting = false;
        TargetFrameRate = 30;
        (DataFolder, ShippedFolder) = (FirstDataFolder, FirstShippedFolder);
    }
}
