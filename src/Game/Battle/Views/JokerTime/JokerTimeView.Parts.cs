/*
 * Supplies the moving pieces of the Joker bonus game, while the rest of JokerTimeView keeps the
 * counts. Deal lays a hand into the grid, TurnOver and Sweep move it as a whole, and it stays in
 * _cards until Clear takes it back for reuse. JokerGetAnimator takes over one card and returns
 * control through a callback. ChanceView is filled by SetChance and then brought up by Show.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

public sealed partial class JokerTimeView
{
    /// <summary>A notice of the player's luck and prize that goes away by itself.</summary>
    [Vocabulary]
    public sealed class ChanceView() : View("battle/ui/JokerTime/Chance")
    {
        public void SetChance(int chance, int jokerCount)
        {
            Write("TxtChanceCount", $"{chance}");
            Write("TxtWinCount", $"{jokerCount}");
        }

        public void Show()
        {
            SetVisible(true);
            // The 1000 ms count from the callback of "On", not from the call of Show.
            Play("On", _ => Runnable.Delay(() => SetVisible(false), 1000, this));
        }
    }

    /// <summary>The dealt cards, four to a row.</summary>
    private sealed class HandView : GridLayout
    {
        /// <summary>Within this time the last card has set out.</summary>
        public const int DealMilliseconds = 500;

        private const float OffScreen = 800;

        private readonly List<CardView> _cards = [];
        /// <summary>
        /// Cards that Clear took off the table wait here, and Deal uses them up before it creates
        /// new ones.
        /// </summary>
        private readonly Stack<CardView> destroy = [];

        public HandView(SceneObject obj) : base(obj)
        {
            SetColumnNum(4);
            SetGridMargin(10);
        }

        /// <summary>Whether cards are dealt face up.</summary>
        public bool show { get; set; } = true;

        public void SetSelectable(bool selectable) => _cards.ForEach(card => card.SetSelectable(selectable));

        /// <summary>The cards fly in from the right, one after another.</summary>
        public void Deal(List<Card> cards)
        {
            foreach (var card in cards)
            {
                var view = destroy.Count > 0 ? destroy.Pop() : new CardView();
                // A reused card still carries the state of its last round, so all of this is set
                // anew.
                view.SetVisible(true);
                view.SetSelectable(false);
                view.SetCard(card);
                view.SetRotation(0, show ? 0 : 180, 0);
                _cards.Add(view);
                AddView(view);
            }

            // The goals are read from where the cards stand now. Were they moved to OffScreen
            // first, each would get 800 as its goal and stay outside.
            SlideInTurn(static card => card.GetPosX());
            _cards.ForEach(static card => card.SetPosX(OffScreen));
            Sound.PlaySe(SeData.Get(SeData.ID.CARD_DRAW));
        }

        /// <summary>The cards fly off to the left.</summary>
        public void Sweep() => SlideInTurn(static _ => -OffScreen);

        /// <summary>
        /// Half a turn brings up the other side, so a hand dealt at 180 degrees ends face up.
        /// </summary>
        public void TurnOver() => _cards.ForEach(static card => Tweens.Spin(card, Vector3.UnitY, 180, MoveSeconds).Ease(Easing.OutQuart));

        public void Clear()
        {
            foreach (var card in _cards)
            {
                // A slide still under way would go on moving a card that the next Deal may have
                // reused.
                Tweens.Cancel(card);
                RemoveView(card);
                card.SetVisible(false);
                destroy.Push(card);
            }

            _cards.Clear();
        }

        private void SlideInTurn(Func<CardView, float> goalX)
        {
            foreach (var (index, card) in _cards.Index())
            {
                // The starts are spread evenly: four cards set out after 0, 0.125, 0.25 and 0.375
                // seconds. An empty hand never reaches the division.
                Tweens.MoveAnchored(card, new(goalX(card), card.GetPosY()), MoveSeconds)
                    .Delay(DealMilliseconds / 1000f * index / _cards.Count).Ease(Easing.OutQuart);
            }
        }
    }

    /// <summary>A number on a plate that jumps when it changes.</summary>
    private sealed class CountView(View plate, string textName, string suffix)
    {
        private readonly TextView _text = plate.Need<TextView>(textName);

        public void SetCount(int count, bool animate)
        {
            _text.SetText($"{count}{suffix}");
            if (animate)
            {
                plate.Play("On");
            }
        }
    }

    /// <summary>Turns the picked card over, large, and carries a Joker off to the prize.</summary>
    private sealed class JokerGetAnimator : View
    {
        private readonly View mtpCard;

        public JokerGetAnimator(SceneObject obj) : base(obj)
        {
            mtpCard = Need<View>("mtpCard");
            SetVisible(false);
        }

        public void PlayOpen(CardView card, Action callback) => Present(card, "On", callback);

        /// <summary>
        /// The view is hidden before the callback runs, whereas PlayOpen leaves it visible with the
        /// card in place.
        /// </summary>
        public void PlayGet(CardView card, Action callback) => Present(card, "Impact", () =>
        {
            SetVisible(false);
            callback();
        });

        private void Present(CardView card, string stateName, Action callback)
        {
            SetVisible(true);
            card.SetParent(mtpCard, false);
            card.SetPosition3D(Vector3.Zero);
            card.SetScale(2);
            Play(stateName, _ => callback());
        }
    }
}
