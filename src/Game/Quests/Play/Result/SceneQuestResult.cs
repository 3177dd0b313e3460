/*
 * Presents the result of a quest as pages that slide sideways, each run as a routine that a tap
 * can cut short. onResume loads cards and decks, fills in what depends on them, and begins the
 * first page. Each page ends in EndPage, where a tap starts the next bonus page or, on the last,
 * leads to ShowEnd and the browsing buttons. showResult holds the page in view, and _onTap what a
 * tap does at the moment, null for nothing.
 */
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>
/// What a cleared quest has brought, page by page: its own rewards, the bonus for the deck's chance, the bonus for cards at
/// their highest chance. It only presents; everything is booked already. A tap hurries a page to its end, another turns it.
/// </summary>
public sealed class SceneQuestResult : HomeSceneBase
{
    private const float PageDistance = 1800;
    private const float TurnSeconds = 0.8f;
    private const float ChestsSettle = 0.8f;

    private readonly List<Card> maxCard = [];
    private RewardPanel panelResult = null!;
    private ChestFrame _rewards = null!;
    private BonusPart baseDeckChance = null!;
    private BonusPart baseMaxChance = null!;
    private NewCardShow _newCard = null!;
    private View _tapHint = null!;
    private ButtonView btnNext = null!;
    private ButtonView btnBack = null!;
    private View[] _pages = [];
    private int showResult;
    private Routine? _stage;
    private Routine? _fan;
    private Action? _onTap;
    private bool isFinish;

    private bool IsLastPage => showResult == _pages.Length - 1;

    protected override void onCreate()
    {
        base.onCreate();
        AllowSceneStack(false);
        var intent = GetIntent();
        var quest = QuestData.Get(intent.Get("questId", 0));
        panelResult = Need<RewardPanel>("Back");
        panelResult.Fill(quest, intent.Get("getGold", 0), intent.Get("getExp", 0));
        _rewards = panelResult.Need<ChestFrame>("Chests");
        (baseDeckChance, baseMaxChance) = (Need<BonusPart>("DeckChance"), Need<BonusPart>("CardChance"));
        (baseDeckChance.Items, baseMaxChance.Items) = (intent.Get<List<Item>>("getDeckItems", []), intent.Get<List<Item>>("getChanceItems", []));
        // The third page exists only when the card bonus brought items; the deck page is there
        // even with none.
        _pages = baseMaxChance.Items.Count > 0 ? [panelResult, baseDeckChance, baseMaxChance] : [panelResult, baseDeckChance];
        _newCard = Need<NewCardShow>("Panel");
        _tapHint = Need<View>("TapHint");
        Need<View>("HomeLayout").SetOnClickListener(_ => Tap());
        WireButtons();
        if (quest is not null)
        {
            Need<ImageView>("Land").SetImageSource(quest.LandPicture);
            // One after the other: TakeSteps reads the table loaded last, so the second load must
            // wait until the first is laid out.
            DeckBonusData.Load(quest.bonusDeck, () =>
            {
                baseDeckChance.TakeSteps();
                ChanceBonusData.Load(quest.bonusCard, baseMaxChance.TakeSteps);
            });
        }
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("クエストリザルト");
        HomeUI.Show(false);
        // Coming from the title the collection is not there yet, and without it every card would look new.
        UserCardData.Load(() => DeckData.Load(() =>
        {
            _rewards.Fill(GetIntent().Get<List<Item>>("getItems", []));
            WeighDeck(DeckData.GetDeck(GetIntent().Get("deckId", 1)));
            Loading.StopLoading(() =>
            {
                // The player may have left by the back button while loading ran.
                if (!isFinish)
                {
                    Begin(ShowRewards(), HurryRewards);
                }
            });
        }));
    }

    protected override void onBackPressed() => Leave();

    private void WeighDeck(DeckData.Deck? deck)
    {
        // Cards missing from the collection drop out here, and a missing deck counts as an empty
        // one, which makes both bonus values 0.
        var owned = (deck?.card ?? []).Select(static card => UserCardData.Get(card.GetId())).OfType<UserCardData>().ToList();
        maxCard.AddRange(owned.Where(static card => card.isChanceMax && card.GetNumber() is not (2 or 7)));
        (baseDeckChance.Value, baseMaxChance.Value) = (owned.Sum(static card => card.GetLuck()), maxCard.Count);
    }

    private void Tap()
    {
        // A level celebration blocks taps: cutting it off midway could leave showLevelUP set.
        if (!panelResult.showLevelUP && !isFinish)
        {
            _onTap?.Invoke();
        }
    }

    /// <summary>Ends the stage that runs, and starts another with what a tap does meanwhile.</summary>
    private void Begin(IEnumerator<object?> stage, Action? onTap = null)
    {
        Runnable.Cancel(_stage);
        Runnable.Cancel(_fan);
        _tapHint.SetActive(false);
        _onTap = onTap;
        // Flatten steps into the nested routines, such as OpenInTurn inside ShowRewards.
        _stage = Routines.Start(Object, Steps.Flatten(stage));
    }

    private IEnumerator<object?> ShowRewards()
    {
        yield return panelResult.CountUp();
        yield return _rewards.OpenInTurn(_newCard);
        EndPage();
    }

