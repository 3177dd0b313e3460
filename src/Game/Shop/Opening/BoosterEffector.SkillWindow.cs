using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Shop;

public partial class SceneBoosterResult
{
    public partial class BoosterEffector
    {
        /// <summary>Tells what a new card gains by its first and its second evolution.</summary>
        public sealed class SkillWindow(string path = BASE_PATH + "UI_Bst_00002000_SkillWnd") : View(path)
        {
            private const float OutOfSight = 2560;

            private static readonly Colour colGray = new(0.4f, 0.4f, 0.4f, 1);

            public void Show(Card card)
            {
                SetVisible(true);
                // A tap on the window goes on like any other.
                SetEnabled(false);
                SetData(card);
                Play("On");
            }

            public void Hide()
            {
                SetVisible(false);
                Stop();
                SetPosY(OutOfSight);
            }

            public void SetData(Card card)
            {
                var (first, second) = (new Card(card.GetId(), 1), new Card(card.GetId(), 2));
                var isSpell = first.GetSpell() is not null;
                var saysSomething = ShowRow(1, first, isSpell, saysNone: first.IsHighNumber())
                    | ShowRow(2, second, second.GetSpell() is not null && card.cardData.status.Count > 1, saysNone: first.IsHighNumber() && !isSpell);
                // A plain number card has nothing to tell, and an empty sheet of paper would look like a text that never came.
                Need<View>("Panel").SetVisible(saysSomething);
            }

            /// <summary>
            /// A row shows the spell, else the skill, else how the figures grow, else at most that there is no skill.
            /// Returns whether it shows anything.
            /// </summary>
            private bool ShowRow(int n, Card card, bool isSpell, bool saysNone)
            {
                var stages = card.cardData.status;
                (string Name, string Text)? skill = card.GetSkill() is { } own ? (own.name, own.GetDesc())
                    : n < stages.Count ? ("", $"攻撃力 {stages[n - 1].atk}→{stages[n].atk}   体力 {stages[n - 1].def}→{stages[n].def}")
                    : null;
                Need<View>($"Magic{n:00}").SetVisible(isSpell);
                Need<View>($"Skill{n:00}").SetVisible(!isSpell && skill is not null);
                Need<View>($"Skill{n:00}_None").SetVisible(!isSpell && skill is null && saysNone);
                if (isSpell)
                {
                    // A spell works from the start: its first row needs no word about evolving.
                    SetTexts($"Magic{n:00}", card.GetName(), card.GetSpell()!.GetDesc(), n == 1 ? Colour.White : colGray);
                    Need<View>($"Magic{n:00}").Need<View>("Label_Before").SetVisible(n != 1);
                }
                else if (skill is var (name, text))
                {
                    SetTexts($"Skill{n:00}", name, text, colGray);
                }

                Need<View>(isSpell ? $"Magic{n:00}" : $"Skill{n:00}").Write("Stage", StageOf(card, n));
                return isSpell || skill is not null || saysNone;
            }

            /// <summary>Since when the card can do what its row tells; many can from the start, and some never evolve.</summary>
            private static string StageOf(Card card, int n)
            {
                var isOld = card.GetDesc() == new Card(card.GetId(), n - 1).GetDesc() && (card.IsSpell() || card.GetSkill() is not null);
                return (n, isOld) switch
                {
                    (1, true) => "最初から",
                    (1, false) => "覚醒１",
                    (_, true) => card.cardData.status.Count > n ? "覚醒後も" : "覚醒なし",
                    _ => "覚醒２",
                };
            }

            private void SetTexts(string row, string name, string text, Colour colour)
            {
                Set($"Text_{row}", name);
                Set($"Text_{row}Note", text);

                void Set(string part, string words)
                {
                    var view = Need<TextView>(part);
                    view.SetText(words);
                    view.SetTextColor(colour);
                }
            }
        }
    }
}
