/*
 * Builds the mission list and its rows. GetView fills a new or reused row from a mission, then
 * ties its buttons to the two listeners that the screen has set on the list. The receive button
 * hands over the whole mission, whereas the way to the mission's place hands over only a link. The
 * boards for a reward's contents and for hints are opened by the row itself.
 */
using System.Globalization;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Menu;

public sealed partial class SceneMission
{
    public sealed class MissionListView(SceneObject obj) : ListView<UserMissionData>(obj)
    {
        private Action<UserMissionData>? onCompleteClick;
        private OnChallengeListener? onChallengeListener;

        /// <summary>Gets the link to the place where a mission can be done.</summary>
        public delegate void OnChallengeListener(string link);

        /// <summary>Hears that the player wants the reward of a mission.</summary>
        public void SetOnCompleteClickListener(Action<UserMissionData> listener) => onCompleteClick = listener;

        /// <summary>Hears that the player wants to go and do a mission.</summary>
        public void SetOnChallengeClickListener(OnChallengeListener? listener) => onChallengeListener = listener;

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            // A reused row still holds the texts, marks and listeners of another mission, so all
            // that depends on the mission is written again below.
            var row = convertView as MissionListItem ?? new();
            var mission = GetItem(position);
            row.SetMissionData(mission);
            row.SetOnGetClickListener(_ => onCompleteClick?.Invoke(mission));
            row.SetOnChallengeListener(link => onChallengeListener?.Invoke(link));
            return row;
        }
    }

    public sealed class MissionListItem() : View("mission/UI_Mi_10001000_PanelMission_01")
    {
        private MissionListView.OnChallengeListener? onChallengeListener;

        /// <summary>The last minute of a mission by the machine's own clock: an end at midnight reads 23:59.</summary>
        public static string LimitText(long end) =>
            TimeZoneInfo.ConvertTimeFromUtc(UnixTime.FromUTCUnixTime(end - 1), UnixTime.TimeProvider.LocalTimeZone)
                .ToString("M/d H:mmまで", CultureInfo.InvariantCulture);

        public void SetOnGetClickListener(OnClick listener) => Need<ButtonView>("BtnReceive").SetOnClickListener(listener);

        /// <summary>
        /// May be called after SetMissionData, as GetView does, because the buttons read the field
        /// only when they are pressed.
        /// </summary>
        public void SetOnChallengeListener(MissionListView.OnChallengeListener? listener) => onChallengeListener = listener;

        /// <summary>Until when the mission can be done; 0 for ever.</summary>
        public void SetLimitTime(long time) => Write("Text_Date", time == 0 ? "" : LimitText(time));

        public void SetMissionData(UserMissionData data)
        {
            Write("Text_Note", data.GetDescription());
            Write("Text_Progress", data.GetProgress());
            SetLimitTime(data.missionData.end);
            Need<ImageView>("Gauge_Progress").SetFillAmount(data.GetProgressAmount());
            ShowReward(data.GetRewardItem());
            ShowState(data.state);
            OfferWays(data.missionData);
        }

        private void ShowReward(Item reward)
        {
            var icon = Need<RewardIcon>("Icon_Main_mtp");
            icon.Show(reward);
            // Set along with the icon, so that the board lists the contents of the reward now
            // shown.
            icon.SetOnClickListener(_ => DialogController.CreateDialog<MissionItemListBoard>().Show(reward.GetInnerItems()));
            Write("Text_Count", $"×{Util.NumberString(reward.count)}");
        }

        /// <summary>
        /// STATE_NONE shows only the ways to do the mission. STATE_COMPLETE shows the achieved and
        /// unacquired marks with the receive button, and STATE_FINISH the achieved mark with
        /// BtnReceived. Each view is switched on or off explicitly, since a reused row may come
        /// from another state.
        /// </summary>
        private void ShowState(int state)
        {
            Need<View>("Img_Achived").SetVisible(state != UserMissionData.STATE_NONE);
            Need<View>("Ways").SetVisible(state == UserMissionData.STATE_NONE);
            Need<View>("Img_Unacquired").SetVisible(state == UserMissionData.STATE_COMPLETE);
            Need<View>("BtnReceive").SetVisible(state == UserMissionData.STATE_COMPLETE);
            Need<View>("BtnReceived").SetVisible(state == UserMissionData.STATE_FINISH);
        }

        private void OfferWays(MissionData mission)
        {
            // Stays null for a null or empty link. That disables the button here and, as the same
            // action goes to MissionDetailBoard, the positive button there; the hint itself can
            // still be opened.
            Action? challenge = mission.link is { Length: > 0 } link ? () => onChallengeListener?.Invoke(link) : null;
            var button = Need<ButtonView>("BtnCharange");
            button.SetEnabled(challenge is not null);
            button.SetOnClickListener(_ => challenge?.Invoke());
            Need<ButtonView>("BtnHowTo").SetOnClickListener(
                _ => DialogController.CreateDialog<MissionDetailBoard>().Show(mission, challenge));
        }
    }
}
