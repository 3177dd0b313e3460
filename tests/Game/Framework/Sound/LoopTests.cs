/*
 * Checks that each looping piece of music and effect continues without a seam. The names come from
 * the lists in the content folder, and each clip is mixed once to its end and then a little
 * further, where the samples must equal those of its beginning.
 */
using Quorvel.Engine;
using Quorvel.Engine.Audio;
using Quorvel.Server;

namespace Quorvel.Game.Tests.Framework;

public sealed class LoopTests : IDisposable
{
    private static readonly string Folder = Path.Combine(new ServerOptions().ContentFolder, "sound");

    public void Dispose() => EngineState.Reset();

    /// <summary>Decoders like to lose the first samples when they go back: a loop would stumble each time.</summary>
    [Fact]
    public void Loops_repeat_sample_for_sample()
    {
        // A row's first column is the name, and rows ending in "yes" are the ones taken.
        var music = File.ReadLines(Path.Combine(Folder, "score", "pieces.tsv")).Where(static row => row.EndsWith("yes")).Select(static row => "bgm/" + row.Split('\t')[0]);
        var effects = File.ReadLines(Path.Combine(Folder, "score", "effects.txt")).Where(static row => row.Contains(" @ ") && row[0] != '#').Select(static row => "se/" + row.Split(' ')[0]);
        Assert.All([.. music, .. effects], static name =>
        {
            SoundMixer.HasListener = true;
            var clip = SoundClip.Read(name, File.ReadAllBytes(Path.Combine(Folder, name + ".ogg")));
            var source = new SceneObject("source").Add<SoundSource>();
            (source.Clip, source.Loop) = (clip, true);
            source.Play();

            // Two values are needed for each sample, one per channel. The length must be exactly
            // one pass: one sample too many or too few would shift the second read and spoil the
            // comparison.
            var all = new float[2 * (int)Math.Round(clip.Seconds * SoundMixer.SampleRate)];
            var again = new float[10000];
            SoundMixer.Read(all);
            SoundMixer.Read(again);
            Assert.Equal(all[..again.Length], again);
            // Removes the source, or it would sound into the next clip.
            EngineState.Reset();
        });
    }
}
