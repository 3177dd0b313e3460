/*
 * Counts a skill's targets and shows the total they add up to. Create builds the ball and SetMode
 * reads the amount per target from the skill; Start then resets the counters and plays the
 * entrance. Each AppearServedBall sends a small ball that flies in and, on landing, calls CountUp,
 * which raises the count, the figures and the ball's size. Flash ends the sequence and hides the
 * parts before it reports back.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Views;

/// <summary>The ball that swells with every target that a skill counts, and shows what the skill has grown to.</summary>
public sealed partial class EnergyBallEffect : View
{
    public const int TYPE_UNKNOWN = SpellData.TYPE_UNKNOWN;
    public const int TYPE_BUFF = SpellData.TYPE_BUFF;
    public const int TYPE_DEBUFF = SpellData.TYPE_DEBUFF;
    public const int TYPE_DAMAGE = SpellData.TYPE_DAMAGE;
    public const int TYPE_DRAW = SpellData.TYPE_DRAW;
    public const int TYPE_DIRECT_DAMAGE = SpellData.TYPE_DIRECT_DAMAGE;
    public const int TYPE_HEAL = SpellData.TYPE_HEAL;
    public const int TYPE_BREAK = SpellData.TYPE_BREAK;

    /// <summary>The ball has a state for each count up to this one, and grows no further.</summary>
    public const int LargestBall = 10;

    private const string Folder = "battle/ScreenBasedEffects/UI_SBE_";
    private const int ServeInterval = 500;
    private const int CountUpTime = 264;
    private const int FlashDelay = 500;
    private const int FlashTime = 1000;
    private const float FlightSeconds = 0.3f;

    /// <summary>
    /// Indexed by effectId minus one, so the part names exist for effect ids 1 to 5.
    /// </summary>
    private static readonly string[] Kinds = ["Recovery", "Buff", "DeBuff", "Damage", "DirectDamage"];

    private readonly View ball;
    private readonly View status;
    private readonly View flashEffect;
    /// <summary>
    /// Small balls are moved into this layer as they fly in, and Start spins it, so those that have
    /// landed turn with it.
    /// </summary>
    private readonly View ballLayer = new(new SceneObject(nameof(ballLayer), rect: true));
    private readonly ValueView atkValue;
    private readonly ValueView defValue;
    private readonly BaseValueView baseValueView;
    private readonly int effectId;
    /// <summary>
    /// The amounts for one target, without sign; the sign lives on in the mode of atkValue and
    /// defValue.
    /// </summary>
    private (int Atk, int Def) baseValue;
    private int count;
    /// <summary>
    /// Small balls that have finished rising, whereas count holds those that have landed. It only
    /// serves to space out their departures.
    /// </summary>
    private int ballCount;

    /// <summary>
    /// The id picks the prefab: 2 gives 2 * 1000 + 10000, written as 00012000_Main.
    /// </summary>
    private EnergyBallEffect(SkillData skill, int effectId) : base($"{Folder}{(effectId * 1000) + 10000:D8}_Main")
    {
        this.effectId = effectId;
        (ball, status) = (Need<View>("BALL"), Need<View>("Status"));
        atkValue = Need<ValueView>("Atk");
        defValue = Need<ValueView>("Hp");
        baseValueView = Need<BaseValueView>("Bonus");
        AddView(ballLayer);
        flashEffect = new(PartPath(600, "Flash"));
        flashEffect.SetVisible(false);
        AddView(flashEffect);
        SetEnabled(false);
        SetMode(skill);
    }

    /// <summary>The ball that the skill's counting step names; null when it names none.</summary>
    public static EnergyBallEffect? Create(SkillData skill) =>
        skill.GetSkillEffect(SpellData.FUNC_TARGET_COUNTER)?.eff is { } effectId ? new(skill, int.Parse(effectId)) : null;

    public void Start()
    {
        (count, ballCount) = (0, 0);
        baseValueView.SetMode(showIcon: false, atkValue.IsPlus(), showSign: false);
        // There is room for one base amount, so health is shown only when attack is zero.
        baseValueView.SetValue(baseValue.Atk != 0 ? baseValue.Atk : baseValue.Def);
        ShowCount();
        Play("On");
        Tweens.Spin(ballLayer, Vector3.UnitZ, 360, 0.3f).Loop(-1);
    }

    /// <summary>Lets a small ball rise at a target and fly in; balls that rise together leave one after another.</summary>
    public void AppearServedBall(Vector2 screenPos, Action onComplete)
    {
        var served = new View(PartPath(500, "ServedBall"));
        AddView(served);
        served.SetScreenPosition(screenPos);
        // The counter is read when the rise ends, not when the ball is requested: the first ball
        // waits 0, the second 500, the third 1000.
        served.Play("On", _ => Runnable.Delay(() => FlyIn(served, onComplete), ballCount++ * ServeInterval, this));
    }

    public void CountUp(Action onComplete)
    {
        count++;
        ShowCount();
        // The state stops at On_10 while the figures go on: the twelfth target still plays On_10
        // but multiplies the amounts by 12.
        Play($"On_{Math.Min(count, LargestBall):D2}");
        Runnable.Delay(onComplete, CountUpTime, this);
    }

    /// <summary>Ends the ball: it bursts, or fizzles out when nothing was counted.</summary>
    public void Flash(Action onComplete)
    {
        Runnable.Delay(Burst, FlashDelay, this);

        void Burst()
        {
            // Checked after the delay, so a target counted in the meantime still makes the ball
            // burst.
            if (count < 1)
            {
                Play("Off", _ => End());
                return;
            }

            flashEffect.SetVisible(true);
            flashEffect.Play("On");
            Runnable.Delay(End, FlashTime, this);
        }

        void End()
        {
            Stop();
            ball.SetVisible(false);
            status.SetVisible(false);
            flashEffect.SetVisible(false);
            onComplete();
        }
    }

    /// <summary>
    /// For id 2, number 500 and ServedBall this ends in 00002500_ServedBall_Buff.
    /// </summary>
    private string PartPath(int number, string part) => $"{Folder}{(effectId * 1000) + number:D8}_{part}_{Kinds[effectId - 1]}";

    private void SetMode(SkillData skill)
    {
        // Only the first type of the skill decides colours, icon and the source of the amounts.
        var type = skill.GetSpellType()[0];
        var isBuff = type is TYPE_BUFF or TYPE_DEBUFF;
        var (atk, def) = type switch
        {
            TYPE_BUFF or TYPE_DEBUFF => (Argument(SpellData.FUNC_BUFF, 0), Argument(SpellData.FUNC_BUFF, 1)),
            TYPE_DRAW => (Count(SpellData.FUNC_DRAW), 0),
            TYPE_BREAK => (Count(SpellData.FUNC_BREAK), 0),
            _ => (Argument(SpellData.FUNC_DAMAGE, 0), 0),
        };
        // A buff hides the part that it leaves at zero, while the other types keep this line even
        // at zero.
        atkValue.SetVisible(!isBuff || atk != 0);
        atkValue.SetMode(isBuff, isBuff ? atk > 0 : type is TYPE_HEAL or TYPE_DRAW, isBuff);
        defValue.SetVisible(def != 0);
        defValue.SetMode(isBuff, def > 0, isBuff);
        // SetMode above has already taken the sign. An attack of -300 is stored as 300, and two
        // targets show it as -600.
        baseValue = (Math.Abs(atk), Math.Abs(def));
        // With at most one value left there is nothing to share the space with, so it moves to the
        // middle.
        if (atk == 0 || def == 0)
        {
            atkValue.SetPosY(0);
            defValue.SetPosY(0);
        }

        // A skill without this step, or with fewer arguments, counts as 0.
        int Argument(int func, int index) => skill.GetSkillEffect(func)?.args.ElementAtOrDefault(index) ?? 0;

        int Count(int func) => skill.GetSkillEffect(func)?.count ?? 0;
    }

    private void FlyIn(View served, Action onComplete)
    {
        // Keeping the world position lets the ball start its flight where it rose instead of
        // jumping on the change of parent.
        served.SetParent(ballLayer, worldPositionStays: true);
        Tweens.Scale(served, new(0.5f, 0.5f, 0), FlightSeconds).Ease(Easing.InQuart);
        Tweens.MoveAnchored(served, Vector2.Zero, FlightSeconds).Ease(Easing.InQuart).Then(() =>
        {
            served.Play("Off", static view => view.SetVisible(false));
            // The count rises on landing, and onComplete follows only after the time that CountUp
            // allows for its animation.
            CountUp(onComplete);
        });
    }

    private void ShowCount()
    {
        baseValueView.SetCount(count);
        atkValue.SetValue(count * baseValue.Atk);
        defValue.SetValue(count * baseValue.Def);
    }
}
