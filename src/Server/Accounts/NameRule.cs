using System.Text;
using Quorvel.Server.Api;
using Quorvel.Server.Master;

namespace Quorvel.Server.Accounts;

/// <summary>What players and decks may be called.</summary>
public static class NameRule
{
    public static void Check(string name, MasterTables master)
    {
        Refusal.If(name.Length is 0 or > NameLimit.Length, ApiError.NameLength);
        Refusal.If(name.EnumerateRunes().Any(static rune => rune == Rune.ReplacementChar || Invisible.Is(rune)), ApiError.NameCharacters);
        Refusal.If(string.IsNullOrWhiteSpace(name), ApiError.NameBlank);
        // The client's JSON model takes the text null for no name at all.
        Refusal.If(
            name == "null" || master.BannedWords.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase)),
            ApiError.NameWord);
    }
}
