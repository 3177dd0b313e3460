/*
 * Checks the game's tables against what a player without purchases needs: quests that can be won,
 * opponents that differ, opening times, obtainable cards and reachable missions. Some tests
 * simulate play with QuestTrial or WinsWithoutSummons and hold the resulting rates against bounds;
 * others walk through the tables and look for entries that break a rule. The constructor takes
 * _tables from the player's scope, and the tests compare these with the client's own data, such as
 * QuestData and CardData. Prizes and Unpacked turn rewards and packs into the items a player ends
 * up with.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Server.Master;
using Quorvel.Server.Missions;
using Quorvel.Support;
using Quorvel.Tools.Battles;
using Xunit.Abstractions;
using static Quorvel.Game.Profile.UserMissionProgress;
using static Quorvel.Shared.MissionEvent;

namespace Quorvel.Game.Tests.Journey;

/// <summary>What the tables must allow a player who pays nothing.</summary>
public sealed class CatalogueTests : IDisposable
{
    private const int SecondLand = 10021;
    private const int LastLand = 10044;
    private const int FirstFestival = 30011;
    private const int OnePair = 14;
    private const int Day = 24 * 60 * 60;

    private readonly PlayerHost _host = new(Career.MidGame);
    private readonly ITestOutputHelper _output;
    private MasterTables _tables = null!;

    public CatalogueTests(ITestOutputHelper output)
    {
        _output = output;
        _host.ChangePlayer(scope => _tables = scope.Master);
    }

    /// <summary>
    /// The list is built anew at every access and leaves tutorials out, so no rule below applies to
    /// them.
    /// </summary>
    private static List<QuestData> Quests => [.. QuestData.All.Where(static quest => !quest.IsTutorial())];

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Who_leaves_every_third_move_to_chance_clears_every_quest_in_a_few_tries_but_seldom_all_at_the_first(int character)
    {
        // A third of the moves are slips. Quests below SecondLand must be cleared in at least 70%
        // of the tries, the others, festivals included, in at least 25%. The average is bounded on
        // both sides, so lands that become too easy fail as well.
        var trial = new QuestTrial(StarterDeck(character), slips: 1 / 3.0);
        var odds = Quests.ConvertAll(quest => (quest.id, trial.Play(quest, 30).Cleared));

        odds.ForEach(quest => _output.WriteLine($"{quest.id} {quest.Cleared:P0}"));
        Assert.DoesNotContain(odds, static quest => quest.Cleared < (quest.id < SecondLand ? 0.7 : 0.25));
        Assert.InRange(odds.Where(static quest => quest.id is >= SecondLand and <= LastLand).Average(static quest => quest.Cleared), 0.5, 0.77);
    }

    [Fact]
    public void From_the_second_land_on_the_way_to_the_boss_costs_life()
    {
        var trial = new QuestTrial(StarterDeck(1), slips: 0);
        var lives = Quests.FindAll(static quest => quest.id is >= SecondLand and <= LastLand).ConvertAll(quest => (quest.id, trial.Play(quest, 25).LifeAtBoss));

        lives.ForEach(quest => _output.WriteLine($"{quest.id} {quest.LifeAtBoss:0}"));
        // The upper bound fails when the way to the boss costs too little life, the lower one when
        // it costs too much.
        Assert.InRange(lives.Average(static quest => quest.LifeAtBoss), 130, 170);
    }

    [Fact]
    public void Whom_one_meets_on_the_way_is_neither_the_fort_nor_the_end_of_it()
    {
        // An id without an NPC must belong to a monster, whose first state gives the name.
        static string Name(int opponent) => NpcData.Get(opponent)?.name ?? MonsterData.Get(opponent)!.states[0].name;

        foreach (var quest in Quests)
        {
            MobAppearData.Load(quest.mobListId, null);
            List<string> met = [.. MobAppearData.Get(quest.mobListId).Select(static mob => Name(mob.id)), Name(quest.fortBossId), Name(quest.bossId)];
            // Names are compared, not ids, so two different opponents that share a name fail too.
            // The twelve include fort and boss, which leaves at least ten for the way.
            Assert.Equal(met.Distinct(), met);
            Assert.True(met.Count >= 12, $"{quest.id} knows {met.Count} opponents");
        }
    }

    [Fact]
    public void No_quest_waits_for_luck_or_for_more_than_three_days()
    {
        var now = _host.Time.GetUtcNow().ToUnixTimeSeconds();
        // A quest that needs an item counts as open on any day; the others are asked for without a
        // ticket.
        bool Opens(QuestData quest, int day) => quest.needItem is not null || _tables.Quests.IsOpen(quest.id, withTicket: false, now + (day * Day));

        Assert.DoesNotContain(Quests, static quest => QuestData.Get(quest.parentId)?.IsRandomQuest() == true);
        // Slides a stretch of three days over the starts 0 to 6, so days 0 to 8 are looked at. A
        // quest open on days 0, 3 and 6 passes; one open on days 0 and 4 fails, because days 1 to
        // 3 are all closed.
        Assert.DoesNotContain(Quests, quest => Enumerable.Range(0, 7).Any(first => !Enumerable.Range(first, 3).Any(day => Opens(quest, day))));
    }

    [Fact]
    public void Every_card_can_be_obtained_and_taken_to_its_last_evolution()
    {
        // The fixed seed gives the same 20,000 draws in every run, so a card that is missing stays
        // missing.
        var (random, booster) = (new Random(1), _tables.Boosters.Find(Traveller.GoldBooster)!);
        var found = Quests.SelectMany(quest => Prizes(quest.id)).Append(ItemIds.ID_GOLD).ToHashSet();
        // Only offers priced in something that quests yield, or in gold, count as affordable.
        // Crystals are excluded even where a quest gives them. Goods bought here are not used to
        // pay for further offers.
        var sold = _tables.Shop.Items.Where(offer => offer.Value.IsShown && found.Contains(offer.Value.Price.Id) && offer.Value.Price.Id != ItemIds.ID_CRYSTAL);
        // Of the starter decks only the cards common to all count, since a player cannot rely on
        // those of a character not chosen.
        var obtained = Enumerable.Range(0, 20_000).Select(_ => booster.Draw(random))
            .Concat(_tables.StarterDecks.Values.Aggregate(static (a, b) => [.. a.Intersect(b)]))
            .Concat(found).Concat(sold.SelectMany(offer => Unpacked(offer.Key))).ToHashSet();
        // The other fixed cards are never owned: rules and effects bring them into a battle.
        var cards = _tables.Cards.All.Where(static card => !card.IsInEveryDeck || CardData.Get(card.Id) is var row && (row.IsRedraw() || row.IsSevenKill())).ToList();

        Assert.All(booster.Prices.Values, static price => Assert.Equal(ItemIds.ID_GOLD, price.Id));
        Assert.Empty(cards.Select(static card => card.Id).Except(obtained));
        Assert.Empty(cards.SelectMany(static card => card.Evolutions).SelectMany(static step => step.Items).Select(static item => item.Id).Except(obtained));
        // A step's chance may not exceed the highest chance that the card has at that same stage,
        // or the evolution could not be carried out as the table asks.
        Assert.DoesNotContain(cards, static card => card.Evolutions.Index().Any(step => step.Item.Chance > card.At(step.Index).MaxChance));
        Assert.DoesNotContain(Quests, quest => !Prizes(quest.id).Contains(quest.goldBox));
    }

    [Fact]
    public void Every_mission_is_reached_by_what_the_game_can_report()
    {
        const int often = 1000;
        int[] battles = [BATTLE_MOB, BATTLE_FORT, BATTLE_BOSS, BATTLE_RANK_MATCH, BATTLE_FREE_MATCH, BATTLE_ROOM_MATCH];
        int[] cards = [CARD_HIGH_NUMBER, CARD_LOW_NUMBER, CardCodes.TYPE_SPELL, CardCodes.TYPE_JOKER, .. Enumerable.Range(CARD_FIVE_CARD, 10)];
        int[] deeds = [FUNC_BATTLE_NODAMAGE, FUNC_BATTLE_JOKER_TIME, FUNC_BATTLE_PUT_FRIEND, FUNC_BATTLE_POKER_BUFF, FUNC_BATTLE_ENEMY_IFNO, FUNC_BATTLE_STAMP];
        foreach (var battle in battles)
        {
            Array.ForEach(deeds, deed => ForwardMissionProgress(deed, battle, often));
            Array.ForEach(cards, card => ForwardMissionProgress(FUNC_BATTLE_PUT, battle, card, often));
            Array.ForEach(cards, card => ForwardMissionProgress(FUNC_BATTLE_BREAK, battle, card, often));
            // The joker time success is reported with 3, not with the thousand used for the other
            // deeds.
            ForwardMission(FUNC_BATTLE_JOKER_TIME_SUCCESS, battle, 3);
        }

        Quests.ForEach(static quest => ForwardMission(FUNC_QUEST_NODAMAGE, quest.id));
        _host.Await(SendMissionProgress);
        _host.ChangePlayer(static scope =>
        {
            int[] counted = [FUNC_LOGIN, FUNC_SYNTHESIS, FUNC_EVOLUTION, FUNC_BOOSTER, FUNC_ONLINE_WIN];
            Array.ForEach(counted, deed => scope.Count(deed, often));
            Quests.ForEach(quest => scope.Count(FUNC_QUEST_CLEAR, often, quest.id));
            // Friends are counted only up to the limit in the level table's entry 0, so a mission
            // that asks for more than that stays unpaid and fails the test.
            scope.Count(FUNC_FRIEND, scope.Master.Levels.At(0).Friends);
            scope.Live(Career.Everything);
        });

        // A mission shows only when the one before it has been paid.
        List<int> paid = [];
        // Goes on until a round pays nothing new. If the first round pays 5 and the second none,
        // before is 5 and the count still 5, and the loop ends. The cache is cleared each time so
        // that missions revealed by the last payments are seen.
        for (var before = -1; paid.Count > before;)
        {
            before = paid.Count;
            UserMissionData.ClearCache();
            _host.Await(UserMissionData.Load);
            paid.AddRange(UserMissionData.All.Where(static mission => mission.IsComplete()).Select(static mission => mission.GetId()));
            paid[before..].ForEach(id => _host.Await(done => UserMissionData.GetReward(id, done)));
        }

        // Sorted lists are compared rather than sets, so a mission paid twice fails as well as one
        // not reached.
        Assert.Equal(new TableFolder(Path.Combine(new Server.ServerOptions().ContentFolder, "master")).Keyed("mission.json").Select(static row => row.Id).Order(), paid.Order());
    }

    [Fact]
    public void The_wins_without_damage_that_missions_ask_for_come_within_some_tries()
    {
        var odds = new QuestTrial(StarterDeck(1), slips: 0).Play(QuestData.Get(FirstFestival)!, 100);

        Assert.True(odds is { BossUnhurt: >= 0.2, Unhurt: >= 0.05 }, $"{odds}");
    }

    [Fact]
    public void Summons_win_battles_and_better_hands_are_worth_the_wait()
    {
        // Splits the summons by whether their number is OnePair and keeps attack plus defence. The
        // weakest of the others must reach 1.8 times the strongest one-pair summon: 1800 if that
        // one has 1000.
        var beasts = _tables.Cards.All.Select(static card => new Game.Master.Card(card.Id, 1, 1, 0)).Where(static card => card.IsSummon())
            .ToLookup(static card => card.GetNumber() == OnePair, static card => card.GetAtk() + card.GetDef());
        // The deck changes every four seeds and the first player every two, so eight seeds cover
        // the four combinations twice and 400 spread them evenly. Seed 6 gives character 2 with
        // player 1 first. The bound of 184 allows 183 wins at most.
        var wins = Enumerable.Range(1, 400).Count(static seed => WinsWithoutSummons(StarterDeck(1 + (seed / 4 % 2)), seed));

        _output.WriteLine($"Of 400 battles, who never summons wins {wins}");
        Assert.True(wins < 400 * 0.46, $"{wins}");
        Assert.True(beasts[false].Min() >= 1.8 * beasts[true].Max());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void Years_on_everything_still_has_its_day_in_a_week(int years)
    {
        var start = _host.Time.GetUtcNow().AddYears(years).ToUnixTimeSeconds();
        // Seven moments a day apart, at the same time of day as the start. Whatever is on offer
        // must be valid at one of them at least.
        var week = Enumerable.Range(0, 7).Select(day => start + (day * Day)).ToList();
        IEnumerable<ValidityWindow> windows =
        [
            .. _tables.Boosters.Windows, .. _tables.Quests.Windows, .. _tables.Shop.Items.Values.Select(static offer => offer.Window),
            .. _tables.Shop.PrebuiltDecks.Values.Select(static deck => deck.Window), .. _tables.Missions.All.Select(static mission => mission.Window),
        ];

        Assert.DoesNotContain(windows, window => !week.Exists(window.Contains));
        // Way 0 asks without a ticket and way 1 with one; either will do. A random quest is looked
        // up by its group, not by its own id.
        Assert.DoesNotContain(Quests, quest => !week.Exists(day => Enumerable.Range(0, 2).Any(
            way => _tables.Quests.IsOpen(quest.IsRandomQuest() ? quest.randomGroupId : quest.id, withTicket: way == 1, day))));
        Assert.All(week, day => Assert.NotNull(_tables.Events.At(BattleKind.Ranked, day)));
    }

    /// <summary>Both players are sensible and have the same deck, but one of them never summons.</summary>
    private static bool WinsWithoutSummons(DeckData.Deck deck, int seed)
    {
        var battle = new BattleManager(new Silence());
        battle.SetRule(new() { firstPlayerIdx = seed / 2 % 2, enableTimeLimit = false });
        battle.SetRandomSeed(seed);
        Array.ForEach([0, 1], pid => battle.EntryPlayer(pid, "", "", 0, 0, 0, 0, deck, null));
        battle.Ready();
        while (!battle.IsEnd())
        {
            // Before the turns begin, player 0 acts for as long as its pre-turn lasts, then player
            // 1; afterwards it is whoever has the turn. The battle's own side is set to the mover
            // before the adviser acts for it.
            var mover = battle.IsPreTurn() ? (battle.GetPlayer(0)!.isPreTurn ? 0 : 1) : battle.GetCurrentPlayerId();
            battle.SetSelfPid(mover);
            Adviser.Make(battle, summons: mover == 1);
        }

        // Player 0 is the one who does not summon. A battle that ends with its life at zero is no
        // win, whatever became of the other.
        return battle.GetPlayer(0)!.life > 0;
    }

    private static DeckData.Deck StarterDeck(int character) => DuelSide.Parse($"character/character{character}@80001").Deck!;

    private IEnumerable<int> Prizes(int quest) => _tables.Quests.Find(quest)!.Rewards.Boxes.SelectMany(box => Unpacked(box.Item.Id));

    /// <summary>
    /// Opens packs within packs and keeps the packs themselves: if item 1 holds 2 and 3, the result
    /// is 2, 3 and 1. The recursion ends at items without content, so a pack must not contain
    /// itself, even indirectly.
    /// </summary>
    private IEnumerable<int> Unpacked(int item) => _tables.Packs[item].SelectMany(content => Unpacked(content.Id)).Append(item);

    private sealed class Silence : BattleManager.EventListener;
}
