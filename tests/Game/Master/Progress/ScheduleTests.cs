/*
 * Checks which timed rows are open at a given moment, for quests, events and home banners. Times
 * are passed in as Unix seconds counted from one fixed Monday, so the results don't hang on the
 * clock. A row is open from its start up to but not including its end, and w narrows it to days of
 * the week, with -1 leaving them all open.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Tests.Master;

public sealed class ScheduleTests
{
    private static readonly long Monday = UnixTime.Parse("2026/01/05 00:00:00");

    [Fact]
    public void Quests_open_and_close_in_Japan_time()
    {
        using var files = new MasterFiles
        {
            ["quest_schedule.json"] = """
                [
                {"id": 1, "start": "2026/01/05 00:00:00", "end": "2026/01/06 00:00:00", "w": -1, "priority": 1},
                {"id": 1, "w": 2, "priority": 2},
                {"id": 2, "start": "someday"},
                {"id": 3}
                ]
                """,
            ["quest_schedule_useitem.json"] = """[{"id": 1, "w": -1}]""",
        };
        QuestScheduleData.Load(null);

        // One second before Monday the first row has not started, and the second, with w 2, is
        // shut on Sunday.
        Assert.Null(QuestScheduleData.Get(1, Monday - 1));
        Assert.Equal(1, QuestScheduleData.Get(1, Monday)!.priority);
        Assert.Equal(3600, QuestScheduleData.Get(1, Monday + 86400 - 3600)!.GetLeftTime(Monday + 86400 - 3600));
        // A day later the first row has just ended, and the second is open on Tuesday. It has no
        // end, so its time left is -1.
        Assert.Equal(2, QuestScheduleData.Get(1, Monday + 86400)!.priority);
        Assert.Equal(-1, QuestScheduleData.Get(1, Monday + 86400)!.GetLeftTime(Monday + 86400));
        // A start that can't be read as a time costs the row its place.
        Assert.Null(QuestScheduleData.Get(2));
        // Without a w the row is open on Sunday but shut on Monday.
        Assert.NotNull(QuestScheduleData.Get(3, Monday - 1));
        Assert.Null(QuestScheduleData.Get(3, Monday));
        Assert.NotNull(QuestScheduleData.GetTicket(1, 0));
    }

    [Fact]
    public void The_event_of_a_kind_is_the_one_that_is_on_or_was_on_last()
    {
        using var files = new MasterFiles
        {
            ["battle_schedule.json"] = """
                [
                {"kind": 1, "id": 10, "w": -1, "maxr": 5},
                {"kind": 2, "id": 20, "w": -1, "start": "2026/03/01 00:00:00", "end": "2026/04/01 00:00:00"},
                {"kind": 2, "id": 21, "w": -1, "end": "2025/06/01 00:00:00"},
                {"kind": 2, "id": 22, "w": -1, "end": "2026/05/01 00:00:00", "start": "2026/04/01 00:00:00"},
                {"kind": 4, "id": 40, "w": -1, "start": "2026/01/05 00:00:00", "end": "2026/01/06 00:00:00", "bonus": 7},
                {"kind": 5, "id": 50, "w": -1, "start": "2026/02/01 00:00:00", "end": "2026/02/02 00:00:00"},
                {"kind": 6, "id": 60, "w": -1, "start": "2026/02/01 00:00:00", "end": "2026/02/02 00:00:00"}
                ]
                """,
            ["battle_point_bonus/battle_point_bonus7.json"] =
                """[{"point": 10}, {"point": 30}, {"point": 60, "loop": 50}]""",
        };
        VSFestivalSchedule.Load(null);

        Assert.Equal(40, VSFestivalSchedule.GetValidRank(Monday)!.id);
        // Row 10 has a maxr of 5, so it is listed for 5 and left out for 6; row 40 sets no such
        // limit.
        Assert.Equal([10, 40], VSFestivalSchedule.GetValidRankList(Monday, 5).ConvertAll(row => row.id));
        Assert.Equal([40], VSFestivalSchedule.GetValidRankList(Monday, 6).ConvertAll(row => row.id));
        // Events 50 and 60 start at the same moment, and the one listed first is given.
        Assert.Equal(50, VSFestivalSchedule.GetNextValidRank(Monday + 1)!.id);
        // None of kind 2 is on this Monday: 21 is over, and 20, the nearer of the two to come, is
        // chosen over it. Once the three have ended, the last to end, 22, is given.
        Assert.Equal(20, VSFestivalSchedule.GetFromKind(2, Monday)!.id);
        Assert.Equal(22, VSFestivalSchedule.GetFromKind(2, UnixTime.Parse("2026/06/01 00:00:00"))!.id);
        Assert.Null(VSFestivalSchedule.GetFromKind(3, Monday));
        Assert.Equal((1, -1), (VSFestivalSchedule.Get(40)!.GetRemainTime(Monday + 86399), VSFestivalSchedule.Get(40)!.GetRemainTime(Monday + 86400)));
        Assert.Null(VSFestivalSchedule.Get(10)!.bonus);

        var rally = VSFestivalSchedule.Get(40)!.bonus!;
        // A threshold counts as reached at its exact value, so 30 lies between 30 and 60. Past the
        // last row the steps repeat every 50: 75 lies between 60 and 110, and 110 between 110 and
        // 160.
        Assert.Equal(
            [(0, 10), (30, 60), (60, 110), (110, 160)],
            Array.ConvertAll([5, 30, 75, 110], point => (rally.GetPrevPoint(point), rally.GetNextPoint(point))));
    }

    [Fact]
    public void A_banner_list_stands_by_priority()
    {
        using var files = new MasterFiles
        {
            ["home_banner.json"] = """[{"img": "a", "priority": 1}, {"img": "b", "priority": 5}, {"img": "c", "priority": 5}, {"img": "d", "priority": 3}]""",
        };
        HomeBannerData.Load(null);
        // Higher priority comes first, and b and c with an equal 5 keep their order in the file,
        // so the sort has to be stable.
        Assert.Equal("bcda", string.Concat(Enumerable.Range(0, HomeBannerData.Count()).Select(i => HomeBannerData.GetAt(i).img)));
    }
}
