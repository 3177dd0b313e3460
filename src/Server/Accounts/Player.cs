using System.Text.Json.Serialization;
using Quorvel.Server.Battles;
using Quorvel.Server.Cards;
using Quorvel.Server.Decks;
using Quorvel.Server.Friends;
using Quorvel.Server.Home;
using Quorvel.Server.Items;
using Quorvel.Server.Missions;
using Quorvel.Server.Quests;
using Quorvel.Server.Shop;

namespace Quorvel.Server.Accounts;

/// <summary>Everything that is kept of one player, stored as one document.</summary>
public sealed class Player
{
    private const int SecondsBetweenSigns = 300;

    public required int Id { get; init; }

    public required string Name { get; set; }

    public required int Character { get; init; }

    public int Experience { get; set; }

    public int Gold { get; set; }

    public int PaidCrystals { get; set; }

    public int FreeCrystals { get; set; }

    public Stamina Stamina { get; init; } = new();

    /// <summary>The skin that is worn.</summary>
    public int Skin { get; set; }

    /// <summary>The first and the last part of the title, 0 for none.</summary>
    public int[] Titles { get; set; } = [0, 0];

    /// <summary>The card that other players may borrow.</summary>
    public int LentCard { get; set; }

    public int Wallpaper { get; set; }

    public SortedSet<int> Tutorials { get; init; } = [];

    public SortedSet<int> PushTopics { get; set; } = [];

    /// <summary>What the client keeps here for itself, as the JSON texts it sent.</summary>
    public Dictionary<string, string> Data { get; init; } = [];

    public List<OwnedCard> Cards { get; init; } = [];

    /// <summary>Counts by item id; gold, crystals and cards have places of their own.</summary>
    public SortedDictionary<int, int> Items { get; init; } = [];

    public List<Deck> Decks { get; init; } = [];

    /// <summary>What the player was given, newest first.</summary>
    public List<HistoryRow> History { get; init; } = [];

    public List<Present> Presents { get; init; } = [];

    public int LastPresentId { get; set; }

    public Dictionary<int, MissionState> Missions { get; init; } = [];

    public int LastClaimId { get; set; }

    /// <summary>The last step in each series, by its sheet and type.</summary>
    public Dictionary<string, LoginBonusStep> LoginBonuses { get; init; } = [];

    /// <summary>The login bonuses that the client may not know of yet: no call has shown that the sign-in's reply arrived.</summary>
    public List<int> NewBonuses { get; init; } = [];

    /// <summary>The same for the tournaments whose final places were told since the last sign-in.</summary>
    public List<int> NewPlaces { get; init; } = [];

    public long LastSignIn { get; set; }

    /// <summary>The last sign of life, to within a few minutes.</summary>
    public long LastSeen { get; set; }

    /// <summary>The replay that was watched last. Asking for it again is no further view.</summary>
    public int LastReplay { get; set; }

    public List<Purchase> Purchases { get; init; } = [];

    public Dictionary<int, Relation> Relations { get; init; } = [];

    /// <summary>Players whose requests are hidden.</summary>
    public SortedSet<int> Blocked { get; init; } = [];

    /// <summary>The players that this one respects.</summary>
    public List<int> Follows { get; init; } = [];

    public SortedSet<int> Followers { get; init; } = [];

    public BattleRecord Ranked { get; init; } = new();

    /// <summary>Records in the other events, by their ids.</summary>
    public Dictionary<int, BattleRecord> Events { get; init; } = [];

    /// <summary>The best streak over all kinds of battle.</summary>
    public int BestStreak { get; set; }

    /// <summary>The battle that is open.</summary>
    public OpenBattle? Battle { get; set; }

    /// <summary>The result of the last battle, until the client has collected it.</summary>
    public BattleResult? Result { get; set; }

    /// <summary>The quest that is open.</summary>
    public OpenQuest? Quest { get; set; }

    /// <summary>How often each quest ever entered was cleared.</summary>
    public SortedDictionary<int, int> Quests { get; init; } = [];

    /// <summary>When something last appeared behind a mark of the home screen.</summary>
    public Dictionary<int, long> Badges { get; init; } = [];

    public OwnedCard? FindCard(int id) => Cards.Find(card => card.Id == id);

    public bool Owns(int card) => FindCard(card) is not null;

    /// <summary>A quest or battle is open, or its result not yet collected.</summary>
    [JsonIgnore]
    public bool IsBusy => Quest is not null || Battle is not null || Result is not null;

    public bool IsFriend(int player) => Relations.GetValueOrDefault(player)?.Kind == RelationKind.Friend;

    public Deck? FindDeck(int id) => Decks.Find(deck => deck.Id == id);

    /// <summary>Notes a sign of life, in steps, so that most calls leave the stored document as it is.</summary>
    public void NoteSeen(long now) => LastSeen = Math.Abs(now - LastSeen) < SecondsBetweenSigns ? LastSeen : now;

    /// <summary>Makes the deck the one used last.</summary>
    public void Use(Deck deck, long now) => deck.Used = Math.Max(now, Decks.Max(other => other.Used) + 1);
}
