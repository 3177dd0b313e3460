using Quorvel.Game.Framework;

namespace Quorvel.Game.Quests.Play;

/// <summary>The hub of the roulette, which pulses while it waits for the player.</summary>
public sealed class RouletteButton : ButtonView
{
    public const string NAVI_PUSH = "Push";
    public const string NAVI_STOP = "Stop";

    private readonly View navi;

    public RouletteButton(SceneObject obj) : base(obj)
    {
        navi = Need<View>("Navigation");
        StopNavigation();
    }

    public void PlayNavigation(string state)
    {
        navi.SetVisible(true);
        navi.Play(state);
    }

    public void StopNavigation() => navi.SetVisible(false);
}
