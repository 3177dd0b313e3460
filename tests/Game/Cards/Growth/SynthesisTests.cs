/*
 * Checks the growing of cards from their own copies, singly and in bulk: what the confirmation
 * announces, what is booked, and what the result and the show present. Most tests open the list on
 * a prepared player and compare the dialogs' numbers with the profile afterwards. Others draw the
 * picture to inspect an effect's layering, pass a card in from another screen, or start the show
 * directly with a before and an after state.
 */
using System.Numerics;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Game.Cards;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Support;
using SkiaSharp;
using static Quorvel.Game.Tests.Cards.CardListPlay;
using static Quorvel.Game.Tests.Widgets.CardScreen;
using static Quorvel.Game.Widgets.CardListIntents;

namespace Quorvel.Game.Tests.Cards;

public sealed class SynthesisTests
{
    [Fact]
    public void What_the_confirmation_shows_is_booked_once_and_shown_as_the_result()
    {
        using var host = Open(TYPE_SYNTHESIS, scope => scope.Owns(Maiden, 5, 10).Player.Gold = 350);
        host.Moment("synthesis");
        host.TapCard(Maiden);
        // Four of the five copies can be used up. They would raise 10 to 14 but cost 400 with only
        // 350 gold at hand, so the button is dead.
        Assert.Equal(("4", "400", "14", false), (host.Text("Text_CardSheets"), host.Text("Text_GoldValue"), host.Text("Text_ChanceAfterValue"), IsUsable("BtnPositive")));
        Assert.Equal("あと16", host.Text("Text_Count"));
        host.Moment("synthesis-short");
        // One copy fewer costs 300, which the gold covers.
        host.Press("UI_Btn_Down");
        host.Click("BtnPositive");
        // The second click goes to the position, since the button may no longer be reachable by
        // name once the first has been taken.
        host.Click(ScreenObjects.CentreOf(ScreenObjects.Find("BtnPositive")[0]));
        host.Advance(0.6f);
        host.Moment("synthesis-sparkle");
        // Escape during the sparkle must not swallow the result that follows.
        host.Press(Key.Escape);

        host.WaitFor("札合成完了");
        host.Moment("synthesis-result");
        Assert.Equal(("10", "13", "300"), (host.Text("Text_ChanceBeforeValue"), host.Text("Text_ChanceAfterValue"), host.Text("Text_GoldValue")));
        // One request was sent: 5 copies less 3 leave 2, chance 10 becomes 13, and 350 gold less
        // 300 leaves 50.
        Assert.Equal((1, 2, 13, 50), (host.Asked("card_synthesize"), UserCardData.Get(Maiden)!.count, UserCardData.Get(Maiden)!.lv, UserData.GetGold()));
        host.AssertInStep();
    }

    [Fact]
    public void The_circle_of_a_card_that_has_grown_lies_over_its_neighbour()
    {
        using var host = Open(TYPE_SYNTHESIS);
        using var studio = new PictureStudio();
        var (tile, neighbour) = (Grid().GetView(0)!, Grid().GetView(1)!);
        // At 0.62 of the way between the centres the point lies past the middle, on the
        // neighbour's side.
        var edge = Vector2.Lerp(ScreenObjects.CentreOf(tile), ScreenObjects.CentreOf(neighbour), 0.62f);
        var before = EdgeOfNeighbour();
        ((SynthesisItem)tile).ShowSynthesisEffect();
        host.Advance(0.6f);
        // A hundred pixels are compared before and after. If the neighbour covered the circle,
        // hardly any would change, so at least 40 have to.
        Assert.InRange(EdgeOfNeighbour().Zip(before).Count(static pair => pair.First != pair.Second), 40, 100);

        List<SKColor> EdgeOfNeighbour()
        {
            using var picture = studio.Draw(FrameDrawing.Passes, Display.Width, Display.Height);
            // Takes a column from 50 above to 49 below the point. Screen positions count upwards
            // and picture rows downwards, hence the subtraction from the height.
            return [.. Enumerable.Range(-50, 100).Select(y => picture.GetPixel((int)edge.X, Display.Height - 1 - (int)edge.Y + y))];
        }
    }

