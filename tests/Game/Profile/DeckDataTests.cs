/*
 * Checks deck editing, deck codes and the automatic best deck on a loaded player. Server calls run
 * through Await and are followed by a new Load where the stored state matters. Describe gives the
 * decks as text for that comparison, while the best deck is built from a small card table that the
 * test brings along.
 */
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Master;

namespace Quorvel.Game.Tests.Profile;

public sealed class DeckDataTests : IDisposable
{
    private readonly PlayerHost _host = new();

    public DeckDataTests() => _host.Load();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Edited_decks_come_back_from_the_server_as_they_were()
    {
        // The copy is a deck of its own, so the new name leaves deck 1 as it is.
        var copy = new DeckData.Deck(DeckData.GetDeck(1)!) { name = "写し" };
        _host.Await(done => DeckData.CopyDeck(DeckData.GetFreeDeckId(), copy, done));
        _host.Await(done => DeckData.SetDeckName(2, "名前", done));
        _host.Await(done => DeckData.UseDeck(1, done));
        // The thumbnail card is another one than the card removed next, so the reload should
        // change nothing but the emptied places.
        _host.Await(done => DeckData.SetDeckThumbnail(2, copy.GetCard(13, 1).GetId(), done));

        // A card that the player no longer has leaves its place empty.
        var gone = copy.GetCard(1, 2);
        _host.ChangePlayer(scope => scope.Player.Cards.RemoveAll(card => card.Id == gone.GetId()));
        var before = Describe();
        _host.Load();
        // Both decks held the card, and each must now have 0 in its place with the rest unchanged.
        Assert.Equal(before.Replace($",{gone.GetId()},", ",0,"), Describe());
        Assert.Equal((1, 2), (DeckData.GetDeck(2)!.GetCard(1, 2).GetNumber(), DeckData.GetDeck(2)!.GetCard(1, 2).GetSuit()));

        var edited = new DeckData.Deck(DeckData.GetDeck(2)!);
        Assert.False(DeckData.IsChange(edited));
        // Puts the first card into the second place too; the list belongs to the copy, so IsChange
        // has the untouched deck 2 to compare with.
        edited.card[1] = edited.card[0];
        Assert.True(DeckData.IsChange(edited));
        _host.Await(done => DeckData.DeleteDeck(2, done));
        // Deleting deck 2 leaves one deck and makes its id the free one again.
        Assert.Equal((1, 2), (DeckData.Count(), DeckData.GetFreeDeckId()));
    }

    [Fact]
    public void Decks_travel_by_code()
    {
        var code = "";
        // The code comes through the callback, so it is kept outside for the lookup below.
        _host.Await(done => DeckData.RegisterDeckCode(1, made =>
        {
            code = made;
            done();
        }));
        var lacking = DeckData.GetDeck(1)!.card[5].GetId();
        // Leaves the player without a copy of the card, to see how a deck is shown that they
        // cannot fully build.
        UserCardData.Remove(lacking, 1000);
        DeckData.Deck? found = null;
        _host.Await(done => DeckData.ReferDeckCode(code, deck =>
        {
            found = deck;
            done();
        }, null));
        Assert.Equal(DeckData.GetDeck(1)!.card.Select(static card => card.GetId()), found!.card.Select(static card => card.GetId()));
        // The missing card keeps its id and has a count of 0, instead of becoming an empty place.
        Assert.Equal((lacking, 0), (found.card[5].GetId(), found.card[5].count));

        var refused = false;
        // The found callback fails the test if it runs. The refusal is checked only after OK has
        // closed the message.
        DeckData.ReferDeckCode("AAAAAAAA", _ => Assert.Fail("There is no such code."), () => refused = true);
        _host.Advance(0.5f);
        _host.Click("OK");
        _host.Advance(0.5f);
        Assert.True(refused);
    }

    /// <summary>
    /// The three cards differ in rare, race and cup. Types 0 and 3 choose card 2 with rare 3, type
    /// 1 chooses card 3 with cup 4, and race 2 admits only card 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2)]
    [InlineData(1, 0, 3)]
    [InlineData(0, 2, 1)]
    [InlineData(3, 0, 2)]
    public void The_best_deck_takes_the_best_card_for_each_place(int type, int race, int expected)
    {
        using var files = new MasterFiles
        {
            ["card.json"] = $$"""
                [{"id": 1, "elv": 0, "number": 1, "suit": 1, "type": 1, "rare": 1, "race": 2, "atk": 5, "cup": 1, "cmax": 9, "aeff": "0", "ase": "0"},
                {"id": 2, "elv": 0, "number": 1, "suit": 1, "type": 1, "rare": 3, "race": 1, "atk": 5, "cup": 1, "cmax": 9, "aeff": "0", "ase": "0"},
                {"id": 3, "elv": 0, "number": 1, "suit": 1, "type": 1, "rare": 2, "race": 1, "atk": 5, "cup": 4, "cmax": 9, "aeff": "0", "ase": "0"}]
                """,
        };
        CardData.Load(null);
        // The constructor has already loaded the player's cards; they must go so that only the
        // three below can be chosen.
        UserCardData.Reset();
        for (var id = 1; id <= 3; id++)
        {
            UserCardData.Add(new Card(new Item(id, 1)));
        }

        var deck = DeckData.CreateBestDeckData(type, race);
        Assert.Equal((expected, 62, "サイコー編成1"), (deck.GetCard(1, 1).GetId(), deck.card.Count, deck.name));
        // Nothing fits the last place, so it holds an empty card with id 0 that still has number
        // 23. The deck keeps its full 62 places this way.
        Assert.Equal((0, 23), (deck.card[61].GetId(), deck.card[61].GetNumber()));
    }

    /// <summary>
    /// Commas surround each id separately, so two neighbours read ",7,,8," and either can be
    /// replaced without touching the other or the thumbnail, which stands between spaces.
    /// </summary>
    private static string Describe() => string.Join('\n', DeckData.GetDeckList().Select(static deck =>
        $"{deck.id} {deck.name} {deck.thumbnail} {deck.sleeve} ,{string.Join(",,", deck.card.Select(static card => card.GetId()))},"));
}
