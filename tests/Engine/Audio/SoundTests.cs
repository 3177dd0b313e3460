/*
 * Checks playback of sounds in two ways: by game time through FrameLoop, and by the samples that
 * SoundMixer gives out. The sounds are wav files built in memory by Wav, read by Clip and started
 * by Source. Tests of the samples set HasListener before they start a source, then pull frames
 * with Mix. Mixer and sources are shared engine state, so Dispose resets the engine after each
 * test.
 */
using System.Buffers.Binary;
using Quorvel.Engine;
using Quorvel.Engine.Audio;

namespace Quorvel.EngineTests.Audio;

public sealed class SoundTests : IDisposable
{
    private readonly List<string> _log = [];

    public SoundTests()
    {
        Scenes.AddEmpty("test");
        GameLog.Written += record => _log.Add(record.Message);
    }

    public void Dispose() => EngineState.Reset();

    [Fact]
    public void Time_passes_without_a_device()
    {
        // Each clip lasts 0.25 seconds. After two steps of 0.2, once is past its end, looping has
        // begun again, and paused still stands at 0.2 because it missed the second step.
        var (once, looping, paused) = (Source(Clip(0.5f, 0.25f)), Source(Clip(0.5f, 0.25f)), Source(Clip(0.5f, 0.25f)));
        looping.Loop = true;
        FrameLoop.Step(0.2f);
        paused.Pause();
        Assert.True(once.IsPlaying);

        FrameLoop.Step(0.2f);
        paused.Resume();
        Assert.Equal((false, true, true), (once.IsPlaying, looping.IsPlaying, paused.IsPlaying));

        looping.Loop = false;
        // Without Loop the source ends with the current round: it was 0.15 into it, and 0.15 more
        // passes 0.25. The resumed one goes from 0.2 to 0.35 and ends too.
        FrameLoop.Step(0.15f);
        Assert.Equal((false, false), (looping.IsPlaying, paused.IsPlaying));

        once.Play();
        once.Object.SetActive(false);
        Assert.False(once.IsPlaying);
    }

    [Fact]
    public void Sounds_mix_by_volume_until_they_end_or_stop()
    {
        SoundMixer.HasListener = true;
        Source(Clip(0.25f, 0.001f, rate: 22050));
        var looping = Source(Clip(0.5f, 0.0001f));
        (looping.Loop, looping.Volume) = (true, 0.5f);

        var both = Mix(frames: 30);
        // Frame 10 holds both sounds: 0.25 + 0.5 * volume 0.5 = 0.5. By frame 70 the clip of one
        // millisecond is over, and only the loop's 0.25 remains.
        var (start, end) = (both[10], Mix(frames: 40)[^1]);
        looping.Stop();
        // These ten frames are read but not looked at; silence is demanded only from the next ones
        // on.
        Mix(frames: 10);

        Assert.Equal((0.5f, 0.5f), start);
        Assert.Equal((0.25f, 0.25f), end);
        Assert.All(Mix(frames: 10), static frame => Assert.Equal((0, 0), frame));
    }

    [Fact]
    public void A_broken_sound_is_silent_and_logged()
    {
        SoundMixer.HasListener = true;
        // The clip opens its stream only when played, so the six useless bytes come to light in
        // the mixer and not here.
        Source(new("broken", 1, static () => new MemoryStream([1, 2, 3, 4, 5, 6])));

        Assert.All(Mix(frames: 10), static frame => Assert.Equal((0, 0), frame));
        FrameLoop.Step(0.1f);
        Assert.StartsWith("The sound broken cannot be played", Assert.Single(_log));
        Assert.Throws<InvalidDataException>(static () => SoundClip.Read("cut off", "RIFF....WAVEfmt "u8.ToArray()));
    }

    /// <summary>
    /// Offset 40 is the length of the data chunk, and offset 16 that of the format chunk. A data
    /// length that is negative or beyond the file gives way to the bytes that are there, still 0.5
    /// seconds. A format length of -8 would cancel the 8 bytes of the chunk's header and lead
    /// nowhere, so it must throw.
    /// </summary>
    [Theory]
    [InlineData(40, -1, 0.5)]
    [InlineData(40, 1 << 30, 0.5)]
    [InlineData(16, -8, null)]
    public void A_wav_file_that_was_cut_off_plays_as_far_as_it_goes(int sizeAt, int size, double? seconds)
    {
        var file = Wav(0.5f, 0.5f, SoundMixer.SampleRate);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(sizeAt), size);
        if (seconds is { } length)
        {
            Assert.Equal(length, SoundClip.Read("cut off", file).Seconds, 0.001);
        }
        else
        {
            Assert.Throws<InvalidDataException>(() => SoundClip.Read("cut off", file));
        }
    }

    private static SoundSource Source(SoundClip clip)
    {
        var source = new SceneObject("source").Add<SoundSource>();
        source.Clip = clip;
        source.Play();
        return source;
    }

    internal static SoundClip Clip(float level, float seconds, int rate = SoundMixer.SampleRate) =>
        SoundClip.Read("level", Wav(level, seconds, rate));

    /// <summary>One level for some time, as a wav file of one channel.</summary>
    private static byte[] Wav(float level, float seconds, int rate)
    {
        // Two bytes for each sample. The header takes 44 bytes, and the length after RIFF leaves
        // out the first 8, hence 36 + size.
        var size = (int)(rate * seconds) * 2;
        var file = new MemoryStream();
        using (var writer = new BinaryWriter(file))
        {
            writer.Write("RIFF"u8);
            writer.Write(36 + size);
            writer.Write("WAVEfmt "u8);
            writer.Write(16);
            writer.Write((short)1);
            writer.Write((short)1);
            writer.Write(rate);
            writer.Write(rate * 2);
            writer.Write((short)2);
            writer.Write((short)16);
            writer.Write("data"u8);
            writer.Write(size);
            for (var i = 0; i < size / 2; i++)
            {
                // The level must stay below 1, since 32768 does not fit a short. Levels such as
                // 0.25 give whole numbers, 8192, so the tests can compare exactly.
                writer.Write((short)(level * 32768));
            }
        }

        // Disposing the writer has closed the stream, but ToArray still works on a closed
        // MemoryStream.
        return file.ToArray();
    }

    /// <summary>
    /// The mixer fills left and right in turn, so a frame is two floats.
    /// </summary>
    private static (float Left, float Right)[] Mix(int frames)
    {
        var samples = new float[frames * 2];
        SoundMixer.Read(samples);
        return [.. samples.Chunk(2).Select(static pair => (pair[0], pair[1]))];
    }
}
