using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Cards;

/// <summary>Shows the deck behind a code card by card, with those greyed out that the player lacks.</summary>
internal sealed class DeckCodeDetailBoard() : CommonDialog("deck/ui/DeckEdit_Common/UI_DE_40018000_DeckDetails_ListPanel_DeckSelect")
{
    /// <summary>The callback runs when the player wants a copy.</summary>
    public void Show(DeckData.Deck deck, Action callback)
    {
        // Copies, because the collection keeps its NEW marks.
        List<UserCardData> lstCard = [.. deck.card.Where(static card => !card.IsFixed()).Select(static card => new UserCardData(card) { isNew = false })];
        var missing = lstCard.Count(IsMissing);
        SetMessage(missing == 0 ? "すべての札がそろっています。" : $"未所持の札が{missing}枚あります。その枠は空になります。");
        SetOnPositiveClickListener(callback);
        Show();

        var cardListView = Need<SynthesisCardListView>("Scroll View");
        cardListView.IsMasked = IsMissing;
        cardListView.StateOf = static _ => "未所持";
        cardListView.SetList(lstCard);
    }

    private static bool IsMissing(UserCardData card) => UserCardData.Get(card.GetId()) is null;
}
