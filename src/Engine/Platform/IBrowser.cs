namespace Quorvel.Engine.Platform;

/// <summary>Opens pages and mail outside the game.</summary>
public interface IBrowser
{
    /// <summary>Opens an http, https or mailto address; false when it was refused.</summary>
    bool Open(Uri address);
}
