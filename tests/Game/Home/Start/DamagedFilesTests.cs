using Quorvel.Engine;
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Tests.Quests;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Home;

/// <summary>
/// A power cut or a bad disk can spoil any file of the data folder, and nobody may be locked out by that. QUORVEL_DAMAGE names a file,
/// or a folder whose files are all spoilt one by one.
/// </summary>
public sealed class DamagedFilesTests : IDisposable
{
    private const int First = 10011;
    private const int MostStarts = 3;

    private static readonly Dictionary<string, Func<byte[], byte[]?>> Damages = new()
    {
        ["empty"] = static _ => [],
        ["cut short"] = static content => content[..(content.Length / 2)],
        ["full of zeros"] = static content => new byte[content.Length],
        ["half zeros"] = static content => [.. new byte[content.Length / 2], .. content[(content.Length / 2)..]],
        ["missing"] = static _ => null,
    };

    /// <summary>What is tried in every run: all files at once, those of a folder, or one.</summary>
    private static readonly (string Place, string Part, string Damage)[] Telling =
    [
        ("home", "asset/AssetBundle/AssetBundle", "half zeros"),
        ("tutorial", "", "empty"),
        ("tutorial", "asset/AssetBundle/AssetBundle", "half zeros"),
        ("board", "asset/master", "full of zeros"),
        ("board", "quest", "cut short"),
        ("battle", "asset/master/card.json", "empty"),
        ("battle", "asset/AssetBundle/scene/npcbattle", "half zeros"),
    ];

    private readonly DirectoryInfo _copy = Directory.CreateTempSubdirectory("quorvel-copy-");

    public void Dispose() => _copy.Delete(recursive: true);

    [Theory]
    [InlineData("home")]
    [InlineData("tutorial")]
    [InlineData("board")]
    [InlineData("battle")]
    public void A_player_comes_back_whatever_is_damaged(string place)
    {
        using var host = place == "tutorial" ? new HeadlessHost(withServer: true) : new PlayerHost(Career.MidGame);
        Go(host, place);
        host.ToleratesFaults = true;
        var (folder, time) = (App.DataFolder, host.Time.GetUtcNow());
        host.Restart(() => Mirror(folder, _copy.FullName));

        var failures = new List<string>();
        foreach (var (part, damage) in Cases(place))
        {
            var (starts, obstacle) = (1, Start(host, SpoilAnew));
            for (; obstacle is not null && starts < MostStarts; starts++)
            {
                obstacle = Start(host);
            }

            if (obstacle is not null)
            {
                failures.Add($"{part} {damage}: {obstacle}");
            }

            void SpoilAnew()
            {
                Mirror(_copy.FullName, folder);
                host.Time.Set(time);
                Spoil(folder, part, Damages[damage]);
            }
        }

        Assert.True(failures.Count == 0, string.Join("\n", failures));
    }

    private IEnumerable<(string Part, string Damage)> Cases(string place) => Environment.GetEnvironmentVariable("QUORVEL_DAMAGE") is { } asked
        ? from file in Files(_copy.FullName, asked) from damage in Damages.Keys select (Path.GetRelativePath(_copy.FullName, file), damage)
        : from item in Telling where item.Place == place select (item.Part, item.Damage);

    private static void Go(HeadlessHost host, string place)
    {
        if (host is not PlayerHost player)
        {
            Traveller.SignUp(host, 1);
            host.WaitForScreen("TutorialBoardGame");
        }
        else if (place != "home")
        {
            player.Await(static done => QuestManager.EnterQuest(First, 1, done, static _ => false));
            if (place == "battle")
            {
                SavedQuest.Lay(First, "SB", life: 170, battle: (1023, 5));
            }

            BoardWalker.Open(player);
        }

        // A game that has been played for a while has these too.
        foreach (var name in (string[])["mission", "mission_report", "notice", "option", "timely"])
        {
            UserData.SaveLocalData(name, "{}");
        }

        // What is written a moment later has reached the disk by then.
        host.Advance(2);
    }

    /// <summary>A file, or all below a folder but the server's.</summary>
    private static IEnumerable<string> Files(string folder, string part)
    {
        var (path, server) = (Path.GetFullPath(part, folder), Path.Combine(folder, "server"));
        return Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Where(file => file.StartsWith(path, StringComparison.Ordinal) && !file.StartsWith(server, StringComparison.Ordinal));
    }

    private static void Spoil(string folder, string part, Func<byte[], byte[]?> spoil)
    {
        foreach (var file in Files(folder, part))
        {
            var rest = spoil(File.ReadAllBytes(file));
            File.Delete(file);
            if (rest is not null)
            {
                File.WriteAllBytes(file, rest);
            }
        }
    }

    /// <summary>Makes one folder the same as another.</summary>
    private static void Mirror(string from, string to)
    {
        foreach (var file in Directory.GetFiles(to, "*", SearchOption.AllDirectories))
        {
            if (!File.Exists(Path.Combine(from, Path.GetRelativePath(to, file))))
            {
                File.Delete(file);
            }
        }

        foreach (var file in new DirectoryInfo(from).GetFiles("*", SearchOption.AllDirectories))
        {
            var other = new FileInfo(Path.Combine(to, Path.GetRelativePath(from, file.FullName)));
            if (!other.Exists || other.Length != file.Length || other.LastWriteTimeUtc != file.LastWriteTimeUtc)
            {
                other.Directory!.Create();
                // A package that was in use a moment ago may still be held open.
                other.Delete();
                file.CopyTo(other.FullName);
            }
        }
    }

    /// <summary>What keeps the player from coming back after a start, if anything does.</summary>
    private static string? Start(HeadlessHost host, Action? spoil = null)
    {
        try
        {
            host.Restart(spoil, "FirstDownload");
            return ComesBack(host) ? null : host.Describe().ReplaceLineEndings(" ");
        }
        catch (Exception fault)
        {
            // The program would have ended here.
            return fault.ToString();
        }
    }

    /// <summary>Presses whatever leads on, until the player is at home or in the quest and nothing more comes up.</summary>
    private static bool ComesBack(HeadlessHost host)
    {
        const float pause = 0.3f;
        const float patience = 40;
        const int calmPauses = 3;
        string[] buttons = ["CompanyLogo", "リトライ", "はい", "OK", "あとで", "閉じる", "BtnPositive", "BtnNext", "BtnClose"];
        var board = new BoardWalker(host);
        var calm = 0;
        for (var waited = 0f; waited < patience && !App.IsQuitting && !host.Sees("ゲームを起動し直してください"); waited += pause)
        {
            if (Array.Find(buttons, host.CanTouch) is { } button)
            {
                calm = 0;
                host.Click(button);
            }
            else if (host.ScreenName == "Title" && host.CanTouch("Back"))
            {
                host.Click("Back");
            }
            else if (!Loading.IsShow() && !DialogController.IsShow() && (host.ScreenName == "Home" || board.IsWaiting || IsFighting()) && ++calm > calmPauses)
            {
                return true;
            }

            host.Advance(pause);
        }

        return false;
    }

    private static bool IsFighting() =>
        SceneBase.GetCurrent() is BattleScene { effector: not null } battle && (battle.IsState(battle.statePreTurn) || battle.IsState(battle.stateTurnPlay));
}
