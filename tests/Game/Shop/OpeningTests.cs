/*
 * Drives the show of opened booster packs through a running client, by taps, swipes and keys, and
 * checks its states, what lies on the screen and the card list that follows. The tests of the show
 * start it with OpenPacks, wait for a state or a text, and only then look, since the show moves on
 * only while the host advances. They read it through Show, which casts the current scene and so
 * works only until the card list takes over. Two further tests check the drawing of omens and the
 * skill window without opening a pack.
 */
using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Shop;
using Quorvel.Game.Widgets;
using Quorvel.Support;
using static Quorvel.Game.Shop.SceneBoosterResult;
using static Quorvel.Game.Shop.SceneBoosterResult.BoosterEffector.SHOW_STATE;
using static Quorvel.Game.Tests.Shop.ShopPlay;

namespace Quorvel.Game.Tests.Shop;

public sealed class OpeningTests
{
    /// <summary>
    /// Reads the cards out of the intent of the current scene, so it tells something only once the
    /// card list has come up; an intent without the key gives an empty list.
    /// </summary>
    private static List<BuyCard> Listed => SceneBase.GetCurrent()!.GetIntent().Get<List<BuyCard>>(CardListIntents.ItemsKey, []);

    /// <summary>
    /// Seven cards make one pack of five, and the two Commons left over are not dealt but must
    /// still reach the list. Only the three new cards stop the show, in the order Rare, SuperRare,
    /// Summon.
    /// </summary>
    [Fact]
    public void One_pack_waits_for_a_swipe_shows_new_cards_close_and_hands_every_card_to_the_list()
    {
        using var host = new PlayerHost(Career.Everything);
        host.OpenPacks(Drawn(Common, -Rare, Spell, -SuperRare, -Summon, Common, Common));
        host.WaitFor("で開封");
        Assert.NotEmpty(LoopingEffects);
        host.Moment("pack-sealed");

        // A swipe to the left leaves the pack sealed; only the one to the right opens it, though
        // it is the shorter of the two.
        Swipe(host, -400);
        Assert.Equal(STATE_OPEN, Show.stateShow);
        Swipe(host, 260);
        Assert.Equal(STATE_FLIP, Show.stateShow);

        foreach (var (name, isGrand) in (ValueTuple<string, bool>[])[("rare", false), ("super-rare", true), ("summon", true)])
        {
            host.WaitFor(STATE_SHOWNEW);
            host.Advance(1);
            // Rainbow belongs to the two grand cards only, and the pack counter stays hidden
            // because there is a single pack.
            Assert.Equal((isGrand, false), (host.Shows("Rainbow"), host.Shows("CounterPack")));
            host.Moment($"new-{name}");
            // The place of the tap differs on purpose: a plain new card must also go on when the
            // tap lands on its skill text, not only on free ground.
            host.Click(isGrand ? ScreenObjects.Area.Centre : ScreenObjects.CentreOf(ScreenObjects.Find("Text_Skill01Note")[0]));
            Assert.Equal(STATE_FLIP, Show.stateShow);
        }

        host.WaitFor(STATE_WAIT);
        host.Moment("pack-dealt");
        Assert.Equal((3, 1, 0), (ScreenObjects.Named("NEW").Count(), ScreenObjects.Named("Img04_SR").Count(), ScreenObjects.Named("Img03_HR").Count()));
        Assert.False(host.Shows("Flash"), "Every card's landing effect ends by itself.");
        Assert.Empty(LoopingEffects);

        // A tap on a dealt card must not end the show, while one beside the cards does; the state
        // is therefore checked between the two.
        host.Click(ScreenObjects.CentreOf(Show.packages[1].Face));
        Assert.Equal(STATE_WAIT, Show.stateShow);
        host.TapBeside();
        host.WaitForScreen("CardList");
        Assert.Equal(7, Listed.Count);
    }

