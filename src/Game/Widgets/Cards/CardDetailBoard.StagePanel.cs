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
            var isOwn = level == card.evoLv;
            var ability = Need<View>("Ability");
            ability.SetActive(exists);
            ability.SetAlpha(isOwn ? 1 : 0.5f);
            Need<View>("None").SetActive(!exists);
            Need<View>("Chosen").SetActive(isOwn);
            Need<View>("Label_Before").SetActive(exists && card.evoLv < level);
            if (exists)
            {
                ShowAbility(new(card.GetId(), level), level == 0 ? null : new(card.GetId(), level - 1));
            }
        }

        public void ShowCost(CardData card, int level)
        {
            var (ability, cost, button) = (Need<View>("Ability"), Need<View>("Needed"), Need<ButtonView>("Btn_ChangeInfo"));
            cost.Need<TextView>("Text_Gold").SetText("必要ゴールド：" + card.GetEvolveNeedGold(level));
            var items = cost.Need<LinearLayout>("Content");
            foreach (var item in card.GetEvolveNeedItems(level) ?? [])
            {
                items.AddView(new ItemIcon(item));
            }

            ability.SetActive(false);
            cost.SetActive(true);
            button.SetVisible(true);
            button.SetOnClickListener(_ => FlipSkillWindow(cost.IsActive() ? cost : ability, cost.IsActive() ? ability : cost));
        }

        private static void FlipSkillWindow(View leaving, View coming)
        {
            Tweens.Cancel(leaving);
            Tweens.Rotate(leaving, new Vector3(0, 90, 0), TurnSeconds).Ease(Easing.InOutBack).Then(() =>
            {
                leaving.SetActive(false);
                coming.SetActive(true);
                coming.SetRotationY(90);
                Tweens.Rotate(coming, Vector3.Zero, TurnSeconds).Ease(Easing.InOutBack);
            });
        }

        private static string Change(int? before, int after) => before is null ? $"{after}" : $"{before}→{after}";

        private void ShowAbility(Card stage, Card? before)
        {
            Need<TextView>("Text_Skill").SetText(stage.IsSpell() ? stage.GetName() : stage.GetSkill()?.name ?? stage.GetDesc());
            Need<TextView>("Text_SkillNote").SetText(stage.IsSpell() || stage.GetSkill() is not null ? stage.GetDesc().TrimEnd() : "");
            Need<View>("Stats").SetActive(stage.IsCreature());
            Need<TextView>("Text_AtkValue").SetText(Change(before?.GetAtk(), stage.GetAtk()));
            Need<TextView>("Text_HpValue").SetText(Change(before?.GetDef(), stage.GetDef()));
        }
    }
}
