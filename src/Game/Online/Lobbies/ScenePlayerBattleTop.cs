/*
 * Offers the free battle, which goes through the deck choice of BattleLobbyBase, and the room
 * battle, which has a scene of its own. The intent can ask for the deck choice at once or for a
 * badge on the room button; both wishes live in flags that are cleared when met, because onResume
 * runs again on a return.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

/// <summary>The menu of the battles without points: against anybody, or in a room.</summary>
public sealed class ScenePlayerBattleTop : BattleLobbyBase
{
    private PositiveButton btnRoom = null!;
    private NewBadge? badgeInvitate;
    private bool nextScene;
    private bool isNew;
    private bool isSceneResult;

    protected override void onCreate()
    {
        base.onCreate();
        nextScene = GetIntent().Get("next", false);
        isNew = GetIntent().Get("invitation", false);
        Need<PositiveButton>("UI_PB_00001000_FreeBattle").SetOnClickListener(_ => ChooseDeck(UserData.BATTLE_FREE));
        btnRoom = Need<PositiveButton>("UI_PB_00002000_RoomBattle");
        btnRoom.SetOnClickListener(_ =>
        {
            isNew = false;
            StartScene("scene/RoomTop", null, 0);
        });
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("フリー戦");
        if (nextScene)
        {
            // Cleared first, or coming back from the deck choice would open it again.
            nextScene = false;
            ChooseDeck(UserData.BATTLE_FREE);
        }

        // The greeting is left out on a return with a result, which relies on onSceneResult
        // running before onResume.
        if (!isSceneResult)
        {
            Sound.PlaySysVoice(SystemVoiceData.Get(SystemVoiceData.ID.SCENE_FREEBATTLE));
        }

        isSceneResult = false;
        RefreshBadge();
    }

    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        isSceneResult = true;
        base.onSceneResult(requestCode, resultCode, data);
    }

    private void RefreshBadge()
    {
        if (isNew)
        {
            // Later resumes keep the badge that is there instead of adding another.
            badgeInvitate ??= NewBadge.SetBadge(btnRoom, NewBadge.SET.LEFTTOP);
        }
        else if (badgeInvitate is not null)
        {
            UserBadgeData.drop(UserBadgeData.HOME_FREE);
            NewBadge.RemoveBadge(badgeInvitate);
            badgeInvitate = null;
            UserApplicationData.Save();
        }
    }
}
