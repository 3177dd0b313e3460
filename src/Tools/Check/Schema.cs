/*
 * Describes the tables as data, so that a new field or table needs an entry here instead of code.
 * FieldsOf takes the path of a file, tries the entries with Matches and returns the field list of
 * the first that fits. Null means that no entry fits, while empty text means a known table that
 * lists no fields, as for boards and sleeves; callers must keep the two apart. The strings below
 * are parts that several tables share, so a change to one reaches each table that includes it.
 */
using Quorvel.Game.Master;

namespace Quorvel.Tools.Check;

/// <summary>
/// The fields of every table as "name:kind", with "!" where the row must have them. The kinds are those of
/// <see cref="FieldKinds"/> and <see cref="References"/>, or a span such as 0-4.
/// </summary>
internal static class Schema
{
    /// <summary>
    /// The part that monster actions, skills and spells have in common; each adds its own id, and
    /// skills a trigger as well. Programs reads these fields by name and relies on the marks: it
    /// takes the first number of cont without looking whether there is one, so cont must keep its
    /// "!". field is a set of bits, and 0-65535 lets through every combination of 16 of them. The
    /// upper end of func is written by hand, so a function numbered 26 would lie outside the span,
    /// unlike roulette pockets, whose limit is counted from PocketFunction.
    /// </summary>
    private const string Step =
        "desc:text field:0-65535 type:0-31 race:int suit:0-15 number:ints! cid:cards! count:int select:0-1 func:0-25! args:text! eff:text se:se cont:ints!";

    /// <summary>
    /// When a row is in force: both dates may be left out, but w must be given. Schedules, banners,
    /// prebuilt decks and the shop include it. Missions and login bonuses spell out their own start
    /// and end without w, so a change here does not reach them.
    /// </summary>
    private const string Window = "start:date end:date w:week!";

    /// <summary>
    /// Five pairs of a text and an action, shared by monsters and opponents. The kind "pattern"
    /// means that References looks the action up among the base and unique ones. Opponents lists
    /// c1a to c5a again in ActionFields, so a sixth pair must be added there too, or the texts of
    /// its actions go unchecked for monsters.
    /// </summary>
    private const string Counters = "c1:text c1a:pattern c2:text c2a:pattern c3:text c3a:pattern c4:text c4a:pattern c5:text c5a:pattern";

