/*
 * Lists battle records in rows whose class depends on the kind of event. GetView reuses or makes a
 * row, fills it and passes clicks on its two buttons to the listeners that a screen has set,
 * together with the row's position.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

/// <summary>The player's records in battle events, each in the row of its kind.</summary>
public class BattleListView : ListView<UserBattleData>
{
    private OnItemClick? onItemStartClickListener;
    private OnItemClick? onItemRankingClickListener;

    public BattleListView(SceneObject obj) : base(obj) => SetItemMargin(0, 16);

    /// <summary>What "scene/Ranking" needs to show the ranking of an event.</summary>
    public static SceneBase.Intent MakeRankingIntent(UserBattleData data) =>
        new SceneBase.Intent().Set("kind", data.GetKind()).Set("btlId", data.GetId()).Set("type", data.GetRankingType());

    public void SetOnItemStartClickListener(OnItemClick? listener) => onItemStartClickListener = listener;

    public void SetOnItemRankingClickListener(OnItemClick? listener) => onItemRankingClickListener = listener;

    public override int GetItemType(int position) => GetItem(position).GetKind();

    public override View GetView(int position, View? convertView, ViewGroup parent)
    {
        // A row handed in is taken without a look at its kind, so rows may be reused only within
        // one item type. A kind that is neither rank match nor festival gets the tournament row.
        var row = convertView as BattleListItem ?? GetItemType(position) switch
        {
            VSFestivalSchedule.FS_KIND_RANK => new RankMatchListRow(Inflate("playerbattle/ui/UI_PB_00041000_RankBanner")),
            VSFestivalSchedule.FS_KIND_FESTIVAL => new FestivalMatchListRow(),
            _ => (BattleListItem)new BattleListItemTournament(),
        };
        row.SetData(GetItem(position));
        // Set anew at each call, since a reused row would otherwise still report its former
        // position.
        row.SetOnStartClickListener(button => onItemStartClickListener?.Invoke(this, button, position));
        row.SetOnRankingClickListener(button => onItemRankingClickListener?.Invoke(this, button, position));
        return row;
    }
}