    /// <summary>
    /// Fifteen cards make three packs of five. The first holds the new Common, the second holds
    /// nothing new, and the HighRare is the fifth card of the third, which is index 4.
    /// </summary>
    [Fact]
    public void The_middle_packs_are_dealt_at_once_and_the_last_comes_sealed_in_gold()
    {
        using var host = new PlayerHost(Career.Everything);
        host.OpenPacks([.. Drawn(-Common), .. Commons(13), .. Drawn(HighRare)]);
        host.TapBeside();
        host.WaitFor(STATE_SHOWNEW);
        host.Advance(1);
        host.Moment("new-common");
        host.TapBeside();
        host.WaitFor(STATE_WAITNEXTPACK);
        Assert.Equal(("1/3", true, false), (host.Text("CounterPack"), host.Shows("NEW"), host.Sees("で開封")));

        // The second pack is dealt without a seal or a stop for new cards. The counter has to read
        // 2/3 here, which also proves that the wait did not end on the first pack's state.
        host.TapBeside();
        host.WaitFor(STATE_WAITNEXTPACK);
        Assert.Equal(("2/3", false), (host.Text("CounterPack"), host.Shows("NEW")));

        host.TapBeside();
        host.WaitFor("で開封");
        Assert.Equal((false, 2, true), (host.Shows("CounterPack"), ScreenObjects.Named("Crest").Count(), host.Shows("Dawn")));
        host.Moment("pack-gold");
        host.TapBeside();
        host.WaitFor(STATE_WAIT);
        // The HighRare is not new, so the last pack runs from its seal to STATE_WAIT without a
        // stop, and ends there instead of in STATE_WAITNEXTPACK.
        Assert.Equal(("3/3", HighRare), (host.Text("CounterPack"), Show.packages.GetCard(4).GetId()));
    }

    [Fact]
    public void Taps_in_every_frame_lead_through_the_show_and_without_a_whole_pack_there_is_none()
    {
        using var host = new PlayerHost(Career.Everything);
        host.OpenPacks(Drawn(-SuperRare, -Summon, Common, -Spell, Rare, -HighRare, Common, -Rare, Summon, -Common));
        // The condition itself taps each time it is asked, so taps also fall into moments where
        // the show expects none; it ends when the card list is reached.
        host.AdvanceUntil(() =>
        {
            host.TapBeside();
            return host.ScreenName == "CardList";
        }, "The show hangs.");
        host.Settle();
        Assert.Empty(LoopingEffects);

        // Four cards are one short of a pack, so the scene must pass straight to the list and
        // still hand over all four.
        host.Open(Scene, MakeIntent(Commons(4), [], 1000, 1000));
        host.WaitForScreen("CardList");
        Assert.Equal(4, Listed.Count);
    }

    [Fact]
    public void Signs_of_luck_follow_the_table_and_never_come_without_a_very_rare_card()
    {
        using var host = new PlayerHost();
        var random = new Random(1);
        // Dividing the hits among 2000 draws by 200 and rounding gives tenths: 2 stands for 300 to
        // 500 hits, 8 for 1500 to 1700. The fixed seed keeps the counts the same from run to run.
        Assert.Equal([0, 2, 8, 8], ((int[])[3, 4, 5, 6]).Select(rarity =>
            (int)Math.Round(Enumerable.Range(0, 2000).Count(_ => BoosterOmens.Draw(rarity, random).isChanceBIGEffect) / 200.0)));
        // The rounded 0 above would still let up to 100 hits pass for rarity 3, so here 200 more
        // draws must all come out with no sign whatever.
        Assert.All(Enumerable.Range(0, 200), _ => Assert.Equal(default, BoosterOmens.Draw(3, random)));
    }

    [Fact]
    public void The_skill_window_tells_what_each_card_gains_and_keeps_nothing_of_the_one_before()
    {
        using var host = new PlayerHost();
        // One window serves all the cards in turn, so a row or text left over from the card before
        // shows up as a mismatch.
        var window = new BoosterEffector.SkillWindow();
        var cards = Enumerable.Range(0, ItemData.Count()).Select(static index => ItemData.GetAt(index).id).Where(CardData.Contains);
        foreach (var card in cards.Select(static id => new Card(id, 0)))
        {
            window.Show(card);
            var (first, stages) = (new Card(card.GetId(), 1), card.cardData.status);
            // The expected row is the first that fits: the spell, then the skill of stage 1, then
            // the change of attack and health if there are several stages, then the row for no
            // skill on a high number. Otherwise the whole panel stays hidden.
            var (row, text) = first.GetSpell() is { } spell ? ("Magic01", spell.GetDesc())
                : first.GetSkill() is { } skill ? ("Skill01", skill.GetDesc())
                : stages.Count > 1 ? ("Skill01", $"攻撃力 {stages[0].atk}→{stages[1].atk}   体力 {stages[0].def}→{stages[1].def}")
                : (card.IsHighNumber() ? "Skill01_None" : null, null);
            // SingleOrDefault throws when two rows are visible at once, so this line also proves
            // that the rows exclude one another.
            Assert.Equal(row, ((string[])["Magic01", "Skill01", "Skill01_None"]).SingleOrDefault(name => window.Need<View>(name).IsVisible()));
            Assert.Equal(row is not null, window.Need<View>("Panel").IsVisible());
            Assert.Equal(text, text is null ? null : window.Need<TextView>($"Text_{row}Note").GetText());
            Assert.False(stages.Count == 1 && window.Need<View>("Magic02").IsVisible());
        }
    }

