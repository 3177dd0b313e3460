namespace Quorvel.Engine;

/// <summary>Marks a field that a copy of its component starts afresh.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotCopiedAttribute : Attribute;
