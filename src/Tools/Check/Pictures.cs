using System.Text.Json.Nodes;
using Quorvel.Tools.Art;

namespace Quorvel.Tools.Check;

/// <summary>Every picture that a table names is drawn.</summary>
public sealed class Pictures : ICheck
{
    /// <summary>Drawings stand in for the picture names that the code fixes.</summary>
    private const string StandIns = "art/names.json";

    /// <summary>
    /// The field's value goes into {0}. One field can have several entries when it needs several
    /// pictures, as monster.json's img needs a unit and a figure.
    /// </summary>
    private static readonly (string File, string Field, string Path)[] Places =
    [
        ("master/battle_schedule.json", "banner", "playerbattle/ui/Textures/{0}"),
        ("master/booster.json", "banner", "booster/ui/Banner_Adv/{0}"),
        ("master/card.json", "img", "card/illust/{0}"),
        ("master/home_banner.json", "img", "home/ui/Banner/{0}"),
        ("master/loginbonus.json", "img", "loginbonus/ui/Textures/{0}"),
        ("master/monster.json", "img", "card/unit/{0}"),
        ("master/monster.json", "img", "figure/{0}_00"),
        ("master/npc.json", "img", "card/unit/{0}"),
        ("master/npc.json", "img", "figure/{0}_00"),
        ("master/prebuilt_deck.json", "icon", "icon/{0}"),
        ("master/quest.json", "bg", "board/bg/SG_BG_{0:00000000}"),
        ("master/quest_group.json", "bg", "quest/ui/Textures/UI_QSSB_{0:00000000}"),
        ("master/skin.json", "img", "skin/{0}/{0}_00"),
        ("master/skin.json", "img", "figure/{0}_02"),
        ("master/skin.json", "uimg", "card/unit/{0}"),
        ("master/skin.json", "uimg", "figure/{0}_02"),
        ("master/stamp.json", "img", "stamps/{0}"),
        ("master/tips.json", "icon", "tips/{0}"),
        ("master/title_schedule.json", "title", "title/Textures/{0}"),
        ("master/tutorial.json", "dialog", "tutorial/ui/{0}"),
    ];

    public IEnumerable<Finding> Run(ContentFolder content)
    {
        // A null extension cuts off the dot as well, so "icon/a.png" becomes "icon/a", the form
        // that Named yields.
        var drawn = content.Files("").Select(file => Path.ChangeExtension(file, null)).ToHashSet(StringComparer.OrdinalIgnoreCase);
        drawn.UnionWith(CardPictures.Find(content.PathOf("")).Select(picture => Path.ChangeExtension(picture.Path, null)));
        if (content.Exists(StandIns))
        {
            drawn.UnionWith(JsonNode.Parse(File.ReadAllText(content.PathOf(StandIns)))!.AsObject().Select(name => name.Key));
        }

        // Rows that share a picture, such as the life bars of one monster, lead to one finding,
        // placed at the first row that names it.
        return from picture in Named(content).DistinctBy(picture => picture.Path)
               where !drawn.Contains(picture.Path)
               select picture.Row.Says($"no picture {picture.Path}");
    }

    private static IEnumerable<(Row Row, string Path)> Named(ContentFolder content)
    {
        foreach (var (file, field, path) in Places)
        {
            // An absent field reads as empty text, and 0 also means no picture.
            foreach (var row in content[file].Where(row => row.Text(field) is not ("" or "0")))
            {
                // The value must go in as a number for the zeros in a format to work: "12" with
                // SG_BG_{0:00000000} gives SG_BG_00000012. Text that is no number goes in
                // unchanged.
                yield return (row, string.Format(path, int.TryParse(row.Text(field), out var number) ? number : row.Text(field)));
            }
        }

        foreach (var item in content["master/item.json"].Where(item => int.Parse(item.Key) < ItemIds.ID_CARD_BOADER))
        {
            yield return (item, "icon/" + item.Text("icon"));
        }

        // These cards need a unit picture besides the illustration that Places asks for; cards
        // without atk do not.
        foreach (var card in content["master/card.json"].Where(card => card.Int("atk") > 0))
        {
            yield return (card, "card/unit/" + card.Text("img"));
        }

        // Sleeves have no picture field, so the key of the row makes the name.
        foreach (var sleeve in content["master/sleeve.json"])
        {
            yield return (sleeve, "card/sleeve/sleeve_" + sleeve.Key);
        }
    }
}
