/*
 * Shows a card as a figure on the table, together with an optional plate for its numbers. SetCard
 * takes the values from the card. After that SetAtk, SetDef, Damage and Buff change the unit's own
 * copies and pass them to the plate. Motions are animations that call back when they end, and the
 * selection methods hand on to effNavi. A pooled unit goes through Clear before it is lent again
 * with another SetCard.
 */
using System.Numerics;
using Quorvel.Engine.World;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>A card standing on the table. It decides nothing: it shows the values it is given and plays what it is told.</summary>
public partial class Unit : ObjectWrapper
{
    /// <summary>
    /// Kinds of line for PlayVoice, which hands them to the card's GetVoice.
    /// </summary>
    public const int VOICE_APPEAR = 0;
    public const int VOICE_ATTACK = 1;
    public const int VOICE_SKILL = 2;

    private readonly EffectRecycler effRecycler;
    /// <summary>
    /// Null for a unit without a plate, hence the conditional calls throughout.
    /// </summary>
    private readonly UnitStatusView? statusView;
    private readonly ObjectWrapper mtpStatusInfo;
    private readonly ObjectWrapper _flinch;
    private readonly ObjectWrapper _lunge;
    private readonly Speaker _speaker = new();
    /// <summary>
    /// Null for a monster, and for a pooled unit until its first SetCard.
    /// </summary>
    private BattleManager.Card? card;
    /// <summary>
    /// The values now shown, which may differ from the card's own. Damage and Buff reckon from
    /// these and not from the card.
    /// </summary>
    private int atk;
    private int def;

    public Unit(EffectRecycler effRecycler, UnitStatusView? statusView, BattleManager.Card? card) : base("battle/Unit")
    {
        (this.effRecycler, this.statusView) = (effRecycler, statusView);
        offset = Need<ObjectWrapper>("offset");
        ctrl = Need<ObjectWrapper>("ctrl");
        image = Need<SpriteObject>("Image");
        flash = Need<SpriteObject>("Flash");
        _halves = (Need<SpriteObject>("HalfLeft"), Need<SpriteObject>("HalfRight"));
        shadow = Need<ObjectWrapper>("Shadow");
        _flinch = Need<ObjectWrapper>("Flinch");
        _lunge = Need<ObjectWrapper>("Lunge");
        mtpStatusInfo = Need<ObjectWrapper>("MtpStatusInfo");
        effNavi = Need<NavigationEffect>("NavigationEffect");
        collider = image.obj.GetOrAdd<BoxCollider>();
        magicCircle = new(EffectRecycler.PathOf("Eff_BTState_00001000_MagicCircle"));
        // Inactive from the start, because PlayMagicCircle takes an active circle for one that is
        // already playing.
        magicCircle.SetActive(false);
        AddChild(magicCircle);
        this.HideAsAWhole();
        Stop();
        // UnitRecycler and UnitBoss pass null and supply the content later. SetCard needs the
        // nodes found above, so it stays at the end.
        if (card is not null)
        {
            SetCard(card, notLoadImage: false);
        }
    }

    public delegate void OnComplete();

    protected NavigationEffect effNavi { get; }

    /// <summary>The card shown. A monster has none, and overrides all that would ask it.</summary>
    private BattleManager.Card Card => card ?? throw new InvalidOperationException("The unit shows no card.");

    /// <summary>
    /// Gives null where there is no card, while GetGid and the name getters throw unless
    /// overridden.
    /// </summary>
    public BattleManager.Card? GetCard() => card;

    public virtual int GetGid() => Card.GetGid();

    public virtual string GetName() => Card.GetName();

    public virtual string GetFullName() => Card.GetFullName();

    public virtual string GetImgPath() => PicturePath(Card.GetImgPath());

    public UnitStatusView? GetStatusView() => statusView;

    public int GetDef() => def;

    /// <summary>The figure has left its place to strike.</summary>
    public bool IsStriking() => _lunge.GetPosition() != Vector3.Zero;

    /// <param name="card">The card to show.</param>
    /// <param name="notLoadImage">Leaves picture and plate to a later <see cref="RefreshImage"/>.</param>
    public void SetCard(BattleManager.Card card, bool notLoadImage)
    {
        this.card = card;
        // Only stored here. The plate receives its numbers through ShowCard, now or in a later
        // RefreshImage.
        atk = card.GetAtk();
        def = card.GetDef();
        // The last card's shields must go before the new card's own is added, or this call would
        // remove that one too.
        RemoveAllEnchant(immediately: true);
        // A skill with an effect path is worn as an endless enchant from the moment the card is
        // set.
        if (card.GetSkill() is { } skill && skill.GetEffectPath() is not null)
        {
            AddEnchant(new BattleManager.SkillEnchant(skill, BattleManager.Enchant.INFINITE, null));
        }

        if (!notLoadImage)
        {
            ShowCard();
        }
    }

