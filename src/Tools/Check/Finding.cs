namespace Quorvel.Tools.Check;

/// <summary>One thing that is wrong in the content, and where.</summary>
public sealed record Finding(string File, int Line, string Message)
{
    /// <summary>Reads what <see cref="ToString"/> writes, and the engine's log about scenes and templates; other texts get no place.</summary>
    public static Finding Parse(string text)
    {
        var parts = text.Split(':', 3);
        return parts.Length == 3 && int.TryParse(parts[1], out var line) ? new(parts[0], line, parts[2].Trim()) : new("", 0, text);
    }

    public override string ToString() => $"{File}:{Line}: {Message}";
}
