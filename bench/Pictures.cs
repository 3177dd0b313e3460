using Quorvel.Game.Framework;

namespace Quorvel.Bench;

/// <summary>What pictures cost in memory and frames: the whole game with its server in a process of its own, in real time.</summary>
internal sealed class Pictures(LiveGame game)
{
    public const string OwnProcess = "pictures-played";

    private const float FlickSpeed = 5000;

    private static CardGrid Grid => (CardGrid)SceneBase.GetCurrent()!;

    public static void Run() => LiveGame.InOwnProcess(OwnProcess);

    public static void Play() => LiveGame.Play(static game => new Pictures(game).Report());

    private void Report()
    {
        game.Wait(seconds: 5);
        Console.WriteLine($"pictures-title: {Measure.OwnMemory()} MB (goal: at most 250)");
        CardGrid.Open();
        game.Wait(seconds: 3);

        var first = Flick();
        foreach (var card in Grid.Cards)
        {
            ShowLarge(card);
        }

        Grid.ShowLarge(null);
        Flick();
        var second = Measure.OwnMemory();
        var start = Environment.CpuUsage.TotalTime;
        var third = Flick();
        var moving = (Environment.CpuUsage.TotalTime - start) / third.Count;
        Console.WriteLine($"pictures-grid: {Measure.OwnMemory()} MB after {Grid.Cards.Count} cards (goal: at most 450), {second} MB a flick earlier");

        // The third flick against itself shows how much of the figure is owed to a busy machine.
        var median = Measure.Median(third);
        Console.WriteLine($"pictures-flick: {Measure.Slow(first) / median:0.00} (goal: at most 2), 99 of 100 frames of the first flick "
            + $"against the median of the third, {median * 1000:0.0} ms; the third against itself: {Measure.Slow(third) / median:0.00}");

        game.Wait(seconds: 2);
        start = Environment.CpuUsage.TotalTime;
        game.Wait(seconds: 4);
        var still = (Environment.CpuUsage.TotalTime - start) / (4 * LiveGame.FramesPerSecond);
        Console.WriteLine($"pictures-still: {still / moving:0.000} of the processor time of a moving screen (goal: at most 0.1)");
    }

    private void ShowLarge(Game.Master.Card card)
    {
        Grid.ShowLarge(card);
        do
        {
            game.Frame();
        }
        while (game.Session.Painter.Pictures.IsFetching);
    }

    /// <summary>Sends the grid to its other end and returns the seconds that each frame took.</summary>
    private List<double> Flick()
    {
        var (scroll, times) = (Grid.Scroll, new List<double>());
        var isDown = scroll.NormalizedPosition.Y > 0.5f;
        while (isDown ? scroll.NormalizedPosition.Y > 0 : scroll.NormalizedPosition.Y < 1)
        {
            scroll.Velocity = new(0, isDown ? FlickSpeed : -FlickSpeed);
            times.Add(game.Frame());
        }

        return times;
    }
}
