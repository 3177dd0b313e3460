/*
 * Shows the cards of a deck on sale together with a note, leaving out numbers 2 and 7 and marking
 * none as new.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

/// <summary>The cards of a deck that is for sale.</summary>
public sealed class PrebuiltDeckDetailBoard() : CommonDialog("deck/ui/DeckEdit_Common/UI_DE_40019000_DeckDetails_ListPanel_PrebuiltDeck")
{
    /// <summary>
    /// The query over the cards is lazy: it runs only at ToList, after the dialog has been shown.
    /// </summary>
    public void Show(DeckData.Deck deck, string annotation, Action? callback)
    {
        // Twos and sevens are the same in every deck.
        var cards = deck.card.Where(static card => card.GetNumber() is not (2 or 7)).Select(static card => new UserCardData(card) { isNew = false });
        Write("Text_Annotation", annotation);
        SetOnPositiveClickListener(callback);
        Show();
        Need<DeckCardListView>("Scroll View").SetList(cards.ToList());
    }

    public sealed class DeckCardListView(SceneObject obj) : SynthesisItemListView(obj)
    {
        /// <summary>
        /// Clears the disable mask whatever the card is.
        /// </summary>
        protected override void Decorate(SynthesisItem tile, UserCardData card) => tile.SetDisableMask(false);
    }
}
