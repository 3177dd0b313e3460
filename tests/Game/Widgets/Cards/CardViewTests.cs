/*
 * Places card faces, a deck popup and a card popup on the screen of a running client and checks
 * what they show and which taps they report. Many tests keep one CardView and give it card after
 * card, so that anything left over from the last card is caught. Pictures and texts are read
 * through the helpers of CardScreen, where null means that the part is hidden. Lights and
 * animations need the host to advance before they can be read.
 */
using Quorvel.Engine;
using Quorvel.Engine.Audio;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;
using Quorvel.Support;
using static Quorvel.Game.Tests.Widgets.CardScreen;

namespace Quorvel.Game.Tests.Widgets;

public sealed class CardViewTests : IDisposable
{
    private readonly PlayerHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void One_view_shows_every_kind_of_card_and_keeps_nothing_of_the_last()
    {
        // The cases are ordered so that parts come and go: a side frame or number present in one
        // is missing in a later one, and must then be hidden, not just left unchanged.
        var view = Place(new CardView());
        (Card Card, string Frame, string? Side, string? Number, bool HasStats, bool HasStrip)[] cases =
        [
            (First(card => card.IsMonster() && card.GetRare() == 5 && card.GetNumber() == 13), "frame6", "frame_side6", "K", true, false),
            (First(card => card.IsSummon() && card.GetRare() == 4), "frame24", "frame_side4", null, true, false),
            (new(CardCodes.SEVEN_KILL, 0), "frame9", "frame_side9", "7", false, true),
            (First(card => card.IsMonster() && card.GetRare() == 1 && card.GetNumber() == 10), "frame0", null, "10", true, false),
            (new(CardCodes.JOKER, 0), "frame2", "frame_side2", null, false, true),
            (new(0, 0) { number = 15 }, "frame22", null, null, false, false),
            (new(0, 0) { number = 3, suit = CardCodes.SUIT_H }, "frame0", null, "3", false, false),
        ];
        foreach (var (card, frame, side, number, hasStats, hasStrip) in cases)
        {
            view.SetCard(card);
            Assert.Equal(
                (frame, side, number, hasStats, hasStrip),
                (view.Picture("Frame")!, view.Picture("FrameSide"), view.Text("TxtNumber"), view.Shows("TxtAtk"), view.Shows("MagicInfo")));
        }

        foreach (var (suit, ink) in ((int, string)[])[(CardCodes.SUIT_S, "485EC1"), (CardCodes.SUIT_D, "C26A00"), (CardCodes.SUIT_C, "29906D"), (CardCodes.SUIT_H, "B73961")])
        {
            // The number stays 3 and only the suit changes, so the colour of the ink can come from
            // nothing else.
            view.SetCard(new(0, 0) { number = 3, suit = suit });
            Assert.Equal(Colour.Parse(ink), view.GetTransform().FindBelow("TxtNumber")!.Get<TextGraphic>()!.Colour);
        }
    }

    [Fact]
    public void Every_spell_of_the_catalogue_explains_itself_in_plain_numbers()
    {
        var view = Place(new CardView());
        foreach (var spell in Catalogue().Where(static card => card.IsSpell()))
        {
            view.SetCard(spell);
            Assert.True(view.Text("TextMessage") is { Length: > 0 } && view.Shows("EffectIcon"), $"{spell} has an empty strip.");
            // Four digits in a row would be a raw value that is too long for the strip.
            Assert.DoesNotMatch(@"\d{4}", view.Text("TextMessage"));
        }

        (int Id, string Text, string Catch, int Targets, bool ReachesAll)[] cases =
        [
            (400108, "15ダメ", "", 3, true), (400113, "40ダメ", "10", 1, false), (400103, "体+30", "", 1, false),
            (400107, "攻-20", "2", 3, true), (400131, "+15/+15", "", 3, false), (400102, "2枚", "", 0, false),
        ];
        // The number of targets and the range icon are independent: 400131 has three targets
        // without the icon, 400107 three with it. As the view is reused, the marks must also
        // shrink from three to one between the first two cases.
        Assert.All(cases, expected =>
        {
            view.SetCard(new Card(expected.Id, 0));
            // The targets are counted as children of TargetList, so marks kept from an earlier
            // spell would raise the count.
            var targets = view.Need<View>("TargetList").GetChildCount();
            Assert.Equal(expected, (expected.Id, view.Text("TextMessage")!, view.Text("TextSubMessage")!, targets, view.Shows("RangeIcon")));
        });
    }

