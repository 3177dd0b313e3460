using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

public sealed partial class SceneHome
{
    private readonly Dictionary<int, BadgedButton> _buttons = [];

    private void Wire(string button, int type, NewBadge.SET place, Action<bool> onClick) => Wire(Need<ButtonView>(button), type, place, onClick);

    /// <summary>A tap takes the button's badge off; its action is told whether there was something new.</summary>
    private void Wire(View button, int type, NewBadge.SET place, Action<bool> onClick)
    {
        var badged = _buttons[type] = new(button, type, place);
        button.SetOnClickListener(_ => onClick(badged.dropBadge()));
    }

    /// <summary>Pins on the badges of what is new, and shows the information page at once when it is among that.</summary>
    private void SetNewContents(Action callback)
    {
        _buttons[UserBadgeData.HOME_QUEST].Check();
        _buttons[UserBadgeData.HOME_PRESENT].Check();
        _buttons[UserBadgeData.HOME_MISSION].Check(UserMissionData.IsNotReceived());
        ShowAchievementMessage();
        _buttons[UserBadgeData.HOME_FREE].Check();
        _buttons[UserBadgeData.HOME_RANK].Check();
        _buttons[UserBadgeData.HOME_REPLAY].Check();
        HomeUI.CheckNewMenuContents();

        var mail = _buttons[UserBadgeData.HOME_INFORMATION];
        if (!mail.Check())
        {
            callback();
            return;
        }

        InformationData.ClearCache();
        InformationData.Load(WhileInFront(() =>
        {
            mail.dropBadge();
            showInformationBoard = true;
            ShowNotice(InformationData.info?.url, callback);
        }));
    }

    /// <summary>A button with the badge of one kind of news.</summary>
    private sealed class BadgedButton(View button, int type, NewBadge.SET place)
    {
        private NewBadge? _badge;

        /// <summary>True when there is news. A badge goes when the player has been to its place by another way.</summary>
        public bool Check(bool showsAnyway = false)
        {
            var isNew = UserBadgeData.isShow(type);
            if (isNew || showsAnyway)
            {
                _badge ??= NewBadge.SetBadge(button, place);
            }
            else
            {
                NewBadge.RemoveBadge(_badge);
                _badge = null;
            }

            return isNew;
        }

        /// <summary>False when there was no badge.</summary>
        public bool dropBadge() => HomeSceneBase.dropBadge(ref _badge, type);
    }
}
