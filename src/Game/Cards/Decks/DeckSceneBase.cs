using Quorvel.Game.Framework;
using Quorvel.Game.Home;

namespace Quorvel.Game.Cards;

/// <summary>Base of the screens behind the deck tab, which have music of their own.</summary>
public abstract class DeckSceneBase : HomeSceneBase
{
    /// <summary>False for a screen that lets the music of its opener go on.</summary>
    protected bool defaultDeckBGM { get; set; } = true;

    protected override void onResume()
    {
        defaultBGM = false;
        base.onResume();
        if (defaultDeckBGM)
        {
            Sound.PlayBgm("sound/bgm/bgm_org_01", true);
        }
    }

    /// <summary>What is done when a reply has come, unless the player has left the screen meanwhile.</summary>
    protected Action WhileHere(Action action) => () =>
    {
        if (scene.IsLoaded && !IsFinishing())
        {
            action();
        }
    };
}
