/*
 * Turns boosters into rows and passes a press on a buy button to one listener, as the booster and
 * the index of its option. GetItemType picks the kind of row by whether the booster advertises
 * cards, and GetView creates or reuses a row and binds it completely.
 */
using System.Globalization;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Shop;

public partial class SceneBooster
{
    public sealed class BoosterListview : ListView<BoosterData>
    {
        public const int TYPE_NORMAL = 1;
        public const int TYPE_MINI = 2;

        private const int Minute = 60;
        private const int Hour = 60 * Minute;
        private const int Day = 24 * Hour;

        private OnButtonClick? onButtonClick;

        public BoosterListview(SceneObject obj) : base(obj) => SetItemMargin(0, 12);

        /// <param name="quantity">The index of the option to buy.</param>
        public delegate void OnButtonClick(BoosterData data, int quantity);

        /// <summary>
        /// Whole units are kept and the rest is dropped: 7199 seconds give 1 hour, 90 give "01分".
        /// Days are tested before hours, since a day's length would satisfy the hour case too.
        /// </summary>
        public static string ShowTimeString(int sec) => sec switch
        {
            >= Day or <= -Day => $"{sec / Day,2}日",
            >= Hour or <= -Hour => $"{sec / Hour,2}時間",
            > -Minute and < Minute => $"{sec:00}秒",
            _ => $"{sec / Minute:00}分",
        };

        /// <summary>The last minute of a sale, in the machine's time zone.</summary>
        public static string EndLabel(long end) =>
            TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(end - 1), UnixTime.TimeProvider.LocalTimeZone)
                .ToString("M/d H:mmまで", CultureInfo.InvariantCulture);

        public void SetOnButtonClickListener(OnButtonClick? listener) => onButtonClick = listener;

        public override int GetItemType(int position) => GetItem(position).pickup.Count == 0 ? TYPE_MINI : TYPE_NORMAL;

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            var row = convertView as BoosterListRowBase ?? (GetItemType(position) == TYPE_MINI ? new BoosterListMiniRow() : new BoosterListRow());
            // The time is read once, so that the sale, its remaining time and the page address
            // refer to the same moment.
            var (booster, now) = (GetItem(position), ApiRequest.GetServerTime());
            row.SetBooster(booster, index => onButtonClick?.Invoke(booster, index));
            var sale = BoosterSchedule.Get(booster.id, now);
            // Without a sale the comparison with null is false, so the row gets no date.
            row.SetRemain(booster.showEndDate && sale?.GetRemainTime(now) >= 0 ? EndLabel(sale.end) : null);
            row.SetUrl(booster.GetInfoUrl(now));
            return row;
        }
    }
}
