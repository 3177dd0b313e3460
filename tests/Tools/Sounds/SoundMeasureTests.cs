using System.Globalization;
using Quorvel.Engine;
using Quorvel.Server;
using Quorvel.Tools.Sounds;

namespace Quorvel.ToolsTests.Sounds;

public sealed class SoundMeasureTests : IDisposable
{
    public void Dispose() => EngineState.Reset();

    /// <summary>Who changes a line of the score has to render it, and sees here what came of it.</summary>
    [Fact]
    public void Every_effect_is_as_loud_as_its_score_says_and_rings_out()
    {
        var folder = Path.Combine(new ServerOptions().ContentFolder, "sound");
        Assert.All(File.ReadLines(Path.Combine(folder, "score", "effects.txt")).Where(static line => line.Length > 0 && char.IsLetter(line[0])), line =>
        {
            var (name, level) = (line.Split(' ')[0], double.Parse(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)[1], CultureInfo.InvariantCulture));
            var heard = SoundMeasure.Of(Directory.GetFiles(folder, name + ".ogg", SearchOption.AllDirectories).Single());
            Assert.InRange(heard.OverMusic, level - 2, level + 2);
            // Loops go on, and ticks have no tail.
            Assert.True(heard.Tail < -35 || line.Contains(" @ ") || heard.Seconds < 0.1, $"{name} is cut off while it rings, at {heard.Tail:0} dB");
        });
    }
}
