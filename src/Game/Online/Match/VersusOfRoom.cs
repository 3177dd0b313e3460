using Quorvel.Game.Battle.Views;

namespace Quorvel.Game.Online;

public static class VersusOfRoom
{
    /// <summary>Presents the two players of the battle server's room, as the own one sees them.</summary>
    public static void ShowRoom(this VersusView view, Action onComplete)
    {
        var room = BattleServer.GetRoomInfo()!;
        foreach (var side in (int[])[BattleServer.PLAYER_SELF, BattleServer.PLAYER_ENEMY])
        {
            var player = BattleServer.GetPlayerInfo(side)!;
            view.SetUser(side, player.name, player.GetTitle(), player.skin, player.rankPoint, player.attr);
            if (player == room.player[room.firstPlayerIdx])
            {
                view.SetFirstPlayer(side);
            }
        }

        view.Show(onComplete);
    }
}
