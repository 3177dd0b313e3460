/*
 * Fills the plate that shows a unit's suit, number, attack, defence and race. SetCard decides from
 * the card which parts are visible and which icon and frame material they use. SetAtk and SetDef
 * then change single numbers during play. The looping animation runs only for cards with a suit,
 * which SetCard notes in enableAnimation.
 */
using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Views;

/// <summary>The plate at a unit's foot: suit and number, attack and defence, in a frame of its race's colour.</summary>
public sealed class UnitStatusView : View
{
    private const string Textures = "battle/UnitStatus/Textures/";
    private const string Materials = "battle/UnitStatus/Materials/";
    private const string RaceTextures = "home_common/ui/Frame/Textures/";
    private const string ICON_SUMMON = "UI_Battle_00053099_Icon_Summon";
    private const string MAT_SUMMON = "UI_Battle_00051299_Frame_Summon_mat";

    /// <summary>
    /// Ordered by suit number, which counts from 1: spade, diamond, club, heart.
    /// </summary>
    private static readonly string[] suitIcons =
        ["UI_Battle_00052004_Icon_Spade", "UI_Battle_00052003_Icon_Diamond", "UI_Battle_00052002_Icon_Club", "UI_Battle_00052001_Icon_Heart"];

    private readonly ImageView suitIcon;
    private readonly ImageView raceIcon;
    private readonly ImageView[] plate;
    private readonly TextView txtNumber;
    private readonly TextView txtAtk;
    private readonly TextView txtDef;
    private readonly GivingWay _givingWay;
    /// <summary>
    /// True while the card has a suit to show. It governs the suit icon as well as the loop.
    /// </summary>
    private bool enableAnimation;

    public UnitStatusView() : base("battle/UnitStatus/UI_Battle_00051000_UnitStatus")
    {
        suitIcon = Need<ImageView>("SuitIcon");
        raceIcon = Need<ImageView>("RaceIcon");
        plate = [Need<ImageView>("Plate1"), Need<ImageView>("Plate2"), Need<ImageView>("Plate3")];
        txtNumber = Need<TextView>("TxtNumber");
        txtAtk = Need<TextView>("TxtAtk");
        txtDef = Need<TextView>("TxtDef");
        // Nothing is known of a suit until SetCard.
        suitIcon.SetVisible(false);
        SetScale(1.2f);
        _givingWay = new(this, 0.066f);

        // Touches belong to the unit behind the plate.
        SetEnabled(false);
    }

    public void SetCard(Card card)
    {
        // Suit 0 means none and must be kept out, since it would become index -1 below.
        enableAnimation = !card.IsSummon() && !card.IsJoker() && card.GetSuit() != 0;
        suitIcon.SetVisible(enableAnimation);
        if (enableAnimation)
        {
            // Suit 1 takes entry 0, the spade, and suit 4 takes entry 3, the heart. A higher
            // number would throw.
            suitIcon.SetImageSource(Textures + suitIcons[card.GetSuit() - 1]);
            txtNumber.SetText(card.GetNumberString());
        }

        txtAtk.SetText(card.GetAtk().ToString());
        // Attack and defence are written for any card but seen only on creatures.
        txtAtk.SetVisible(card.IsCreature());
        SetDef(card.GetDef());
        txtDef.SetVisible(card.IsCreature());

        // Being a summon outranks the race, which is then not looked at.
        var look = card.IsSummon() ? (Textures + ICON_SUMMON, MAT_SUMMON) : LookOf(card.GetRace());
        raceIcon.SetVisible(look is not null);
        raceIcon.SetImageSource(look?.Icon);
        // The pattern matches only when a look was found. Otherwise the material is null, and all
        // three plate parts are given that.
        var material = look is var (_, name) ? AssetManager.Load<Material>(Materials + name) : null;
        Array.ForEach(plate, part => part.SetMaterial(material));
    }

    /// <summary>A negative attack is none: the number goes.</summary>
    public void SetAtk(int atk)
    {
        // Zero is still a number to show; -1 hides the text and leaves its content as it was.
        txtAtk.SetVisible(atk >= 0);
        if (atk >= 0)
        {
            txtAtk.SetText(atk.ToString());
        }
    }

    /// <summary>
    /// Changes only the text, so whether it is seen remains as SetCard decided.
    /// </summary>
    public void SetDef(int def) => txtDef.SetText(def.ToString());

    public void Play()
    {
        // Does nothing for summons, jokers and cards without a suit.
        if (enableAnimation)
        {
            Play("Loop");
        }
    }

    /// <summary>Fades the plate out while a face is behind it.</summary>
    public void GiveWayTo(Rectangle face) =>
        _givingWay.Set(face.Width > 0 && face.Intersect(GetScreenRect()) is { Width: > 0, Height: > 0 });

    /// <summary>
    /// Maps a race number to its icon and frame material. A number not listed, such as 8, gives
    /// null, and SetCard then hides the race icon.
    /// </summary>
    private static (string Icon, string Material)? LookOf(int race) => race switch
    {
        1 => (RaceTextures + "UI_Cmn_30010100_Atb_God", "UI_Battle_00051201_Frame_God_mat"),
        2 => (RaceTextures + "UI_Cmn_30010200_Atb_Devil", "UI_Battle_00051202_Frame_Devil_mat"),
        3 => (RaceTextures + "UI_Cmn_30010300_Atb_Fantasy", "UI_Battle_00051203_Frame_Fantasy_mat"),
        4 => (RaceTextures + "UI_Cmn_30010400_Atb_Hero", "UI_Battle_00051204_Frame_Hero_mat"),
        5 => (RaceTextures + "UI_Cmn_30010000_Atb_None", "UI_Battle_00051200_Frame_None_mat"),
        6 => (RaceTextures + "UI_Cmn_30010500_Atb_Immortal", "UI_Battle_00051205_Frame_Immortal_mat"),
        7 => (RaceTextures + "UI_Cmn_30010600_Atb_G", "UI_Battle_00051206_Frame_G_mat"),
        16 => (RaceTextures + "UI_Cmn_30010700_Atb_V", "UI_Battle_00051207_Frame_V_mat"),
        _ => null,
    };
}
