using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Server.Accounts;

namespace Quorvel.Support;

/// <summary>The client with the whole catalogue and a player at its server, on an empty screen from which it opens others.</summary>
public sealed class PlayerHost : HeadlessHost
{
    /// <summary>The name of the empty screen, to which a screen opened by <see cref="Open"/> returns.</summary>
    public const string Ground = nameof(GroundScreen);

    /// <summary>Signs a new player up, who then lives a career and has whatever else the test gives them.</summary>
    public PlayerHost(Career career = Career.New, Action<IPlayerScope>? prepare = null, int character = 1) : base(NameGround(), withServer: true)
    {
        try
        {
            SignUp(character);
            if (career != Career.New || prepare is not null)
            {
                ChangePlayer(scope =>
                {
                    scope.Live(career);
                    prepare?.Invoke(scope);
                });
                Load();
            }
        }
        catch
        {
            // The next test needs the process for its own client.
            Dispose();
            throw;
        }
    }

    /// <summary>What the screen opened last has finished with; null while it is open.</summary>
    public (int Code, SceneBase.Intent? Data)? Result => (SceneBase.GetCurrent() as GroundScreen)?.Result;

    /// <summary>Begins at a screen such as "scene/Home", as a prepared player.</summary>
    public static PlayerHost At(
        string scene, Career career = Career.MidGame, SceneBase.Intent? intent = null, Action<IPlayerScope>? prepare = null)
    {
        var host = new PlayerHost(career, prepare);
        try
        {
            host.Open(scene, intent);
            return host;
        }
        catch
        {
            // The next test needs the process for its own client.
            host.Dispose();
            throw;
        }
    }

    /// <summary>Begins at home, with its boards closed.</summary>
    public static PlayerHost AtHome(Career career = Career.MidGame, Action<IPlayerScope>? prepare = null)
    {
        var host = At("scene/Home", career, prepare: prepare);
        host.PassBoards();
        return host;
    }

    /// <summary>What the client believes the player has.</summary>
    public static string Holdings()
    {
        var cards = Enumerable.Range(0, UserCardData.GetCount()).Select(UserCardData.GetAt)
            .Select(static card => $"{card.GetId()}: {card.count} copies, luck {card.lv}, level {card.evoLv}, lock {card.isLock}");
        var items = UserItemData.All
            .Where(static item => item.count > 0 && !item.IsGold() && !item.IsCrystal()).Select(static item => $"{item.GetId()}: {item.count}");
        return string.Join('\n', cards.Concat(items).Order(StringComparer.Ordinal));
    }

    /// <summary>Opens a screen from the present one and waits until it has come to rest.</summary>
    public void Open(string scene, SceneBase.Intent? intent = null)
    {
        var from = SceneBase.GetCurrent()!;
        from.StartScene(scene, intent, 0);
        AdvanceUntil(() => SceneBase.GetCurrent() != from, $"The screen {scene} never opens.");
        Settle();
    }

    /// <summary>Compares the cards and items that the client has booked itself with what the server says.</summary>
    public void AssertInStep()
    {
        var booked = Holdings().Split('\n');
        Load();
        var stored = Holdings().Split('\n');
        if (!booked.SequenceEqual(stored))
        {
            throw new InvalidOperationException(
                $"The client has {string.Join("; ", booked.Except(stored))} where the server has {string.Join("; ", stored.Except(booked))}.");
        }
    }

    /// <summary>The same with gold and crystals, for a client that may first load what it knows to be out of date and send its locks.</summary>
    public void AssertAgrees()
    {
        Await(UserItemData.Load);
        Await(UserCardData.Load);
        Await(UserCardData.FlushLock);
        var booked = Purse();
        AssertInStep();
        if (booked != Purse())
        {
            throw new InvalidOperationException($"The client has {booked} where the server has {Purse()}.");
        }

        static string Purse() => $"{UserData.GetGold()} gold and {UserData.GetFreeCrystal()} + {UserData.GetPayCrystal()} crystals";
    }

    /// <summary>Asks the server for everything anew.</summary>
    public void Load()
    {
        UserData.ClearAllCache();
        Await(UserData.Load);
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
    public void SignUp(int character = 1)
    {
        Advance(0.5f);
        MasterData.Load(static () => { }, static problem => throw new InvalidOperationException(problem));
        Await(done => UserData.Login((isFirst, _) =>
        {
            if (isFirst)
            {
                UserData.Register(character, "ユイ", done, static () => throw new InvalidOperationException("The name is refused."));
            }
            else
            {
                done();
            }
        }));
        Await(UserData.Load);
        Await(static done => AssetManager.SyncAsset(done, null, null));
    }

    /// <summary>Ends the game wherever it is and starts it again, signed in on the empty screen.</summary>
    public void Restart()
    {
        Restart(static () => NameGround());
        SignUp();
    }

    /// <summary>Ends the game wherever it is, starts it again as a player does, and taps the title.</summary>
    public void RestartOverTitle()
    {
        RestartProgram();
        PassTitle();
    }

    /// <summary>The same with a quest open, which then goes on.</summary>
    public void RestartInQuest()
    {
        RestartProgram();
        Tap("CompanyLogo");
        Tap("Back");
        Answer("再開しますか", "はい");
    }

    /// <summary>Taps logo and title, and waits for the screen to which they lead.</summary>
    public void PassTitle()
    {
        WaitFor("タップしてスタート");
        if (CanTouch("CompanyLogo"))
        {
            Click("CompanyLogo");
        }

        Tap("Back");
        AdvanceUntil(() => ScreenName != "Title", "The title leads nowhere.");
    }

    /// <summary>Reads or changes the player at the server, as something outside this client would.</summary>
    public void ChangePlayer(Action<IPlayerScope> change)
    {
        var id = UserData.GetUid();
        Server.ChangeAsync(call => change(call.FindPlayer(id)!)).GetAwaiter().GetResult();
    }

    /// <summary>What the server knows of the player.</summary>
    public T AtServer<T>(Func<Player, T> read)
    {
        T value = default!;
        ChangePlayer(scope => value = read(scope.Player));
        return value;
    }

    private static string NameGround()
    {
        Scenes.Register(Ground, static () =>
        {
            var (canvas, script, events) = (new SceneObject("Canvas", rect: true), new SceneObject("script"), new SceneObject("EventSystem"));
            canvas.Add<UiCanvas>();
            canvas.Add<CustomCanvasScaler>();
            new SceneObject("Content", rect: true).Transform.SetParent(canvas.Transform, false);
            script.Add<GroundScreen>();
            events.Add<EventSystem>();
            return [canvas, script, events];
        });
        return Ground;
    }

    private sealed class GroundScreen : SceneBase
    {
        public (int Code, Intent? Data)? Result { get; private set; }

        protected override void onCreate() => AllowSceneStack(true);

        protected override void onSceneResult(int requestCode, int resultCode, Intent? data) => Result = (resultCode, data);
    }
}
