/*
 * Runs whole desktop sessions, the frame pacer and the option parser without a visible window. The
 * constructor points SDL and the settings folder elsewhere through environment variables, which
 * count for the whole process, so they must be set before a session opens and are removed in
 * Dispose. Each test gets its own temporary folder, since xUnit creates the class anew for each.
 */
using System.Diagnostics;
using Quorvel.Desktop;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using SkiaSharp;

namespace Quorvel.DesktopTests;

public sealed class GameSessionTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("quorvel-session-").FullName;

    public GameSessionTests()
    {
        Environment.SetEnvironmentVariable("SDL_VIDEO_DRIVER", "offscreen");
        Environment.SetEnvironmentVariable("XDG_CONFIG_HOME", _folder);
    }

    public void Dispose()
    {
        Environment.SetEnvironmentVariable("XDG_CONFIG_HOME", null);
        Environment.SetEnvironmentVariable("SDL_VIDEO_DRIVER", null);
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void The_game_opens_draws_without_allocating_and_closes_twice_in_one_process()
    {
        // Both rounds use the same scene name and picture file, so green in the second proves that
        // the new session drew and saved its own scene.
        foreach (var colour in new[] { "FF0000", "00FF00" })
        {
            Scenes.Register("Plain", () =>
            {
                var canvas = new SceneObject("Canvas", rect: true);
                canvas.Add<UiCanvas>();
                canvas.Add<ImageGraphic>().Colour = Colour.Parse(colour);
                return [canvas];
            });
            var shot = Path.Combine(_folder, "shot.png");
            var options = DesktopOptions.Parse(
                ["--data", _folder, "--server", "http://127.0.0.1:9", "--scene", "Plain", "--shot", shot, "--frames", "10"]);
            using (var session = new GameSession(options))
            {
                // Six frames let caches and buffers fill before the seventh is measured; the
                // counter covers this thread alone.
                for (var i = 0; i < 6; i++)
                {
                    session.RunFrame();
                }

                var before = GC.GetAllocatedBytesForCurrentThread();
                session.RunFrame();
                Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
                session.Run();
            }

            using var picture = SKBitmap.Decode(shot);
            Assert.Equal(SKColor.Parse(colour), picture.GetPixel(picture.Width / 2, picture.Height / 2));
        }
    }

    [Fact]
    public void Frames_keep_the_distance_that_the_game_asks_for()
    {
        var (pacer, begin) = (new FramePacer(), Stopwatch.GetTimestamp());
        // Six calls have five gaps between them, so at 30 frames a second at least 5/30 s, about
        // 0.167 s, must pass.
        for (var i = 0; i < 6; i++)
        {
            pacer.Next(App.TargetFrameRate);
        }

        Assert.True(Stopwatch.GetElapsedTime(begin).TotalSeconds > 5 / 30d);
    }

    /// <summary>
    /// The last argument is the one the message must contain: the option itself where its value is
    /// missing or it is unknown, otherwise the bad value.
    /// </summary>
    [Theory]
    [InlineData("--frames")]
    [InlineData("--frames", "many")]
    [InlineData("--server", "localhost")]
    [InlineData("--fast")]
    public void Wrong_options_are_explained(params string[] arguments) =>
        Assert.Contains(arguments[^1], Assert.Throws<DesktopFault>(() => DesktopOptions.Parse(arguments)).Message);
}
