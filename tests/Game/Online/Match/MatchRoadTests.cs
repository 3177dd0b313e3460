using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

public sealed class MatchRoadTests
{
    [Fact]
    public void AFreeBattleAgainstAPersonLeadsFromHomeToTheResultAndOnToTheNext()
    {
        using var host = PlayerHost.AtHome();
        var rival = new Rival(host) { IsPassive = true };
        host.Tap("BtnFree");
        host.WaitForScreen("PlayerBattleTop");
        host.Advance(0.5f);
        host.Moment("free-lobby");
        host.Queue();
        host.Advance(1);
        host.Moment("matching");
        rival.Match(UserData.BATTLE_FREE);
        host.Advance(2.4f);
        host.Moment("versus");
        host.AwaitBattle();
        new ScreenFighter(host, 1).FightUntil(static () => false);
        host.ToResult();
        Assert.Contains($"result {UserData.GetUid()}", rival.Heard);
        Assert.True(host.Sees("勝利"));
        host.AdvanceUntil(DialogController.IsShow, "No friendship is offered.");
        host.Moment("result-friend");
        host.PassResultBoards();
        host.Moment("result-free");

        host.Tap("次のバトルへ");
        host.WaitForScreen("DeckSelect");
        host.Press(Engine.Input.Key.Escape);
        host.WaitForScreen("PlayerBattleTop");
        host.Press(Engine.Input.Key.Escape);
        host.WaitForScreen("Home");
        Assert.False(Loading.IsShow());
    }

    [Fact]
    public void Lobby()
    {
        using var host = PlayerHost.At("scene/RankMatch");
        host.Advance(0.5f);
        host.Moment("lobby");
        host.Tap("スタンプラリー");
        host.Advance(1);
        host.Moment("rally");
    }
}
