namespace Quorvel.Tools.Check;

/// <summary>Rows that the code asks for by their id.</summary>
internal sealed class FixedRows : ICheck
{
    /// <summary>
    /// Range takes a start and a count: the tutorial needs rows 1 to 15, 17 to 20 and 22 to 28, so
    /// 16 and 21 may be absent.
    /// </summary>
    private static readonly Dictionary<string, int[]> Ids = new()
    {
        ["master/card.json"] = [.. Enumerable.Range(500001, 10)],
        ["master/item.json"] = [.. Enumerable.Range(1, 8), 200, 201, 6001, 6002, 7000],
        ["master/shop.json"] = [200, 201],
        ["master/quest_group.json"] = [100],
        ["master/quest.json"] = [10012, 10013, 10022, 10031, 10041],
        ["master/tutorial.json"] = [.. Enumerable.Range(1, 15), .. Enumerable.Range(17, 4), .. Enumerable.Range(22, 7)],
        ["master/se.json"] = [.. Enumerable.Range(1, 45)],
        ["master/system_voice.json"] = [.. Enumerable.Range(1, 109)],
        ["master/booster_effect.json"] = [1, 2, 3, 4],
    };

    private static readonly string[] Settings =
        ["STAMINA_RECOVERY_SECOND", "TIME_MIDNIGHT", "TIPS_CHANGE_MILLISECOND", "STAMP_HISTORY_MAX", "SHOW_RANK_TUTORIAL"];

    /// <summary>Tables that are searched for the last row not above a value, which needs a row at zero.</summary>
    private static readonly (string File, string Field)[] Thresholds =
        [("master/player_lv.json", "exp"), ("master/rank.json", "point"), ("master/joker_time.json", "ch")];

    public IEnumerable<Finding> Run(ContentFolder content)
    {
        foreach (var (file, ids) in Ids)
        {
            var known = content[file].Select(row => row.Name).ToHashSet();
            foreach (var id in ids.Where(id => !known.Contains(id.ToString())))
            {
                yield return new(file, 1, $"the game needs row {id}");
            }
        }

        // A setting whose val is 0 or less counts as missing.
        foreach (var name in Settings.Where(name => !content["master/define.json"].Any(row => row.Key == name && row.Int("val") > 0)))
        {
            yield return new("master/define.json", 1, $"{name} is missing");
        }

        foreach (var (file, field) in Thresholds)
        {
            var values = content[file].Select(row => row.Int(field)).ToList();
            // The default of -1 makes an empty table fail as well. Values 0, 50, 50 fail through
            // Distinct and 0, 50, 20 through Order.
            if (values.FirstOrDefault(-1) != 0 || !values.SequenceEqual(values.Distinct().Order()))
            {
                yield return new(file, 1, $"{field} rises from 0");
            }
        }

        // A tip counts only if show is set and level is 0.
        if (content["master/tips.json"].Count(tip => tip.Int("show") != 0 && tip.Int("level") == 0) < 2)
        {
            yield return new("master/tips.json", 1, "the first download needs two tips with show and without level");
        }
    }
}
