/*
 * Checks the tables behind events, stamp rallies, login gifts, missions and boosters against
 * limits and against each other. Run splices the results of one method per subject, plus two short
 * queries, into a single list. Many messages state the rule that was broken rather than the value
 * found.
 */
using Quorvel.Game.Menu;

namespace Quorvel.Tools.Check;

/// <summary>Events, login gifts and missions fit the screens that show them.</summary>
internal sealed class Calendar : ICheck
{
    /// <summary>
    /// Missions are compared in both directions: CheckMission starts from mission.json and looks
    /// for the server's rule, while the query after it finds server rules without a mission.
    /// </summary>
    public IEnumerable<Finding> Run(ContentFolder content) =>
    [
        .. CheckEvents(content["master/battle_schedule.json"]),
        .. content.Files("master/battle_point_bonus").SelectMany(file => CheckRally(file, content[file])),
        .. CheckLoginGifts(content["master/loginbonus.json"]),
        .. content["master/mission.json"].SelectMany(mission => CheckMission(content, mission)),
        .. content["server/missions.json"].Where(rule => !content["master/mission.json"].Any(mission => mission.Key == rule.Key)).Select(rule => rule.Says("no such mission")),
        .. content["master/booster.json"]
            .Where(booster => !content["master/booster_schedule.json"].Any(sale => sale.Id == booster.Id))
            .Select(booster => booster.Says("the booster is never on sale")),
    ];

    private static IEnumerable<Finding> CheckEvents(IReadOnlyList<Row> events)
    {
        foreach (var kind in Enumerable.Range(1, 6).Where(kind => !events.Any(row => row.Int("kind") == kind && row.Int("w") == -1)))
        {
            yield return new("master/battle_schedule.json", 1, $"battles of kind {kind} cannot be booked without an event of every day");
        }

        if (!events.Any(row => row.Int("kind") == 4 && row.Int("bonus") != 0))
        {
            yield return new("master/battle_schedule.json", 1, "no festival has a stamp rally");
        }
    }

    private static IEnumerable<Finding> CheckRally(string file, IReadOnlyList<Row> steps)
    {
        var points = steps.Select(step => step.Int("point")).ToList();
        // Comparing with the distinct, sorted points catches both faults at once: 10, 20, 20
        // differs in length and 10, 30, 20 differs in order.
        if (steps.Count is 0 or > 27 || !points.SequenceEqual(points.Distinct().Order()))
        {
            yield return new(file, 1, "a stamp rally has 1 to 27 steps with rising points");
        }

        // The last step is skipped because it alone may have loop set.
        foreach (var step in steps.SkipLast(1).Where(step => step.Int("loop") != 0))
        {
            yield return step.Says("only the last step comes again");
        }
    }

    private static IEnumerable<Finding> CheckLoginGifts(IReadOnlyList<Row> gifts)
    {
        foreach (var sheet in gifts.GroupBy(gift => gift.Int("sheet")))
        {
            var types = sheet.Select(gift => gift.Int("type")).Distinct().ToList();
            // Distinct keeps the order of first appearance, so rows of types 2, 2, 3, 4 give [2,
            // 3, 4] and pass, while 2, 4, 3 or a mix of 1 and 2 fails.
            if (sheet.Count() > 15 || !(types is [1] or [2, 3, 4]))
            {
                yield return sheet.First().Says("a sheet has at most 15 rows: daily ones of type 1, or timed ones of the types 2, 3, 4 in this order");
            }

            // Rows of type 1 are exempt from the limit of 5 on num.
            foreach (var gift in sheet.Where(gift => gift.Int("type") != 1 && gift.Int("num") > 5))
            {
                yield return gift.Says("a timed row has 5 places");
            }
        }
    }

    private static IEnumerable<Finding> CheckMission(ContentFolder content, Row mission)
    {
        if (MissionTabs.Of(mission.Int("pos")) is null)
        {
            yield return mission.Says("no tab shows this pos");
        }

        // The pattern binds the server's rule for the next branch, which compares func only when a
        // rule was found and puts that finding on the rule's row.
        if (content["server/missions.json"].FirstOrDefault(rule => rule.Key == mission.Key) is not { } rule)
        {
            yield return mission.Says("server/missions.json does not say what counts");
        }
        else if (rule.Int("func") != mission.Int("func"))
        {
            yield return rule.Says("mission.json has another func");
        }
    }
}
