using System.Text;
using Quorvel.Desktop;
using Quorvel.Desktop.Platform;

namespace Quorvel.DesktopTests.Platform;

public sealed class ProtectedStorageTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("quorvel-secrets-").FullName;
    private readonly SecretFiles _secrets;

    public ProtectedStorageTests() => _secrets = Open();

    private string Data => Path.Combine(_folder, "data");

    private string KeyFile => Path.Combine(_folder, "settings", "key");

    private string SecretFile => Assert.Single(Directory.GetFiles(Data, "*.secret"));

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Secrets_lie_in_files_that_only_their_owner_can_read()
    {
        Assert.Null(_secrets.Read("/seed"));
        _secrets.Write("/seed", "old");
        _secrets.Write("/seed", "0123456789abcdef");
        Assert.Equal("0123456789abcdef", _secrets.Read("/seed"));

        foreach (var file in Directory.GetFiles(_folder, "*", SearchOption.AllDirectories))
        {
            Assert.DoesNotContain("0123456789abcdef", Encoding.Latin1.GetString(File.ReadAllBytes(file)));
            Assert.True(OperatingSystem.IsWindows() || File.GetUnixFileMode(file) == (UnixFileMode.UserRead | UnixFileMode.UserWrite));
        }

        _secrets.Write("/seed", null);
        Assert.Null(_secrets.Read("/seed"));
    }

    [Fact]
    public void A_secret_is_put_aside_only_when_its_key_does_not_open_it()
    {
        string[] lost = ["first", "second"];
        foreach (var secret in lost)
        {
            _secrets.Write("/seed", secret);
            File.WriteAllBytes(SecretFile, [.. File.ReadAllBytes(SecretFile).Reverse()]);
            Assert.Null(_secrets.Read("/seed"));
        }

        Assert.Equal(lost.Length, Directory.GetFiles(Data, "*.damaged*").Length);
    }

    [Fact]
    public void A_start_without_the_key_changes_nothing_and_names_the_file()
    {
        _secrets.Write("/seed", "secret");
        var key = File.ReadAllBytes(KeyFile);

        File.Delete(KeyFile);
        Assert.Contains(KeyFile, Assert.Throws<DesktopFault>(Open).Message);
        File.WriteAllBytes(KeyFile, []);
        Assert.Contains(KeyFile, Assert.Throws<DesktopFault>(Open).Message);

        File.WriteAllBytes(KeyFile, key);
        Assert.Equal("secret", Open().Read("/seed"));
    }

    [Theory]
    [InlineData("https://quorvel.example/news?id=1", true)]
    [InlineData("mailto:help@quorvel.example?subject=x", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("news", false)]
    public void Only_pages_and_mail_leave_the_game(string address, bool opens) =>
        Assert.Equal(opens, DesktopBrowser.IsHarmless(new(address, UriKind.RelativeOrAbsolute)));

    private SecretFiles Open() => new(Data, KeyFile);
}
