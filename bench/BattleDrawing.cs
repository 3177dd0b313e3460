/*
 * Measures the battle screen in two separate benchmarks. Run draws a fight up to the first summon,
 * compares sampled frames with a bare loop, and then counts the bytes allocated by frames at rest.
 * Memory fights the same seeded battle repeatedly in one host and compares the heap left after the
 * second and the last.
 */
using System.Diagnostics;
using Quorvel.Engine;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Bench;

/// <summary>The real battle screen at 1080 × 1920, fought from a seed against a computer that thinks ahead.</summary>
internal static class BattleDrawing
{
    private const int Opponent = 1034;
    private const int Seed = 2;
    private const int FramesToASample = 30;
    private const int Battles = 20;

    public static void Run()
    {
        var host = new PlayerHost(Career.MidGame);
        using var stage = new DrawingStage();
        // This inner block disposes the host before the stage, whose Dispose resets the engine
        // state.
        using (host)
        {
            TimeFrames(host, stage);
            // The maximum is taken, so a single allocating frame among the 60 shows up.
            var atRest = Enumerable.Range(0, 60).Select(static _ => Measure.Bytes(static () => FrameLoop.Step(1 / 30f))).Max();
            Console.WriteLine($"battle-rest: {atRest} bytes in a frame (goal: 0)");
        }
    }

    public static void Memory()
    {
        using var host = new PlayerHost(Career.MidGame);
        var kept = Enumerable.Range(0, Battles).Select(_ => Fight()).ToList();
        // The second battle is the base, so what the first one loads for good does not count as
        // growth.
        Console.WriteLine($"battle-memory: {(double)kept[^1] / kept[1]:0.000} of what the second battle left after the twentieth (goal: at most 1), "
            + $"{kept[^1] / 1e6:0.0} MB; between them {kept.Skip(1).Min() / 1e6:0.0} to {kept.Skip(1).Max() / 1e6:0.0} MB");

        long Fight()
        {
            // Without Joker Time's own luck every battle needs the same cards.
            Sparring.Open(host, Opponent, Seed, static intent => intent.Set("enableJokerTime", false)).Fight();
            Loading.StopLoading();
            host.Advance(1);
            return GC.GetTotalMemory(forceFullCollection: true);
        }
    }

    private static void TimeFrames(PlayerHost host, DrawingStage stage)
    {
        var fighter = Sparring.Open(host, Opponent, Seed);
        stage.Draw(waitsForPictures: true);
        List<(double Logic, double Whole)> frames = [];
        var (began, sampled, bare) = (0L, 0.0, 0.0);
        // The handlers are attached only for the fight, so the closing Advance adds no frames to
        // the lists.
        host.Stepping += Begin;
        host.Stepped += End;
        // Stops once turn 3 or later is being played and a line of the battle log ends with the
        // words for a summon.
        fighter.FightUntil(static () => ScreenFighter.Screen.battleManager.GetTurnCount() >= 3 && ScreenFighter.Screen.IsState(ScreenFighter.Screen.stateTurnPlay)
            && ScreenFighter.Screen.battleLog.Lines.Any(static line => line.GetText().EndsWith("を召喚", StringComparison.Ordinal)));
        host.Stepping -= Begin;
        host.Stepped -= End;

        var (wholes, logic) = (frames.Select(static frame => frame.Whole).Order().ToList(), frames.Select(static frame => frame.Logic).Order().ToList());
        // Positions in the sorted lists: 200 frames give 100 for the median and 198 for the slow
        // end.
        var (median, slow) = (frames.Count / 2, frames.Count * 99 / 100);
        Console.WriteLine($"battle-drawing: {bare / sampled:0.00} of a bare loop's frame rate (goal: at least 0.8), {frames.Count} frames up to the first summon");
        Console.WriteLine($"battle-frames: 99 of 100 take at most {wholes[slow] / wholes[median]:0.00} of the median {wholes[median] * 1000:0.0} ms (goal: at most 2); "
            + $"without drawing {logic[median] * 1000:0.0} ms, {logic[slow] * 1000:0.0} ms and at worst {logic[^1] * 1000:0.0} ms");
        host.Advance(8);

        void Begin() => began = Stopwatch.GetTimestamp();

        void End()
        {
            var game = Stopwatch.GetElapsedTime(began).TotalSeconds;
            // The whole is the time of the step plus that of drawing it, so both figures describe
            // the same frame.
            frames.Add((game, game + Measure.Time(() => stage.Draw(waitsForPictures: false))));
            // Every thirtieth frame is drawn again by a bare loop. Its own time is already
            // recorded by then, and both sums cover the same frames, so their quotient compares
            // like with like.
            if (frames.Count % FramesToASample == 0)
            {
                sampled += frames[^1].Whole;
                bare += stage.TimeBare();
            }
        }
    }
}
