/*
 * Compares the battle templates on disk with what tables, compiled code and a fixed list of states
 * ask of them, and yields a finding for each gap. Run joins four independent passes: template
 * paths taken from table rows, the named stands of each stage, the states that Played demands of a
 * path, and names found in the code. The passes for stands and states read a template through
 * Elements, which follows its "use" attributes, so an inherited part or state counts as present.
 * Paths are handled without their extension throughout, and ".xml" is added only to reach the
 * file.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Quorvel.Game.Battle.Views;

namespace Quorvel.Tools.Check;

/// <summary>Every effect, stage and mood that a table or the code names exists, with the states and parts that a battle asks of it.</summary>
public sealed partial class BattleAssets : ICheck
{
    /// <summary>
    /// Goes unescaped into the patterns of Played, so it must stay free of characters that mean
    /// something in a regular expression.
    /// </summary>
    private const string Effects = "battle/effects/Prefabs/";

    private static readonly string[] TablesWithStages = ["master/quest.json", "master/monster.json", "master/npc.json"];

    /// <summary>The states that are played on every template whose path fits.</summary>
    private static readonly (string Path, string[] States)[] Played =
    [
        ("^battle/Unit$", ["Wait", "Jump", "WinningJump", "SkillOn", "SkillOff", "Break", "Hit"]),
        ("^battle/NavigationEffect$", ["NavigationEffect_Orange", "NavigationEffect_EmeraldGreen"]),
        ("_UnitStatus$", ["Loop"]),
        ("_AppliedValue$", ["ValueUp", "ValueDown", "ValueDamage"]),
        ("/BG_BattleField_[^/]+$", ["SS_Intro", "SS_Climax_On"]),
        ($"^{Effects}(?!Eff_BTCall)|^battle/(Cutin|ScreenBasedEffects|ui/DamageAnnounce)/", ["On"]),
        ("^battle/ui/(DeckReset|EffScreenFlash|EffSummonThunder|vs/VersusView)$", ["On"]),
        ($"^{Effects}.*_(Inv|RefMagic|SkillChant)|/UI_SBE_.*_(Main|ServedBall)", ["Off"]),
        ("/UI_SBE_.*_Main$", [.. Enumerable.Range(1, EnergyBallEffect.LargestBall).Select(static count => $"On_{count:D2}")]),
        ("^battle/ui/SkillCutin$", ["Player", "Enemy", "CountDownAction"]),
    ];

    public IEnumerable<Finding> Run(ContentFolder content) =>
        [.. MissingTemplates(content), .. MissingStands(content), .. MissingStates(content), .. MissingInCode(content)];

    private static IEnumerable<Finding> MissingTemplates(ContentFolder content)
    {
        // Three sources give pairs of a row and the path it needs, so that a finding can point at
        // the row that asks. Monsters with emo 0 ask for no icon and are left out.
        var named = content["master/effect.json"].Select(static row => (Row: row, Path: EffectRecycler.PathOf(row.Key)))
            .Concat(Stages(content).Select(static stage => (stage.Row, Path: BattleStage.PathOf(stage.Id))))
            .Concat(content["master/monster.json"].Where(static row => row.Int("emo") != 0)
                .Select(static row => (Row: row, Path: UnitBoss.EmotionIconPath(row.Int("emo")))));
        return from each in named
               where !content.Exists(each.Path + ".xml")
               select each.Row.Says($"no template {each.Path}");
    }

    /// <summary>
    /// A template that is missing or unreadable gives no elements, so the count of names is 0 and
    /// the stage is passed over here instead of being reported once for each stand.
    /// </summary>
    private static IEnumerable<Finding> MissingStands(ContentFolder content) =>
        from stage in Stages(content)
        let names = Elements(content, BattleStage.PathOf(stage.Id)).Select(NameOf).ToList()
        from kind in (int[])[BattleStage.STAND_MOB, BattleStage.STAND_BOSS]
        where names.Count > 0 && !names.Contains(BattleStage.StandName(stage.Id, kind))
        select stage.Row.Says($"stage {stage.Id} has no {BattleStage.StandName(stage.Id, kind)}");

    /// <summary>
    /// A path may fit several entries of Played, and their states are then joined. Except drops the
    /// states that exist and also repeats, so battle/Unit without a state Break gives exactly one
    /// finding for Break.
    /// </summary>
    private static IEnumerable<Finding> MissingStates(ContentFolder content) =>
        from file in content.Files("battle", "*.xml")
        let path = Path.ChangeExtension(file, null)
        from state in Played.Where(played => Regex.IsMatch(path, played.Path)).SelectMany(static played => played.States)
            .Except(Elements(content, path).Where(static element => element.Name == "State").Select(NameOf))
        select new Finding(file, 1, $"no state {state}, which the battle plays");

    /// <summary>The code names these without their folder. Content without a battle has none of them.</summary>
    private static IEnumerable<Finding> MissingInCode(ContentFolder content)
    {
        // BattleLayout serves as the sign that the content has a battle; without it the texts of
        // the code are not even read.
        var templates = content.Files("battle", "*.xml").Select(Path.GetFileNameWithoutExtension).ToHashSet();
        return from name in templates.Contains("BattleLayout") ? CodeTexts.Read() : []
               where EffectOrCaption().IsMatch(name) && !templates.Contains(name)
               select new Finding("battle", 0, $"the code names {name}, which does not exist");
    }

    /// <summary>
    /// Stage 0 means none. DistinctBy keeps the first row that names a stage, so a stage shared by
    /// many quests is reported once, with quests before monsters and monsters before NPCs.
    /// </summary>
    private static IEnumerable<(Row Row, int Id)> Stages(ContentFolder content) =>
        TablesWithStages.SelectMany(table => content[table]).Select(static row => (Row: row, Id: row.Int("stg")))
            .Where(static stage => stage.Id != 0).DistinctBy(static stage => stage.Id);

    /// <summary>The elements of a template and of those it is built on. One that cannot be read is reported by the packer.</summary>
    private static IEnumerable<XElement> Elements(ContentFolder content, string? path)
    {
        // Guards against templates that use each other: if A uses B and B uses A, the second Add
        // of A fails and the loop ends.
        var seen = new HashSet<string>();
        while (path is not null && seen.Add(path) && Read(content, path) is { } root)
        {
            foreach (var element in root.DescendantsAndSelf())
            {
                yield return element;
            }

            path = root.Attribute("use")?.Value;
        }
    }

    /// <summary>
    /// Gives null both for a missing file and for malformed XML, and either ends the chain in
    /// Elements. Other failures, such as a file that cannot be opened, still go up to the caller.
    /// </summary>
    private static XElement? Read(ContentFolder content, string path)
    {
        try
        {
            return content.Exists(path + ".xml") ? XElement.Load(content.PathOf(path + ".xml")) : null;
        }
        catch (XmlException)
        {
            return null;
        }
    }

    private static string? NameOf(XElement element) => element.Attribute("name")?.Value;

    /// <summary>
    /// The digits and the ending are required because the code also holds mere beginnings of names:
    /// Eff_Damage_01_Fire would be looked up, Eff_Damage_ would not.
    /// </summary>
    [GeneratedRegex(@"^(Eff_(BT[A-Z][a-z]+|Damage|Death|Deploy|Skill|State)|UI_DA)_\d+_\w+$")]
    private static partial Regex EffectOrCaption();
}
