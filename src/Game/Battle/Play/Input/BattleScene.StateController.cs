using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    /// <summary>
    /// Turns gestures into commands of the engine during one phase of the battle. A field type is the zone of
    /// <see cref="Rules.BattleManager.TargetMask"/> in which the touched thing lies.
    /// </summary>
    public class StateController(BattleScene game)
    {
        protected BattleScene game { get; } = game;

        protected Rules.BattleManager manager => game.battleManager;

        public virtual void onStart() { }

        public virtual void onUpdate() { }

        public virtual void onEnd() { }

        public virtual void onOkClick(View? view) { }

        public virtual void onCancelClick(View? view) { }

        public virtual void onSummonClick(View? view) { }

        public virtual void onBuffClick(View? view) { }

        public virtual void onTurnEndClick(View? view) { }

        public virtual void onBackClick(View? view) { }

        public virtual void onPlayerClick(PlayerView view, int fieldType) { }

        public virtual void onHandItemClick(HandView handView, CardView view, int fieldType) { }

        public virtual void onHandItemDrag(HandView handView, CardView view, int fieldType) { }

        public virtual void onDropField(HandView handView, CardView view, int fieldType) { }

        public virtual void onFieldItemDown(UnitField fieldView, Unit unit, int fieldType) { }

        public virtual void onFieldItemClick(UnitField fieldView, Unit unit, int fieldType) { }

        public virtual void onFieldItemDrag(UnitField fieldView, Unit unit, int fieldType) { }

        public virtual void onDeckItemClick(CardView cardView, int deckIdx) { }

        /// <summary>The table has changed, and its highlights have to follow.</summary>
        public virtual void RefreshMarks() => game.RefreshPlayableMark();
    }
}
