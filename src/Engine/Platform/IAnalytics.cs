namespace Quorvel.Engine.Platform;

/// <summary>Counts what players do.</summary>
public interface IAnalytics
{
    /// <summary>Notes an event with its values; never secrets or names.</summary>
    void Track(string name, params (string Key, object Value)[] values);
}
