using System.Numerics;
using Quorvel.Engine.World;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    // Texts and stamps show at once and hold nothing up.
    public partial class BattleEffector
    {
        private const float StampOffset = 300;

        /// <summary>On the table, before a monster's dais.</summary>
        private static readonly Vector3 BelowBoss = new(0, 0, 13.5f);

        private readonly InfoView infoView;
        private readonly InfoView infoViewRight;
        private readonly GivingWay _explanation;
        private readonly View stampLayer;
        private readonly View?[] _stamps = new View?[BattleManager.PLAYER_NUM];

        /// <summary>Shows the text of a card that the player has touched, unless it is on show; null takes it away.</summary>
        public void DisplayCardInfo(Card? card, bool isSelf)
        {
            var news = card == sklCard ? null : card;
            DisplayInfo(news?.GetName(), news?.GetDesc(), isSelf);
        }

        public void DisplayCounterInfo(QuestBattleManager.ActionCounter? counter) => DisplayInfo(counter?.GetName(), FillIn(counter?.GetDesc() ?? ""), false);

        /// <summary>Each side has one stamp over the table: a new one takes the place of the last, however fast they come.</summary>
        public void Stamp(bool isSelf, int stampId)
        {
            // The id may come from another player's machine.
            if (!IsEnabled() || StampData.Get(stampId).imgPath is not { } image)
            {
                return;
            }

            ref var stamp = ref _stamps[isSelf ? Own : Other];
            stamp?.Destroy();
            stamp = new View("stamps/" + image);
            stampLayer.AddView(stamp);
            stamp.SetPosY(isSelf ? -StampOffset : StampOffset);
            stamp.Play(isSelf ? "on_1P" : "on_2P", static played => played.Destroy());
        }

        /// <summary>
        /// The log hangs above the other side's rows, the second of which reaches up to its first banner. Where a monster
        /// stands there it hangs below that, or over it while its units guard it: then nobody aims at it.
        /// </summary>
        private void PlaceLog()
        {
            if (logView.GetChildCount() > 0)
            {
                var opponents = scene.fieldView[Other].GetChildCount();
                var isBelowBoss = unitBoss is not null && opponents == 0;
                logView.HangOn(
                    isBelowBoss ? ((WorldCamera)camera.GetMain()).ToScreenPoint(BelowBoss).AsVector2() : null,
                    unitBoss is null && opponents <= UnitField.FIRST_ROW ? 2 : 1);
            }
        }

        private void DisplayInfo(string? name, string? desc, bool isSelf)
        {
            if (name is null)
            {
                infoView.Close(null);
            }
            else if (IsEnabled())
            {
                infoView.SetText(name, desc ?? "");
                infoView.SetColor(isSelf ? InfoView.COLOR_BLUE : InfoView.COLOR_RED);
                infoView.Open();
            }
        }

        /// <summary>The text of a monster's action with the monster's own values.</summary>
        private string FillIn(string text) => scene.GetSelfPlayer().enemy is QuestBattleManager.Boss boss ? boss.FillIn(text) : text;

        /// <summary>Shows the text of the card for which a choice is made.</summary>
        private void Explain(Card card) => Explain(card.GetName(), card.GetDesc());

        private void Explain(string title, string text)
        {
            infoViewRight.SetText(title, text);
            infoViewRight.Open();
        }
    }
}
