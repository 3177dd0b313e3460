/*
 * Checks how secrets are kept on disk, which key opens them and how they move over from the
 * desktop's key store, and also which addresses may open outside the game. Data and key file lie
 * in separate folders below one temporary folder, so a test can lose or swap the key while the
 * data stays. Open builds a new storage each time, so that what is read comes from the files and
 * not from an earlier object.
 */
using System.Text;
using Quorvel.Desktop;
using Quorvel.Desktop.Platform;

namespace Quorvel.DesktopTests.Platform;

public sealed class ProtectedStorageTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("quorvel-secrets-").FullName;

    private string Data => Path.Combine(_folder, "data");

    private string KeyFile => Path.Combine(_folder, "settings", "storage.key");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Secrets_lie_in_files_that_only_their_owner_can_read()
    {
        var storage = Open();
        Assert.Null(storage.Read("seed"));
        storage.Write("seed", "old");
        storage.Write("seed", "0123456789abcdef");
        Assert.Equal("0123456789abcdef", storage.Read("seed"));

        // This takes in the key file too. Latin-1 turns each byte into one character, so plain
        // text would be found even amid binary data.
        foreach (var file in Directory.GetFiles(_folder, "*", SearchOption.AllDirectories))
        {
            Assert.DoesNotContain("0123456789abcdef", Encoding.Latin1.GetString(File.ReadAllBytes(file)));
            Assert.True(OperatingSystem.IsWindows() || File.GetUnixFileMode(file) == (UnixFileMode.UserRead | UnixFileMode.UserWrite));
        }

        storage.Write("seed", null);
        Assert.Null(storage.Read("seed"));
    }

    [Fact]
    public void A_player_without_the_right_key_changes_nothing_and_comes_back_with_it()
    {
        Open().Write("seed", "secret");
        var (key, stored) = (File.ReadAllBytes(KeyFile), Contents());

        // A missing, an empty and a foreign key must each be refused, with the stored files left
        // byte for byte as they were.
        File.Delete(KeyFile);
        AssertRefused();
        File.WriteAllBytes(KeyFile, []);
        AssertRefused();
        // Another machine's key, with which somebody plays there already.
        File.Delete(KeyFile);
        // With the key file gone, this write creates a new key in its place, which fits the other
        // folder only.
        new ProtectedStorage(Path.Combine(_folder, "other"), KeyFile).Write("seed", "other");
        AssertRefused();

        // The first key returns under another name beside the new one, so reading must try more
        // than KeyFile, and both folders have to open.
        File.WriteAllBytes(Path.Combine(Path.GetDirectoryName(KeyFile)!, "old.key"), key);
        Assert.Equal("secret", Open().Read("seed"));
        Assert.Equal("other", new ProtectedStorage(Path.Combine(_folder, "other"), KeyFile).Read("seed"));

        void AssertRefused()
        {
            Assert.Contains(KeyFile, Assert.Throws<DesktopFault>(() => Open().Read("seed")).Message);
            Assert.Equal(stored, Contents());
        }

        // Sorted, because GetFiles promises no order and the arrays are compared one by one.
        byte[][] Contents() => [.. Directory.GetFiles(Data).Order().Select(File.ReadAllBytes)];
    }

    [Theory]
    [InlineData("data")]
    [InlineData("data/")]
    [InlineData("link")]
    public void A_sign_in_moves_from_the_desktops_key_store_to_the_files(string spelling)
    {
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        // The link may dangle at first: the write below creates its target.
        File.CreateSymbolicLink(Path.Combine(_folder, "link"), Data);
        // A stored "keyring" stands for a secret held by the key store, so reading it without an
        // answer from there must fail.
        Open().Write("seed", "keyring");
        Assert.Throws<DesktopFault>(() => Open().Read("seed"));

        var path = Environment.GetEnvironmentVariable("PATH");
        var tool = Path.Combine(_folder, "secret-tool");
        // Answers only to the folder's full path with a slash at its end, so all three spellings
        // must come down to that one owner. The script needs nothing but shell built-ins, as PATH
        // holds this folder alone.
        File.WriteAllText(tool, $"#!/bin/sh\n[ \"$*\" = 'lookup owner {Data}/ name seed' ] && printf secret\n");
        File.SetUnixFileMode(tool, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        Environment.SetEnvironmentVariable("PATH", _folder);
        try
        {
            Assert.Equal("secret", new ProtectedStorage(Path.Combine(_folder, spelling), KeyFile).Read("seed"));
        }
        finally
        {
            Environment.SetEnvironmentVariable("PATH", path);
        }

        Directory.Move(Data, Path.Combine(_folder, "moved"));
        Assert.Equal("secret", new ProtectedStorage(Path.Combine(_folder, "moved"), KeyFile).Read("seed"));
    }

    /// <summary>
    /// "news" parses as a relative address, which has no scheme to ask for; it must give false
    /// instead of throwing.
    /// </summary>
    [Theory]
    [InlineData("https://quorvel.example/news?id=1", true)]
    [InlineData("mailto:help@quorvel.example?subject=x", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("news", false)]
    public void Only_pages_and_mail_leave_the_game(string address, bool opens) =>
        Assert.Equal(opens, DesktopBrowser.IsHarmless(new(address, UriKind.RelativeOrAbsolute)));

    private ProtectedStorage Open() => new(Data, KeyFile);
}
