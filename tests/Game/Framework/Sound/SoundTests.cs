/*
 * Checks effects, streams of effects and background music against a host whose time is moved by
 * hand. Effects share a small number of sources, so the tests look at which source is handed out
 * and whose callback runs. Music has a single source in the services scene, and its clip and
 * volume show how far a change has come.
 */
using Quorvel.Engine;
using Quorvel.Engine.Audio;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Framework;

public sealed class SoundTests : IDisposable
{
    private const string Effect = "sound/se/se_002";
    private const string FirstMusic = "sound/bgm/bgm_home_01";
    private const string SecondMusic = "sound/bgm/bgm_op_01";

    private readonly HeadlessHost _host = Stage.EmptyHost();
    private readonly List<string> _calls = [];

    /// <summary>
    /// Looked up anew on each use, and only there once the services scene is loaded.
    /// </summary>
    private static SoundSource Music => Scenes.Find("modules")!.FindRoot("BgmAudioSource")!.Get<SoundSource>()!;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_fifth_effect_takes_over_the_source_of_the_oldest()
    {
        var sources = Enumerable.Range(0, 5).Select(i =>
        {
            var source = Sound.PlaySe(Effect, () => _calls.Add($"{i}"), loop: true)!;
            // Time between the starts gives the sources different ages, so the oldest one is
            // clear.
            _host.Advance(0.1f);
            return source;
        }).ToList();

        Assert.Same(sources[0], sources[4]);
        Assert.Equal(4, sources.Distinct().Count());
        Assert.All(sources, static source => Assert.True(source.IsPlay()));
        Sound.StopSe();
        _host.Advance(0.1f);
        // Callback 0 is missing because its source was taken over and its effect never ended by
        // itself. The calls are sorted, as their order at a common stop does not matter here.
        Assert.Equal(["1", "2", "3", "4"], _calls.Order());
    }

    [Fact]
    public void Hurried_taps_and_dialogs_leave_two_sources_to_the_game()
    {
        // Both effects loop, so if one is silent later, its source was taken away by a click or
        // dialog sound.
        var sources = Enumerable.Range(0, 2).Select(_ => Sound.PlaySe(Effect, loop: true)!).ToList();
        for (var tap = 0; tap < 5; tap++)
        {
            Sound.Clicks.Play(Effect);
            Sound.Dialogs.Play(Effect);
            // Five rounds at 0.04 seconds are faster than the sounds can be relied on to end.
            _host.Advance(0.04f);
        }

        Assert.All(sources, static source => Assert.True(source.IsPlay()));
        Assert.Empty(_host.Warnings);
    }

    [Fact]
    public void A_stream_plays_its_sounds_one_after_another()
    {
        // The text holds an effect, then a group with the effect and an empty entry. The callback
        // comes once, after the whole stream, and the empty entry must not stop it.
        Sound.PlaySe(new Sound.SoundStream($"{Effect},({Effect},)"), () => _calls.Add("end"));
        _host.Advance(0.1f);
        Assert.Empty(_calls);
        _host.Advance(10);
        Assert.Equal(["end"], _calls);

        // With the volume at 0, or with no name, nothing is played, but whoever waits for the end
        // must still be called at once.
        Sound.SetSeVolume(0);
        Sound.PlaySe(new Sound.SoundStream(Effect), () => _calls.Add("silent"));
        Sound.PlaySe((string?)null, () => _calls.Add("nothing"));
        Assert.Equal(["end", "silent", "nothing"], _calls);
    }

    [Theory]
    [InlineData(SecondMusic, SecondMusic)]
    [InlineData(SecondMusic, FirstMusic)]
    [InlineData(null, SecondMusic)]
    [InlineData(null, FirstMusic)]
    [InlineData(SecondMusic, null)]
    public void The_last_request_for_music_wins(string? earlier, string? last)
    {
        foreach (var music in new[] { FirstMusic, earlier, last })
        {
            if (music is null)
            {
                Sound.StopBgm();
            }

            Sound.PlayBgm(music, true);
            // Shorter than a fade, so the next request comes while the last change is still going
            // on.
            _host.Advance(0.4f);
        }

        _host.Advance(2);
        // If the last request was for no music, the source must be silent and its volume 0.
        Assert.Same(last is null ? null : AssetManager.Load<SoundClip>(last), Music.IsPlaying ? Music.Clip : null);
        Assert.Equal(last is null ? 0 : 0.3f, Music.Volume, 0.01f);
    }

    [Fact]
    public void A_source_handed_out_while_muted_is_silent()
    {
        Sound.SetSeVolume(0);
        Assert.Equal(0, Sound.PlaySe(Effect)!.GetVolume());
    }

    [Fact]
    public void Music_changes_with_a_fade()
    {
        Sound.PlayBgm(FirstMusic, true);
        _host.Advance(0.1f);
        Assert.Equal(0.3f, Music.Volume, 0.01f);
        var first = Music.Clip;
        // The old piece fades out first and the new one fades in after it: at 0.5 seconds the old
        // clip is still there but quieter, at 1.1 the new one has taken its place, and at 2.2 it
        // has full volume.
        Sound.PlayBgm(SecondMusic, true);
        _host.Advance(0.5f);
        Assert.Same(first, Music.Clip);
        Assert.InRange(Music.Volume, 0.001f, 0.29f);
        _host.Advance(0.6f);
        Assert.NotSame(first, Music.Clip);
        _host.Advance(1.1f);
        Assert.Equal(0.3f, Music.Volume, 0.01f);

        // The master volume acts at once, without a fade.
        Sound.SetBgmMasterVolume(0);
        Assert.Equal(0, Music.Volume);
        Sound.SetBgmMasterVolume(0.6f);
        Sound.StopBgm(() => _calls.Add("stopped"));
        _host.Advance(1.1f);
        // The piece is the one just stopped. It has to start again and must not be taken for music
        // that is still playing.
        Sound.PlayBgm(SecondMusic, true);
        Assert.Equal(["stopped"], _calls);
        Assert.True(Music.IsPlaying);
    }
}
