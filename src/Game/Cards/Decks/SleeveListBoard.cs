/*
 * Lists the sleeves among the player's items in a grid of three columns and marks the one the deck
 * wears. Show opens the board first and fills the grid when the items have loaded; a tap sends the
 * sleeve's id to the server, and the reply closes the board.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>The player's sleeves. A tap puts one on a deck, and the board closes when the server has taken it.</summary>
internal sealed class SleeveListBoard() : CommonDialog("profile/ui/UI_Prof_00002500_SleeveSelect")
{
    public void Show(DeckData.Deck deck)
    {
        var listView = Need<SleeveListView>("Scroll View");
        // Set before the list is filled, because GetView compares each sleeve with it.
        listView.InUse = deck.sleeve;
        listView.SetOnItemClickListener((_, _, position) =>
            DeckData.SetDeckSleeve(deck.id, listView.GetItem(position).GetId(), WhileOpen(Close)));
        Show();
        UserItemData.Load(WhileOpen(() => listView.SetList(
            [.. UserItemData.All.Where(static item => item.itemData.IsSleeve())])));
    }

    private sealed class SleeveListView : GridListView<UserItemData>
    {
        public SleeveListView(SceneObject obj) : base(obj) => SetColumnNum(3);

        public int InUse { get; set; }

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            var (cell, sleeve) = (convertView as SleeveIcon ?? new(Inflate("deck/SleeveCell")), GetItem(position));
            cell.SetIcon(sleeve);
            // A reused cell may still carry the mark of another sleeve, so it is switched off as
            // well as on.
            cell.Need<View>("InUse").SetActive(sleeve.GetId() == InUse);
            return cell;
        }
    }
}