    /// <summary>By file; "*" stands for the number or name of one table among several of a kind.</summary>
    public static readonly IReadOnlyDictionary<string, string> Tables = new Dictionary<string, string>
    {
        ["master/action/action.json"] = $"id:int! name:text {Step}",
        ["master/action/base_action.json"] = "id:text! seq:1-99! weight:int! aid:action! name:text desc:text eff:text se:text cont:int",
        ["master/action/unique_action.json"] = "id:text! seq:1-99! weight:int! aid:action! name:text desc:text eff:text se:text cont:int",
        ["master/action/clist/*.json"] = "id:card! elv:0-2 ratio:1-9999!",
        ["master/battle_bonus/battle_bonus*.json"] = "id:item! count:1-99999! rarity:1-3! text:text!",
        ["master/battle_point_bonus/battle_point_bonus*.json"] = "point:int! loop:int iid:item! icount:1-99999!",
        ["master/battle_schedule.json"] =
            $"kind:1-6! id:int! name:text! banner:text! ranking:0-1 maxr:0-8 {Window} bstart:date lottery:lottery bonus:rally url:page! rurl:page! bgm:bgm!",
        ["master/board/board*.json"] = "",
        ["master/booster.json"] =
            "id:int! name:text! banner:text! description:text! pickup:cards pack:int emblem:int dispp:0-1 showe:0-1 repeat:1-99! need:item! amount:int!",
        ["master/booster_effect.json"] = "srr:number! hrr:number!",
        ["master/booster_schedule.json"] = $"id:booster! {Window} url:page! bonus:item",
        ["master/card.json"] =
            "id:int! elv:0-2! name:text! number:0-23! suit:0-4 rare:1-5! type:1-4! race:race aeff:effect! ase:se! img:text! atk:int def:int "
            + "spell:spell skill:skill voapp:voice voatk:voice voskl:voice voevo:voice flavor:text! voiceactor:text cup:1-99! cmax:int! cmaxb:int "
            + "fid1:item fcount1:int fid2:item fcount2:int fid3:item fcount3:int sgold:int sid:skin bgd:text",
        ["master/chance_cardbonus/chance_cardbonus*.json"] = "number:int! bonus:int!",
        ["master/chance_deckbonus/chance_deckbonus*.json"] = "chance:int! bonus:int!",
        ["master/character/character*.json"] = "cardId:card!",
        ["master/define.json"] = "val:int!",
        ["master/dummy_player.json"] = "npcId:opponent!",
        ["master/effect.json"] = "dur:number! coord:0-2 whole:0-1 se:se sed:number",
        ["master/evolve.json"] = "id:card! ch:int! gold:int! niid0:item nic0:int niid1:item nic1:int niid2:item nic2:int",
        ["master/home_banner.json"] = $"img:text! link:link! {Window} priority:int!",
        ["master/item.json"] = "name:text! icon:text! desc:text! se:se",
        ["master/item_pack.json"] = "id:item! iid:item! icount:1-99999!",
        ["master/joker_time.json"] = "ch:int! g1:number! g2:number! g3:number! g4:number!",
        ["master/loginbonus.json"] = "id:int! num:1-15! type:1-4! img:text start:date end:date iid:item! icount:1-99999! sheet:int!",
        ["master/mission.json"] =
            "desc:text! func:int! repeat:1-99999! parent:mission iid:item! icount:1-99999! type:0-1 pos:int! prio:int! tips:tips scene:text start:date end:date",
        ["master/mob_appear/mob_appear*.json"] = "mid:opponent! per:1-9999!",
        ["master/monster.json"] =
            "id:int! sta:1-99! life:1-99999! name:text! img:text! voapp:voice voelm:voice emo:int race:race atk:int atkh:int datk:int datkh:int "
            + "heal:int healh:int buff:int buffh:int dbuff:int dbuffh:int csetl:cardset cseth:cardset csets:cardset csetexc:card "
            + $"uact:pattern tact:pattern dact:pattern {Counters} pcid1:text pcelv1:0-2 pcid2:text pcelv2:0-2 stg:int x:number y:number scale:number! bgm:bgm cid:card",
        ["master/npc.json"] =
            "name:text! skin:skin img:text voapp:voice voelm:voice votrn:voice vosmn:voice vodmg:voice vomor:voice vopvk:voice life:1-99999! "
            + "fr:number act:int atk:text! ppc:0-2 dr:int sr:number scd:number sf:int sen:ints! sed:0-2 srr:number srud:0-1 sruj:0-1 ped:0-1 "
            + $"mr:number med:0-2 rr:number rf:int ren:ints! red:0-2 {Counters} stg:int bgm:bgm cid:card",
        ["master/npc_deck/npc_deck*.json"] = "cardId:card! weight:int elv:0-2",
        ["master/player_lv.json"] = "lv:int! exp:int! stamina:int! deck:int! follow:int! friend:int!",
        ["master/prebuilt_deck.json"] = $"need:item! amount:int! name:text! icon:text! desc:text! {Window}",
        ["master/prebuilt_deck_card/prebuilt_deck_card*.json"] = "cardId:card! elv:0-2",
        ["master/purchase.json"] = "price:int! crystal:int! google_id:text! name:text iid:item icount:int limit:int",
        ["master/quest.json"] =
            "parent:quest group:group! rgroup:quest name:text! stamina:int iid:item iamount:int gcard:item rcard:item boss:opponent! bdrop:number "
            + "raid:opponent rdrop:number fboss:opponent fbr:number mob:mobs! board:board! bgold:int bbox:int bmob:int bheal:int bgolda:int bheala:int "
            + "brlt1:int brltid1:roulette! brlt2:int brltid2:roulette! brlt3:int brltid3:roulette! rltid:roulette! bg:int stg:int bgm:bgm cont:int jt:0-1 "
            + "jtrc:number chance_deckbonus:deckbonus! chance_cardbonus:cardbonus! subtitle:text eventtitle:text",
        ["master/quest_group.json"] = "type:0-5! name:text! bg:int",
        ["master/quest_schedule.json"] = $"id:quest! {Window} priority:int!",
        ["master/quest_schedule_useitem.json"] = $"id:quest! {Window} priority:int!",
        ["master/rank.json"] = "rank:1-8! srank:text! class:int! point:int! stamina:int",
        ["master/roulette.json"] = "icon:text!",
        ["master/roulette/roulette*.json"] = $"func:1-{Enum.GetValues<PocketFunction>().Length}! args:ints! ratio:1-{RouletteData.POCKET_MAX}!",
        ["master/se.json"] = "se:se",
        ["master/shop.json"] = $"iid:item! icount:int! desc:text! show:0-1! limit:0-1 {Window}",
        ["master/skill.json"] = $"id:int! name:text! trigger:0-4095! {Step}",
        ["master/skin.json"] = "img:text face:0-1 uimg:text",
        ["master/sleeve.json"] = "",
        ["master/spell.json"] = $"id:int! {Step} filter:ints",
        ["master/stamp.json"] = "tab:1-9! img:text!",
        ["master/system_voice.json"] = "voice:systemvoice!",
        ["master/tips.json"] = "title:text! contents:text! icon:text level:int show:0-1",
        ["master/title.json"] = "name:text! position:1-2! desc:text!",
        ["master/title_schedule.json"] = $"id:int! {Window} title:text! bgm:bgm! voice:systemvoice! homebgm:bgm!",
        ["master/trimming.json"] = "fx:int! fy:int! fs:int! ux:int! uy:int! us:number!",
        ["master/tutorial.json"] = "dialog:text! title:text voice:systemvoice",
        ["master/use_item.json"] = "func:1-2! args:ints! se:se",
        ["server/boosters.json"] = "rarity:any race:race",
        ["server/missions.json"] = "func:int! x:int y:int z:int",
        ["server/neighbours.json"] =
            "id:int! name:text! level:int! title:any! skin:skin! point:int! win:int! lose:int! streak:int! followers:int! attitude:text! "
            + "character:1-2! cards:any evolution:0-2! lends:0-61! away:int! event:int! certified:0-1",
        ["server/quests.json"] = "experience:int! gold:int! boxes:any!",
    };

    /// <summary>The fields of a file; null when no table has its name.</summary>
    public static string? FieldsOf(string file) =>
        Tables.FirstOrDefault(table => Matches(table.Key, file)).Value;

    /// <summary>
    /// Compares by exact characters, so upper and lower case differ, and paths must use forward
    /// slashes as the entries do. FieldsOf takes the first entry that fits, so two patterns that
    /// cover the same file would make the result depend on their order.
    /// </summary>
    private static bool Matches(string pattern, string file)
    {
        // Only the first star counts; a second one would be compared as a plain character.
        var star = pattern.IndexOf('*');
        // Without a star the whole path must be equal. With one, the text before and after it must
        // fit, and anything may stand between: "master/board/board*.json" accepts
        // "master/board/board12.json", because it starts with "master/board/board" and ends with
        // ".json". It rejects "master/board/list.json", whose start differs. The star may also
        // stand for nothing, so "master/board/board.json" fits as well.
        return star < 0
            ? pattern == file
            : file.StartsWith(pattern[..star], StringComparison.Ordinal) && file.EndsWith(pattern[(star + 1)..], StringComparison.Ordinal);
    }
}