    [Fact]
    public void Faces_of_every_kind_lie_side_by_side()
    {
        Card[] cards =
        [
            new(200414, 0), new(300109, 0), new(CardCodes.JOKER, 0), new(200108, 2),
            .. Catalogue().Where(static card => card.IsSpell() && !card.IsJoker()).Where(static (_, index) => index % 4 == 0).Take(12),
            First(static card => card.GetNumber() == 10), new(CardData.MISS, 0), new(0, 0) { number = 15 }, new(200302, 0),
        ];
        // Four to a row, centred on x = 0. Index 5 falls in column 1 of row 1, at x = -133 and y =
        // 382; index / 4 is a whole-number division and gives the row.
        var views = cards.Select(static (card, index) => Place(new CardView(card), ((index % 4) - 1.5f) * 266, 760 - (index / 4 * 378))).ToList();
        views.ForEach(static view => view.SetScale(1.14f));
        // These indexes pick cards by their place in the array above, so a change of its order
        // moves the states to other cards.
        views[0].SetPlayable(1);
        views[3].ShowThunder(true);
        views[4].SetSelectable(true);
        views[4].Select();
        views[^1].SetShow(false);
        _host.Advance(0.8f);
        _host.Moment("faces");
    }

    [Fact]
    public void Faces_hold_at_every_size_and_in_a_fan()
    {
        Place(new CardView(new Card(200108, 0)), -130, 330).SetScale(3.6f);
        foreach (var (index, card) in Catalogue().Where(static card => card.evoLv == 0).Take(8).Index())
        {
            // Small faces in two columns, at x = 370 and 470, with a new row 130 lower after every
            // second card.
            Place(new CardView(card), 370 + (index % 2 * 100), 760 - (index / 2 * 130)).SetScale(112f / 296);
            // The same card again in a fan around x = 0. Index 0 lies at x = -266, y = -621.25,
            // turned by 17.5 degrees; index 7 mirrors it, and the middle cards lie highest.
            Place(new CardView(card), (index - 3.5f) * 76, -560 - (MathF.Pow(index - 3.5f, 2) * 5)).SetRotationZ((3.5f - index) * 5);
        }

        _host.Advance(0.1f);
        _host.Moment("sizes");
    }

    [Fact]
    public void Lights_follow_the_flags_and_a_target_counts_for_more_than_a_playable_card()
    {
        // The steps build on one another and must keep their order. Playable 2 is set early and
        // hidden by the stronger selectable light, then comes back as "light-summon" when that
        // ends, which shows that the flags are kept apart.
        var view = Place(new CardView(new Card(200414, 0)));
        (Action Change, string? Light, bool IsMarked)[] steps =
        [
            (view.Select, null, true),
            (() => view.SetPlayable(2), "light-summon", true),
            (() => view.SetSelectable(true), "light-selectable", true),
            (() => view.ShowNavigation(false), null, false),
            (view.Unselect, null, false),
            (() => view.ShowNavigation(true), "light-selectable", false),
            (() => view.SetSelectable(false), "light-summon", false),
            (() => view.SetPlayable(1), "light-playable", false),
            (() => view.SetPlayable(0), null, false),
        ];
        foreach (var (change, light, isMarked) in steps)
        {
            change();
            _host.Advance(0.1f);
            Assert.Equal((light, isMarked), (view.Picture("Wave1"), view.Shows("TargetIcon")));
        }
    }

    [Fact]
    public void A_covered_card_reports_itself_and_a_broken_one_comes_whole_from_the_pool()
    {
        var pool = new CardViewRecycler();
        var card = new BattleManager.Card(7, 200414, 0, 7003, isExtra: true);
        var view = Place(pool.Get(card, false));
        var (clicked, isBroken) = ((View?)null, false);
        view.SetOnClickListener(reported => clicked = reported);
        view.SetShow(false);
        // Covering a covered card again must change nothing; it has to stay face down and still
        // report a click with the view itself.
        view.SetShow(false);
        _host.Advance(0.1f);
        _host.Click(ScreenObjects.CentreOf(view));
        Assert.Equal((view, false, "sleeve_7003", true), (clicked, view.IsShow(), view.Picture("Back"), view.Shows("SMate")));

        view.Break(() => isBroken = true);
        _host.AdvanceUntil(() => isBroken, "The card never breaks.");
        pool.Recycle(view);
        // The pool may hand out other views first, so cards are taken until the recycled one
        // returns; the loop ends only if Recycle really put it back.
        while (pool.Get(new(8, 200302, 0, 7000, false), notLoadImage: true) != view)
        {
        }

        Place(view).SetPlayable(1);
        var front = view.Need<View>("Front");
        // With notLoadImage the view takes over the new gid, 8, but keeps the face already drawn,
        // so the name is still that of the first card.
        Assert.Equal((8, card.GetName()), (view.GetGid(), view.Text("TxtName")));
        // What breaking changed must be undone: the card faces up, its light works, and its front
        // is back at scale 0.5 and fully opaque.
        Assert.Equal((true, true, 0.5f, 1f), (view.IsShow(), view.Shows("Wave1"), front.GetScale().X, front.content.Get<Engine.Ui.CanvasGroup>()!.Alpha));
    }

