using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Quests;

/// <summary>From an empty data folder to the end of the tutorial, by clicks alone.</summary>
public sealed class TutorialRoadTests
{
    private static readonly bool[] Both = [true, false];

    /// <summary>Each choice once; with QUORVEL_ALL_QUESTS all of their combinations.</summary>
    public static IEnumerable<object[]> Players => Environment.GetEnvironmentVariable("QUORVEL_ALL_QUESTS") is null
        ? [[1, true, false], [2, false, true]]
        : from character in Enumerable.Range(1, 2) from follows in Both from hears in Both select new object[] { character, follows, hears };

    [Theory]
    [MemberData(nameof(Players))]
    public void A_new_player_comes_through_the_tutorial(int character, bool followsArrows, bool hearsSound)
    {
        using var host = new HeadlessHost(withServer: true);
        SignUp(host, character);
        var walker = new BoardWalker(host)
        {
            Fight = followsArrows ? new TutorialPupil(host).Fight : new ScreenFighter(host, character) { Continues = true }.Fight,
        };
        host.WaitForScreen("TutorialBoardGame");
        walker.Wait();
        if (!hearsSound)
        {
            Mute(host);
        }

        var gold = UserData.GetGold();
        walker.PlayToTheEnd();

        Assert.Equal("QuestResult", host.ScreenName);
        Assert.True(UserQuestData.IsComplete(QuestManager.GetId()) && UserData.GetGold() > gold);
        Assert.Empty(host.Errors);
        host.Restart();
        host.Tap("CompanyLogo");
        host.Tap("Back");
        host.WaitForScreen("Home");
        Assert.Equal(hearsSound, UserOptionData.GetOptions().volumeSysVoice > 0);
    }

    private static void SignUp(HeadlessHost host, int character)
    {
        host.Tap("CompanyLogo");
        host.Tap("Back");
        host.Tap("同意する");
        host.Tap("ダウンロード");
        host.Tap($"BtnCharacter{character}");
        host.Tap("はい");
        host.Tap("InputField");
        host.Type("ミナ");
        host.Tap("決定");
    }

    private static void Mute(HeadlessHost host)
    {
        host.Tap("メニュー");
        host.Tap("オプション");
        host.Advance(0.6f);
        host.Moment("board-options");
        foreach (var slider in (string[])["SbBgm", "SbSe", "SbVoice", "SbSystemVoice"])
        {
            var middle = ScreenObjects.Reach(slider);
            host.Drag(middle, middle with { X = 0 }, 0.2f);
        }

        host.Tap("BtnPositive");
    }
}
