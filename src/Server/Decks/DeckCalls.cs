/*
 * Lets a player list, change and delete decks and share them under codes. Set both creates and
 * edits: it finds or adds the deck, then applies only the arguments that were sent, with Arrange
 * turning a list of card ids into slots. RegisterCode stores the cards of a complete deck under a
 * new code, and ReferCode returns the cards of a code without making a deck.
 */
using Quorvel.Server.Accounts;
using Quorvel.Server.Api;

namespace Quorvel.Server.Decks;

public static class DeckCalls
{
    [Get(ApiPath.DeckGet)]
    public static object List(PlayerCall call) => call.Player.Decks.Select(deck => new
    {
        id = deck.Id,
        name = deck.Name,
        time_create = deck.Created,
        time_use = deck.Used,
        card_id = deck.Thumbnail,
        sleeve_id = deck.Sleeve,
        card = deck.Cards,
    });

    /// <summary>Changes what is sent of a deck. An id without a deck makes a new one.</summary>
    [Post(ApiPath.DeckSet)]
    public static void Set(PlayerCall call)
    {
        var (player, arguments) = (call.Player, call.Arguments);
        var id = arguments.Int("id");
        // The player's level sets the highest id: with 5 decks allowed, ids 1 to 5 pass.
        Refusal.If(id < 1 || id > call.Level().Decks, ApiError.Invalid);
        var deck = player.FindDeck(id);
        if (deck is null)
        {
            // A new deck needs both, because it starts with an empty name and no slots, which the
            // steps below replace.
            Refusal.If(!arguments.Has("name") || !arguments.Has("card"), ApiError.Invalid);
            deck = new Deck { Id = id, Name = "", Cards = [], Sleeve = Deck.DefaultSleeve };
            player.Decks.Add(deck);
        }

        if (arguments.Has("name"))
        {
            deck.Name = arguments.Text("name");
            NameRule.Check(deck.Name, call.Master);
        }

        if (arguments.Has("card"))
        {
            deck.Cards = Arrange(call, arguments.Ints("card"));
            // Only sending cards moves this time; a new name or sleeve leaves it alone.
            deck.Created = call.Now;
        }

        if (arguments.OptionalInt("card_id") is { } thumbnail)
        {
            Refusal.If(thumbnail != 0 && !player.Owns(thumbnail), ApiError.Invalid);
            deck.Thumbnail = thumbnail;
        }

        if (arguments.OptionalInt("sleeve_id") is { } sleeve)
        {
            Refusal.If(!Item.IsSleeve(sleeve) || !player.Items.ContainsKey(sleeve), ApiError.Invalid);
            deck.Sleeve = sleeve;
        }

        if (arguments.Has("touch") && arguments.Flag("touch"))
        {
            player.Use(deck, call.Now);
        }
    }

    [Post(ApiPath.DeckDelete)]
    public static void Delete(PlayerCall call)
    {
        var decks = call.Player.Decks;
        // The count is checked first, so a player's only deck is not removed; removing nothing
        // means that the id is unknown.
        Refusal.If(decks.Count == 1 || decks.RemoveAll(deck => deck.Id == call.Arguments.Int("id")) == 0, ApiError.Invalid);
    }

    [Post(ApiPath.DeckCodeRegister)]
    public static object RegisterCode(PlayerCall call)
    {
        var deck = call.Player.FindDeck(call.Arguments.Int("id"));
        Refusal.If(deck is null || !deck.IsComplete, ApiError.Invalid);
        // The code keeps its own copy of the cards as text, so later changes to the deck do not
        // reach it.
        return new { code = call.Records.DeckCodes.Add(deck.Cards, call.World.Random) };
    }

    [Get(ApiPath.DeckCodeRefer)]
    public static object ReferCode(PlayerCall call)
    {
        // A Japanese keyboard types wide letters.
        var code = string.Concat(call.Arguments.Text("code").Trim()
            .Select(static letter => letter is >= '０' and <= 'ｚ' ? (char)(letter - '０' + '0') : letter)).ToUpperInvariant();
        // Checked after the letters are made narrow and upper case, so "ａｂ２３ｃｄｅｆ" passes as
        // "AB23CDEF".
        Refusal.If(!DeckCodeTable.IsCode(code), ApiError.MalformedCode);
        return new { card = call.Records.DeckCodes.Find(code) ?? throw new Refusal(ApiError.DeckCodeUnknown) };
    }

    /// <summary>Puts each card into its own slot, whatever its place in the list.</summary>
    private static int[] Arrange(PlayerCall call, List<int> cards)
    {
        var slots = new int[DeckSlot.Count];
        foreach (var id in cards.Where(id => id != 0))
        {
            Refusal.If(!call.Player.Owns(id), ApiError.Invalid);
            ref var slot = ref slots[call.Master.Cards[id].Slot];
            // Two cards for one slot are refused, and so is the same id twice. Slots without a
            // card stay 0, so an incomplete deck can be saved.
            Refusal.If(slot != 0, ApiError.Invalid);
            slot = id;
        }

        return slots;
    }
}
