/*
 * Takes cards through evolution from the confirmation to the show and back to the list, including
 * the cases where an item is missing or the server refuses. The tests prepare a player through
 * Open, act by taps, and compare the screen's texts with the profile afterwards. Two tests stand
 * apart: one plays an effect outside a card screen, the other checks the list of evolution
 * materials.
 */
using Quorvel.Game.Cards;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Widgets;
using Quorvel.Game.Widgets;
using Quorvel.Server.Items;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.CardListPlay;
using static Quorvel.Game.Tests.Widgets.CardScreen;
using static Quorvel.Game.Widgets.CardListIntents;

namespace Quorvel.Game.Tests.Cards;

public sealed class EvolutionTests
{
    [Fact]
    public void A_loose_effect_stands_still_until_it_is_played()
    {
        using var host = new PlayerHost();
        var effect = new EvolveEffect("deck/Demo/DE_Demo_00002100_Screw01");
        effect.obj.GetOrAdd<FuseEffect>();
        effect.obj.GetOrAdd<SynthesizeEffect>();
        // Time has to pass before the check, or an effect that starts by itself on its first frame
        // would go unnoticed.
        host.Advance(0.1f);
        Assert.False(effect.IsPlay());
        effect.Play("B_on");
        Assert.True(effect.IsPlay());
    }

    [Fact]
    public void A_card_is_taken_to_its_last_evolution_by_clicks()
    {
        using var host = Open(TYPE_EVOLVE, scope => scope.Owns(Emperor, 6, 10), Career.Everything);
        // Noted before the first step, since the final sum covers both evolutions and the
        // synthesis between them.
        var gold = UserData.GetGold();
        host.TapCard(Emperor);
        host.Moment("evolve-confirm");
        host.Tap("覚醒する");

        // Without a tap the show runs to its end and waits there.
        host.WaitForScreen("EvolveResult");
        host.Advance(1.5f);
        host.Moment("evolve-gather");
        var stages = CardData.Get(Emperor).status;
        // The expected text comes from the master data: attack before and after the first
        // evolution.
        host.WaitFor($"{stages[0].atk}→{stages[1].atk}");
        host.Advance(4);
        host.Moment("evolve-result");
        Assert.Equal((true, false), (host.Shows("Evo1"), host.Shows("Evo2")));
        host.Click("TapCtrlPanel");
        host.WaitForScreen("CardList");

        // After the first evolution the limit is higher, so the card at 10 is masked until it has
        // grown again.
        Assert.True(host.TileOf(Emperor).Shows("DisableMask"));
        host.TapCard(Emperor);
        // Ten are missing, and at this stage a single copy is worth ten, so one more synthesis is
        // enough.
        Assert.Equal("チャンスがあと10必要です（あと1枚合成）", host.Text("Status"));
        host.Press("キャンセル");
        host.HoldCard(Emperor);
        host.Press("Btn_Synthesis");
        Assert.Equal("2回目の覚醒ができます！", host.Text("Status"));
        host.Press("合成する");
        host.Answer("札合成完了");
        host.Settle();
        host.TapCard(Emperor);
        host.Tap("覚醒する");

        host.WaitForScreen("EvolveResult");
        // Taps go on near the screen's edge for as long as the show is up and stop once the list
        // appears, so that no tap lands on a card there. The show must give way within two
        // seconds.
        host.AdvanceUntil(
            () =>
            {
                if (host.ScreenName == "EvolveResult")
                {
                    host.Click(ScreenObjects.Spot(0.5f, 0.99f));
                }

                return host.ScreenName == "CardList";
            },
            "Quick taps do not end in the list.",
            seconds: 2);
        host.WaitForScreen("CardList");
        // At evolution 2 the card has no further stage, which is why it is missing from the list
        // below.
        Assert.Equal(("札覚醒", 2, gold - 13000), (host.Text("TxtHomeTitle"), UserCardData.Get(Emperor)!.evoLv, UserData.GetGold()));
        Assert.DoesNotContain(Listed(), card => card.GetId() == Emperor);
        host.AssertInStep();

        host.Press("BtnBack");
        Assert.Equal(PlayerHost.Ground, host.ScreenName);
    }

    [Fact]
    public void With_one_item_short_nothing_is_sent()
    {
        // The player holds 3 of an item of which 4 are needed.
        using var host = Open(TYPE_EVOLVE, scope => scope.Owns(Emperor, 1, 10).Player.Items[3001] = 3);
        host.Moment("evolve");
        host.TapCard(Emperor);
        Assert.Equal((true, "覚醒素材が足りません"), (host.Sees("3/4"), host.Text("Status")));
        host.Moment("evolve-short");
        // Clicks at the button's position, because the button is expected to be unusable; the
        // count of requests proves that the click had no effect.
        host.Click(ScreenObjects.CentreOf(ScreenObjects.Find("BtnPositive")[0]));
        host.Settle();
        Assert.Equal(0, host.Asked("card_evolve"));
    }

    [Fact]
    public void A_refused_evolution_gives_the_screen_back()
    {
        using var host = Open(TYPE_EVOLVE, scope => scope.Owns(Emperor, 1, 10), Career.Everything);
        // The gold is taken away after the screen has opened, so the game still offers the
        // evolution and the refusal comes from the server.
        host.ChangePlayer(scope => scope.Player.Gold = 0);
        host.TapCard(Emperor);
        host.Press("覚醒する", "BtnPositive", "BtnBack");
        Assert.Equal((PlayerHost.Ground, 0), (host.ScreenName, UserCardData.Get(Emperor)!.evoLv));
    }

    [Fact]
    public void Materials_are_listed_by_race_and_by_suit()
    {
        using var host = PlayerHost.At("scene/SynthesisItemList", Career.New, prepare: scope => scope.Grant(new(541, 1), new Source("クエスト")));
        Assert.True(host.Shows("Text_SynthesisItemNone"));
        host.Settle();
        host.Moment("materials-empty");
        host.Press("マークの印");
        // The mark tab shows four rows for a player whose first tab is empty.
        Assert.Equal((4, false), (ScreenObjects.Find("Text_Possession").Count, host.Shows("Text_SynthesisItemNone")));

        host.ChangePlayer(scope => scope.Grant(new(544, 2), new Source("クエスト")));
        // The grant changes only the player's data; loading brings it into the game before the tab
        // is drawn again.
        host.Load();
        host.Press("種族の勾玉");
        Assert.Equal((true, false), (host.Sees("神族の勾玉"), host.Sees("銅の印")));
        host.Moment("materials");

        // A row placed by itself shows that each setter reaches its own view.
        var row = Place(new SynthesisItemListRow());
        row.SetTitle("印");
        row.SetCountValue(12);
        row.SetDesc("覚醒に使う。");
        row.SetIcon(ItemIcon.PictureOf(new(301, 1)));
        Assert.Equal(("印", "12", "seal-bronze-spade"), (row.Text("Text_Name"), row.Text("Text_Sheets"), row.Picture("Img_Icon")));
    }
}
