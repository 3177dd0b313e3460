/*
 * Opens the default playback device as an SDL stream and feeds it from SoundMixer. The constructor
 * tells the mixer whether anyone listens before it starts the stream; from then on SDL calls Fill,
 * which pulls blocks from the mixer. If there is no sound or opening fails, the stream stays null
 * and the rest is skipped.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Quorvel.Engine.Audio;
using SDL;
using static SDL.SDL3;

namespace Quorvel.Desktop;

/// <summary>Plays what the game mixes. On a machine that cannot, the game is silent.</summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>
    /// Null when the device could not be opened.
    /// </summary>
    private readonly SDL_AudioStream* _stream;

    public SoundDevice()
    {
        if (HasSound() && SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundMixer.SampleRate };
            _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        }

        SoundMixer.HasListener = _stream is not null;
        if (_stream is not null)
        {
            // SDL opens the device paused, so Fill gets its regular calls only from here on.
            SDL_ResumeAudioStreamDevice(_stream);
        }
    }

    public void Dispose()
    {
        if (_stream is not null)
        {
            SDL_DestroyAudioStream(_stream);
        }

        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>Spares a Linux machine without sound the complaints of its libraries.</summary>
    private static bool HasSound()
    {
        var session = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "";
        // Any one sign of a sound system is enough on Linux; other systems pass at once.
        return !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd")
            || File.Exists(Path.Combine(session, "pipewire-0")) || File.Exists(Path.Combine(session, "pulse", "native"))
            || Environment.GetEnvironmentVariable("PULSE_SERVER") is not null
            || Environment.GetEnvironmentVariable("SDL_AUDIO_DRIVER") is not null;
    }

    /// <summary>Called on the device's own thread whenever it runs short.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint user, SDL_AudioStream* stream, int wanted, int total)
    {
        // Holds 512 stereo frames. It is allocated outside the loop because stack memory is
        // returned only when the method ends.
        var samples = stackalloc float[1024];
        // Rounds up to whole blocks: 6000 wanted bytes are 1500 floats, so two blocks of 1024 go
        // out and the stream queues the surplus. For 0 bytes nothing is mixed.
        for (var left = wanted / sizeof(float); left > 0; left -= 1024)
        {
            SoundMixer.Read(new(samples, 1024));
            SDL_PutAudioStreamData(stream, (nint)samples, 1024 * sizeof(float));
        }
    }
}
