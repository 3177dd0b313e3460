using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Cards;

/// <summary>Base of the screens behind the deck tab, which have music of their own.</summary>
public abstract class DeckSceneBase : HomeSceneBase
{
    /// <summary>False for a screen that lets the music of its opener go on.</summary>
    protected bool defaultDeckBGM { get; set; } = true;

    /// <summary>Whether the footer's badge goes when the player leaves with every card seen.</summary>
    protected virtual bool DropsCardBadge => true;

    protected override void onResume()
    {
        defaultBGM = false;
        base.onResume();
        if (defaultDeckBGM)
        {
            Sound.PlayBgm("sound/bgm/bgm_org_01", true);
        }
    }

    /// <summary>Tells the server which cards the player has seen and locked here.</summary>
    protected void FlushCardMarks() => UserCardData.FlushTouch(() => UserCardData.FlushLock(() =>
    {
        if (DropsCardBadge)
        {
            UserCardData.Load(DropBadgeWhenAllSeen);
        }
    }));

    protected static void DropBadgeWhenAllSeen()
    {
        if (!UserCardData.IsNew())
        {
            HomeUI.dropBadge(UserBadgeData.HOME_CARD);
        }
    }

    /// <summary>Nothing begins while a dialog is open or a request is on its way.</summary>
    protected void UnlessBusy(Action action)
    {
        if (!DialogController.IsShow() && !Loading.IsShow())
        {
            action();
        }
    }

    /// <summary>For screens with a header and footer of their own, which close in from above and below.</summary>
    protected void UseOwnFrame(View header, View footer, Action onBack)
    {
        var back = header.Need<NegativeButton>("BtnBack");
        back.SetClickSe(SeData.Get(SeData.ID.BUTTON_BACK)?.GetTop());
        back.SetOnClickListener(_ => onBack());

        var pinch = new TransitionAnimation.Pinch();
        pinch.SetView(header, footer);
        SetEnterAnimation(pinch);
        SetExitAnimation(pinch);
    }

    protected void OnButton(string name, Action action) => Need<PositiveButton>(name).SetOnClickListener(_ => UnlessBusy(action));

    /// <summary>What is done when a reply has come, unless the player has left the screen meanwhile.</summary>
    protected Action WhileHere(Action action) => () =>
    {
        if (scene.IsLoaded && !IsFinishing())
        {
            action();
        }
    };
}
