/*
 * Plays the whole game for a number of minutes with a hand that taps at random, and reports the
 * memory of each minute and the trend over the run. SignUp first makes a player who owns
 * everything; then PlayAMinute runs once for each minute on the same game and hand, so that
 * whatever is not released adds up. Every third minute also sends the player into a battle. Loops
 * that wait for the game must keep running its frames.
 */
using System.Diagnostics;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Server;
using Quorvel.Support;

namespace Quorvel.Bench;

/// <summary>The process's own memory, its server's included, while a player who has everything taps at random in the window.</summary>
internal static class LongPlay
{
    public const string Packing = "pack";

    private const int Seed = 1;
    private const int GoalInMegabytes = 500;

    /// <summary>Random moves would take the whole time for two or three battles.</summary>
    private const int MovesToWin = 15;

    /// <summary>Left alone, the player might spend the half hour in the menus.</summary>
    private const int MinutesAnErrand = 3;
    private const int SecondsToComputer = 12;

    public static void Run(int minutes)
    {
        // Packed here, the content would leave its memory in the figures.
        OtherProcess.RunAnew(Packing);
        LiveGame.Play((game, server) =>
        {
            SignUp(game, server);
            // On these screens the key ends the game.
            var hand = new RandomHand(game, Seed) { IsCurious = true, MayEscape = () => game.ScreenName is not ("Title" or "Home") };
            // The list makes each minute run once and in order; a lazy sequence would play them
            // all again for every figure below.
            var peaks = Enumerable.Range(1, minutes).Select(minute => PlayAMinute(game, hand, minute)).ToList();
            // Of 30 minutes, 11 to 20 are the second third and 21 to 30 the last. A run of one
            // minute has no second third, and its average is given as 0.
            var third = Math.Max(1, minutes / 3);
            Console.WriteLine($"long-play: at most {peaks.Max()} MB (goal: at most {GoalInMegabytes}); a minute's peak is on average "
                + $"{peaks.SkipLast(third).TakeLast(third).DefaultIfEmpty().Average():0} MB in the second third and {peaks.TakeLast(third).Average():0} MB in the last");
        });
    }

    private static long PlayAMinute(LiveGame game, RandomHand hand, int minute)
    {
        var (peak, screens) = (0L, new SortedSet<string>(StringComparer.Ordinal));
        // True in minutes 3, 6, 9 and so on. An errand that finds no chance within its minute is
        // dropped.
        var hasErrand = minute % MinutesAnErrand == 0;
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalMinutes < 1;)
        {
            // The errand waits for a home screen that is neither closing, loading nor covered by a
            // dialog, since it starts the next scene from that screen.
            if (hasErrand && SceneBase.GetCurrent() is HomeSceneBase screen && !screen.IsFinishing() && !Loading.IsShow() && !DialogController.IsShow())
            {
                hasErrand = false;
                // Minute 3 gives 1 and so a quest, minute 6 gives 2 and a free battle, minute 9 a
                // quest again.
                SendIntoBattle(game, screen, isQuest: minute / MinutesAnErrand % 2 == 1);
            }

            hand.Act(RandomHand.Pressable());
            // After each move there is one chance in 15 that the battle is won at once, so it
            // lasts about 15 moves from when it can end.
            if (BoardWalker.CanEndBattle && Random.Shared.Next(MovesToWin) == 0)
            {
                BoardWalker.EndBattle(win: true);
            }

            screens.Add(game.ScreenName);
            peak = Math.Max(peak, Measure.OwnMemory());
        }

        // Shifting by 20 turns the bytes into megabytes.
        var heap = GC.GetGCMemoryInfo();
        Console.WriteLine($"{minute,3} min: {Measure.OwnMemory()} MB, peak {peak}, managed {heap.TotalCommittedBytes >> 20} with {heap.FragmentedBytes >> 20} of gaps, "
            + $"pictures {game.Session.Painter.Pictures.Bytes >> 20}; {string.Join(' ', screens)}");
        return peak;
    }

    private static void SendIntoBattle(LiveGame game, SceneBase screen, bool isQuest)
    {
        if (isQuest)
        {
            UserQuestData.Load(() =>
            {
                var quests = Enumerable.Range(0, UserQuestData.Count()).SelectMany(static group => UserQuestData.GetAt(group).GetQuestList(false))
                    .Where(static quest => quest.IsValid(false) && quest.IsPlayable(false)).Select(static quest => quest.GetId());
                // Shuffling the playable quests of all groups and taking the first picks one at
                // random.
                var id = quests.Shuffle().FirstOrDefault();
                QuestManager.EnterQuest(id, 1, 0, null, () => screen.StartScene("scene/BoardGame", new SceneBase.Intent().Set("questId", id), 0), static _ => true, false);
            });
        }
        else
        {
            UserData.EntryBattle(
                UserData.BATTLE_FREE, 1, url => screen.StartScene("scene/Matching", new SceneBase.Intent().Set("url", url).Set("kind", UserData.BATTLE_FREE), 0), null);
        }

        // The hand keeps still meanwhile. These seconds count towards the minute, but memory is
        // not sampled until the hand moves again.
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < SecondsToComputer;)
        {
            game.Frame();
        }
    }

    private static void SignUp(LiveGame game, LocalServer server)
    {
        // The title is ready only when its start text is there and both the logo and the loading
        // sign are gone.
        while (!ScreenObjects.Named("タップしてスタート").Any() || ScreenObjects.Named("CompanyLogo").Any() || Loading.IsShow())
        {
            game.Wait(seconds: 1);
        }

        var isDone = false;
        // Each step starts in the callback of the one before: tables, login, then registration,
        // which alone sets the flag.
        MasterData.Load(() => UserData.Login((_, _) => UserData.Register(1, "ユイ", () => isDone = true, static () => { })), Console.Error.WriteLine);
        while (!isDone)
        {
            game.Frame();
        }

        // The id is asked for only after registration, and the server then changes that player
        // directly, without a request from the game.
        var id = UserData.GetUid();
        server.ChangeAsync(call => call.FindPlayer(id)!.Live(Career.Everything)).Wait();
    }
}
