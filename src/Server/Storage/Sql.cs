/*
 * Runs the statements of the tables. Prepare binds the values by position, and its callers execute
 * the command and dispose of it before they return. A read function therefore has to take what it
 * needs from the row at once and must not keep the reader.
 */
using Microsoft.Data.Sqlite;

namespace Quorvel.Server.Storage;

/// <summary>Statements with the values $1, $2 and so on.</summary>
internal static class Sql
{
    public static int Execute(this SqliteConnection connection, string statement, params ReadOnlySpan<object?> values)
    {
        using var command = connection.Prepare(statement, values);
        return command.ExecuteNonQuery();
    }

    /// <summary>The rowid of the inserted row.</summary>
    public static int Insert(this SqliteConnection connection, string statement, params ReadOnlySpan<object?> values)
    {
        connection.Execute(statement, values);
        // SQLite keeps this number per connection, so no other insert on it may come in between.
        return connection.First("select last_insert_rowid()", row => row.GetInt32(0));
    }

    public static T? First<T>(
        this SqliteConnection connection, string query, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        using var command = connection.Prepare(query, values);
        using var reader = command.ExecuteReader();
        // Without a row this is null for a reference or nullable type, but 0 for a plain int.
        return reader.Read() ? read(reader) : default;
    }

    public static List<T> All<T>(
        this SqliteConnection connection, string query, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        using var command = connection.Prepare(query, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
        {
            rows.Add(read(reader));
        }

        return rows;
    }

    private static SqliteCommand Prepare(this SqliteConnection connection, string statement, ReadOnlySpan<object?> values)
    {
        var command = connection.CreateCommand();
        command.CommandText = statement;
        for (var i = 0; i < values.Length; i++)
        {
            // values[0] becomes $1; null goes in as DBNull, since a parameter without a value is
            // refused.
            command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        }

        return command;
    }
}
