using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Framework;
using Quorvel.Server.Accounts;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Profile;

/// <summary>The client with the whole catalogue and a player at its server, on an empty screen.</summary>
internal sealed class PlayerHost : IDisposable
{
    private readonly HeadlessHost _host;

    public PlayerHost()
    {
        NameScreen();
        _host = new("Empty", withServer: true);
        SignUp();
    }

    /// <summary>Runs an operation until it calls back.</summary>
    public void Await(Action<Action> operation)
    {
        var isDone = false;
        operation(() => isDone = true);
        for (var frames = 0; !isDone; frames++)
        {
            Assert.True(frames < 300, "The operation never calls back.");
            _host.Advance(0);
        }
    }

    /// <summary>Signs in with the device's account, a new one when it has none, and signs up where that is due.</summary>
    public void SignUp()
    {
        _host.Advance(0.5f);
        MasterData.Load(static () => { }, Assert.Fail);
        Await(done => UserData.Login((isFirst, _) =>
        {
            if (isFirst)
            {
                UserData.Register(1, "ユイ", done, () => Assert.Fail("The name is refused."));
            }
            else
            {
                done();
            }
        }));
        Await(UserData.Load);
    }

    public void Restart()
    {
        _host.Restart(NameScreen);
        SignUp();
    }

    public void Advance(float seconds) => _host.Advance(seconds);

    public bool Sees(string text) => _host.Sees(text);

    public void Click(string text) => _host.Click(text);

    /// <summary>Changes the player at the server, as something outside this client would.</summary>
    public void ChangePlayer(Action<IPlayerScope> change)
    {
        var id = UserData.GetUid();
        _host.Server.ChangeAsync(call => change(call.FindPlayer(id)!)).GetAwaiter().GetResult();
    }

    public void Dispose() => _host.Dispose();

    private static void NameScreen() => Stage.AddScreen<Empty>("Empty");

    private sealed class Empty : SceneBase;
}
