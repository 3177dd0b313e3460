using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

public partial class PlayerView
{
    public const int PROVOKE_INTERVAL = 30000;

    private readonly Speaker _speaker = new();
    private Routine? runProvoke;

    /// <summary>Says one of the player's lines, if it has such a line, in the place of the one before.</summary>
    public void PlayVoice(int type)
    {
        if (player?.GetVoice(type) is { } voice)
        {
            _speaker.Say(voice.GetTop());
        }
    }

    /// <summary>Taunts the other side again and again while it takes its time.</summary>
    public void StartProvoke()
    {
        StopProvoke();
        runProvoke = Runnable.Delay(
            () =>
            {
                PlayVoice(BattleManager.Player.VOICE_PROVOKE);
                StartProvoke();
            },
            PROVOKE_INTERVAL,
            this);
    }

    public void StopProvoke()
    {
        Runnable.Cancel(runProvoke);
        runProvoke = null;
    }
}
