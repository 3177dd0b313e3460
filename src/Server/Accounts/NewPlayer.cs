/*
 * Builds the player document for a sign-up and fills it with its first belongings. Create refuses
 * a character without a starter deck, draws a free id, takes cards, looks and the first deck from
 * the starter list, and has Welcome grant the opening items, presents and mission progress through
 * a PlayerScope. Nothing here stores the player: the caller has to add it to the records and tie
 * it to the account.
 */
using Quorvel.Server.Api;
using Quorvel.Server.Cards;
using Quorvel.Server.Decks;
using Quorvel.Server.Friends;
using Quorvel.Server.Items;
using Quorvel.Server.Master;
using Quorvel.Server.Missions;

namespace Quorvel.Server.Accounts;

/// <summary>Somebody who has just chosen a character and a name.</summary>
public static class NewPlayer
{
    public const string DeckName = "デフォルト";

    public static Player Create(AccountCall call, int character, string name)
    {
        var master = call.Master;
        Refusal.If(!master.StarterDecks.TryGetValue(character, out var starter), ApiError.Invalid);

        var cards = starter.Select(id => master.Cards[id]).ToList();
        // Skins are read from place character - 1 and start over when the list is too short: with
        // two skins, character 3 gets the first. A starter deck needs a creature and a summon, or
        // First throws.
        var player = new Player
        {
            Id = DrawId(call),
            Name = name,
            Character = character,
            Skin = master.NewPlayer.Skins.Skip(character - 1).Concat(master.NewPlayer.Skins).FirstOrDefault(),
            LentCard = cards.First(card => card.At(0).Type == CardCodes.TYPE_CREATURE).Id,
            Wallpaper = cards.First(card => card.At(0).Type == CardCodes.TYPE_SUMMON).Id,
            Cards = [.. cards.Select(card => new OwnedCard { Id = card.Id, Count = 1, Chance = card.At(0).ChancePerCopy, Time = call.Now })],
            Decks = [FirstDeck([.. starter], call.Now)],
        };
        Welcome(player, master, call.Now);
        return player;
    }

    private static Deck FirstDeck(int[] cards, long now) =>
        new() { Id = 1, Name = DeckName, Cards = cards, Thumbnail = cards[0], Sleeve = Deck.DefaultSleeve, Created = now, Used = now };

    /// <summary>Hands out what everybody begins with, and counts the first day.</summary>
    private static void Welcome(Player player, MasterTables master, long now)
    {
        var scope = new PlayerScope(player, master, now);
        foreach (var item in master.NewPlayer.Items)
        {
            scope.Grant(item, new Source("ゲーム開始"));
        }

        foreach (var gift in master.NewPlayer.Presents)
        {
            scope.Send(gift.Message, gift.Items);
        }

        scope.GreetNewPlayer();
        // With today noted here and counted below, another sign-in on the same game day does not
        // count as a second login.
        player.LastSignIn = now;
        scope.Count(MissionEvent.FUNC_LOGIN);
        scope.Reach(MissionEvent.FUNC_LEVEL, scope.Level().Number);
    }

    /// <summary>Ids are drawn, so that after a reset nobody opens the local files of an earlier player.</summary>
    private static int DrawId(Call call)
    {
        // Draws nine-digit ids, the upper bound being exclusive, until no stored player has the
        // one drawn.
        int id;
        do
        {
            id = call.World.Random.Next(100_000_000, 1_000_000_000);
        }
        while (call.Records.Players.Find(id) is not null);
        return id;
    }
}