    private void HurryRewards()
    {
        _rewards.OpenAll();
        // Replaces ShowRewards and passes no tap action, so further taps do nothing until EndPage
        // sets one.
        Begin(Rest());

        IEnumerator<object?> Rest()
        {
            yield return panelResult.Hurry();
            EndPage();
        }
    }

    private IEnumerator<object?> ShowBonus(BonusPart part)
    {
        TurnTo(showResult + 1);
        yield return new WaitSeconds(TurnSeconds);
        // Set only after the turn; Begin left it null, so taps during the slide do nothing. The
        // part's Hurry is immediate and needs no new stage, unlike the one on the first page.
        _onTap = () =>
        {
            Runnable.Cancel(_stage);
            Runnable.Cancel(_fan);
            part.Hurry();
            EndPage();
        };
        if (part == baseMaxChance)
        {
            // A routine of its own, so that the cards are dealt while the count below runs;
            // yielding it would finish the fan first.
            _fan = Routines.Start(Object, FanOut());
        }

        yield return part.CountUp();
        yield return new WaitSeconds(ChestsSettle);
        yield return part.Frame.OpenInTurn(_newCard);
        EndPage();
    }

    /// <summary>Deals the cards at their highest chance into a wheel while they are counted.</summary>
    private IEnumerator<object?> FanOut()
    {
        const float degreesApart = 36;
        // The deal lasts as long as the count: 6 cards get half a second each. The minimum of 1
        // guards the division when there are none. The fixed seed repeats the same starting angles
        // every time.
        var (mount, seconds, angles) = (baseMaxChance.Need<View>("mtp_Card"), BonusPart.CountSeconds / Math.Max(maxCard.Count, 1), new Random(360));
        var passed = 0f;
        foreach (var (index, card) in maxCard.Index())
        {
            var spoke = new View("quest/ui/CardSpoke");
            mount.AddView(spoke);
            CardView.FlatIn(spoke.Need<View>("Mnt_Card")).SetCard(card);
            spoke.SetScale(2);
            // Ten spokes make a full circle; index 10 lands on 0 again, over the first.
            Tweens.Value(spoke, angles.Next(360), index * degreesApart % 360, seconds, spoke.SetRotationZ);
            Tweens.Scale(spoke, new(0.8f, 0.8f, 1), seconds).Ease(Easing.OutBounce);
            // The time passed runs on across cards, so a slow frame shortens the next wait and the
            // whole deal keeps to its length.
            for (; passed < (index + 1) * seconds; passed += Clock.GameDelta)
            {
                yield return null;
            }
        }
    }

    /// <summary>Waits for the tap that turns the page; the third page needs none, since nothing follows it.</summary>
    private void EndPage()
    {
        _onTap = IsLastPage ? ShowEnd : () => Begin(ShowBonus((BonusPart)_pages[showResult + 1]));
        _tapHint.SetActive(true);
        // Undoes the tap and hint just set, as the end comes here without waiting.
        if (_pages[showResult] == baseMaxChance)
        {
            ShowEnd();
        }
    }

    private void ShowEnd()
    {
        _onTap = null;
        _tapHint.SetActive(false);
        // Without a buddyId the default of -1 fails the test, and the buttons come at once.
        if (GetIntent().Get("buddyId", -1) is > 0 and var buddyID && !GetIntent().Get("tutorial", false))
        {
            FriendConfirmBoard.ShowRequestDialog(buddyID, ShowButtons);
        }
        else
        {
            ShowButtons();
        }
    }

    private void WireButtons()
    {
        (btnNext, btnBack) = (Need<ButtonView>("BtnPositive"), Need<ButtonView>("BtnNegative"));
        btnNext.SetVisible(false);
        btnBack.SetVisible(false);
        btnNext.SetOnClickListener(_ => Browse(1));
        btnBack.SetOnClickListener(_ => Browse(-1));
    }

    private void Browse(int pages)
    {
        // Forward from the last page leaves the scene; back from the first stays at 0.
        if (showResult + pages == _pages.Length)
        {
            Leave();
        }
        else
        {
            TurnTo(Math.Max(showResult + pages, 0));
            ShowButtons();
        }
    }

    private void ShowButtons()
    {
        btnNext.SetVisible(true);
        btnNext.SetText(IsLastPage ? "O K" : "次へ");
        btnBack.SetVisible(showResult > 0);
    }

    private void TurnTo(int page)
    {
        showResult = page;
        foreach (var (index, view) in _pages.Index())
        {
            Tweens.Cancel(view);
            // Pages before the current one go to -1800, the current one to 0, later ones to 1800,
            // wherever a cancelled slide left them.
            Tweens.MoveAnchored(view, new(Math.Sign(index - page) * PageDistance, view.GetPosY()), TurnSeconds).Ease(Easing.InOutBack);
        }
    }

    private void Leave()
    {
        if (!isFinish)
        {
            // Set first, so that a second press does not start the home scene again; taps are
            // ignored from here on.
            isFinish = true;
            Runnable.Cancel(_stage);
            btnNext.SetClickable(false);
            Loading.StartLoading(true);
            StartScene("scene/Home", null, 0);
        }
    }
}
