namespace Quorvel.Tools.Check;

/// <summary>One thing that is wrong in the content, and where.</summary>
public sealed record Finding(string File, int Line, string Message)
{
    public override string ToString() => $"{File}:{Line}: {Message}";
}
