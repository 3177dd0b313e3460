namespace Quorvel.Engine.Platform;

/// <summary>Keeps small secrets where only this user's programs can read them.</summary>
public interface IProtectedStorage
{
    /// <summary>The secret, or null when there is none.</summary>
    string? Read(string name);

    /// <summary>Stores or replaces a secret; null deletes it.</summary>
    void Write(string name, string? secret);
}
