namespace Quorvel.Engine.Audio;

/// <summary>What the game wants of one playing sound. The game changes it, the mixer's thread follows.</summary>
internal sealed class VoiceSettings
{
    public volatile float Volume;
    public volatile bool Loop;
    public volatile bool IsPaused;
    public volatile bool IsStopped;
}
