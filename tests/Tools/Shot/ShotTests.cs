using Quorvel.Engine;
using Quorvel.Support;
using Quorvel.Tools.Shot;
using SkiaSharp;

namespace Quorvel.ToolsTests.Shot;

public sealed class ShotTests : IDisposable
{
    private readonly string _file = Path.Combine(Directory.CreateTempSubdirectory("shot").FullName, "sink.png");

    public void Dispose() => EngineState.Reset();

    [Fact]
    public void Every_component_of_the_ui_shows_as_it_should()
    {
        ShotCommand.Run(["show/scene/KitchenSink", _file, "--size", "540x960"]);
        KnownPicture.Compare(Path.Combine(AppContext.BaseDirectory, "Shot", "KitchenSink.png"), _file);
    }

    [Fact]
    public void A_model_fills_the_picture()
    {
        ShotCommand.Run(["show/model/Coin", _file, "--size", "100x200"]);
        using var picture = SKBitmap.Decode(_file);
        Assert.NotEqual(picture.GetPixel(0, 0), picture.GetPixel(50, 100));
        Assert.NotEqual(picture.GetPixel(0, 0), picture.GetPixel(25, 100));
    }

    [Theory]
    [InlineData("scene/Lost", "540x960", "There is no scene or template scene/Lost")]
    [InlineData("show/scene/KitchenSink", "wide", "wide is no size such as 540x960")]
    public void Wrong_wishes_are_told(string name, string size, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => ShotCommand.Run([name, _file, "--size", size])).Message);
}
