/*
 * Reads and writes the rows of the SQLite table social_link, where Set keeps the one-link rule
 * itself by deleting before it inserts, so a caller need not remove old links first.
 */
using Microsoft.Data.Sqlite;
using Quorvel.Server.Storage;

namespace Quorvel.Server.Accounts;

public sealed record SocialLink(int Platform, string Account, int Player);

/// <summary>Which player an account of a social network opens. Both sides have at most one link for each network.</summary>
public sealed class SocialLinkTable(SqliteConnection connection)
{
    public SocialLink? Find(int platform, string account) => connection.First(
        "select platform, account, player from social_link where platform = $1 and account = $2", Read, platform, account);

    public List<SocialLink> Of(int player) => connection.All(
        "select platform, account, player from social_link where player = $1 order by platform", Read, player);

    /// <summary>
    /// Clears both sides first. If account A opens player 7 and player 9 has account B, linking A
    /// with 9 deletes both rows, and player 7 is left without a link on that network.
    /// </summary>
    public void Set(SocialLink link)
    {
        connection.Execute("delete from social_link where platform = $1 and account = $2", link.Platform, link.Account);
        Remove(link.Platform, link.Player);
        connection.Execute(
            "insert into social_link (platform, account, player) values ($1, $2, $3)", link.Platform, link.Account, link.Player);
    }

    public void Remove(int platform, int player) =>
        connection.Execute("delete from social_link where platform = $1 and player = $2", platform, player);

    /// <summary>
    /// The column numbers follow the order of the select lists in Find and Of.
    /// </summary>
    private static SocialLink Read(SqliteDataReader row) => new(row.GetInt32(0), row.GetString(1), row.GetInt32(2));
}
