/*
 * Signs up new players on a host with a server and clicks them through the tutorial, and in the
 * second test on through three further quests. The walker moves the piece, while each battle is
 * left to the action it is given: a pupil, a card-by-card fighter or an instant win. Both tests
 * end with a restart and check on the home screen that what was there before has been kept.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Quests;

/// <summary>From an empty data folder through the tutorial and the first quests, by clicks alone.</summary>
public sealed class TutorialRoadTests
{
    /// <summary>
    /// Crossed with itself and the two characters in the thorough run, this gives 2 × 2 × 2 = 8
    /// rows; the short run has two rows, which still bring each value up once.
    /// </summary>
    private static readonly bool[] Both = [true, false];

    /// <summary>Every combination is played, and every battle of the first quests card by card.</summary>
    private static bool IsThorough => Environment.GetEnvironmentVariable("QUORVEL_ALL_QUESTS") is not null;

    /// <summary>Each choice once, or all of their combinations.</summary>
    public static IEnumerable<object[]> Players => !IsThorough
        ? [[1, true, false], [2, false, true]]
        : from character in Enumerable.Range(1, 2) from follows in Both from hears in Both select new object[] { character, follows, hears };

    [Theory]
    [MemberData(nameof(Players))]
    public void A_new_player_comes_through_the_tutorial(int character, bool followsArrows, bool hearsSound)
    {
        using var host = new HeadlessHost(withServer: true);
        Traveller.SignUp(host, character);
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

        // Read before the walk, because the reward is only checked as a gain over this sum.
        var gold = UserData.GetGold();
        walker.PlayToTheEnd();

        Assert.Equal("QuestResult", host.ScreenName);
        Assert.True(UserQuestData.IsComplete(QuestManager.GetId()) && UserData.GetGold() > gold);
        Assert.Equal(3, SceneBase.GetCurrent()!.GetIntent().Get<List<Item>>("getItems", []).Count);
        Assert.Empty(host.Errors);
        // The volume is checked on the far side of a restart, so that muting which reached only
        // the running game would fail.
        host.Restart();
        host.Tap("CompanyLogo");
        host.Tap("Back");
        host.WaitForScreen("Home");
        Assert.Equal(hearsSound, UserOptionData.GetOptions().volumeSysVoice > 0);
    }

    [Fact]
    public void A_new_player_goes_on_from_the_tutorial_over_three_quests_and_is_home_again()
    {
        using var host = new HeadlessHost(withServer: true);
        Traveller.SignUp(host, 1);
        host.WaitForScreen("TutorialBoardGame");
        Play(host, new TutorialPupil(host).Fight);
        // Index() pairs each name with its position, so the fighters of the thorough run are
        // seeded with 0, 1 and 2.
        foreach (var (seed, quest) in ((string[])["月見の茶屋", "笑う仮面", "夜市の賭け"]).Index())
        {
            host.Tap("BtnQuest");
            host.Tap("ノーマルクエスト");
            host.Tap("金月の丘");
            host.Advance(1);
            QuestGoer.Enter(host, quest);
            Play(host, IsThorough ? new ScreenFighter(host, seed) { Continues = true }.Fight : static () => BoardWalker.EndBattle(win: true));
        }

        host.Moment("home-of-a-new-player");
        Assert.True(UserQuestData.IsComplete(10013));
        Assert.Empty(host.Errors);
        // The purse is taken once the last quest is booked; one tuple comparison after the restart
        // then covers all four values.
        var booked = Purse();
        host.Restart();
        host.Tap("CompanyLogo");
        host.Tap("Back");
        host.WaitForScreen("Home");
        Assert.Equal(booked, Purse());

        static (int, int, int, int) Purse() => (UserData.GetExp(), UserData.GetGold(), UserData.GetCrystal(), UserData.GetStamina());
    }

    private static void Play(HeadlessHost host, Action fight) => QuestGoer.Finish(host, new(host) { Fight = fight });

    private static void Mute(HeadlessHost host)
    {
        host.Tap("メニュー");
        host.Tap("設定");
        host.Advance(0.6f);
        host.Moment("board-options");
        foreach (var slider in (string[])["SbBgm", "SbSe", "SbVoice", "SbSystemVoice"])
        {
            // The drag keeps its height and ends at X 0, the edge of the screen, so the test need
            // not know where the track of the slider begins.
            var middle = ScreenObjects.Reach(slider);
            host.Drag(middle, middle with { X = 0 }, 0.2f);
        }

        host.Tap("BtnPositive");
    }
}
