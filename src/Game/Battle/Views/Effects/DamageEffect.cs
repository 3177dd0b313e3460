/*
 * Shows one amount through one of two groups, up or down, each with an attack line and a health
 * line. Both public Play overloads pick the group by sign, fill its lines and start the matching
 * animation state. A single instance serves damage and buffs in turn, so each call sets the scale,
 * the groups and the lines anew.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>The number that rises over whoever is hit, healed, strengthened or weakened.</summary>
public sealed class DamageEffect : View
{
    private const float BuffScale = 0.7f;

    private readonly ValueGroupView upValue;
    private readonly ValueGroupView downValue;

    public DamageEffect() : base("battle/UI_BT_00001000_AppliedValue")
    {
        upValue = Need<ValueGroupView>("ValueUp");
        downValue = Need<ValueGroupView>("ValueDown");
        SetEnabled(false);
    }

    /// <summary>Negative damage heals.</summary>
    public void Play(int damage, OnAnimationComplete? callback)
    {
        SetScale(1);
        // The sign only picks group and state, and the number is shown without it: -300 gives 300
        // in the up group, while 0 counts as damage.
        ShowGroup(isUp: damage < 0).SetDamage(Math.Abs(damage));
        Play(damage < 0 ? "ValueUp" : "ValueDamage", callback);
    }

    public void Play(int atk, int def, OnAnimationComplete? callback)
    {
        // The sum decides the direction for both values: +500 and -200 make 300, so both rise in
        // the up group, each with its own sign.
        var isUp = atk + def >= 0;
        SetScale(BuffScale);
        ShowGroup(isUp).SetBuff(atk, def);
        Play(isUp ? "ValueUp" : "ValueDown", callback);
    }

    private ValueGroupView ShowGroup(bool isUp)
    {
        upValue.SetVisible(isUp);
        downValue.SetVisible(!isUp);
        return isUp ? upValue : downValue;
    }

    private sealed class ValueGroupView : View
    {
        private const float LineHeight = 120;

        private readonly ValueView valAtk;
        private readonly ValueView valDef;

        public ValueGroupView(SceneObject obj) : base(obj) => (valAtk, valDef) = (Need<ValueView>("Atk"), Need<ValueView>("Hp"));

        public void SetDamage(int damage)
        {
            // Plain damage borrows the health line, which then stands alone in the middle.
            ShowLines(hasAtk: false, hasDef: true);
            valDef.SetValue(damage, showIcon: false, showSign: false);
        }

        public void SetBuff(int atk, int def)
        {
            ShowLines(atk != 0, def != 0);
            valAtk.SetValue(atk, showIcon: true, showSign: true);
            valDef.SetValue(def, showIcon: true, showSign: true);
        }

        /// <summary>One value stands in the middle, two share it.</summary>
        private void ShowLines(bool hasAtk, bool hasDef)
        {
            // Two lines stand at 60 and -60, half a line height either way; a single one stands at
            // 0.
            var shift = hasAtk && hasDef ? LineHeight / 2 : 0;
            valAtk.SetVisible(hasAtk);
            valAtk.SetPosY(shift);
            valDef.SetVisible(hasDef);
            valDef.SetPosY(-shift);
        }
    }

    private sealed class ValueView : View
    {
        private readonly View imgIcon;
        private readonly TextView txtValue;
        private readonly TextView txtValueAdd;

        public ValueView(SceneObject obj) : base(obj)
        {
            imgIcon = Need<View>("Img_Icon");
            txtValue = Need<TextView>("Text_Value");
            txtValueAdd = Need<TextView>("Text_Value_Add");
        }

        public void SetValue(int value, bool showIcon, bool showSign)
        {
            // A negative number brings its own minus, so only the plus has to be added; zero gets
            // no sign.
            var text = showSign && value > 0 ? $"+{value}" : $"{value}";
            imgIcon.SetVisible(showIcon);
            txtValue.SetText(text);
            txtValueAdd.SetText(text);
        }
    }
}
