/*
 * Lists the point events open at the server's time for the player's rank, and leads from a row to
 * the deck choice or to the ranking. Resuming and a change of day both load the records again, and
 * ShowEvents then rebuilds the list, the title and the note for an empty list.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

/// <summary>The events with points that are on: the rank match, festivals and tournaments.</summary>
public sealed class SceneRankMatch : BattleLobbyBase
{
    private BattleListView listView = null!;

    protected override void onCreate()
    {
        base.onCreate();
        listView = Need<BattleListView>("Scroll View");
        // The kind is looked up at the click, from the list as it then stands.
        listView.SetOnItemStartClickListener((_, _, position) => ChooseDeck(listView.GetItem(position).GetKind()));
        listView.SetOnItemRankingClickListener((_, _, position) =>
            StartScene("scene/Ranking", BattleListView.MakeRankingIntent(listView.GetItem(position)), 0));
        Need<ButtonView>("Btn_Record").SetOnClickListener(_ => StartScene("scene/TournamentResults", null, 0));
        Sound.PlaySysVoice(SystemVoiceData.Get(SystemVoiceData.ID.SCENE_RANKBATTLE));
        SetBgm("bgm_op_02");
    }

    protected override void onResume()
    {
        base.onResume();
        UserBattleData.Load(ShowEvents);
    }

    protected override void onDayChanged()
    {
        base.onDayChanged();
        UserBattleData.Load(ShowEvents);
    }

    private void ShowEvents()
    {
        // The answer may come after the player has gone on.
        if (GetCurrent() != this)
        {
            return;
        }

        var schedules = VSFestivalSchedule.GetValidRankList(ApiRequest.GetServerTime(), RankData.GetData(UserData.GetRankPoint()).rank);
        // The schedules decide which rows there are and in what order; the records are only looked
        // up by the event's id.
        listView.SetList(schedules.ConvertAll(static schedule => UserBattleData.Get(schedule.id)));
        SetTitle(schedules.FirstOrDefault()?.name);
        Need<View>("Text_ItemNone").SetVisible(schedules.Count == 0);
    }
}
