namespace Quorvel.Engine.Platform;

/// <summary>Keeps the screen on.</summary>
public interface ISleepControl
{
    /// <summary>True keeps the screen on until it is called with false.</summary>
    void KeepAwake(bool awake);
}
