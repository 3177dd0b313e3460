using Quorvel.Engine;
using Quorvel.Game.Framework;

namespace Quorvel.Support;

/// <summary>What goes wrong around a random player.</summary>
public enum Trouble
{
    None,

    /// <summary>One request in twenty is answered with an error, never arrives or loses its reply.</summary>
    FailingServer,

    /// <summary>The game is ended at random frames and started again.</summary>
    Restarts,
}

/// <summary>
/// The random tapper from the title over the whole game, among other players. The seed decides career and trouble. Now and then
/// at home, and at the end, the client has to agree with the server on what the player owns.
/// </summary>
public sealed class WholeGameRun : IDisposable
{
    private const int ActionsBetweenAudits = 100;
    private const int ActionsBetweenWindows = 40;
    private const int ActionsBetweenNaps = 60;
    private const int MostStepsToRest = 60;

    /// <summary>Random moves seldom win, so most battles of a quest are called won after about so many: there is more behind them.</summary>
    private const int MovesToWin = 30;
    private const int LongestLife = 4000;
    private static readonly Trouble[] Troubles = [Trouble.None, Trouble.FailingServer, Trouble.Restarts, Trouble.None];
    private static readonly string[] LineErrors = ["http error", "WebView", "InAppPurchaseBridge", "Error: "];

    private readonly PlayerHost _host;
    private readonly Random _random;
    private readonly RandomTapper _tapper;
    private readonly Bystanders _others;
    private readonly BadLine? _line;
    private int _sinceAudit;

    public WholeGameRun(int seed)
    {
        (Trouble, _random) = (Troubles[seed % Troubles.Length], new(seed));
        // Newcomers are few: most of them never leave the tutorial.
        Career = seed % 9 == 0 ? Career.New : seed % 3 == 1 ? Career.Everything : Career.MidGame;
        _host = new(Career);
        _tapper = new(_host, seed) { Hand = new(_host, seed) { IsCurious = true }, Meanwhile = Meanwhile, Tolerates = IsExpected };
        _others = new(_host, _tapper.Hand, _random);
        _line = Trouble == Trouble.FailingServer ? BadLine.Flaky(_host, oneIn: 20, seed) : null;
    }

    public Trouble Trouble { get; }

    public Career Career { get; }

    /// <inheritdoc cref="RandomTapper.Met"/>
    public IReadOnlyDictionary<string, int> Met => _tapper.Met;

    /// <summary>What the server has refused: the player's own mistakes belong here, and those of the client do not.</summary>
    public IEnumerable<string> Refusals => _host.Errors.Where(static error => error.StartsWith("ApiError", StringComparison.Ordinal)).Distinct();

    public void Play(int actions)
    {
        if (Trouble == Trouble.Restarts)
        {
            _host.Restarted += PlanTheEnd;
        }

        if (Career == Career.New)
        {
            _host.RestartOnAnotherDevice();
        }
        else
        {
            _host.RestartProgram();
        }

        _tapper.Run(actions);
        _tapper.Do("at the end", Audit);
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        _line?.Dispose();
        _host.Dispose();
    }

    /// <summary>Short lives are the likelier, so that the way back into the game is cut too.</summary>
    private void PlanTheEnd()
    {
        _host.ServerOutlivesClient = _random.Next(2) == 0;
        _tapper.EndGameIn(1 + (int)(LongestLife * Math.Pow(_random.NextDouble(), 2)));
    }

    /// <summary>The store refuses a purchase whose question stood open overnight.</summary>
    private bool IsExpected(string error) => error.StartsWith("InAppPurchaseBridge 400", StringComparison.Ordinal)
        || (_line is not null && Array.Exists(LineErrors, start => error.StartsWith(start, StringComparison.Ordinal)));

    private void Meanwhile()
    {
        if (_host.Requests.FirstOrDefault(static line => line.Contains(" failed: ", StringComparison.Ordinal)) is { } failure)
        {
            throw new InvalidOperationException($"A fault in the server: {failure}");
        }

        _host.Requests.Clear();
        _others.Act();
        if (_random.Next(ActionsBetweenWindows) == 0)
        {
            _host.Resize(_random);
            _tapper.Hand.Note($"the window becomes {Display.Width}x{Display.Height}");
        }

        if (_random.Next(ActionsBetweenNaps) == 0)
        {
            // Mostly seconds, now and then a night.
            var nap = TimeSpan.FromHours(30 * Math.Pow(_random.NextDouble(), 6));
            _tapper.Hand.Note($"the machine sleeps for {nap.TotalMinutes:0.0} minutes");
            _tapper.Sleep(nap);
        }

        if (BoardWalker.CanEndBattle && _random.Next(MovesToWin) == 0)
        {
            _tapper.Hand.Note("the battle is called won");
            BoardWalker.EndBattle(win: true);
        }

        if (++_sinceAudit > ActionsBetweenAudits && _host.ScreenName == "Home" && !Loading.IsShow() && !DialogController.IsShow())
        {
            Audit();
        }
    }

    private void Audit()
    {
        _sinceAudit = 0;
        _tapper.Hand.Note("compares with the server");
        _line?.IsMended = true;
        ComeToRest();
        if (_host.ScreenName is "Title" or "Signup" or "")
        {
            _host.Restart();
        }

        _host.AssertAgrees();
        _line?.IsMended = false;
    }

    /// <summary>A request that waits for its retry may have been booked at the server alone; the store asks over the spinner.</summary>
    private void ComeToRest()
    {
        const int calmSteps = 3;
        // Whoever will not go on with a quest is asked once more, and a second no leads back to the first question.
        string[] answers = ["BtnNegative", "BtnPositive"];
        for (var (step, calm) = (0, 0); calm < calmSteps; step++)
        {
            if (step > MostStepsToRest)
            {
                throw new InvalidOperationException("The loading never ends.");
            }

            _host.Advance(0.4f);
            var button = _host.CanTouch("リトライ") ? "リトライ" : Loading.IsShow() ? Array.Find(answers, _host.CanTouch) : null;
            calm = button is null && !Loading.IsShow() ? calm + 1 : 0;
            if (button is not null)
            {
                _host.Click(button);
                Array.Reverse(answers);
            }
        }
    }
}
