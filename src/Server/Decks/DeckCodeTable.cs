using Microsoft.Data.Sqlite;
using Quorvel.Server.Storage;

namespace Quorvel.Server.Decks;

/// <summary>Copies of decks under short codes that players pass on.</summary>
public sealed class DeckCodeTable(SqliteConnection connection)
{
    private const int Length = 8;

    // Without the characters that are easily mistaken for each other.
    private const string Characters = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";

    public static bool IsCode(string text) => text.Length == Length && text.All(Characters.Contains);

    public string Add(int[] cards, Random random)
    {
        string code;
        do
        {
            code = random.GetString(Characters, Length);
        }
        while (Find(code) is not null);
        connection.Execute("insert into deck_code (code, cards) values ($1, $2)", code, string.Join(',', cards));
        return code;
    }

    public int[]? Find(string code) => connection.First(
        "select cards from deck_code where code = $1", row => row.GetString(0).Split(',').Select(int.Parse).ToArray(), code);
}
