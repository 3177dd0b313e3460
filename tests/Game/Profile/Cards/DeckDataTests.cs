/*
 * Checks that what the client does to its decks agrees with the server and survives a reload. The
 * constructor loads the player, so each test starts with deck 1 in place. Changes go through
 * Await, and Load then fetches the decks again; Describe turns them into text to compare before
 * and after.
 */
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Profile;

public sealed class DeckDataTests : IDisposable
{
    private readonly PlayerHost _host = new();

    public DeckDataTests() => _host.Load();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Edited_decks_come_back_from_the_server_as_they_were()
    {
        var copy = new DeckData.Deck(DeckData.GetDeck(1)!) { name = "写し" };
        // Only deck 1 exists, so the free id is 2, and the calls below use that number for the
        // copy.
        _host.Await(done => DeckData.CopyDeck(DeckData.GetFreeDeckId(), copy, done));
        _host.Await(done => DeckData.SetDeckName(2, "名前", done));
        _host.Await(done => DeckData.UseDeck(1, done));
        _host.Await(done => DeckData.SetDeckThumbnail(2, copy.GetCard(13, 1).GetId(), done));

        // A card that the player no longer has leaves its place empty.
        var gone = copy.GetCard(1, 2);
        // Removes the card on the server only; the client does not know until the next Load.
        _host.ChangePlayer(scope => scope.Player.Cards.RemoveAll(card => card.Id == gone.GetId()));
        var before = Describe();
        _host.Load();
        Assert.Equal(before.Replace($",{gone.GetId()},", ",0,"), Describe());
        // An emptied place still knows its number and suit, since these follow from its position.
        Assert.Equal((1, 2), (DeckData.GetDeck(2)!.GetCard(1, 2).GetNumber(), DeckData.GetDeck(2)!.GetCard(1, 2).GetSuit()));

        var edited = new DeckData.Deck(DeckData.GetDeck(2)!);
        Assert.False(DeckData.IsChange(edited));
        edited.card[1] = edited.card[0];
        Assert.True(DeckData.IsChange(edited));
        _host.Await(done => DeckData.DeleteDeck(2, done));
        Assert.Equal((1, 2), (DeckData.Count(), DeckData.GetFreeDeckId()));
    }

    [Fact]
    public void A_deck_can_be_copied_after_its_thumbnail_card_is_gone()
    {
        // The thumbnail is the card of the first place. Once it is gone the copy cannot use it and
        // takes the card of the second place.
        var gone = DeckData.GetDeck(1)!.card[0].GetId();
        _host.Await(done => DeckData.SetDeckThumbnail(1, gone, done));
        _host.ChangePlayer(scope => scope.Player.Cards.RemoveAll(card => card.Id == gone));
        _host.Load();
        _host.Await(done => DeckData.CreateDeck(2, 1, done));
        Assert.Equal(DeckData.GetDeck(2)!.card[1].GetId(), DeckData.GetDeck(2)!.thumbnail);
    }

    [Fact]
    public void Decks_travel_by_code()
    {
        var code = "";
        _host.Await(done => DeckData.RegisterDeckCode(1, made =>
        {
            code = made;
            done();
        }));
        var lacking = DeckData.GetDeck(1)!.card[5].GetId();
        // Takes away more copies than the player has, which leaves none. The deck behind the code
        // must still name the card, with a count of 0.
        UserCardData.Remove(lacking, 1000);
        DeckData.Deck? found = null;
        _host.Await(done => DeckData.ReferDeckCode(code, deck =>
        {
            found = deck;
            done();
        }, null));
        Assert.Equal(DeckData.GetDeck(1)!.card.Select(static card => card.GetId()), found!.card.Select(static card => card.GetId()));
        Assert.Equal((lacking, 0), (found.card[5].GetId(), found.card[5].count));

        var refused = false;
        // An unknown code must not reach the first callback; the second one has run once the
        // message is closed.
        DeckData.ReferDeckCode("AAAAAAAA", _ => Assert.Fail("There is no such code."), () => refused = true);
        _host.Advance(0.5f);
        _host.Click("OK");
        _host.Advance(0.5f);
        Assert.True(refused);
    }

    /// <summary>
    /// Each id has a comma on both sides, as in ",5,,6,", so replacing ",5," neither touches 15 nor
    /// eats the comma of its neighbour.
    /// </summary>
    private static string Describe() => string.Join('\n', DeckData.GetDeckList().Select(static deck =>
        $"{deck.id} {deck.name} {deck.thumbnail} {deck.sleeve} ,{string.Join(",,", deck.card.Select(static card => card.GetId()))},"));
}
