/*
 * The step from the queue to the table is tested here: cancelling at nearly the same moment as a
 * pair is made, the presentation of the pair, and a line that breaks or never opens. The tests
 * start the matching on a PlayerHost and compare the screen shown with what the server says of the
 * player. Where a person is needed, a Rival enters the queue first.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

public sealed class MatchingTests
{
    private const float Frame = 1 / 30f;

    /// <summary>The frames lie around the admission to the queue and around the computer's arrival after ten seconds.</summary>
    [Theory]
    [InlineData(true, 0, 4)]
    [InlineData(false, 0, 3)]
    [InlineData(false, 297, 312)]
    public void Who_cancels_is_either_free_or_in_the_battle(bool rivalWaits, int firstFrame, int lastFrame)
    {
        using var host = new PlayerHost();
        var rival = new Rival(host) { IsPassive = true };
        // Each round cancels one frame later than the last. Frames 297 to 312 are 9.9 to 10.4
        // seconds, so the computer's arrival falls inside the range.
        for (var frames = firstFrame; frames <= lastFrame; frames++)
        {
            if (rivalWaits)
            {
                rival.Match(UserData.BATTLE_FREE);
            }

            host.StartMatching();
            var matching = (SceneMatching)SceneBase.GetCurrent()!;
            host.Advance(frames * Frame);
            matching.MatchingCancel();
            host.AdvanceUntil(() => host.ScreenName != "Matching", "The matching is never left.");
            var isInBattle = false;
            // The server decides what is right: a player it calls busy must be at the table, any
            // other must be back where the matching began.
            host.ChangePlayer(scope => isInBattle = scope.Player.IsBusy);
            Assert.Equal(isInBattle ? "MultiPlay" : PlayerHost.Ground, host.ScreenName);
            if (isInBattle)
            {
                // Any later wish comes too late as well.
                host.AwaitBattle();
                return;
            }
        }

        // This is reached only if no round ended in a battle. That is right for frames 0 to 3
        // without a rival; the other two cases must have returned above.
        Assert.False(rivalWaits || firstFrame > 0, "No pair was ever made.");
    }

    [Fact]
    public void The_pair_is_presented_with_who_begins_and_cannot_be_left()
    {
        using var host = new PlayerHost();
        new Rival(host) { IsPassive = true }.Match(UserData.BATTLE_FREE);
        host.StartMatching();
        host.WaitFor("レン");
        host.Press(Key.Escape);
        // The card has to be read while the pair is still presented, before AwaitBattle moves on.
        // Its picture is then compared with the side that really begins.
        var judgeCard = ScreenObjects.Named("UI_VS_00002000_01").Single().Get<Engine.Ui.ImageGraphic>()!.Sprite;
        var isFirst = judgeCard == AssetManager.Load<Engine.Drawing.Sprite>("battle/ui/VS/Textures/UI_VS_00002000_FirstJudge");
        var screen = host.AwaitBattle();
        Assert.Equal(isFirst, screen.battleManager.IsSelfTurn());
        Assert.IsType<MultiBattleManager>(screen.battleManager);

        var banner = new OpponentBannerRow();
        banner.SetData(BattleServer.GetPlayerInfo(BattleServer.PLAYER_ENEMY)!);
        Assert.Equal("レン", banner.Need<TextView>("Text_Name").GetText());
    }

    [Fact]
    public void A_lost_line_or_a_server_that_is_not_there_leads_back()
    {
        using var host = new PlayerHost();
        host.StartMatching();
        host.Advance(1);
        host.CutLines();
        Assert.Equal(PlayerHost.Ground, host.ScreenName);

        // This address leads to no server, so the connection fails at the start instead of
        // breaking later as above.
        host.Open("scene/Matching", new SceneBase.Intent().Set("url", "nowhere"));
        host.WaitFor("サーバーに接続出来ませんでした");
        host.Press(Key.Escape);
        host.WaitForScreen(PlayerHost.Ground);
    }
}
