using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Support;

/// <summary>Opens battles against the computer without a quest around them.</summary>
public static class Sparring
{
    private static readonly int[] Stages = [2000, 11000, 12000, 13000, 14000, 15000, 16000, 17000, 18000];

    /// <summary>Every monster and every opponent with a deck.</summary>
    public static List<int> Opponents() =>
    [
        .. Enumerable.Range(0, NpcData.Count()).Select(static i => NpcData.GetAt(i).id).Where(HasDeck),
        .. Enumerable.Range(0, MonsterData.Count()).Select(static i => MonsterData.GetAt(i).id),
    ];

    /// <summary>All cards that a deck can hold, at all their levels.</summary>
    public static List<Card> Catalogue()
    {
        List<Card> cards = [];
        ApiRequest.GetMasterData("card.json", rows => cards.AddRange(rows.Childs.Select(static row => new Card(row["id"].AsInt, row["elv"].AsInt))));
        return cards.FindAll(static card => Enumerable.Range(0, DeckSlot.Count).Any(slot => Fits(card, slot)));
    }

    /// <summary>Opens a battle with a deck drawn from the whole catalogue; the seed decides deck, shuffle and who begins.</summary>
    public static ScreenFighter Open(PlayerHost host, int opponent, int seed, Action<SceneBase.Intent>? adjust = null, Action<List<Card>>? stack = null)
    {
        var random = new Random(seed);
        var catalogue = Catalogue();
        host.Await(DeckData.Load);
        var deck = DeckData.GetDeckAt(0);
        deck.card = [.. Enumerable.Range(0, DeckSlot.Count).Select(slot => random.GetItems(catalogue.Where(card => Fits(card, slot)).ToArray(), 1)[0])];
        stack?.Invoke(deck.card);

        var npc = NpcData.Get(opponent);
        var stage = npc?.stageId ?? MonsterData.Get(opponent)!.GetStageId();
        var intent = new SceneBase.Intent().Set("monsterId", opponent).Set("deckId", deck.id).Set("btlSeed", seed).Set("btlType", 1 + (seed % 3))
            .Set("stageId", stage != 0 ? stage : Stages[seed % Stages.Length]).Set("isPlayFirst", seed % 2 == 1).Set("continueCount", 0)
            .Set("disableShuffle", stack is not null);
        adjust?.Invoke(intent);
        host.Open(npc is null ? "scene/MonsterBattle" : "scene/NpcBattle", intent);
        return new(host, seed);
    }

    /// <summary>Those that stand in for players online get their decks from the server.</summary>
    private static bool HasDeck(int npc) => File.Exists(Path.Combine(PackedContent.Folder, "master", "npc_deck", $"npc_deck{npc}.json"));

    private static bool Fits(Card card, int slot) => DeckSlot.CardOf(slot) == (card.GetNumber(), card.GetSuit());
}
