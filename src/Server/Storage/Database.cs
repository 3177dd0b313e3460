using Microsoft.Data.Sqlite;
using Quorvel.Server.Battles;
using SQLitePCL;

namespace Quorvel.Server.Storage;

/// <summary>The server's one file. Requests use it one after the other, each in a transaction of its own.</summary>
public sealed class Database : IDisposable
{
    internal const int SchemaVersion = 2;

    /// <summary>What follows the names of the files that make up a database.</summary>
    internal static readonly string[] FileParts = ["", "-wal", "-shm", "-journal"];

    /// <summary>Nobody else has business with the file, so there is little to wait for when another program has opened it.</summary>
    private const int SecondsToWait = 2;

    private const string Schema = """
        create table account (id integer primary key, device blob not null unique, player integer);
        create table player (id integer primary key, data text not null);
        create table deck_code (code text primary key, cards text not null) without rowid;
        create table social_link (
            platform integer not null, account text not null, player integer not null,
            primary key (platform, account), unique (platform, player)) without rowid;
        create table social_account (
            platform integer not null, name text not null, account text not null, salt blob not null, hash blob not null,
            primary key (platform, name)) without rowid;
        create table store_order (id text primary key, account integer not null, product text not null, payload text not null);
        create table replay (
            id integer primary key, kind integer not null, time integer not null, seed integer not null, winner integer,
            closed integer not null, views integer not null, sides text not null, log text not null);
        create table replay_side (player integer not null, replay integer not null, primary key (player, replay)) without rowid;
        create table reply (
            account integer not null, nonce blob not null, request blob not null,
            status integer not null, body blob not null, time integer not null,
            primary key (account, nonce)) without rowid;
        create index reply_time on reply (time);
        """;

    private readonly IDisposable _lock;
    private readonly SpareCopy _spare;
    private readonly SqliteConnection _connection;
    private readonly SemaphoreSlim _turn = new(1, 1);
    private Task _copying = Task.CompletedTask;

    /// <param name="report">Hears what has become of a damaged file.</param>
    /// <exception cref="IOException">The folder or its file cannot be used; the message says why.</exception>
    public Database(string folder, bool reset, Action<string> report)
    {
        _lock = Occupy(folder);
        var file = Path.Combine(folder, "server.db");
        _spare = new(file, report);
        if (reset)
        {
            _spare.Delete();
            foreach (var part in FileParts)
            {
                File.Delete(file + part);
            }
        }

        _connection = Connect(file);
        try
        {
            _spare.StepIn();
            try
            {
                Open(file);
            }
            catch (SqliteException e) when (SpareCopy.IsDamage(e))
            {
                _connection.Close();
                _spare.BeginAnew();
                Open(file);
            }
        }
        catch (SqliteException e)
        {
            Dispose();
            throw new IOException($"{file} cannot be opened: {Explain(e)}", e);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>True for what goes away when somebody makes room on the disk, or gives the folder back to its owner.</summary>
    public static bool IsRefusedByDisk(Exception fault) =>
        fault is IOException or SqliteException { SqliteErrorCode: raw.SQLITE_FULL or raw.SQLITE_IOERR or raw.SQLITE_READONLY or raw.SQLITE_CANTOPEN };

    /// <summary>Keeps a sound copy of everything beside the file, for the day when that is damaged or lost.</summary>
    public void KeepCopy() => _copying = Task.Run(() => _spare.Renew(_connection, Hold));

    /// <summary>Runs the work in a transaction that is committed unless it throws.</summary>
    public async Task<T> RunAsync<T>(Func<Records, T> work)
    {
        await _turn.WaitAsync();
        try
        {
            return Transact(work);
        }
        finally
        {
            _turn.Release();
        }
    }

    /// <summary>Takes the turn for work that has more to do after a <see cref="Commit"/>, with no request in between.</summary>
    public void Hold(Action work)
    {
        _turn.Wait();
        try
        {
            work();
        }
        finally
        {
            _turn.Release();
        }
    }

    /// <summary>Stores all changes of the work, or none when it throws. Only for whoever has the turn by <see cref="Hold"/>.</summary>
    public T Commit<T>(Func<Records, T> work) => Transact(records => records.Attempt(() => work(records)));

    public Task ChangeAsync(Action<Records> change) => RunAsync(records => records.Attempt(() =>
    {
        change(records);
        return true;
    }));

    public void Dispose()
    {
        _copying.Wait();
        _turn.Wait();
        _connection.Dispose();
        _turn.Dispose();
        _lock.Dispose();
    }

    internal static SqliteConnection Connect(string file) => new(new SqliteConnectionStringBuilder
    {
        DataSource = file,
        Pooling = false,
        DefaultTimeout = SecondsToWait,
    }.ToString());

    internal static string Explain(SqliteException fault) => fault.SqliteErrorCode switch
    {
        raw.SQLITE_BUSY => "another program has it open.",
        raw.SQLITE_FULL => "the disk is full.",
        raw.SQLITE_NOTADB or raw.SQLITE_CORRUPT => "it is damaged.",
        _ => fault.Message,
    };

    /// <summary>Keeps other servers out of the folder, above all those that would reset it.</summary>
    private static IDisposable Occupy(string folder)
    {
        try
        {
            CreatePrivateFolder(folder);
            return FolderLock.TryTake(folder) ?? throw new OccupiedException($"Another game or server is using {folder}. Close it first.");
        }
        catch (Exception e) when (e is UnauthorizedAccessException or IOException and not OccupiedException)
        {
            throw new IOException($"The server's data cannot be kept in {folder}: {e.Message}", e);
        }
    }

    private static void CreatePrivateFolder(string folder)
    {
        if (OperatingSystem.IsWindows())
        {
            Directory.CreateDirectory(folder);
        }
        else
        {
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        }
    }

    private void Open(string file)
    {
        _connection.Open();
        _connection.Execute("pragma locking_mode = exclusive; pragma journal_mode = wal; pragma synchronous = full");
        Prepare(file);
    }

    private T Transact<T>(Func<Records, T> work)
    {
        using var transaction = _connection.BeginTransaction();
        var result = work(new Records(_connection, transaction));
        transaction.Commit();
        return result;
    }

    private void Prepare(string file)
    {
        using var transaction = _connection.BeginTransaction();
        switch (_connection.First("pragma user_version", row => row.GetInt32(0)))
        {
            case SchemaVersion:
                break;
            case 0:
                _connection.Execute(Schema);
                goto case 1;
            case 1:
                _connection.Execute(StandingTable.Schema);
                new PlayerTable(_connection).All().ForEach(new StandingTable(_connection).Write);
                _connection.Execute($"pragma user_version = {SchemaVersion}");
                break;
            default:
                throw new IOException($"{file} was written by a newer version of the game. Update this one.");
        }

        // Battles live in memory: those that were open when the server ended are over without a result.
        var players = new PlayerTable(_connection);
        players.InBattle().ForEach(player => player.Battle = null);
        players.Save();
        transaction.Commit();
    }
}
