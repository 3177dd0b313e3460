/*
 * Turns taps and drags during the own turn into moves of the engine: putting a card, summoning,
 * buffing, attacking. The selected unit and the buff on offer are kept on the scene, not here.
 * Touching a unit withdraws the old offer and may make a new one, which onBuffClick then carries
 * out.
 */
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Master.TargetCodes;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    /// <summary>The own turn.</summary>
    public class StateTurnPlay(BattleScene game) : StateOwnMove(game)
    {
        public override void onStart()
        {
            game.OfferBuff(null, 0);
            game.RefreshAfterEffects();
        }

        /// <summary>
        /// Dragging a hand card drops the selected unit and the buff offer, as a tap on the
        /// background does.
        /// </summary>
        public override void onHandItemDrag(HandView handView, CardView view, int fieldType) => onBackClick(null);

        public override void onDropField(HandView handView, CardView view, int fieldType)
        {
            // Cards from anywhere but the own hand are ignored.
            if (fieldType == SELF_HAND)
            {
                manager.Put(view.GetGid(), false);
                game.RestMarksDuringEffects();
            }
        }

        public override void onSummonClick(View? view) => manager.Summon();

        public override void onFieldItemDown(UnitField fieldView, Unit unit, int fieldType)
        {
            // During effects the unit may be gone in the engine already.
            var pokerHands = fieldType == SELF_FIELD && !game.disableInput && !manager.IsEnd() ? manager.CanPokerBuff(unit.GetGid()) : 0;
            // Comes before the new offer, so that a unit without one does not leave the last
            // unit's buff standing.
            game.OfferBuff(null, 0);
            if (game.selUnit != unit)
            {
                game.SelectUnit(unit, fieldType == SELF_FIELD);
            }

            if (pokerHands != 0)
            {
                game.OfferBuff(unit, pokerHands);
            }
            else
            {
                game.RefreshAfterEffects();
            }
        }

        public override void onBuffClick(View? view)
        {
            // Without an offer there is no unit, and the click does nothing.
            if (game.buffCard is { } unit)
            {
                manager.PokerBuff(unit.GetGid());
            }
        }

        public override void onBackClick(View? view)
        {
            game.SelectUnit(null, true);
            game.OfferBuff(null, 0);
            game.RefreshSummonButton();
        }

        public override void onFieldItemDrag(UnitField fieldView, Unit unit, int fieldType)
        {
            // Only own units attack. The call names the attacker alone, not its target.
            if (fieldType == SELF_FIELD)
            {
                manager.Attack(unit.GetGid());
            }
        }

        public override void onTurnEndClick(View? view) => EndMove<TurnEndConfirmDialog>(game.btnTurnEnd);
    }
}
