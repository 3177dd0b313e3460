/*
 * Puts all tables on one connection and lets a piece of work fail alone: Attempt undoes it to a
 * savepoint, while the surrounding transaction stays open for its caller to commit.
 */
using Microsoft.Data.Sqlite;
using Quorvel.Server.Accounts;
using Quorvel.Server.Battles;
using Quorvel.Server.Decks;
using Quorvel.Server.Platform;

namespace Quorvel.Server.Storage;

/// <summary>What is stored, as one request sees it.</summary>
public sealed class Records(SqliteConnection connection, SqliteTransaction transaction)
{
    public AccountTable Accounts { get; } = new(connection);

    public PlayerTable Players { get; } = new(connection);

    public DeckCodeTable DeckCodes { get; } = new(connection);

    public SocialLinkTable SocialLinks { get; } = new(connection);

    public SocialAccountTable SocialAccounts { get; } = new(connection);

    public OrderTable Orders { get; } = new(connection);

    public ReplayTable Replays { get; } = new(connection);

    public StandingTable Standings { get; } = new(connection);

    public ReplyTable Replies { get; } = new(connection);

    /// <summary>Keeps all changes of the work, or none when it throws.</summary>
    public T Attempt<T>(Func<T> work)
    {
        transaction.Save(nameof(Attempt));
        try
        {
            var result = work();
            // Changed player objects reach the database here, still inside the try, so a failed
            // write undoes the work too.
            Players.Save();
            return result;
        }
        catch
        {
            // The loaded objects still hold the undone changes; once dropped, they are read anew
            // by the next Find.
            Players.Forget();
            transaction.Rollback(nameof(Attempt));
            throw;
        }
    }
}
