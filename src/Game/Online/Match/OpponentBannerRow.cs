/*
 * Shows a battle opponent in a friend list row by repacking the battle server's player record as
 * the profile that such a row takes.
 */
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

/// <summary>The profile of an opponent.</summary>
public class OpponentBannerRow : FriendListRow
{
    public OpponentBannerRow() : base("playerbattle/ui/UI_PB_00021000_OpponentBanner_NEW")
    {
    }

    public OpponentBannerRow(string path) : base(path)
    {
    }

    public OpponentBannerRow(SceneObject obj) : base(obj)
    {
    }

    public void SetData(BattleServer.PlayerInfo player)
    {
        // Level, login and follow are filled with 0 and both flags with false, whatever the
        // player's real standing.
        var profile = new PersonalData(
            player.uid, player.name, level: 0, player.titles, player.skin, player.winCount, player.loseCount, player.consecutiveWin,
            player.consecutiveWinMax, login: 0, follow: 0, player.rankPoint, friend: false, certified: false);
        SetData(FriendData.WithoutCard(profile));
    }
}
