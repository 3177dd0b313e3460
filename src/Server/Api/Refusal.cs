using System.Diagnostics.CodeAnalysis;

namespace Quorvel.Server.Api;

/// <summary>Ends a call without booking anything; the client gets the error.</summary>
public sealed class Refusal(ApiError error) : Exception(error.Message)
{
    public ApiError Error { get; } = error;

    public static void If([DoesNotReturnIf(true)] bool condition, ApiError error)
    {
        if (condition)
        {
            throw new Refusal(error);
        }
    }
}
