/*
 * Renders through ShotCommand.Run and checks the results: a scene against a stored picture, a
 * model by a few pixels, and wrong arguments by the message of their exception. The new pictures
 * are not deleted, so they can be looked at after a failure.
 */
using Quorvel.Engine;
using Quorvel.Support;
using Quorvel.Tools.Shot;
using SkiaSharp;

namespace Quorvel.ToolsTests.Shot;

public sealed class ShotTests : IDisposable
{
    public void Dispose() => EngineState.Reset();

    [Fact]
    public void Every_component_of_the_ui_shows_as_it_should()
    {
        var file = Beside("now.png");
        ShotCommand.Run(["show/scene/KitchenSink", file, "--size", "540x960"]);
        KnownPicture.Compare(Beside("KitchenSink.png"), file);
    }

    [Fact]
    public void A_model_fills_the_picture()
    {
        var file = Beside("coin.png");
        ShotCommand.Run(["show/model/Coin", file, "--size", "100x200"]);
        using var picture = SKBitmap.Decode(file);
        // The corner serves as background. In a picture of 100 by 200, the centre and a point a
        // quarter of the way in from the left must both differ from it, so a model drawn too small
        // fails.
        Assert.NotEqual(picture.GetPixel(0, 0), picture.GetPixel(50, 100));
        Assert.NotEqual(picture.GetPixel(0, 0), picture.GetPixel(25, 100));
    }

    [Theory]
    [InlineData("scene/Lost", "540x960", "There is no scene or template scene/Lost")]
    [InlineData("show/scene/KitchenSink", "wide", "wide is no size such as 540x960")]
    public void Wrong_wishes_are_told(string name, string size, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => ShotCommand.Run([name, Beside("none.png"), "--size", size])).Message);

    /// <summary>Pictures lie beside the tests, where whoever is told to look at one finds it.</summary>
    private static string Beside(string name) => Path.Combine(AppContext.BaseDirectory, "Shot", name);
}
