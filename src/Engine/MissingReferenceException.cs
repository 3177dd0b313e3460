namespace Quorvel.Engine;

/// <summary>Something was asked of an object that has been destroyed, as by an answer that comes after its screen has closed.</summary>
public sealed class MissingReferenceException(string message) : InvalidOperationException(message);
