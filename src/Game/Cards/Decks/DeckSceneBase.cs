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
}
