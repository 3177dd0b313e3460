namespace Quorvel.Engine.Platform;

/// <summary>A message that the push service delivers while the program runs; the notification is the text that it shows.</summary>
public sealed record PushMessage(string From, IReadOnlyDictionary<string, string> Data, string? Notification);
