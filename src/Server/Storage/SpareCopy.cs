using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Quorvel.Server.Storage;

/// <summary>All that players own, as it was when the server last started. It takes the database's place when that is damaged or lost.</summary>
internal sealed class SpareCopy(string database, Action<string> report)
{
    /// <summary>Half a megabyte, for which a request hardly waits.</summary>
    private const int PagesAtOnce = 128;

    private readonly string _copy = Path.Combine(Path.GetDirectoryName(database)!, "server-copy.db");

    private string Unfinished => _copy + ".tmp";

    public static bool IsDamage(SqliteException fault) => fault.SqliteErrorCode is raw.SQLITE_NOTADB or raw.SQLITE_CORRUPT;

    public void Delete() => File.Delete(_copy);

    /// <summary>Takes the place of a database in which not everybody can be read any more.</summary>
    public void StepIn()
    {
        if (!File.Exists(_copy) || IsSound(database) || !IsSound(_copy))
        {
            return;
        }

        // Wherever a power cut ends this, the next start finds no database, and goes on.
        var aside = SetAside();
        var time = File.GetLastWriteTime(_copy);
        File.Move(_copy, database);
        report($"{database} was damaged or lost. The copy of {time:yyyy-MM-dd HH:mm} has taken its place. If anything was left, it is now {aside}");
    }

    /// <summary>Makes way for a new database where the old one can't be used and has no copy.</summary>
    public void BeginAnew() => report($"{database} is damaged and has no sound copy. The game begins anew; the old file is now {SetAside()}");

    /// <summary>Makes a new copy while requests go on, each in its turn. The old one stays until the new one is found sound.</summary>
    public void Renew(SqliteConnection source, Action<Action> takeTurn)
    {
        try
        {
            var hasPlayers = false;
            takeTurn(() => hasPlayers = source.First("select exists (select 1 from player)", row => row.GetBoolean(0)));
            if (hasPlayers)
            {
                Replace(source, takeTurn);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException)
        {
            report($"{database} could not be copied: {(e is SqliteException fault ? Database.Explain(fault) : e.Message)}");
        }
    }

    /// <summary>Whether everybody can be read. Players never leave, so a database without any has lost them.</summary>
    private static bool IsSound(string path)
    {
        if (new FileInfo(path) is not { Exists: true, Length: > 0 })
        {
            return false;
        }

        try
        {
            using var file = Database.Connect(path);
            file.Open();
            file.Execute("pragma locking_mode = exclusive");
            return file.First("pragma user_version", row => row.GetInt32(0)) > Database.SchemaVersion
                || (file.First("pragma integrity_check(1)", row => row.GetString(0)) == "ok"
                    && file.First("select min(json_valid(data)) from player", row => !row.IsDBNull(0) && row.GetBoolean(0)));
        }
        // An error without a code of its own is a missing table.
        catch (SqliteException e) when (IsDamage(e) || e.SqliteErrorCode == raw.SQLITE_ERROR)
        {
            return false;
        }
    }

    /// <summary>Nothing is deleted: somebody may still want to read what is left.</summary>
    private string SetAside()
    {
        var aside = Path.Combine(Path.GetDirectoryName(database)!, $"server-damaged-{DateTime.Now:yyyyMMdd-HHmmss-fff}.db");
        // A journal that stayed would be played into the next database, and spoil it.
        foreach (var part in Database.FileParts.Where(part => File.Exists(database + part)))
        {
            File.Move(database + part, aside + part);
        }

        return aside;
    }

    private void Replace(SqliteConnection source, Action<Action> takeTurn)
    {
        try
        {
            File.Delete(Unfinished);
            Copy(source, takeTurn);
            if (!IsSound(Unfinished))
            {
                throw new IOException("it is damaged.");
            }

            using (var file = File.OpenHandle(Unfinished, access: FileAccess.ReadWrite))
            {
                RandomAccess.FlushToDisk(file);
            }

            File.Move(Unfinished, _copy, overwrite: true);
        }
        finally
        {
            File.Delete(Unfinished);
        }
    }

    private void Copy(SqliteConnection source, Action<Action> takeTurn)
    {
        using var target = Database.Connect(Unfinished);
        target.Open();
        target.Execute("pragma journal_mode = off; pragma synchronous = off");
        using var backup = raw.sqlite3_backup_init(target.Handle, "main", source.Handle, "main");
        var state = raw.SQLITE_OK;
        while (state == raw.SQLITE_OK)
        {
            takeTurn(() => state = raw.sqlite3_backup_step(backup, PagesAtOnce));
        }

        SqliteException.ThrowExceptionForRC(state, target.Handle);
    }
}
