namespace Quorvel.Tools.Check;

/// <summary>One group of rules. A new group needs a class and its line in <see cref="ContentChecks"/>.</summary>
public interface ICheck
{
    IEnumerable<Finding> Run(ContentFolder content);
}