    public virtual void RefreshImage()
    {
        // ShowCard writes the card's own numbers on the plate, so the present ones are put back
        // after it. If GetDef gives 5 and Damage(2) has left 3, the plate gets 5 and then 3 again.
        ShowCard();
        SetAtk(atk);
        SetDef(def);
    }

    public void SetAtk(int atk)
    {
        this.atk = atk;
        statusView?.SetAtk(atk);
    }

    public virtual void SetDef(int def)
    {
        this.def = def;
        statusView?.SetDef(def);
    }

    public virtual void Damage(int damage)
    {
        // Stops at zero: defence 3 with damage 5 gives 0. Going through SetDef lets an override
        // such as UnitBoss's pass the value on.
        SetDef(Math.Max(def - damage, 0));
        // A blow of zero still refreshes the number but causes no flinch, and neither does one on
        // an inactive unit.
        if (damage > 0 && obj.IsActive)
        {
            _flinch.Play("Hit");
        }
    }

    public void Buff(int atk, int def)
    {
        // The arguments are changes, not new values, and may be negative: attack 2 with a change
        // of -3 ends at 0.
        SetAtk(Math.Max(this.atk + atk, 0));
        this.def = Math.Max(this.def + def, 0);
        statusView?.SetDef(this.def);
    }

    public virtual void PlayVoice(int type) => _speaker.SayCardLine(card?.GetVoice(type));

    public virtual void Break(OnComplete callback) => Play("Break", _ =>
    {
        // Shields and plate stay through the whole animation and are gone by the time the caller
        // is told.
        RemoveAllEnchant(immediately: true);
        statusView?.SetVisible(false);
        callback();
    });

    public virtual void Jump(OnComplete? onComplete) => Play("Jump", _ => onComplete?.Invoke());

    /// <summary>Springs up where it has stood unseen.</summary>
    public void Reveal()
    {
        Play("Reveal");
        statusView?.Play("Reveal");
    }

    public void WinningJump() => Play("WinningJump");

    /// <summary>Says which way along z the unit lunges: 1 or -1. The figure keeps looking at the player.</summary>
    public void Face(int direction)
    {
        // The value is used directly as a scale, so anything other than 1 or -1 would also stretch
        // or flatten the figure.
        Need<ObjectWrapper>("Facing").SetScale(new Vector3(1, 1, direction));
        Need<ObjectWrapper>("Upright").SetScale(new Vector3(1, 1, direction));
    }

    public void Select() => effNavi.Select();

    public void Unselect() => effNavi.Unselect();

    public bool ToggleSelect() => effNavi.ToggleSelect();

    public bool IsSelect() => effNavi.IsSelect();

    public void SetSelectable(bool selectable) => effNavi.SetSelectable(selectable);

    public bool IsSelectable() => effNavi.IsSelectable();

    public void SetPlayable(bool playable) => effNavi.SetPlayable(playable);

    public bool IsPlayable() => effNavi.IsPlayable();

    public void ShowNavigation(bool show) => effNavi.ShowNavigation(show);

    /// <summary>
    /// Switches only the collider; picture and highlight stay as they are.
    /// </summary>
    public override void SetEnabled(bool enabled) => collider.Enabled = enabled;

    /// <summary>Drops everything that the last card left behind.</summary>
    internal void Clear()
    {
        // Card, attack and defence are left alone here, and SetCard overwrites them when the unit
        // is next used.
        StopMagicCircle();
        EndChant();
        RemoveAllEnchant(immediately: true);
        SetResting(false);
        effNavi.Clear();
    }

    protected static string PicturePath(string? name) => "card/unit/" + name;

    // After everything has moved, or the plate would trail a frame behind the camera.
    protected override void onLateUpdate()
    {
        if (GetVisible())
        {
            // The plate is placed in screen coordinates, so it has to be moved to the unit's
            // marker again each frame.
            statusView?.SetScreenPosition(mtpStatusInfo.GetScreenPosition());
        }
    }

    /// <summary>
    /// UnitRecycler puts the plate on a layer of its own, so hiding or destroying the unit reaches
    /// it only through these two handlers.
    /// </summary>
    protected override void onVisibilityChanged(bool visible) => statusView?.SetVisible(visible);

    protected override void onDestroy() => statusView?.Destroy();

    private void ShowCard()
    {
        // A card without a picture name hides figure and flash but still fills the plate.
        var hasPicture = Card.GetImgPath() is not null;
        image.SetVisible(hasPicture);
        flash.SetVisible(hasPicture);
        if (hasPicture)
        {
            SetImageSource(GetImgPath(), updateTargetIcon: true);
        }

        statusView?.SetCard(Card);
    }
}
