/*
 * Plays the effects, cut-ins and views of a battle on a Table, which supplies the host, the
 * canvas, the camera and the pool of effects. Views made by a test are mostly added to Layer.
 * Host.Await starts something and runs until its callback comes, while Host.Advance passes a fixed
 * time to look at a state in between. TextsOf reads the texts that are on show below a view.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.World;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Views;

public sealed class EffectTests : IDisposable
{
    private readonly Table _table = new();

    private PlayerHost Host => _table.Host;

    private View Layer => _table.Canvas.Need<View>("EffectLayer");

    public void Dispose() => _table.Dispose();

    [Fact]
    public void An_effect_that_lay_over_the_screen_comes_back_as_one_for_the_table()
    {
        var path = EffectRecycler.PathOf("Eff_Damage_00001000_Slash");
        var (first, second) = (_table.Effects.Get(path), _table.Effects.Get(path));
        // Read before the effect is placed on the screen, so that the order can be compared once
        // it has come back.
        var order = first.obj.FindAllBelow<WorldRenderer>().First().OrderInLayer;
        _table.Camera.PlaceOnScreen(first, new(100, 200));
        Assert.NotSame(first, second);
        Assert.Equal(0, Vector2.Distance(new(100, 200), first.GetScreenPosition()), 0.1f);

        // Switching the effect off is all it takes to return it; there is no separate call to the
        // pool.
        first.SetActive(false);

        Assert.Same(first, _table.Effects.Get(path));
        // The second effect is still lent, so the pool hands out the first, which must have lost
        // all traces of the screen: position, scale, layer and drawing order.
        Assert.Equal((Vector3.Zero, Vector3.One, Layers.BattleEffect), (first.GetGlobalPosition(), first.GetGlobalScale(), first.obj.Layer));
        Assert.Equal(order, first.obj.FindAllBelow<WorldRenderer>().First().OrderInLayer);
    }

    [Fact]
    public void Views_are_lent_again_once_they_are_back_and_strangers_are_left_alone()
    {
        const string Caption = "battle/ui/DamageAnnounce/UI_DA_00001000_Baki";
        // The stranger has the same path as the pooled view, so the pool must know its own views
        // and cannot go by the path.
        var (pool, stranger) = (new ViewRecycler(Layer), new View(Caption));
        var view = pool.Get(Caption);
        pool.Recycle(stranger);
        Assert.True(stranger.IsActive() && pool.IsActive(Caption));

        pool.Recycle(view);

        Assert.False(pool.IsActive(Caption));
        Assert.Same(view, pool.Get(Caption));
    }

    [Fact]
    public void Numbers_show_only_what_has_changed_in_the_group_of_their_direction()
    {
        // One view plays all cases in a row, so each must also clear away what the one before has
        // shown. Of two values a zero is left out, but a single 0 is shown, and -30 alone is a
        // heal, written as 30 in the group that goes up.
        var number = new DamageEffectRecycler(Layer).Get();
        (Action Play, string Group, string[] Texts)[] cases =
        [
            (() => number.Play(-3, 1, null), "ValueDown", ["-3", "+1"]),
            (() => number.Play(0, null), "ValueDown", ["0"]),
            (() => number.Play(2, 0, null), "ValueUp", ["+2"]),
            (() => number.Play(-30, null), "ValueUp", ["30"]),
        ];
        foreach (var (play, group, texts) in cases)
        {
            play();
            Assert.Equal(texts, TextsOf(number).Distinct());
            // If all texts on show equal those of the expected group, the other group shows none.
            Assert.Equal(TextsOf(number), TextsOf(number.Need<View>(group)));
        }
    }

    [Theory]
    [InlineData("SummonCutin1", 1, 2)]
    [InlineData("SummonCutin4", 4, 5)]
    public void A_cutin_holds_its_hand_and_only_a_rare_one_silences_the_music_while_it_plays(string name, int rank, int cardCount)
    {
        var cutin = _table.Need<CutinEffect>(name);
        var cards = Enumerable.Range(0, cardCount).Select(_ => new CardView(_table.Card(Table.Knight))).ToList();
        cutin.SetPokerHandLv(rank * 2);
        // First throws if none of the 30 cards has the rank, so a missing card cannot pass
        // unnoticed.
        cutin.SetSummonCard(Enumerable.Range(300101, 30).Select(_table.Card).First(card => card.GetSummonRank() == rank));
        cutin.AddHandCard(cards);
        // A volume other than full shows that the cut-in gives back the value it found and does
        // not simply set 1.
        Sound.SetBgmMasterVolume(0.8f);

        Host.Await(done =>
        {
            cutin.Play("On", _ => done());
            // These checks run right after the start, while the cut-in still plays: rank 4 has
            // turned the music to 0, rank 1 leaves it at 0.8.
            Assert.Equal(rank > 2 ? 0 : 0.8f, Sound.GetBgmMasterVolume());
            Assert.All(cards, static card => Assert.True(card.content.IsActive));
        });
        Assert.Equal((false, 0.8f), (cutin.IsActive(), Sound.GetBgmMasterVolume()));

        // Destroyed in the middle of playing, the cut-in must still give the music back, although
        // it never reaches its end.
        cutin.Play("On");
        cutin.Destroy();
        Host.Advance(0.1f);
        Assert.Equal(0.8f, Sound.GetBgmMasterVolume());
    }

    [Theory]
    [InlineData("SummonCutin1", 1)]
    [InlineData("SummonCutin2", 2)]
    [InlineData("SummonCutin3", 3)]
    [InlineData("SummonCutin4", 4)]
    public void Every_summon_cutin_can_be_read_while_it_plays(string name, int rank)
    {
        _table.SetStage(2000);
        var cutin = _table.Need<CutinEffect>(name);
        cutin.SetPokerHandLv(rank * 2);
        cutin.SetSummonCard(Enumerable.Range(300101, 30).Select(_table.Card).First(card => card.GetSummonRank() == rank));
        cutin.AddHandCard([.. Enumerable.Range(0, rank + 1).Select(_ => new CardView(_table.Card(Table.Knight)))]);
        cutin.Play("On");
        // The cut-in ends the loop by going inactive, so the number of moments follows its length:
        // one of 2 seconds gives three, at 0.8, 1.6 and 2.4.
        for (var step = 1; cutin.IsActive(); step++)
        {
            Host.Advance(0.8f);
            Host.Moment($"cutin-summon-{rank}-{step}", except: ["Layout"]);
        }
    }

    [Fact]
    public void What_passes_over_the_table_can_be_read_at_its_height()
    {
        _table.SetStage(2000);
        _table.Fill(1, 1);
        var (skill, raise) = (_table.Canvas.Need<SkillCutinView>("SkillCutin"), _table.Need<CutinEffect>("RaiseCutin"));
        skill.SetImageSource("card/unit/" + Table.Knight);
        // The longest name among the first 60 ids is the hardest to fit; OfType drops the ids
        // without a skill.
        skill.SetSkillName(Enumerable.Range(1, 60).Select(SkillData.Get).OfType<SkillData>().MaxBy(static row => row.name.Length)!.name);
        var reset = _table.Canvas.Need<DeckResetEffect>("DeckReset");
        reset.SetSleeve(7000);
        raise.SetPokerHandLv(10);
        raise.AddHandCard([.. Enumerable.Range(0, 5).Select(_ => new CardView(_table.Card(Table.Knight)))]);
        (string Name, Action Play)[] cases =
        [
            ("cutin-skill", () => skill.Play(true, null)),
            ("cutin-skill-enemy", () => skill.Play(false, null)),
            ("cutin-skill-boss", () => skill.PlayBoss(null)),
            ("cutin-raise", () => raise.Play("On")),
            ("turn-own", () => _table.Canvas.Need<TurnChangeView>("TurnChange").Play(99, true, null)),
            ("turn-enemy", () => _table.Canvas.Need<TurnChangeView>("TurnChange").Play(99, false, null)),
            ("deck-reset", () => reset.Play(null)),
        ];
        foreach (var (name, play) in cases)
        {
            play();
            // Looks at each piece 0.7 seconds after its start, then gives it 3 more seconds to go
            // before the next one begins.
            Host.Advance(0.7f);
            Host.Moment(name, except: ["OwnSide"]);
            Host.Advance(3);
        }
    }

    [Fact]
    public void The_energy_ball_counts_its_targets_one_after_another_and_ends_also_without_any()
    {
        foreach (var targets in (int[])[3, 0])
        {
            var (ball, totals) = (EnergyBallEffect.Create(SkillData.Get(12)!)!, new List<string>());
            Layer.AddView(ball);
            ball.Start();
            for (var i = 0; i < targets; i++)
            {
                // The callback notes the text as each ball arrives, so the order and the running
                // sum can be checked and not just the last total.
                ball.AppearServedBall(new(100 * i, 500), () => totals.Add(string.Join(' ', TextsOf(ball))));
            }

            Host.Advance(2.2f);
            Host.Await(ball.Flash);

            // Each target adds 10, so three end at 30 with 10 x 3. For no targets the expected
            // list is cut to nothing, and Flash must still call back.
            Assert.Equal(((string[])["10 10 x 1", "20 10 x 2", "30 10 x 3"])[..targets], totals);
            Assert.Empty(TextsOf(ball));
        }

        // A skill may have no energy ball at all; Create then returns null.
        Assert.Null(EnergyBallEffect.Create(SkillData.Get(52)!));
    }

    [Fact]
    public void The_skill_cutin_keeps_its_portrait_over_the_window_and_goes_by_itself()
    {
        var cutin = _table.Canvas.Need<SkillCutinView>("SkillCutin");
        var portrait = cutin.Need<ImageView>("card");
        cutin.SetImageSource("card/unit/" + Table.Knight);
        // The offset is half the difference between window and scaled portrait, so that their
        // edges meet on one side: a portrait of 300 in a window of 200 would sit at -50.
        Assert.Equal((SkillCutinView.CUTIN_HEIGHT - (portrait.GetHeight() * portrait.GetScale().Y)) / 2, portrait.GetPosY(), 0.01f);
        cutin.SetImageSource("skin/aoi/aoi_00");
        // The offset of the picture before must not linger: this source is centred.
        Assert.Equal(0, portrait.GetPosY());

        Host.Await(done => cutin.PlayBoss(_ => done()));

        Assert.False(cutin.GetVisible());
    }

    [Fact]
    public void The_versus_intro_names_both_sides_and_tells_who_begins()
    {
        _table.Canvas.Need<View>("Layout").SetVisible(false);
        var versus = new MonsterVersusView(new View("battle/ui/vs/VersusView"));
        _table.Canvas.AddView(versus);
        versus.SetUser(0, "ユキナギ", "駆け出し", 6001, 300, 2);
        versus.SetEnemyMonster(20204);
        versus.SetFirstPlayer(1);

        Host.Await(versus.Show);

        Host.Moment("versus");
        Assert.True(Host.Sees("七階のあるじ") && Host.Shows("Icon_Friend") && !Host.Shows("Icon_Official"));
        // The sprite tells who begins, so its name is searched for the word, in capitals or not.
        Assert.Contains("first", versus.Need<ImageView>("UI_VS_00002000_02").content.Get<Engine.Ui.ImageGraphic>()!.Sprite!.Name, StringComparison.OrdinalIgnoreCase);
    }

    [Fact]
    public void A_flat_field_keeps_its_creatures_in_their_places()
    {
        var field = new FieldView(new SceneObject("Field", rect: true));
        MonsterView[] creatures = [.. Enumerable.Range(0, 3).Select(_ => new MonsterView(_table.Card(Table.Knight)))];
        Layer.AddView(field);
        field.SetLayoutType(2);
        field.AddView(creatures[0]);
        field.AddView(creatures[1]);
        // The place of the first creature becomes free; the second must not move up into it, and
        // the third is to fill it.
        field.RemoveView(creatures[0]);
        field.AddView(creatures[2]);
        creatures[2].Damage(999);
        creatures[2].SetPlayable(true);
        creatures[2].PlayMagicCircle();
        Host.Advance(0.2f);
        var outline = creatures[2].Need<PlayableView>("Image").content.Get<Outline>()!;

        Assert.Equal((new(114, -30), new(0, -30)), (creatures[1].GetPosition(), creatures[2].GetPosition()));
        // The order of the children is not that of the places: the third creature stands in the
        // first place but comes last among the children.
        Assert.Same(creatures[2], field.GetChildAt(1));
        Assert.Contains("0", TextsOf(creatures[2]));
        // While the creature is only playable its outline stays at half strength or below;
        // selecting it turns the outline to full red.
        Assert.InRange(outline.effectColor.A, 0, 0.5f);
        Assert.True(creatures[2].ToggleSelect());
        Assert.Equal(new(1, 0, 0, 1), outline.effectColor);
    }

    [Fact]
    public void A_skill_is_called_out_and_played_with_or_without_an_effect()
    {
        var call = new SkillCallView();
        Layer.AddView(call);
        // DistinctBy keeps the first skill with an effect path and the first without one, so at
        // most two are played.
        foreach (var skill in Enumerable.Range(1, 60).Select(SkillData.Get).OfType<SkillData>().DistinctBy(static skill => skill.GetEffectPath() is null))
        {
            call.SetText(skill.name);
            Host.Await(done => call.Play(_ => done()));
            Host.Await(done => new SkillEffect(skill).Play("On", _ => done()));
            Assert.False(call.GetVisible());
        }
    }

    /// <summary>
    /// Leaves out texts that are not running and keeps repeated ones, which is why a caller may
    /// need Distinct.
    /// </summary>
    private static List<string> TextsOf(View view) =>
        [.. view.content.FindAllBelow<Engine.Ui.TextGraphic>().Where(static text => text.IsRunning).Select(static text => text.Text)];
}
