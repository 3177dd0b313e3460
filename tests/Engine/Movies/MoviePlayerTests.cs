/*
 * Plays a movie of three coloured pictures with a sound file beside it, and tells which picture
 * shows by the colour in the middle of an image. The test moves time on with FramesWithAnswers,
 * and its frame counts place each check inside one picture's fifth of a second. AssertShows runs
 * one more frame before it looks, and that frame counts towards the time as well.
 */
using Quorvel.Engine.Audio;
using Quorvel.Engine.Movies;
using Quorvel.Engine.Ui;
using Quorvel.EngineTests.Audio;
using Quorvel.EngineTests.Ui;

namespace Quorvel.EngineTests.Movies;

public sealed class MoviePlayerTests : CanvasFixture
{
    // Red, green and blue for a fifth of a second each.
    private const string Colours = "UklGRrQAAABXRUJQVlA4WAoAAAACAAAADwAADwAAQU5JTQYAAAD/////AABBTk1GKAAAAAAAAAAAAA8AAA8AAMgAAAJWUDhMDwAAAC8PwAMABxDtj/4HIqL/AQBBTk1GKAAAAAAAAAAAAA8AAA8AAMgAAABWUDhMDwAAAC8PwAMAB1D/iP4HIqL/AQBBTk1GKAAAAAAAAAAAAA8AAA8AAMgAAABWUDhMDwAAAC8PwAMABxBR//4HIqL/AQA=";

    [Fact]
    public void A_movie_shows_its_pictures_on_time_sounds_and_ends()
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-movie-");
        var file = Path.Combine(folder.FullName, "colours.webp");
        File.WriteAllBytes(file, Convert.FromBase64String(Colours));
        using (var sound = File.Create(Path.ChangeExtension(file, ".ogg")))
        {
            SoundTests.Clip(level: 0.5f, seconds: 0.6f).Open().CopyTo(sound);
        }

        var image = Add<RawImageGraphic>(0, 0, 100, 100);
        var movie = image.Object.Add<MoviePlayer>();
        (movie.Sound, movie.Url) = (image.Object.Add<SoundSource>(), file);
        // Preparing only begins here, so the movie is not ready at once, but is after some frames
        // have run.
        movie.Prepare();
        Assert.False(movie.IsPrepared);
        FramesWithAnswers(10);
        Assert.Equal((true, 3, false), (movie.IsPrepared, movie.FrameCount, movie.IsPlaying));
        // Set once only: the later pictures must appear in this same texture.
        image.Texture = movie.Picture;

        movie.Play();
        Assert.True(movie.Sound.IsPlaying);
        AssertShows("red", 0);
        FramesWithAnswers(6);
        AssertShows("green", 1);
        FramesWithAnswers(6);
        AssertShows("blue", 2);
        // Past the end the frame number equals the count, 3, while the last picture, number 2,
        // stays on show.
        FramesWithAnswers(6);
        AssertShows("blue", 3);
        Assert.False(movie.IsPlaying);

        movie.Loop = true;
        movie.Play();
        // With the one in AssertShows 21 frames pass; at a thirtieth of a second each that is 0.7
        // s, so 0.1 s into the second round.
        FramesWithAnswers(20);
        Assert.True(movie.IsPlaying);
        AssertShows("red", 0);
        folder.Delete(recursive: true);

        void AssertShows(string colour, int frame)
        {
            FramesWithAnswers(1);
            var shown = Pixel(50, 50) switch { { R: > 200 } => "red", { G: > 200 } => "green", { B: > 200 } => "blue", _ => "nothing" };
            Assert.Equal((colour, frame), (shown, movie.Frame));
        }
    }
}
