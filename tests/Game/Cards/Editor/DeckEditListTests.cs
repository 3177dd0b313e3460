/*
 * Drives the deck editor through its own screen and checks what its lists hold: the slots of a
 * category, the order of a page, the swipe between pages and the candidates in the picker. Each
 * test opens its own host through Open in DeckEditTests, presses buttons by their label or view
 * name, and reads the grids Slots, Owned and Candidates with CardsOn. Expected values are literals
 * or are computed from the profile data, so the screen is not compared with itself except where
 * sorting is checked.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Support;

using static Quorvel.Game.Tests.Cards.DeckEditTests;
using static Quorvel.Game.Tests.Cards.DeckPlay;

namespace Quorvel.Game.Tests.Cards;

public sealed class DeckEditListTests
{
    [Fact]
    public void Categories_list_their_slots_whether_filled_or_empty()
    {
        using var host = Open();
        (string Tab, int[] Numbers, int Slots)[] categories =
            [("絵札", [1, 11, 12, 13], 16), ("数札", [3, 5, 6, 8, 10], 20), ("マジック", [4, 9], 8), ("召喚獣", [.. Enumerable.Range(14, 10).Reverse()], 10)];
        foreach (var (tab, numbers, slots) in categories)
        {
            host.Press(tab);
            // Distinct folds the slots that share a number, so a row of 16 slots comes down to 1,
            // 11, 12, 13. An empty slot that reported a number outside its category would stand
            // out as an extra entry.
            Assert.Equal(numbers, CardsOn(Slots).Select(static card => card.GetNumber()).Distinct());
            Assert.Equal(slots, CardsOn(Slots).Count);
        }

        host.Look("deck-edit-summons");
        Assert.Equal(UserCardData.GetCount(), CardsOn(Owned).Count);
        // The loop ends on the summons tab, so the filter works on its ten slots and leaves number
        // 14.
        host.Press("Btn_Filter", "Toggle_02");
        Assert.Equal(14, Assert.Single(CardsOn(Slots)).GetNumber());

        host.Press("デッキ情報");
        host.Look("deck-edit-summary", "HomeLayout", "Tab");
        host.Press(Key.Escape);
        host.Settle();
        Assert.True(host.CanTouch("保存"));
    }

    [Fact]
    public void The_joker_counts_as_a_spell_although_it_has_no_number()
    {
        using var host = Open();
        Assert.Equal(CardCategory.Magic, CardQuery.CategoryOf(new Card(CardCodes.JOKER, 0)));
    }

    [Fact]
    public void Each_page_keeps_its_own_order_over_a_restart()
    {
        using var host = Open();
        host.Press("Btn_Sort", "攻撃力順", "持っている札");
        host.Settle();
        // The press above sorted the first page and then turned to the second, whose label must
        // not have followed.
        Assert.Equal("入手順", host.Text("Text_Sort"));
        host.Press("Btn_Sort", "レアリティ順", "Btn_ChangeInfo");
        host.Look("deck-edit-growth");

        Reopen(host);
        // Only the values are compared, so cards of equal attack may stand in whatever order.
        Assert.Equal(CardsOn(Slots).Select(static card => card.GetAtk()).OrderDescending(), CardsOn(Slots).Select(static card => card.GetAtk()));
        Assert.Equal(CardsOn(Owned).Select(static card => card.GetRare()).OrderDescending(), CardsOn(Owned).Select(static card => card.GetRare()));
        Assert.Equal("1", UserApplicationData.GetOptions("DeckEdit", "0sort1Default"));
    }

    [Fact]
    public void A_swipe_over_the_cards_turns_to_the_other_page()
    {
        using var host = Open();
        // The slot page's position is taken before the swipe, as the place where either page must
        // come to rest.
        var (deckPlace, start) = (PlaceOf(Slots), ScreenObjects.CentreOf(host.Tile(Slots, InSlot(3))));
        host.Drag(start, start with { X = start.X / 4 }, 0.3f);
        host.Advance(1);
        Assert.Equal(("入手順", deckPlace), (host.Text("Text_Sort"), PlaceOf(Owned)));

        host.Press("デッキの札");
        host.Advance(1);
        Assert.Equal(("数字順", deckPlace), (host.Text("Text_Sort"), PlaceOf(Slots)));

        // Rounding to whole units keeps float remainders of the slide from failing the comparison.
        static int PlaceOf(string page) => (int)MathF.Round(ScreenObjects.CentreOf(ScreenObjects.Find(page)[0]).X);
    }

    [Theory]
    [InlineData(Gap, "種族で絞り込み")]
    [InlineData(12, "効果で絞り込み")]
    [InlineData(52, null)]
    public void The_picker_offers_the_other_cards_of_a_slot_with_the_filter_that_suits_them(int slot, string? filter)
    {
        using var host = Open();
        host.TapTile(Slots, InSlot(slot));
        host.Look($"deck-pick-{slot}");

        // For Gap the known deck holds 0, which is no card's id, so nothing is taken out there; a
        // filled slot loses its present card.
        var others = UserCardData.All.Where(card => InSlot(slot)(card) && card.GetId() != Known(2)[slot]);
        // As sets, the two sides may differ in order.
        Assert.Equal(others.ToHashSet(), [.. CardsOn(Candidates)]);
        Assert.Equal(filter is not null, host.Shows("Btn_Filter"));
        if (filter is not null)
        {
            host.Press("Btn_Filter");
            Assert.True(host.Sees(filter));
        }
    }

    [Fact]
    public void A_slot_without_other_cards_says_so_and_returns()
    {
        using var host = Open(career: Career.New);
        host.Look("deck-edit-new-player");
        host.TapTile(Slots, InSlot(0));
        host.Look("deck-pick-none");
        host.Press("OK");
        host.WaitForScreen("DeckEdit");
    }
}
