/*
 * Checks when the server falls back on server-copy.db, the spare copy of its database, and when it
 * must not. The tests sign up a player, restart the server and spoil or lock server.db in the
 * meanwhile action, when the server has let go of it. What the player then has tells which data
 * the server began with: the database, the copy or nothing. The number of server-damaged-* files
 * tells whether a spoilt database was set aside.
 */
using Microsoft.Data.Sqlite;
using Quorvel.Server.Storage;

namespace Quorvel.ServerTests.Storage;

public class SpareCopyTests
{
    [Theory]
    [InlineData("missing")]
    [InlineData("empty")]
    [InlineData("zeros")]
    [InlineData("without tables")]
    [InlineData("cut")]
    [InlineData("a hole in the middle")]
    [InlineData("a player's text")]
    public async Task Whatever_happens_to_the_database_players_keep_what_they_had_at_the_last_start(string damage)
    {
        await using var server = await TestServer.StartAsync();
        var copy = Path.Combine(server.DataFolder, "server-copy.db");
        var client = await server.SignUpAsync("ユイ");
        // The copy belongs to a start, so it takes this restart to get one that holds the player.
        // Waiting for the file before the rename below keeps "later" out of it.
        await server.RestartAsync();
        // It is made while the server answers already.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(copy), TimeSpan.FromMinutes(1)));
        await client.SignInAsync();
        await client.PostAsync("player_set", """{"name":"later"}""");

        await server.RestartAsync(meanwhile: () => Damage(Path.Combine(server.DataFolder, "server.db"), damage));

        await client.SignInAsync();
        // The first name proves that the copy was used: "later" stood in the damaged database
        // alone.
        Assert.Equal("ユイ", (await client.GetAsync("player_get"))["name"].Value);
        Assert.Single(server.Log, static line => line.Contains("was damaged or lost", StringComparison.Ordinal));
        // A missing file leaves nothing to set aside, while each of the other kinds of damage
        // leaves one file.
        Assert.Equal(damage == "missing" ? 0 : 1, SetAside(server));

        // From then on all is as ever, and there is a copy again.
        await client.PostAsync("player_set", """{"name":"again"}""");
        await server.RestartAsync();
        await client.SignInAsync();
        Assert.Equal("again", (await client.GetAsync("player_get"))["name"].Value);
        Assert.True(File.Exists(copy));
    }

    [Fact]
    public async Task A_damaged_database_without_a_copy_is_kept_and_lets_the_game_begin_anew()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        // There has been no restart since the sign-up, so no copy holds this player. The device
        // can still sign in, but its character_id is null, as for someone who has not begun.
        await server.RestartAsync(meanwhile: () => Damage(Path.Combine(server.DataFolder, "server.db"), "zeros"));

        Assert.True((await client.SignInAsync())["character_id"].IsNull);
        Assert.Equal(1, SetAside(server));
    }

    [Fact]
    public async Task Only_damage_brings_the_copy_back()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync("ユイ");
        await server.RestartAsync();
        await client.SignInAsync();
        await client.PostAsync("player_set", """{"name":"later"}""");

        await server.RestartAsync(meanwhile: () =>
        {
            var file = Path.Combine(server.DataFolder, "server.db");
            // The block ends before the next step, because its exclusive lock would also stop the
            // statements that follow.
            using (var other = Open(file))
            {
                Run(other, "pragma locking_mode = exclusive; begin exclusive");
                Refuse(server, "another program has it open.");
            }

            // The version is kept so that it can be put back after the refusal; with 99 in the
            // file the server could not start after this action.
            object? version;
            using (var newer = Open(file))
            {
                version = Run(newer, "pragma user_version");
                Run(newer, "pragma user_version = 99");
            }

            Refuse(server, "written by a newer version of the game. Update this one.");
            using var back = Open(file);
            Run(back, $"pragma user_version = {version}");
        });

        await client.SignInAsync();
        // Neither refusal may count as damage: a return to an older copy would lose "later" and
        // leave a file set aside.
        Assert.Equal("later", (await client.GetAsync("player_get"))["name"].Value);
        Assert.Equal(0, SetAside(server));

        // After a start with reset comes a plain one, which shows that the old player does not
        // come back from the copy later on.
        await server.RestartAsync(reset: true);
        await client.SignInAsync();
        await server.RestartAsync();
        Assert.True((await client.SignInAsync())["character_id"].IsNull);
    }

    /// <summary>
    /// Spoils the closed database in one of two ways. Two kinds go through SQL and leave a sound
    /// SQLite file with wrong content; the others rewrite the bytes of the file itself.
    /// </summary>
    private static void Damage(string file, string damage)
    {
        if (damage is "a player's text" or "without tables")
        {
            using var database = Open(file);
            // Cutting the text in half leaves JSON that breaks off in the middle, in the row of
            // every player.
            Run(database, damage == "without tables" ? "drop table player" : "update player set data = substr(data, 1, length(data) / 2)");
            return;
        }

        var content = File.ReadAllBytes(file);
        File.Delete(file);
        if (damage != "missing")
        {
            // The last case keeps the length: of 40,960 bytes, the first and last 10,240 stay and
            // the 20,480 between them become zeros. Only "empty" and "cut" make the file shorter.
            File.WriteAllBytes(file, damage switch
            {
                "empty" => [],
                "zeros" => new byte[content.Length],
                "cut" => content[..(content.Length / 2)],
                _ => [.. content[..(content.Length / 4)], .. new byte[content.Length / 2], .. content[^(content.Length / 4)..]],
            });
        }
    }

    /// <summary>
    /// Opens the database directly, as a start would, and needs the server to be stopped.
    /// Assert.Throws takes exactly IOException, not a type derived from it.
    /// </summary>
    private static void Refuse(TestServer server, string reason)
    {
        var failure = Assert.Throws<IOException>(() => new Database(server.DataFolder, reset: false, server.Log.Enqueue));
        Assert.EndsWith(reason, failure.Message, StringComparison.Ordinal);
    }

    private static int SetAside(TestServer server) => Directory.GetFiles(server.DataFolder, "server-damaged-*").Length;

    private static SqliteConnection Open(string file)
    {
        var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        return connection;
    }

    private static object? Run(SqliteConnection connection, string statement)
    {
        using var command = connection.CreateCommand();
        command.CommandText = statement;
        return command.ExecuteScalar();
    }
}
