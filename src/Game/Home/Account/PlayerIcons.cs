/*
 * Shows the player's avatar with the follower count, and the lent card with its points, inside two
 * views that the caller owns. The constructor finds the widgets and fills the player's half at
 * once; the card stays hidden until Refresh finds one. ShowPlayer is shared by the constructor,
 * Refresh and the close of the avatar board, so a new avatar appears as soon as that board is
 * gone.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Home;

/// <summary>The player's avatar with their followers, and the card that they lend with its points. A tap on the avatar changes it.</summary>
internal sealed class PlayerIcons
{
    private readonly SkinIcon iconPlayer;
    private readonly TextView textFollowed;
    private readonly CardIcon iconHelper;
    private readonly TextView textSMateUsed;
    private readonly ButtonView _helperButton;

    public PlayerIcons(View player, View helper)
    {
        iconPlayer = player.Need<SkinIcon>("Img_Icon");
        textFollowed = player.Need<TextView>("Text_FavValue");
        iconHelper = helper.Need<CardIcon>("Img_Icon");
        iconHelper.SetVisible(false);
        textSMateUsed = helper.Need<TextView>("Text_SPointValue");
        _helperButton = helper.Need<ButtonView>("Icon");
        player.Need<ButtonView>("Icon").SetOnClickListener(_ => DialogController.ShowDialog<SettingIconBoard>().SetOnCloseListener(ShowPlayer));
        ShowPlayer();
    }

    public void SetOnHelperClickListener(Action onClick) => _helperButton.SetOnClickListener(_ => onClick());

    public void Refresh()
    {
        // Refresh is handed to a load as its callback and can run after the board's widgets are
        // destroyed, so it checks before touching them.
        if (iconHelper.content.IsDestroyed)
        {
            return;
        }

        ShowPlayer();
        var card = UserCardData.FindHelper();
        iconHelper.SetVisible(card is not null);
        // Without a card the points read as 0, not as those of the card shown before.
        textSMateUsed.SetText(Util.NumberString(card?.buddyPoint ?? 0));
        if (card is not null)
        {
            iconHelper.SetCard(card);
        }
    }

    private void ShowPlayer()
    {
        if (!iconPlayer.content.IsDestroyed)
        {
            iconPlayer.SetSkin(UserData.GetSkin(), SkinData.EMOTION_NORMAL);
            textFollowed.SetText(Util.NumberString(UserData.GetFollowed()));
        }
    }
}
