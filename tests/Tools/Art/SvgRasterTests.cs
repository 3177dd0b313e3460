/*
 * Checks that SVG text is rendered at the requested size, also from several threads at once, and
 * that broken text ends in a FormatException.
 */
using Quorvel.Tools.Art;
using SkiaSharp;

namespace Quorvel.ToolsTests.Art;

public class SvgRasterTests
{
    [Fact]
    public void Drawings_are_stretched_to_the_size_asked_for_on_any_thread()
    {
        Parallel.For(0, 16, i =>
        {
            // Each round has its own red value, from 00 to F0, so a picture mixed up between
            // threads would show the wrong colour.
            var fill = $"#{i * 16:X2}4080";
            // Only the left half of the view box is filled. Stretched to 40 by 20, that is columns
            // 0 to 19: column 18 is coloured and column 21 is clear.
            var svg = $"<svg xmlns='http://www.w3.org/2000/svg' width='10' height='10' viewBox='-5 -5 10 10'><rect x='-5' y='-5' width='5' height='10' fill='{fill}'/></svg>";
            using var picture = SvgRaster.Draw(svg, 40, 20);
            Assert.Equal((40, 20), (picture.Width, picture.Height));
            Assert.Equal(SKColor.Parse(fill), picture.GetPixel(18, 19));
            Assert.Equal(0, picture.GetPixel(21, 1).Alpha);
        });
    }

    [Theory]
    [InlineData("")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg'><rect")]
    [InlineData("no drawing")]
    public void Broken_drawings_are_refused(string svg) =>
        Assert.Throws<FormatException>(() => SvgRaster.Draw(svg, 8, 8));
}
