/*
 * Shows a quest's monster through the machinery of Unit, but with a Boss in place of a card.
 * SetBoss feeds the name, life and rank to the header and sets position, scale and picture. Later
 * changes of defence reach the header through SetDef. The unit normally animates at a speed set by
 * its size, and jumps and skills switch to full speed until they end. An emotion icon supplied by
 * the caller is kept over its marker each frame.
 */
using System.Numerics;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>A quest's monster as one large unit. Its defence is its life, which the header shows.</summary>
public sealed class UnitBoss : Unit
{
    /// <summary>
    /// The largest size, unit scale included, that the target icon may reach.
    /// </summary>
    public const float MAX_NAVI_SCALE = 4;

    private const float BreakSpeed = 0.2f;

    private readonly BossHeader bossHeader;
    private readonly ObjectWrapper mtpStatusIcon;
    private QuestBattleManager.Boss boss;
    private View? emoIcon;
    private bool enablecCliff;

    /// <summary>
    /// The base gets no card, so it loads nothing. SetBoss fills the unit once the fields and the
    /// marker are in place.
    /// </summary>
    public UnitBoss(EffectRecycler effRecycler, BossHeader bossHeader, UnitStatusView? statusView, QuestBattleManager.Boss boss)
        : base(effRecycler, statusView, null)
    {
        (this.bossHeader, this.boss) = (bossHeader, boss);
        mtpStatusIcon = Need<ObjectWrapper>("MtpStatusIcon");
        Face(-1);
        SetBoss(boss);
    }

    /// <summary>
    /// Emotion 3 gives Stt_Icon_00003000_Char003: the number times 1000 in eight digits, then the
    /// number itself in three.
    /// </summary>
    public static string EmotionIconPath(int emotion) => $"battle/statusicon/Stt_Icon_{emotion * 1000:D8}_Char{emotion:D3}";

    public void SetBoss(QuestBattleManager.Boss boss)
    {
        this.boss = boss;
        bossHeader.SetName(boss.name);
        bossHeader.SetMaxLife(boss.life);
        bossHeader.SetKind(boss.rank);
        SetAtk(boss.GetAtk());
        // Maximum and present life both come from boss.life, so the header starts full.
        SetDef(boss.life);

        var scale = boss.GetScale();
        SetPosition(boss.GetPosition());
        SetScale(scale);
        SetDefaultAnimationSpeed();
        // The icon grows with the unit, so the division takes out what exceeds the limit. Scale 2
        // gives 2 / 2 = 1; scale 8 gives 4 / 8 = 0.5, which appears as 4. The scale must not be
        // zero.
        effNavi.SetTargetIconScale(Math.Min(scale, MAX_NAVI_SCALE) / scale);
        RefreshImage();
    }

    /// <summary>
    /// Life as the rules have it now, whereas GetDef gives the value last shown.
    /// </summary>
    public int GetLife() => boss.life;

    public bool IsStateChanged() => boss.IsStateChanged();

    /// <summary>
    /// The base versions of these getters ask the card and would throw here.
    /// </summary>
    public override int GetGid() => boss.gid;

    public override string GetName() => boss.name;

    public override string GetFullName() => GetName();

    public override string GetImgPath() => PicturePath(boss.GetImagePath());

    /// <summary>
    /// Leaves out ShowCard, which needs a card. Once EnablecCliff has run, a new picture no longer
    /// moves the collider and target icon that were placed there.
    /// </summary>
    public override void RefreshImage() => SetImageSource(GetImgPath(), updateTargetIcon: !enablecCliff);

    public override void SetDef(int def)
    {
        base.SetDef(def);
        bossHeader.SetLife(def);
    }

    /// <summary>The icon of the monster's present mood, for the caller to add to a layer; null when it shows none.</summary>
    public View? MakeEmotionIcon() => boss.GetEmotion() is var emotion and not 0 ? new(EmotionIconPath(emotion)) : null;

    public void SetEmotionIcon(View? view)
    {
        emoIcon = view;
        // Placed at once, so that the icon need not wait for the next onLateUpdate to be in
        // position.
        PlaceEmotionIcon();
    }

    /// <summary>Without a stand the monster looms up behind the table's edge.</summary>
    public void EnablecCliff()
    {
        EnableZTest(true);
        effNavi.SetTargetIconGlobalCenter(0, 3.5f, GetPosZ());
        (collider.Centre, collider.Size) = (Vector3.Zero, new(3.84f, 5.12f, 0.2f));
        enablecCliff = true;
    }

    /// <summary>The larger a monster is, the slower it breathes.</summary>
    public void SetDefaultAnimationSpeed() => SetAnimationSpeed(1 / boss.GetScale());

    public override void AddEnchant(BattleManager.Enchant enchant)
    {
        base.AddEnchant(enchant);
        // The effect is null for an enchant without a shield, and then there is no layer to set.
        GetEnchantEffect(enchant)?.SetLayer("Default", recursive: true);
    }

    public override void Jump(OnComplete? onComplete) => AtFullSpeed(base.Jump, onComplete);

    public override void SkillOn(OnComplete? onComplete) => AtFullSpeed(base.SkillOn, onComplete);

    public override void SkillOff(OnComplete? onComplete) => AtFullSpeed(base.SkillOff, onComplete);

    public override void Break(OnComplete callback)
    {
        // The icon lies on the canvas and would outlast the monster.
        emoIcon?.SetVisible(false);
        // At 0.2 the animation takes five times its usual length, and the callback waits for its
        // end.
        SetAnimationSpeed(BreakSpeed);
        Play("Break", _ => callback());
    }

    protected override void onLateUpdate()
    {
        base.onLateUpdate();
        PlaceEmotionIcon();
    }

    private void PlaceEmotionIcon() => emoIcon?.SetScreenPosition(mtpStatusIcon.GetScreenPosition());

    private void AtFullSpeed(Action<OnComplete?> motion, OnComplete? onComplete)
    {
        SetAnimationSpeed(1);
        motion(() =>
        {
            // The usual speed returns before the caller is told. If the callback starts another
            // motion, that one's full speed is then not overwritten.
            SetDefaultAnimationSpeed();
            onComplete?.Invoke();
        });
    }
}
