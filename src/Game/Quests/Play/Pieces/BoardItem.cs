/*
 * Makes the pins of the board and holds the table that turns a type number into a prefab and an
 * icon. Pins come only from a factory, which looks the type up before it builds anything. The same
 * type numbers also describe the pockets of a roulette, so that wheel, effects and board share one
 * set of icons.
 */
using System.Numerics;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Game.Quests.Play;

/// <summary>The pin on a square that tells what waits there.</summary>
public sealed class BoardItem : ObjectWrapper
{
    public const int TYPE_GOLD = 1;
    public const int TYPE_BOSS = 2;
    public const int TYPE_MONSTER = 3;
    public const int TYPE_BOX = 4;
    public const int TYPE_GOLD_BOX = 5;
    public const int TYPE_RAID = 6;
    public const int TYPE_HEAL = 7;
    public const int TYPE_FORT = 8;
    public const int TYPE_ITEM = 9;

    public const string ICON_GOLD = "icon/2";
    public const string ICON_BOSS = "board/roulette/Textures/Icn_Cmn_00010120_Event_Boss";
    public const string ICON_MONSTER = "board/roulette/Textures/Icn_Cmn_00010100_Event_Enemy";
    public const string ICON_BOX = "board/roulette/Textures/Icn_Cmn_00060400_TreasureBox";
    public const string ICON_RAID = "board/roulette/Textures/Icn_Cmn_00010200_Event_Raid";
    public const string ICON_HEAL = "board/roulette/Textures/Icn_Cmn_00020100_Item_Recovery";
    public const string ICON_FORT = "board/roulette/Textures/Icn_Cmn_00010110_Event_FortEnemy";

    private readonly SpriteObject img;
    private readonly int type;

    private BoardItem(string template, int type) : base("board/item/Prefabs/" + template)
    {
        this.type = type;
        img = Need<SpriteObject>("Sprite");
    }

    /// <summary>Null for an unknown type. The pin of a roulette square wears the icon of its wheel, where that has one.</summary>
    public static BoardItem? MakeItem(int type, string? iconPath)
    {
        // Looking the type up first means that an unknown one, say 10, loads no prefab; callers
        // must expect null.
        if (LookOf(type) is not { } look)
        {
            return null;
        }

        var item = new BoardItem(look.Template, type);
        // Other types ignore the icon path; without one, a roulette pin keeps the mark of its
        // prefab.
        if (type == TYPE_ITEM && iconPath is not null)
        {
            item.Need<SpriteObject>("Mark").SetImageSource(iconPath);
        }

        return item;
    }

    /// <summary>The kind of pin that stands for what a pocket gives, and how much that is; null where the piece only moves.</summary>
    public static (int Type, int Count)? Of(RouletteData.Pocket pocket) => pocket.func switch
    {
        PocketFunction.FUNC_GO => null,
        PocketFunction.FUNC_ITEM => (pocket.args[0] == ItemIds.ID_GOLD ? TYPE_GOLD : TYPE_ITEM, pocket.args[1]),
        PocketFunction.FUNC_TREASURE_BOX => (pocket.args[0] == QuestManager.BOX_GOLD ? TYPE_GOLD_BOX : TYPE_BOX, pocket.args[1]),
        PocketFunction.FUNC_HEAL => (TYPE_HEAL, pocket.args[0]),
        PocketFunction.FUNC_MOB => (TYPE_MONSTER, 1),
        PocketFunction.FUNC_RAID => (TYPE_RAID, 1),
    };

    /// <summary>
    /// Null for an unknown type. TYPE_ITEM yields the treasure box here, since the icon given to
    /// MakeItem belongs to that one pin and is not in the table.
    /// </summary>
    public static string? GetIconPath(int type) => LookOf(type)?.Icon;

    public static bool IsBattle(int type) => type is TYPE_BOSS or TYPE_MONSTER or TYPE_RAID or TYPE_FORT;

    /// <summary>
    /// Hides object.GetType: through a BoardItem this gives the TYPE_ number, through an object
    /// reference still the runtime type.
    /// </summary>
    [Vocabulary]
    public new int GetType() => type;

    [Vocabulary]
    public Vector2 GetIconScreenPosition() => img.GetScreenPosition();

    /// <summary>
    /// A new type needs a row here, or MakeItem and GetIconPath both return null for it. Both kinds
    /// of box share one look, so only the type number tells them apart.
    /// </summary>
    private static (string Template, string Icon)? LookOf(int type) => type switch
    {
        TYPE_GOLD => ("gold", ICON_GOLD),
        TYPE_BOSS => ("boss", ICON_BOSS),
        TYPE_MONSTER => ("monster", ICON_MONSTER),
        TYPE_BOX or TYPE_GOLD_BOX => ("box", ICON_BOX),
        TYPE_RAID => ("raid", ICON_RAID),
        TYPE_HEAL => ("heal", ICON_HEAL),
        TYPE_FORT => ("closer", ICON_FORT),
        TYPE_ITEM => ("roulette", ICON_BOX),
        _ => null,
    };
}
