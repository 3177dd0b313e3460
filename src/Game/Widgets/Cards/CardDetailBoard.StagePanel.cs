/*
 * Fills one evolution level's panel on the card board. Show compares the level with the card's own
 * and tells either the ability that the level brings or the stats that it raises. ShowCost puts
 * the price of the evolution in place of the ability and gives the player a button that flips
 * between the two sides.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

public partial class CardDetailBoard
{
    /// <summary>What a card can do at one evolution level. The level that it has stands out.</summary>
    private sealed class StagePanel(SceneObject obj) : View(obj)
    {
        private const float TurnSeconds = 0.2f;

        public void Show(Card card, int level)
        {
            var exists = level <= card.GetMaxEvoLevel();
            // For a card at level 1 of at most 2, level 0 is neither, 1 is its own and 2 lies
            // ahead. A level beyond the maximum never counts as ahead.
            var (isOwn, isAhead) = (level == card.evoLv, exists && level > card.evoLv);
            var ability = Need<View>("Ability");
            ability.SetActive(exists);
            Need<View>("None").SetActive(!exists);
            Need<View>("Chosen").SetActive(isOwn);
            Need<View>("Label_Before").SetActive(isAhead);
            var icon = Need<ImageView>("Icon");
            icon.SetActive(!isAhead);
            icon.SetColor(Palette.Of(icon, !isOwn));
            if (exists)
            {
                // Fresh cards at the two levels leave the shown card untouched. Level 0 has none
                // before it, so it is compared with itself.
                var (stage, before) = (new Card(card.GetId(), level), new Card(card.GetId(), Math.Max(level - 1, 0)));
                // An ability is new when its text differs from the level before; at level 0 having
                // one is enough.
                var isNew = HasAbility(stage) && (level == 0 || stage.GetDesc() != before.GetDesc());
                // An earlier level stays bright while its text still holds: at level 2 with the
                // text of level 1, both panels are at full strength.
                var isInForce = isOwn || (isNew && !isAhead && stage.GetDesc() == card.GetDesc());
                ability.SetAlpha(isInForce ? 1 : 0.5f);
                ShowGain(stage, before, isNew);
            }
        }

        public void ShowCost(CardData card, int level)
        {
            var (ability, cost, button) = (Need<View>("Ability"), Need<View>("Needed"), Need<ButtonView>("Btn_ChangeInfo"));
            cost.Write("Text_Gold", $"必要ゴールド：{Util.NumberString(card.GetEvolveNeedGold(level))}");
            var items = cost.Need<LinearLayout>("Content");
            // A null list counts as no items.
            foreach (var item in card.GetEvolveNeedItems(level) ?? [])
            {
                var icon = new ItemIcon(Inflate("deck/ui/DeckEdit_Common/NeededItem"));
                icon.SetIcon(item);
                items.AddView(icon);
            }

            ability.SetActive(false);
            cost.SetActive(true);
            button.SetVisible(true);
            // Which side is active is asked at each click, so one listener turns the panel both
            // ways.
            button.SetOnClickListener(_ => FlipSkillWindow(cost.IsActive() ? cost : ability, cost.IsActive() ? ability : cost));
        }

        private static void FlipSkillWindow(View leaving, View coming)
        {
            // A click during the first half still finds the same side active, so the turn already
            // running on it has to stop first.
            Tweens.Cancel(leaving);
            // The sides change places edge-on, at 90 degrees, where the swap can't be seen; both
            // halves together take 0.4 seconds.
            Tweens.Rotate(leaving, new Vector3(0, 90, 0), TurnSeconds).Ease(Easing.InOutBack).Then(() =>
            {
                leaving.SetActive(false);
                coming.SetActive(true);
                coming.SetRotationY(90);
                Tweens.Rotate(coming, Vector3.Zero, TurnSeconds).Ease(Easing.InOutBack);
            });
        }

        /// <summary>A level tells the skill or spell that it brings; one that brings none, how much stronger it makes the card.</summary>
        private void ShowGain(Card stage, Card before, bool isNew)
        {
            // A spell has no skill to name it, so the card's own name stands in.
            Write("Text_Skill", isNew ? stage.GetSkill()?.name ?? stage.GetName() : "");
            Write("Text_SkillNote", isNew ? stage.GetDesc().TrimEnd() : "");
            Need<View>("Stats").SetActive(!isNew);
            Write("Text_AtkValue", $"{before.GetAtk()}→{stage.GetAtk()}");
            Write("Text_HpValue", $"{before.GetDef()}→{stage.GetDef()}");
        }
    }
}