    [Fact]
    public void Hidden_values_stay_hidden_and_never_fall_below_zero()
    {
        var view = Place(new CardView());
        var isShown = false;
        // Hidden before the card arrives, so neither the late loading nor a new skill icon may
        // bring the values out; ShowInfo without an argument keeps the choice made here.
        view.ShowInfo(false);
        view.SetCardAsync(new(200414, 0), () => isShown = true);
        _host.AdvanceUntil(() => isShown, "The card never shows.");
        view.SetSkillIcon(5);
        view.ShowInfo();
        Assert.Equal((false, false, false), (view.Shows("TxtAtk"), view.Shows("RaceIcon"), view.Shows("SkillIcon")));

        view.ShowInfo(true);
        view.Damage(999);
        // Health must already have stopped at 0 under the damage, or adding 5 could not give "5".
        // Attack likewise stops at 0 under the loss of 999.
        view.Buff(-999, 5);
        Assert.Equal(("0", "5", "heal"), (view.Text("TxtAtk"), view.Text("TxtDef"), view.Picture("SkillIcon")));
    }

    [Fact]
    public void The_deck_popup_leaves_summons_out_and_reports_taps_beside_its_cards()
    {
        var deck = Place(new DeckView(new View("battle/ui/DeckView")));
        List<int> taps = [];
        deck.SetOnItemClickListener((_, _, position) => taps.Add(position));
        // Seven cards go in, but the summon is dropped, so the last tile has position 5 and not 6.
        // A tap beside the tiles reports -1.
        deck.SetList([new(300109, 0), .. Catalogue().Where(static card => card.evoLv == 0).Take(6)]);
        _host.Advance(0.2f);
        _host.Moment("deck-popup");
        _host.Click(ScreenObjects.CentreOf(ScreenObjects.Find("Front")[^1]));
        _host.Click("Viewport");
        Assert.Equal([5, -1], taps);

        deck.SetVisible(false);
        Place(new CardInfoView(new View("battle/ui/CardInfoView"))).Open(Catalogue().MaxBy(static card => card.GetDesc().Length)!);
        _host.Advance(0.3f);
        _host.Moment("card-popup");
    }

    [Fact]
    public void A_grid_for_reading_still_reports_a_short_tap()
    {
        // Takes the list out of the popup and uses it alone, with its own listener that gets the
        // tile; the cast holds because the tiles are CardViews.
        var grid = Place(new View("battle/ui/DeckView")).Need<DeckView.ListView>("Scroll View");
        List<int> taps = [];
        grid.SetOnItemClickListener((_, tile, _) => taps.Add(((CardView)tile).GetCardId()));
        grid.SetList<Card>([new(CardCodes.SEVEN_KILL, 0)]);
        _host.Advance(0.2f);
        _host.Click(ScreenObjects.CentreOf(ScreenObjects.Find("Front")[^1]));
        Assert.Equal([CardCodes.SEVEN_KILL], taps);
    }

    [Fact]
    public void A_speaker_cuts_short_its_own_line_but_never_that_of_another()
    {
        const string Line = "sound/systemvoice/call_chest";
        var (first, second) = (new Speaker(), new Speaker());
        first.Say(Line);
        _host.Advance(5);
        second.Say(Line);
        // The first speaker's new lines replace its own earlier one, while the second's goes on,
        // so exactly two sources play. Three or more would mean overlapping lines, one that the
        // other speaker was cut off.
        first.Say(Line);
        first.Say(Line);
        var sources = Scenes.All.SelectMany(static scene => scene.Roots).SelectMany(static root => root.FindAllBelow<SoundSource>());
        // Matching by clip leaves out music and other effects, and relies on Load returning the
        // same clip object that the speakers play.
        Assert.Equal(2, sources.Count(static source => source.IsPlaying && source.Clip == AssetManager.Load<SoundClip>(Line)));
    }
}
