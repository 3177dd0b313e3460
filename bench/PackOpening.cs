using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Shop;
using static Quorvel.Game.Shop.SceneBoosterResult.BoosterEffector.SHOW_STATE;

namespace Quorvel.Bench;

/// <summary>How evenly eleven packs are opened: every fourth card is new, and the player taps twice a second.</summary>
internal static class PackOpening
{
    public const string OwnProcess = "pack-opening-played";

    private const int Cards = 55;

    public static void Run() => LiveGame.InOwnProcess(OwnProcess);

    public static void Play() => LiveGame.Play(static game =>
    {
        game.Wait(seconds: 3);
        // The grid loads the tables, and knows every card.
        CardGrid.Open();
        game.Wait(seconds: 2);
        var grid = (CardGrid)SceneBase.GetCurrent()!;
        var cards = grid.Cards.TakeLast(3 * Cards).Where(static (_, index) => index % 3 == 0)
            .Select(static (card, index) => new BuyCard(card.GetId(), index % 4 == 0)).ToList();
        grid.StartScene(SceneBoosterResult.Scene, SceneBoosterResult.MakeIntent(cards, [], 2000, 1000), 0);
        while (SceneBase.GetCurrent() == grid)
        {
            game.Frame();
        }

        var show = ((SceneBoosterResult)SceneBase.GetCurrent()!).effector!;
        var (times, work) = (new List<double>(), new List<double>());
        while (show.stateShow != STATE_WAIT)
        {
            if (times.Count % (LiveGame.FramesPerSecond / 2) == 0 && (show.stateShow != STATE_OPEN || times.Count % 90 == 75))
            {
                show.Skip();
            }

            var start = Environment.CpuUsage.TotalTime;
            times.Add(game.Frame());
            work.Add((Environment.CpuUsage.TotalTime - start).TotalSeconds);
        }

        // Processor time counts every thread of the game, also those that fetch pictures beside the frames, and none of a busy machine's other work.
        var median = Measure.Median(times);
        Console.WriteLine($"pack-opening: {Measure.Slow(times) / median:0.00} (goal: at most 2), 99 of 100 of {times.Count} frames "
            + $"against their median, {median * 1000:0.0} ms; by processor time: {Measure.Slow(work) / Measure.Median(work):0.00}");
    });
}
