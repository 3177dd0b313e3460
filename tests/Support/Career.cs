using Quorvel.Server;
using Quorvel.Server.Accounts;
using Quorvel.Server.Items;
using Quorvel.Server.Master;
using TutorialData = Quorvel.Game.Master.TutorialData;

namespace Quorvel.Support;

/// <summary>How far a prepared player has come.</summary>
public enum Career
{
    /// <summary>Just signed up: the starter deck, no lecture seen, the tutorial ahead.</summary>
    New,

    /// <summary>Every lecture seen, the tutorial and the first land cleared, half the cards, something of everything to spend.</summary>
    MidGame,

    /// <summary>The highest level, every quest cleared, twelve of every card, every item, and riches.</summary>
    Everything,
}

/// <summary>Gives a new player at the server what a career would have brought.</summary>
public static class Careers
{
    private const int TutorialQuest = 101;
    private const int FirstLandsEnd = 10014;

    /// <summary>Changes the player in place.</summary>
    public static void Live(this IPlayerScope scope, Career career)
    {
        if (career == Career.New)
        {
            return;
        }

        var (player, isAll) = (scope.Player, career == Career.Everything);
        player.Tutorials.UnionWith(Enumerable.Range(1, TutorialData.ID_REVIEW));
        scope.GainExperience(isAll ? 1_000_000 : 1_500);
        (player.Gold, player.FreeCrystals) = isAll ? (9_000_000, 90_000) : (48_200, 1_250);
        foreach (var quest in TableIds("quest").Where(quest => isAll || quest is >= TutorialQuest and <= FirstLandsEnd))
        {
            player.Quests[quest] = 1;
        }

        foreach (var (index, card) in scope.Master.Cards.All.Where(static card => !card.IsInEveryDeck).Index())
        {
            if (isAll || index % 2 == 0)
            {
                Give(card.Id, isAll ? 12 : 1 + (index % 5));
            }
        }

        foreach (var item in TableIds("item").Where(item => item is > Item.Gold and < Item.FirstCard && !scope.Master.Packs.Contains(item)))
        {
            var isUnique = Item.IsTitle(item) || Item.IsSkin(item) || Item.IsSleeve(item);
            if (isUnique ? (isAll || item % 4 == 1) && !player.Items.ContainsKey(item) : isAll || item < 1000)
            {
                Give(item, isUnique ? 1 : isAll ? 999 : 12);
            }
        }

        player.Cards.ForEach(static card => card.IsNew = false);

        void Give(int id, int count) => scope.Grant(new Item(id, count), new Source("クエスト"));
    }

    private static IEnumerable<int> TableIds(string table) =>
        new TableFolder(Path.Combine(new ServerOptions().ContentFolder, "master"))
            .Keyed($"{table}.json").Select(static row => row.Id);
}
