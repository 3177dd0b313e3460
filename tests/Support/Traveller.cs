using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Support;

/// <summary>
/// Plays the game from an empty data folder on, by pointer alone. It knows what the client knows and nothing of the server. It
/// buys no crystals, and spends none on stamina or on going on after a defeat: it waits, or tries again.
/// </summary>
public sealed partial class Traveller(HeadlessHost host, int seed = 1)
{
    private const int LowLife = 120;
    private const int Potion = 102;

    /// <summary>Rivals may be challenged from the start, but tickets are too dear to be lost with a starter deck.</summary>
    private const int TicketsWaitFor = 10033;

    /// <summary>In these a player decides whether to stay.</summary>
    private static readonly TimeSpan FirstHours = TimeSpan.FromHours(5);

    private readonly ScreenFighter _fighter = new(host, seed) { IsAdvised = true };
    private readonly HashSet<int> _cleared = [];
    private readonly DateTimeOffset _begin = host.Time.GetUtcNow();
    private readonly Playtime _played = new(host);
    private (int Count, TimeSpan At) _prizes;

    /// <summary>Hears of everything that is done, a line at a time.</summary>
    public Action<string>? Diary { get; init; }

    /// <summary>The day of the journey, from 1 on.</summary>
    public int Day => (host.Time.GetUtcNow() - _begin).Days + 1;

    public int QuestsPlayed { get; private set; }

    public int QuestsLost { get; private set; }

    /// <summary>The longest time, in the first hours of play, in which nothing was won that a player looks forward to.</summary>
    public TimeSpan LongestWait { get; private set; }

    /// <summary>The quests of the catalogue that have never been cleared.</summary>
    public List<QuestData> QuestsLeft =>
        [.. QuestData.All.Where(quest => !quest.IsTutorial() && !_cleared.Contains(quest.id))];

    /// <summary>From the title of a first start to the tutorial's board.</summary>
    public static void SignUp(HeadlessHost host, int character)
    {
        host.Tap("CompanyLogo");
        host.Tap("Back");
        host.Tap("同意する");
        host.Tap("ダウンロード");
        host.Tap($"BtnCharacter{character}");
        host.Tap("はい");
        host.Tap("InputField");
        host.Type("ミナ");
        host.Tap("決定");
    }

    /// <summary>Signs up and goes through the tutorial. Like everything that the traveller does, it ends at home.</summary>
    public void SetOut()
    {
        SignUp(host, 2 - (seed % 2));
        host.WaitForScreen("TutorialBoardGame");
        QuestGoer.Finish(host, new(host) { Fight = new TutorialPupil(host).Fight });
        Note("came through the tutorial");
    }

    /// <summary>One sitting: rewards, shop and cards, at most some quests, and the rewards that these have brought.</summary>
    public void PlayForADay(int quests, int cards)
    {
        Collect();
        GoShopping();
        GrowCards(cards);
        EditDeck(cards);
        for (var won = _prizes.Count; quests > 0 && PlayNextQuest(); quests--, won = _prizes.Count)
        {
            if (UserMissionData.IsNotReceived())
            {
                CollectMissions();
            }

            // A pack makes up for a quest that brought nothing.
            if (_prizes.Count == won && SpareGold >= PackPrice)
            {
                OpenPacks(GoldBooster, 1);
            }
        }

        Collect();
    }

    /// <summary>Closes the game, starts it again a day after the last start, and looks what quests there are.</summary>
    public void Sleep()
    {
        host.Sleep(_begin.AddDays(Day) - host.Time.GetUtcNow());
        host.Restart();
        host.Tap("CompanyLogo");
        host.Tap("Back");
        host.WaitForScreen("Home");
        host.PassBoards();
        Visit("BtnQuest", "QuestEntry");
        GoHome();
        Note($"is back, with {QuestsPlayed} quests played, {QuestsLost} lost and {QuestsLeft.Count} to clear");
    }