    [Fact]
    public void The_steps_that_no_input_leads_to_run_to_their_ends()
    {
        using var host = new PlayerHost(Career.Everything);
        host.OpenPacks(Drawn(-Common, Rare, Spell, SuperRare, Summon));
        var (pack, ended) = (Show.packages, 0);
        // The stroke and the skip are called directly. After the skip no tap is given, yet the
        // show must reach STATE_WAIT although the first card is new.
        Show.SlashEffect();
        host.AdvanceUntil(() => host.Shows("Sparks"), "No sparks follow the stroke.");
        Show.SkipEffect();
        host.WaitFor(STATE_WAIT);
        Assert.Equal((true, true, 5, "スキルなし"), (host.Shows("NEW"), pack.IsSummon(4), pack.GetRare(3), pack.GetSkillText(0)));

        var effect = new BoosterEffect("booster/Prefabs/Eff_Bst_00002000_CaptureSR");
        pack.PlayCardEffect2(0, effect);
        BoosterPack.PlayCardEffectLoop(effect);
        pack.ShakeCamera(_ => ended++);
        BoosterEffector.PlayEffect(pack[0].Face, "Eff_BstCard_00001000_In", () => ended++);
        // Without an effect name the end must be reported all the same; together with the camera
        // and the named effect this makes the three calls counted below.
        BoosterEffector.PlayEffect(pack[0].Face, null, () => ended++);
        host.Advance(1.5f);
        Assert.Equal(3, ended);

        ((SceneBoosterResult)SceneBase.GetCurrent()!).ShowDetailBoard(pack.GetCard(1));
        Assert.True(DialogController.IsShow());
    }

    /// <summary>A drag over so many units of the canvas.</summary>
    private static void Swipe(PlayerHost host, float units)
    {
        // The root canvas's ScaleFactor turns canvas units into screen distance, so that a swipe
        // means the same at any resolution.
        var (from, canvas) = (ScreenObjects.Area.Centre, ScreenObjects.Find("TapCtrlPanel")[0].FindInParents<UiCanvas>()!.RootCanvas);
        host.Drag(from, from + new Vector2(units * canvas.ScaleFactor, 0), 0.6f);
    }
}

public sealed class LeavingTheOpeningTests
{
    /// <summary>Every frame with QUORVEL_TAPS set, else a spread of them.</summary>
    [Fact]
    public void Escape_and_skip_lead_to_the_list_at_any_moment_and_leave_no_sound_looping()
    {
        using var host = new PlayerHost(Career.Everything);
        var stride = Environment.GetEnvironmentVariable("QUORVEL_TAPS") is null ? 19 : 1;
        // Each round begins a new opening and leaves it a stride later than the last. Both strides
        // are odd, so moments alternate between even and odd, and with them Escape and the skip
        // button. The round that reaches STATE_WAIT is the last, but it is still left and checked.
        for (var (moment, isOver) = (0, false); !isOver; moment += stride)
        {
            host.OpenPacks([.. Drawn(-SuperRare), .. Commons(9)]);
            for (var frame = 1; frame <= moment && Show.stateShow != STATE_WAIT; frame++)
            {
                host.Advance(0);
                // The show waits at a seal or a new card, so a skip in every fiftieth frame
                // carries it on. Moment 57, for example, has one skip and then seven more frames.
                if (frame % 50 == 0 && Show.stateShow != STATE_WAIT)
                {
                    Show.Skip();
                }
            }

            // Must be read before leaving, because Show no longer works once the card list is the
            // current scene.
            isOver = Show.stateShow == STATE_WAIT;
            if (moment % 2 == 0)
            {
                host.Press(Key.Escape);
            }
            else
            {
                host.Click(Skip);
            }

            host.AdvanceUntil(() => host.ScreenName == "CardList", $"No way out in frame {moment}.", seconds: 1);
            host.Advance(0.6f);
            Assert.Empty(LoopingEffects);
        }

        Assert.Empty(host.Errors);
    }
}
