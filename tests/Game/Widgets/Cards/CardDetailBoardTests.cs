/*
 * Opens the detail board of a card in a running client and checks its texts, its lock, its footer
 * buttons and its two sides. Three tests go through the static ShowDetail with different
 * callbacks, and the last builds the board as a dialog to reach its evolution view. Waiting for
 * the host to settle after opening and closing matters, as the board is looked at or replaced only
 * then.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Support;
using static Quorvel.Game.Tests.Widgets.CardScreen;

namespace Quorvel.Game.Tests.Widgets;

public sealed class CardDetailBoardTests : IDisposable
{
    private const int Emperor = 200108;

    /// <summary>
    /// xUnit creates the class anew for each test and disposes it afterwards, so no lock or open
    /// dialog passes from one test to the next.
    /// </summary>
    private readonly PlayerHost _host = new(Career.Everything);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_longest_texts_of_the_catalogue_fit()
    {
        // Sorted from the longest description down, so First yields the longest of its kind. Only
        // the "plain" case is chosen otherwise, by name and flavour text together.
        var byLength = Catalogue().OrderByDescending(static card => card.GetDesc().Length).ToList();
        (string, Card)[] cases =
        [
            ("creature", byLength.First(static card => card.IsMonster() && card.evoLv > 0)),
            ("plain", byLength.Where(static card => card.IsMonster()).MaxBy(static card => card.GetName().Length + card.GetFlavorText().Length)!),
            ("unskilled", byLength.First(static card => card.IsMonster() && card.GetSkill() is null)),
            ("summon", byLength.First(static card => card.IsSummon())),
            ("spell", byLength.First(static card => card.IsSpell())),
        ];
        foreach (var (name, card) in cases)
        {
            CardDetailBoard.ShowDetail(new Card(card.GetId(), 3, 20, card.evoLv), true, () => { }, () => { }, () => { }, false, true, null);
            _host.Settle();
            // The description is expected on the board only for a spell or a card with a skill;
            // for the unskilled creature it must be absent.
            Assert.Equal(card.IsSpell() || card.GetSkill() is not null, _host.Sees(card.GetDesc().TrimEnd()));
            Assert.Equal("3", _host.Text("Text_CardSheetsValue"));
            _host.Moment("detail-" + name);
            _host.Tap("閉じる");
            _host.Settle();
        }
    }

    [Fact]
    public void A_lock_reaches_the_server_also_without_a_callback_and_is_never_lifted_unasked()
    {
        // The same object is shown twice, so the second board proves that the lock was also noted
        // on the card from the pack, not only at the server.
        var fromPack = new BuyCard(Emperor, 1, 1, 0, false);
        Open();
        // Btn_UnLock is the button seen while the card is unlocked, and tapping it sets the lock;
        // that in turn makes Btn_Liquify unusable.
        _host.Tap("Btn_UnLock");
        Assert.False(IsUsable("Btn_Liquify"));
        _host.Press(Key.Escape);
        _host.Settle();

        Open();
        Assert.True(_host.Shows("Btn_Lock"));
        _host.Press(Key.Escape);
        _host.Settle();
        // Loading comes after the second board has closed untouched, so a lock lifted by merely
        // closing it would show here.
        _host.Load();
        Assert.True(UserCardData.Get(Emperor)!.isLock);

        void Open()
        {
            CardDetailBoard.ShowDetail(fromPack, true, null, null, () => { }, false, true, null);
            _host.Settle();
        }
    }

    [Fact]
    public void A_footer_action_runs_once_after_the_board_has_closed_and_a_blank_card_opens_nothing()
    {
        List<string> heard = [];
        // A card with id 0 opens no board, but its closing callback still runs, and before
        // anything of the next board; hence "blank" stands first in the list.
        CardDetailBoard.ShowDetail(new Card(0, 0), true, null, null, null, false, true, () => heard.Add("blank"));
        CardDetailBoard.ShowDetail(
            new Card(Emperor, 1, 10, 0), true, () => heard.Add("synthesis"), () => heard.Add("evolve"), null, false, true, () => heard.Add("closed"));
        _host.Settle();
        Assert.Equal((true, false, false), (_host.Shows("Btn_Synthesis"), IsUsable("Btn_Synthesis"), _host.Shows("Btn_Liquify")));
        _host.Click("Btn_Awake");
        // The footer no longer takes touches after the first click, so the action cannot be
        // started twice while the board closes.
        Assert.False(_host.CanTouch("Btn_Awake"));
        _host.Settle();
        Assert.Equal(["blank", "evolve", "closed"], heard);
    }

    [Fact]
    public void A_stage_turns_over_between_its_cost_and_its_skill()
    {
        var board = DialogController.CreateDialog<CardDetailBoard>();
        board.Show(new Card(Emperor, 0), false);
        // Shows the step from stage 0 to stage 1, so the gold expected is that of stage 1. After
        // the turn the cost must be gone and the attack and health of both stages visible.
        board.SetEvoloveItems(1);
        _host.WaitFor($"必要ゴールド：{Util.NumberString(CardData.Get(Emperor).GetEvolveNeedGold(1))}");
        _host.Moment("detail-cost");
        _host.Tap("Btn_ChangeInfo");
        _host.Advance(0.6f);
        var stages = CardData.Get(Emperor).status;
        Assert.Equal(
            (false, true, true),
            (_host.Sees("必要ゴールド"), _host.Sees($"{stages[0].atk}→{stages[1].atk}"), _host.Sees($"{stages[0].def}→{stages[1].def}")));
    }
}