    [Fact]
    public void Many_cards_grow_at_once_as_far_as_the_gold_goes()
    {
        using var host = Open(TYPE_SYNTHESIS, scope =>
            scope.WithSingles().Owns(Maiden, 30, 10).Owns(Emperor, 4, 10, evolution: 1).Owns(200102, 3, 1).Player.Gold = 1500);
        host.Press("まとめて合成");
        host.TapCard(Maiden);
        // The second tap takes the card out of the selection again, so the sum returns to 0 and
        // nothing can be confirmed.
        host.TapCard(Maiden);
        Assert.Equal(("0/1,500", false), (host.Text("Text_GoldValue"), IsUsable("Btn_SynthesisMultiple")));
        Array.ForEach([Maiden, Emperor, 200102], host.TapCard);
        // All three cards together cost 1,700, which is 200 more than the player has.
        Assert.Equal(("1,700/1,500", false), (host.Text("Text_GoldValue"), IsUsable("Btn_SynthesisMultiple")));

        // Clicking the selection mark on the tile removes 200102 and its 200 gold, which brings
        // the sum to exactly 1,500; spending everything is allowed.
        host.Click(ScreenObjects.CentreOf(host.TileOf(200102).Need<View>("Select")));
        Assert.Equal(("1,500/1,500", "2", "11"), (host.Text("Text_GoldValue"), host.Text("Text_TypeValue"), host.Text("Text_SheetsValue")));
        host.Moment("synthesis-bulk");
        host.Press("Btn_SynthesisMultiple");
        // The note that a card can evolve belongs to the result and must not appear in the
        // confirmation yet.
        Assert.Equal((true, true, false), (host.Sees("火守りの巫女  10→30"), host.Shows("1,500"), host.Sees("  覚醒可能")));
        host.Press("BtnPositive");

        host.WaitFor("札合成完了");
        host.Moment("synthesis-bulk-result");
        Assert.Equal((true, true, true), (host.Sees("10→30"), host.Shows("1,500"), host.Sees("  覚醒可能")));
        host.Press("OK");
        Assert.Equal((200102, 0, true), (Assert.Single(Listed()).GetId(), UserData.GetGold(), host.CanTouch("まとめて合成")));
        host.AssertInStep();
    }

    [Fact]
    public void A_refusal_leaves_the_screen_usable_and_a_retry_spends_once()
    {
        using var host = Open(TYPE_SYNTHESIS, scope => scope.Owns(Maiden, 5, 10));
        // The server now has one copy fewer than the screen shows, so the request built from the
        // old count is refused.
        host.ChangePlayer(scope => scope.Player.FindCard(Maiden)!.Count = 4);
        host.TapCard(Maiden);
        host.Press("BtnPositive", "BtnPositive");
        Assert.False(DialogController.IsShow());

        // With the copies back, the same screen must work again without being reopened.
        host.ChangePlayer(scope => scope.Player.FindCard(Maiden)!.Count = 5);
        host.TapCard(Maiden);
        host.IsServerAway = true;
        host.Tap("BtnPositive");
        host.WaitFor("リトライ");
        host.IsServerAway = false;
        host.Tap("リトライ");
        host.Answer("札合成完了");
        // Four copies raise 10 to 14 once, although the request was sent again by the retry.
        Assert.Equal(14, UserCardData.Get(Maiden)!.lv);
        host.AssertInStep();
    }

    [Fact]
    public void A_card_handed_over_by_another_screen_waits_for_the_lecture()
    {
        using var host = new PlayerHost(Career.New, scope => scope.Owns(Maiden, 2, 1));
        host.Load();
        host.Open(Scene, MakeSynthesisIntent(UserCardData.Get(Maiden)!));
        Assert.False(host.Shows("UI_Btn_Up"));
        host.AdvanceUntil(
            () =>
            {
                // Escape is pressed only while the confirmation is missing and some dialog is up;
                // pressed later, it would go to the very dialog that is awaited.
                if (!host.Shows("UI_Btn_Up") && DialogController.IsShow())
                {
                    host.Press(Key.Escape);
                }

                return host.Shows("UI_Btn_Up");
            },
            "The confirmation never opens.");
    }

    [Theory]
    [InlineData(Maiden, false)]
    [InlineData(Emperor, true)]
    public void The_show_counts_the_copies_in_and_leads_to_the_list(int card, bool canEvolve)
    {
        using var host = new PlayerHost(Career.MidGame);
        // Nine copies at 3 become one at 11, so the count is 8. That is enough for Emperor to
        // evolve but not for Maiden, and the caption has to tell them apart.
        host.Open("scene/SynthesisResult", GrowthShowScene.MakeIntent(new(card, 9, 3, 0), new(card, 1, 11, 0)).Set("count", 8));
        host.AdvanceUntil(() => host.Text("Text_ChanceAfterValue") == $"{new Card(card, 1, 11, 0).GetLuck()}", "The copies never arrive.");
        host.Advance(2);
        Assert.Equal(canEvolve, host.Shows("Caption"));
        host.Moment("synthesis-show");
        host.Click("TapCtrlPanel");
        host.WaitFor("札合成");
    }
}
