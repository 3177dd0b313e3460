/*
 * Checks writing, encrypting and deleting of save files in a temporary folder that each test has
 * to itself. Background writes are settled with Reset, which the tests call before they read the
 * result or look at the folder.
 */
using System.Security.Cryptography;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class SaveDataTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("save").FullName;

    /// <summary>
    /// This property hides the class of the same name, hence the full System.IO.Path elsewhere.
    /// </summary>
    private string Path => System.IO.Path.Combine(_folder, "option");

    public void Dispose()
    {
        // Must come before the folder goes, as a background write may still be using it.
        SaveData.Reset();
        // The player hears of a write that failed: the next test's player must not.
        Runnable.Reset();
        Directory.Delete(_folder, true);
    }

    /// <summary>
    /// The padding always adds at least one byte up to a multiple of 16: no bytes give 16, sixteen
    /// give 32, and the three UTF-8 bytes of one kana give 16.
    /// </summary>
    [Theory]
    [InlineData("", 16)]
    [InlineData("0123456789abcdef", 32)]
    [InlineData("あ", 16)]
    public void Only_the_password_opens_a_file(string text, int size)
    {
        SaveData.Save(Path, text, "123456789");

        Assert.Equal(text, SaveData.LoadText(Path, "123456789"));
        // Without a password Load returns the stored bytes as they are, here the encrypted ones.
        Assert.Equal(size, SaveData.Load(Path, null).Length);
        Assert.ThrowsAny<CryptographicException>(() => SaveData.LoadText(Path, "987654321"));
        Assert.Equal(text, SaveData.LoadText(Path, "123456789"));
    }

    [Fact]
    public void The_format_stays()
    {
        // Written once with openssl from the key and IV that the password gives: files of players must stay readable.
        File.WriteAllBytes(Path, Convert.FromHexString("5EE4C4F4B21704AB3B6B302646F499EB"));
        Assert.Equal("""{"volume":7}""", SaveData.LoadText(Path, "123456789"));
    }

    [Fact]
    public void Background_writes_come_one_at_a_time()
    {
        // The folder does not exist, so this write fails. After Reset the failure must not hinder
        // the next write.
        SaveData.AsyncSave(System.IO.Path.Combine(_folder, "missing", "x"), "lost", null);
        SaveData.Reset();

        // The size keeps this write busy long enough for the second call to meet it.
        SaveData.AsyncSave(Path, new string('x', 5_000_000), "1");
        Assert.Equal("AsyncSave writing delayed", Assert.Throws<InvalidOperationException>(() => SaveData.AsyncSave(Path, "y", null)).Message);
        SaveData.Reset();
        Assert.Equal(5_000_000, SaveData.LoadText(Path, "1").Length);
        // No helper file may stay behind beside the saved one.
        Assert.Equal([Path], Directory.GetFiles(_folder));
    }

    [Fact]
    public void A_background_write_never_overtakes_a_later_change()
    {
        var large = new string('x', 5_000_000);
        SaveData.AsyncSave(Path, large, "1");
        // Save and Delete must win over the large write started just before, whichever moment it
        // has reached.
        SaveData.Save(Path, "newer", null);
        SaveData.Reset();
        Assert.Equal("newer", File.ReadAllText(Path));

        SaveData.AsyncSave(Path, large, "1");
        SaveData.Delete(Path);
        SaveData.Reset();
        Assert.Empty(Directory.GetFiles(_folder));
    }

    [Fact]
    public void Deleting_a_missing_file_does_nothing()
    {
        SaveData.Save(Path, "plain", null);
        Assert.Equal("plain", File.ReadAllText(Path));
        SaveData.Delete(Path);
        SaveData.Delete(Path);
        Assert.False(File.Exists(Path));
    }
}
