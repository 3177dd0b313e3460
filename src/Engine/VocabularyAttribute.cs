namespace Quorvel.Engine;

/// <summary>
/// Marks a type that neither the program nor its content uses, or a member that nothing calls. It does what it says and
/// stays for its name, which belongs to the game's vocabulary. Whoever begins to use it takes the mark away.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field)]
public sealed class VocabularyAttribute : Attribute;
