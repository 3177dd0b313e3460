using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Framework;
using Quorvel.Server.Accounts;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Profile;

/// <summary>The client with the whole catalogue and a player at its server, on an empty screen.</summary>
internal sealed class PlayerHost : HeadlessHost
{
    public PlayerHost() : base(NameScreen(), withServer: true) => SignUp();

    /// <summary>What the client believes the player has.</summary>
    public static string Holdings()
    {
        var cards = Enumerable.Range(0, UserCardData.GetCount()).Select(UserCardData.GetAt)
            .Select(static card => $"{card.GetId()}: {card.count} copies, luck {card.lv}, level {card.evoLv}, lock {card.isLock}");
        var items = Enumerable.Range(0, UserItemData.GetCount()).Select(UserItemData.GetAt)
            .Where(static item => item.count > 0 && !item.IsGold() && !item.IsCrystal()).Select(static item => $"{item.GetId()}: {item.count}");
        return string.Join('\n', cards.Concat(items).Order(StringComparer.Ordinal));
    }

    /// <summary>Compares what the client has booked itself with what the server says.</summary>
    public void AssertInStep()
    {
        var booked = Holdings();
        Load();
        Assert.Equal(Holdings(), booked);
    }

    /// <summary>Asks the server for everything anew.</summary>
    public void Load()
    {
        UserData.ClearAllCache();
        Await(DeckData.Load);
        Await(UserItemData.Load);
    }

    /// <summary>Runs an operation until it calls back.</summary>
    public void Await(Action<Action> operation)
    {
        var isDone = false;
        operation(() => isDone = true);
        AdvanceUntil(() => isDone, "The operation never calls back.");
    }

    /// <summary>Runs frames until the server has got a request.</summary>
    public void AdvanceUntilAsked(string request) =>
        AdvanceUntil(() => Requests.Any(line => line.Contains(request)), $"Nobody asks for {request}.");

    /// <summary>What the client asks of the server while it does something.</summary>
    public List<string> RequestsDuring(Action action)
    {
        Requests.Clear();
        action();
        return [.. Requests];
    }

    /// <summary>Signs in with the device's account, a new one when it has none, and signs up where that is due.</summary>
    public void SignUp()
    {
        Advance(0.5f);
        MasterData.Load(static () => { }, Assert.Fail);
        Await(done => UserData.Login((isFirst, _) =>
        {
            if (isFirst)
            {
                UserData.Register(1, "ユイ", done, static () => Assert.Fail("The name is refused."));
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
        Restart(static () => NameScreen());
        SignUp();
    }

    /// <summary>Changes the player at the server, as something outside this client would.</summary>
    public void ChangePlayer(Action<IPlayerScope> change)
    {
        var id = UserData.GetUid();
        Server.ChangeAsync(call => change(call.FindPlayer(id)!)).GetAwaiter().GetResult();
    }

    private static string NameScreen()
    {
        Stage.AddScreen<Empty>(nameof(Empty));
        return nameof(Empty);
    }

    private void AdvanceUntil(Func<bool> isDone, string problem)
    {
        for (var frames = 0; !isDone(); frames++)
        {
            Assert.True(frames < 300, problem);
            Advance(0);
        }
    }

    private sealed class Empty : SceneBase;
}
