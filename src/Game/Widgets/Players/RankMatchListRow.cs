using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>The record in ranked battles, with the way to the next rank.</summary>
public class RankMatchListRow(SceneObject obj) : BattleListItem(obj)
{
    public override void SetData(UserBattleData data)
    {
        base.SetData(data);
        var points = UserData.GetRankPoint();
        SetProgress(RankData.GetData(points).point, points, RankData.GetNext(points)?.point ?? 0);
        SetTotalVictory(data.GetWin());
    }

    /// <summary>Shows how far it is from one step to the next; after the last step, next is 0.</summary>
    public void SetProgress(int prev, int now, int next)
    {
        Write("Text_UpToValue", Util.NumberString(next < 1 ? 0 : next - now));
        Need<ImageView>("Gauge").SetFillAmount(next < 1 ? 0 : (float)(now - prev) / (next - prev));
    }

    public void SetTotalVictory(int wins) => Write("Text_TotalVictoryValue", Util.NumberString(wins));
}
