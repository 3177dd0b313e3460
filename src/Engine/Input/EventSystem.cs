namespace Quorvel.Engine.Input;

/// <summary>Switches pointer input on: while one runs in any scene, the objects of all scenes get their events.</summary>
public sealed class EventSystem : Behaviour
{
    private static int _running;

    /// <summary>True while pointer events are delivered.</summary>
    public static bool IsAnyRunning => _running > 0;

    internal static void Reset() => _running = 0;

    /// <inheritdoc/>
    protected override void OnEnabled() => _running++;

    /// <inheritdoc/>
    protected override void OnDisabled() => _running--;
}