    /// <summary>
    /// Plays a quest that is not yet cleared, those that close today first, then the cheapest, and last those that take a ticket.
    /// False when there is none, or nothing to pay it with.
    /// </summary>
    public bool PlayNextQuest()
    {
        Visit("BtnQuest", "QuestEntry");
        var left = QuestsLeft.Select(AsListed).OrderBy(static quest => (quest.GetLeftTime(ticket: false) < 0, quest.GetStamina(), quest.GetId())).ToList();
        if (left.Find(static quest => quest.IsValid(ticket: false) && quest.GetStamina() <= UserData.GetStamina()) is { } open)
        {
            Play(open, ticket: false);
        }
        else if (left.Find(quest => NeedsTicket(quest) && (quest.IsPlayable(ticket: true) || CanBuy(quest.GetNeedItem()!))) is { } closed)
        {
            if (!closed.IsPlayable(ticket: true))
            {
                Buy(closed.GetNeedItem()!.GetId());
                Visit("BtnQuest", "QuestEntry");
            }

            Play(closed, ticket: true);
        }
        else
        {
            GoHome();
            return false;
        }

        return true;
    }

    private static bool CanBuy(Item item) => ShopData.Get(item.GetId()) is { needItem: { } price } && UserItemData.IsValid(price);

    /// <summary>Of a random group the first quest is entered, until each has come up.</summary>
    private static Quest AsListed(QuestData row) =>
        UserQuestData.Get(row.groupId)!.quests.First(quest => quest.GetId() == (row.IsRandomQuest() ? row.randomGroupId : row.id));

    private bool NeedsTicket(Quest quest) => _cleared.Contains(TicketsWaitFor) && !quest.IsValid(ticket: false) && quest.IsValid(ticket: true);

    private void Play(Quest quest, bool ticket)
    {
        string[] kinds = ["ノーマルクエスト", "曜日クエスト", "イベントクエスト", "ゲリラクエスト", "ライバルクエスト"];
        var kind = quest.questData.GetGroupType();
        if (ticket && kind != QuestGroupData.TYPE_RIVAL)
        {
            Visit("チケットクエスト", "QuestTicketEntry");
        }

        Visit(kinds[kind - 1], "NormalQuest");
        host.TapInList(quest.questData.GetGroup().name);
        host.Advance(1);
        QuestGoer.Enter(host, quest.GetName());
        var played = QuestManager.GetId();
        CrossBoard();
        var isCleared = host.ScreenName == "QuestResult";
        if (isCleared)
        {
            _cleared.Add(played);
            QuestGoer.PassResult(host);
        }

        GoHome();
        (QuestsPlayed, QuestsLost) = (QuestsPlayed + 1, QuestsLost + (isCleared ? 0 : 1));
        Note($"{(isCleared ? "cleared" : "lost")} quest {played}{(ticket ? " for a ticket" : "")}");
    }

    private void CrossBoard()
    {
        var walker = new BoardWalker(host) { Fight = _fighter.Fight };
        for (walker.Wait(); walker.IsWaiting || walker.IsInBattle;)
        {
            if (walker.IsWaiting && QuestManager.GetLife() < LowLife && UserItemData.Get(Potion) is { count: > 0 } potion)
            {
                host.Tap("BtnItem");
                host.Settle();
                host.TapInRow(potion.ToString(), "BtnUse");
                host.Answer("体力回復");
                walker.Wait();
            }
            else
            {
                walker.Turn();
            }
        }
    }

    private void Visit(string button, string screen)
    {
        host.Tap(button);
        host.WaitForScreen(screen);
        PassBoards();
    }

    private void GoHome()
    {
        if (host.ScreenName != "Home")
        {
            host.Tap("BtnHome");
        }

        host.WaitForScreen("Home");
        host.PassBoards();
    }

    private void PassBoards()
    {
        host.Settle();
        if (DialogController.IsShow())
        {
            host.PassBoards();
        }
    }

    private void Note(string deed)
    {
        // New cards, evolutions, missions, quests and ranks: each of them opens the way to another.
        var won = UserCardData.GetCount() + CardsEvolved + MissionsCollected + _cleared.Count + RankData.GetData(UserData.GetRankPoint()).id - _prizes.Count;
        var (now, wait) = (_played.SoFar, _played.SoFar - _prizes.At);
        if (_prizes.At < FirstHours && wait > LongestWait)
        {
            LongestWait = wait;
        }

        if (won > 0)
        {
            _prizes = (_prizes.Count + won, now);
        }

        Diary?.Invoke(
            $"{(int)now.TotalHours}:{now:mm} day {Day}, level {UserData.GetLv()}, {UserData.GetGold()} gold, {UserData.GetCrystal()} crystals, {UserCardData.GetCount()} cards: {deed}"
            + (won > 0 ? $"; {won} prizes after {wait.TotalMinutes:0} minutes" : ""));
    }
}
