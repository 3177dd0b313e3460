/*
 * Plays a short looping-capable picture sequence from a local page server and records which end
 * callbacks run. The address is set before Play, which may be called while the video is still
 * loading.
 */
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Framework;

public sealed class VideoViewTests
{
    // Red, green and blue for a fifth of a second each.
    private const string Colours = "UklGRrQAAABXRUJQVlA4WAoAAAACAAAADwAADwAAQU5JTQYAAAD/////AABBTk1GKAAAAAAAAAAAAA8AAA8AAMgAAAJWUDhMDwAAAC8PwAMABxDtj/4HIqL/AQBBTk1GKAAAAAAAAAAAAA8AAA8AAMgAAABWUDhMDwAAAC8PwAMAB1D/iP4HIqL/AQBBTk1GKAAAAAAAAAAAAA8AAA8AAMgAAABWUDhMDwAAAC8PwAMABxBR//4HIqL/AQA=";

    [Fact]
    public void A_video_plays_once_it_is_there_and_tells_its_end()
    {
        using var pages = new PageServer(new() { ["colours.webp"] = Convert.FromBase64String(Colours) });
        using var host = Stage.EmptyHost();
        var calls = new List<string>();
        var video = new VideoView();
        SceneBase.GetCurrent()!.AddView(video);
        video.SetUrl(pages.Address + "colours.webp");
        video.Play(() => calls.Add("dropped"));
        // The second Play replaces the callback of the first, so "dropped" must not be reported.
        video.Play(() => calls.Add("end"));
        // Three pictures of 0.2 seconds last 0.6, so the video is ready by now but not over.
        host.Advance(0.3f);
        Assert.True(video.IsPrepared());
        Assert.Empty(calls);
        host.Advance(1);
        Assert.Equal(["end"], calls);

        // Two seconds cover more than three rounds, and neither these nor Destroy may report an
        // end.
        video.Loop(true);
        video.Play(() => calls.Add("never"));
        host.Advance(2);
        video.Destroy();
        host.Advance(0.2f);
        Assert.Equal(["end"], calls);
    }
}
