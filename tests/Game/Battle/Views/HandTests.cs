/*
 * Drives the flat controls of a battle and checks where they come to rest: the hand's fan of
 * cards, the sliding buttons with their hatch, the list of poker hands and the opening panel. A
 * test takes a view from the inherited Hud by name, changes it, lets time pass with Host.Advance
 * and then reads positions, texts or the indices its listener collected. Many changes come before
 * the last motion has ended, so the short advances and the order of calls are part of what is
 * tested.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Views;

public sealed class HandTests : HudTest
{
    [Fact]
    public void Cards_that_come_and_go_in_mid_glide_end_as_an_even_fan_in_their_order()
    {
        var hand = Hud.Need<HandView>("HandView1");
        var tapped = new List<int>();
        hand.SetOnItemClickListener((_, _, index) => tapped.Add(index));
        var cards = Cards(9);
        foreach (var (index, card) in cards.Index())
        {
            hand.AddView(card);
            Host.Advance(0.07f);
            if (index is 3 or 6)
            {
                // Index 3 takes out cards[1] and index 6 takes out cards[4]. The second call names
                // a card that has already left and must change nothing, so seven of the nine
                // remain.
                hand.RemoveView(cards[index - 2]);
                hand.RemoveView(cards[index - 2]);
            }
        }

        Host.Advance(0.4f);
        Assert.Equal(cards.Except([cards[1], cards[4]]), hand.Cards);
        var holders = hand.Cards.Select(static card => card.GetParent()!).ToList();
        // Sorting by x must not alter the sequence, which proves that the holders stand from left
        // to right in the order of the hand.
        Assert.Equal(holders, holders.OrderBy(static holder => holder.GetPosX()));
        // With seven cards holder 3 is the middle one, so it sits at x 0, and holders 0 and 6
        // mirror each other in place and tilt.
        Assert.Equal(0, holders[3].GetPosX(), 0.1f);
        Assert.Equal(-holders[0].GetPosX(), holders[6].GetPosX(), 0.1f);
        Assert.Equal(-holders[0].GetRotationZ(), holders[6].GetRotationZ(), 0.1f);
        Assert.True(holders[0].GetPosY() < holders[3].GetPosY());

        // Seven cards overlap, and each can still be told by its index and touched there.
        foreach (var card in hand.Cards)
        {
            // The click goes to the card's Mark and not to its centre, which a neighbour in the
            // fan may overlap.
            var index = CentreOf(card.Need<View>("Mark"));
            Assert.InRange(index.X, 0, ScreenObjects.Area.Width);
            Host.Click(index);
        }

        Assert.Equal([0, 1, 2, 3, 4, 5, 6], tapped);
    }

    [Fact]
    public void Only_open_cards_can_be_dragged()
    {
        var hand = Hud.Need<HandView>("HandView1");
        var drags = 0;
        hand.SetOnItemDragListener((_, _, ev) => drags += ev.GetAction() == _DragEvent.ACTION_DRAG_START ? 1 : 0);
        var card = Cards(1)[0];
        hand.SetShow(false);
        hand.AddView(card);
        // The card was added to a closed hand. Only the middle pass opens it, so three equal drags
        // may start just one.
        foreach (var show in (bool[])[false, true, false])
        {
            hand.SetShow(show);
            Host.Advance(0.1f);
            Assert.Equal(show, card.IsShow());
            Host.Drag(CentreOf(card), CentreOf(Hud), 0.2f);
        }

        Assert.Equal(1, drags);
    }

    [Fact]
    public void A_table_button_ends_where_its_last_slide_sends_it()
    {
        var button = Hud.Need<TableButton>("BtnCancel");
        foreach (var side in (int[])[TableButton.LAYOUT_LEFT, TableButton.LAYOUT_RIGHT])
        {
            button.SlideOut();
            // The side changes while the button is sent out, and the next slide in is cut short
            // after 0.1 s. Only the last call may decide where the button ends.
            button.SetLayoutType(side);
            button.SlideIn();
            Host.Advance(0.1f);
            button.SlideOut();
            Host.Advance(0.5f);
            Assert.False(Host.CanTouch("キャンセル"));
            button.SlideIn();
            Host.Advance(0.5f);
            Assert.True(Host.CanTouch("キャンセル"));
            Assert.Equal(side == TableButton.LAYOUT_LEFT, button.GetScreenPosition().X < ScreenObjects.Area.Width / 2);
        }
    }

    [Fact]
    public void The_hatch_is_open_exactly_while_a_button_is_out_however_fast_they_change()
    {
        var hatch = Hud.Need<SummonButton.HatchView>("Hatch");
        SummonButton[] buttons = [Hud.Need<SummonButton>("BtnSummon"), Hud.Need<SummonButton>("BtnBuff")];
        foreach (var button in buttons)
        {
            button.SetHatch(hatch);
            button.SlideOut();
        }

        // The fixed seed repeats the same sequence in each run, so a failure can be reproduced.
        var random = new Random(1);
        for (var round = 0; round < 60; round++)
        {
            for (var i = 0; i < 5; i++)
            {
                var button = buttons[random.Next(2)];
                (button.IsIn() ? (Action)button.SlideOut : button.SlideIn)();
                // Waits 0 to 0.1 s. A wait of 0 puts two changes directly after each other.
                Host.Advance(random.Next(4) / 30f);
            }

            Host.Advance(0.5f);
            // A button counts for the hatch while IsIn is true, which is also when its Ctrl rests
            // at -1880 instead of -2080.
            Assert.Equal(buttons.Count(static button => button.IsIn()), hatch.openCnt);
            Assert.All(buttons, static button => Assert.Equal(button.IsIn() ? -1880 : -2080, button.Need<View>("Ctrl").GetPosY(), 1f));
        }
    }

    [Fact]
    public void Poker_hands_are_listed_from_the_bottom_up()
    {
        var list = Hud.Need<PokerHandListView>("PokerHandListView");
        list.SetPokerHand(1023);
        // Replaces the ten rows of 1023 before any time passes. The added 1024 lies above those
        // ten bits and must yield no row.
        list.SetPokerHand(Poker.ONE_PAIR + Poker.THREE_CARD + Poker.FULL_HOUSE + 1024);
        Host.Advance(0.4f);
        var rows = Enumerable.Range(0, list.GetChildCount()).Select(list.GetChildAt).OrderBy(static row => row.GetPosY()).ToList();
        Assert.Equal(["１ペア", "３カード", "フルハウス"], rows.Select(static row => row.Need<TextView>("Text").GetText()));
        Assert.All(rows, static row => Assert.Equal(0, row.GetPosX(), 0.1f));

        // With little room a long list stays readable, in two columns.
        list.SetPokerHand(1023);
        list.SetRoom(4);
        Host.Advance(0.4f);
        Assert.Equal(0.78f, list.GetScale().Y);
        // Rounding x groups the rows by column in spite of small differences, and ten rows must
        // split into five and five.
        Assert.Equal([5, 5], Enumerable.Range(0, 10).Select(list.GetChildAt).CountBy(static row => MathF.Round(row.GetPosX())).Select(static column => column.Value));
    }

    [Fact]
    public void The_opening_takes_two_cards_and_fills_the_left_slot_first()
    {
        var panel = Hud.Need<PreTurnView>("PreTurnView");
        var cards = Cards(3);
        var tapped = new List<int>();
        panel.SetOnItemClickListener((_, _, slot) => tapped.Add(slot));
        panel.Open();
        cards.ForEach(panel.AddCard);
        // Two cards fill both slots, so the third is not taken and no empty position is left.
        Assert.Equal(default, panel.GetEmptyPosition());
        panel.RemoveCard(cards[0]);
        panel.AddCard(cards[2]);
        Assert.Equal([cards[2], cards[1]], panel.GetCards());
        panel.SetTimeLimit(1001);
        Host.Advance(0.4f);
        Host.Click(CentreOf(cards[1]));
        Assert.Equal([1], tapped);
        // The limit is in milliseconds and rounds up: 1001 reads as 2.
        Assert.Equal("2", Host.Text("Text_Time"));
    }
}
