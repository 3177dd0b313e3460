/*
 * Plays the result screen of a quest, which shows its pages by themselves, faster when tapped, and
 * offers buttons for turning them once all have been shown. Open prepares a player and an intent
 * with or without rewards; the tests tap at Anywhere, use WaitForTheHint to find the end of a page
 * and read the totals. Two tests empty the card collection first, because the screen has to fetch
 * it before it can tell which cards are new.
 */
using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Quests;

public sealed class QuestResultTests
{
    /// <summary>
    /// Open takes this card from the player, so that winning it counts as new.
    /// </summary>
    private const int NewSummon = 300118;

    private static Vector2 Anywhere => ScreenObjects.Area.Max * new Vector2(0.5f, 0.96f);

    [Fact]
    public void Left_alone_each_page_plays_to_its_end_and_the_buttons_turn_them_afterwards()
    {
        using var host = Open(isRich: true);
        host.WaitFor("LEVEL UP!");
        host.Moment("result-level-up");
        host.WaitFor("レベルアップ！");
        host.Moment("result-level-board");
        Assert.Equal(("レベル7　▶", "レベル9"), (host.Text("TxtMessage_Level_Before"), host.Text("TxtMessage_Level_After")));
        host.Tap("OK");
        host.WaitFor("GET!");
        host.Advance(1);
        host.Moment("result-new-card");
        // Only cameras draw particles: on an overlay they would fly unseen.
        var sparks = ScreenObjects.All().First(static item => item.Get<ParticleSystem>() is { IsPlaying: true });
        Assert.NotNull(sparks.FindInParents<UiCanvas>()!.RootCanvas.Camera);
        host.Click(Anywhere);
        // The hint marks the end of a page; the tap at Anywhere before it has left the page with
        // the new card.
        WaitForTheHint(host);
        host.Moment("result-rewards");
        host.Tap("×3");
        host.WaitFor("雫");
        host.Moment("result-item");
        host.Tap("OK");
        host.Advance(0.5f);

        host.Click(Anywhere);
        WaitForTheHint(host);
        host.Moment("result-deck-chance");
        host.Click(Anywhere);
        host.WaitFor("O K");
        host.Moment("result-chance-max");
        // Two steps back lead to the first page, which has no button for going back, and two steps
        // forward to the last, which has the O K.
        host.Tap("戻る");
        host.Tap("戻る");
        host.Advance(1);
        Assert.False(host.Shows("戻る"));
        host.Tap("次へ");
        host.Tap("次へ");
        host.Tap("O K");
        // An Escape right after the O K must not disturb the way home.
        host.Press(Key.Escape);
        host.WaitForScreen("Home");
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    [InlineData(true, 3)]
    [InlineData(true, 4)]
    public void Tapped_at_random_moments_it_always_reaches_its_buttons_with_the_totals(bool isRich, int seed)
    {
        using var host = Open(isRich);
        // The seed also sets the pace: the waits lie between 0 and seed seconds, so seed 4 taps
        // more slowly on average than seed 2.
        var random = new Random(seed);
        for (var taps = 0; !host.CanTouch("O K"); taps++)
        {
            Assert.True(taps < 100, host.Describe());
            host.Advance(random.NextSingle() * seed);
            // "OK" closes a board that lies over the page, while "O K" is the last button of the
            // screen and ends the loop.
            host.Click(host.CanTouch("OK") ? ScreenObjects.Reach("OK") : Anywhere);
        }

        host.Advance(1);
        // The totals must be complete however early the pages were cut short. Without rewards gold
        // and experience are 0, and the level is 9 in both cases.
        Assert.Equal(isRich ? ("1,200", "520", "9") : ("0", "0", "9"), (host.Text("Text_Gold_Value"), host.Text("Text_Exp_Value"), host.Text("Text_LvValue")));
        Assert.Equal($"{DeckData.GetDeck(1)!.card.Sum(static card => UserCardData.Get(card.GetId())!.GetLuck())}", host.Text("Text_Value"));
        // A tap may cut short the growing of a picture, but none may stay below its full size.
        Assert.DoesNotContain(ScreenObjects.Named("Inside"), static inside => inside.Transform.LocalScale.X < 1);
    }

    [Fact]
    public void A_rare_card_that_the_player_knows_is_no_marvel_although_the_collection_had_to_be_fetched_first()
    {
        using var host = new PlayerHost(Career.Everything);
        // With the collection emptied, a screen that did not wait for it would take every card for
        // new.
        UserCardData.Reset();
        host.Open("scene/QuestResult", new SceneBase.Intent().Set("questId", 10011).Set<List<Item>>("getItems", [new(NewSummon, 1)]));
        WaitForTheHint(host);
        Assert.False(host.Shows("GET!"));
        Assert.False(host.Shows("NEW"));
    }

    [Fact]
    public void The_show_waits_for_a_collection_whose_reply_was_lost()
    {
        using var host = new PlayerHost(Career.MidGame);
        UserCardData.Reset();
        using var line = new BadLine(host, "card_get");
        SceneBase.GetCurrent()!.StartScene(
            "scene/QuestResult", new SceneBase.Intent().Set("questId", 10011).Set("getGold", 700).Set<List<Item>>("getItems", [new(3, 3)]), 0);
        host.WaitFor("サーバーに接続できません");
        // Eight seconds without a hint show that the pages do not play on behind the error
        // message.
        host.Advance(8);
        Assert.False(host.Shows("TapHint"));
        line.MendAndRetry();
        WaitForTheHint(host);
        Assert.True(host.CanTouch("×3"));
    }

    [Fact]
    public void The_helper_can_be_asked_for_friendship_before_the_buttons_come()
    {
        using var host = new PlayerHost(Career.MidGame);
        host.Await(BuddyDataList.Load);
        var helper = BuddyDataList.GetBuddy().GetList().Last();
        host.Open("scene/QuestResult", new SceneBase.Intent().Set("questId", 10011).Set("buddyId", helper.GetUid()));
        // Taps the pages away until the helper's dialog is up; the limit keeps a dialog that never
        // comes from hanging the test.
        for (var taps = 0; taps < 100 && !DialogController.IsShow(); taps++)
        {
            host.Click(Anywhere);
        }

        host.Advance(1);
        host.Moment("result-helper");
        Assert.False(host.Shows("O K"));
        Assert.Contains(host.RequestsDuring(() =>
        {
            host.Tap("Btn_Request");
            host.PassBoards();
        }), static line => line.Contains("POST /api/current/friend"));
        host.Tap("O K");
        host.WaitForScreen("Home");
    }

    private static void WaitForTheHint(PlayerHost host)
    {
        // The first second is let pass, so that a hint still standing from the page before does
        // not end the wait.
        host.Advance(1);
        host.AdvanceUntil(() => host.Shows("TapHint"), "The page never ends.");
    }

    private static PlayerHost Open(bool isRich)
    {
        var host = new PlayerHost(Career.MidGame, static scope =>
        {
            scope.Player.Cards.RemoveAll(static card => card.Id == NewSummon);
            // Twelve cards are put at their highest chance, so that the result also meets cards
            // that can gain no more.
            scope.Player.Cards.Take(12).ToList().ForEach(card => card.Chance = scope.Master.Cards[card.Id].At(0).MaxChance);
        });
        var intent = new SceneBase.Intent().Set("questId", 10011);
        // Without rewards the intent carries the quest's id alone, and the screen has to manage
        // with the other values absent.
        host.Open("scene/QuestResult", !isRich ? intent : intent.Set("getGold", 1200).Set("getExp", 520)
            .Set<List<Item>>("getItems", [new(3, 3), new(200318, 1), new(NewSummon, 1), new(2, 1500), new(101, 1), new(301, 2), new(200115, 2)])
            .Set<List<Item>>("getDeckItems", [new(4, 2), new(5, 1)])
            .Set<List<Item>>("getChanceItems", [new(6, 2)]));
        return host;
    }
}
