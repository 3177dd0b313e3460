namespace Quorvel.Engine.Ui;

/// <summary>All running canvases.</summary>
public static class UiCanvases
{
    /// <summary>Brings sizes, places and geometry of every canvas up to date at once.</summary>
    public static void ForceUpdate() => Layout();

    internal static void Layout()
    {
    }

    internal static void Reset()
    {
    }
}
