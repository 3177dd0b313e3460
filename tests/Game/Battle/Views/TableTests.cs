/*
 * Sets up a battle table and checks how units, bosses, stages and the camera look and answer to
 * clicks. The table supplies the objects and its Host the clicks and the passing time. Host.Await
 * starts an action and goes on once its callback has come, which puts the animations in order. The
 * helpers at the end turn what is on the screen into rectangles and names that can be compared.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.World;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Views;

public sealed class TableTests : IDisposable
{
    /// <summary>
    /// Marks the poses with a monster. They stand last in the list, because the boss stays on the
    /// table once it has been put there.
    /// </summary>
    private const int MonsterPitch = 26;

    /// <summary>The fullest table that each pose of the camera is used for.</summary>
    private static readonly (int Own, int Opposing, float Height, float Back, float Pitch)[] Poses =
    [
        (2, 3, 24, -42, 30), (3, 3, 29, -52, 30), (3, 5, 32, -54, 30), (5, 3, 30, -58, 30), (5, 5, 36, -66, 30),
        (2, 5, 26, -49, MonsterPitch), (3, 5, 27, -52, MonsterPitch), (5, 5, 29, -61, MonsterPitch),
    ];

    private readonly Table _table = new();

    private PlayerHost Host => _table.Host;

    public void Dispose() => _table.Dispose();

    [Theory]
    [InlineData(540, 960)]
    [InlineData(540, 1260)]
    [InlineData(720, 960)]
    public void In_every_pose_each_unit_can_be_clicked_and_no_plate_covers_another_or_a_face(int width, int height)
    {
        Host.Resize(width, height);
        ObjectWrapper? clicked = null;
        // Both rows report to the same variable, so a click that lands in the wrong row is noticed
        // too.
        Array.ForEach(_table.Rows, row => row.SetOnItemClickListener((_, unit) => clicked = unit));
        foreach (var pose in Poses)
        {
            // True just once, at the sixth pose. The boss and the new place of row 1 then hold for
            // the remaining poses.
            if (pose == Poses.First(static each => each.Pitch == MonsterPitch))
            {
                const int phoenix = 20302;
                _table.PutBoss(phoenix, _table.SetStage(2000).GetStand(BattleStage.STAND_BOSS));
                _table.Rows[1].StandBeforeMonster();
            }

            var units = _table.Fill(pose.Own, pose.Opposing);
            _table.Look(pose.Height, pose.Back, pose.Pitch);
            // The plates are measured after Look, since their place on the screen depends on the
            // camera.
            var plates = units.ConvertAll(static unit => OnScreen(unit.GetStatusView()!));
            foreach (var (unit, plate) in units.Zip(plates))
            {
                var middle = unit.GetCenterPosition().AsVector2();
                Host.Click(middle);
                Assert.Same(unit, clicked);
                Assert.DoesNotContain(plates, other => other.Contains(middle));
                Assert.All(plates, other => Assert.True(PartOf(FaceOf(unit), other) < 0.3f, $"A plate lies on a face at {pose}."));
                // Plates may touch at their edges. Only a common area with both width and height
                // counts as covering.
                Assert.DoesNotContain(plates, other => other != plate && other.Intersect(plate) is { Width: > 0, Height: > 0 });
                Assert.True(plate.X >= 0 && plate.Max.X <= width, $"A plate leaves the screen at {pose}.");
            }
        }
    }

    [Fact]
    public void A_new_unit_appears_in_its_slot_while_the_others_glide_and_a_gap_stays_until_the_next_layout()
    {
        var row = _table.Rows[1];
        var (first, second) = (_table.Put(1, Table.Knight), _table.Put(1, Table.Knight, animate: true));
        // Two units stand 5 apart around the middle. The new one is at 2.5 at once, while the
        // first is still at 0 and has yet to glide to -2.5.
        Assert.Equal((new(0, 0, -4), new(2.5f, 0, -4)), (first.GetPosition(), second.GetPosition()));

        row.RemoveChild(second);
        Host.Advance(0.6f);
        // The first unit finishes its glide to the slot for two, although it is now alone. Only
        // Layout brings it back to the middle.
        Assert.Equal(new(-2.5f, 0, -4), first.GetPosition());

        row.Layout(additive: false, animate: true);
        Host.Advance(0.6f);
        Assert.Equal(new(0, 0, -4), first.GetPosition());
    }

    [Fact]
    public void Values_never_fall_below_nothing_and_wait_for_a_refresh_when_the_picture_was_not_loaded()
    {
        var unit = _table.Units.Get(_table.Card(Table.Summon), notLoadImage: true);
        unit.Buff(-999, 5);
        unit.Damage(999);
        // Negative damage heals. The defence must have stopped at 0 before, or it could not read 7
        // now.
        unit.Damage(-7);

        unit.RefreshImage();

        var plate = unit.GetStatusView()!;
        Assert.Equal(("0", "7"), (plate.Need<TextView>("TxtAtk").GetText(), plate.Need<TextView>("TxtDef").GetText()));
        Assert.False(plate.Need<ImageView>("SuitIcon").GetVisible());
    }

    [Fact]
    public void A_unit_vanishes_as_a_whole_and_comes_back_from_the_pool_clean()
    {
        var unit = _table.Put(0, Table.Summon);
        var (worn, fading) = (Shield(), Shield());
        unit.AddEnchant(worn);
        unit.AddEnchant(fading);
        unit.SetSelectable(true);
        unit.Select();
        unit.SkillOn(null);
        Host.Advance(1);
        unit.SetVisible(false);
        // Hiding the unit must also hide the shields and the effects of selection and chant that
        // were started above.
        Assert.Empty(Drawn(unit));
        Assert.False(unit.GetStatusView()!.GetVisible());

        unit.SetVisible(true);
        Host.Await(done => unit.Break(() => done()));
        unit.AddEnchant(fading);
        // The enchant is removed slowly, so its fading is still under way when the unit goes back
        // to the pool.
        unit.RemoveEnchant(fading, immediately: false);
        _table.Rows[0].RemoveChild(unit);
        _table.Units.Recycle(unit);
        var again = _table.Put(1, Table.Knight);
        // Gives the magic circle that Put starts time to end, so that just the shadow and the
        // picture are left.
        Host.Advance(1);

        Assert.Same(unit, again);
        Assert.Equal(["Shadow", "Image"], Drawn(again));
        Assert.False(again.IsSelect() || again.IsSelectable());
        // Both shields come from the same skill and share this path, so neither may have left an
        // active effect.
        Assert.False(_table.Effects.IsActive(EffectRecycler.PathOf(worn.GetEffectPath()!)));
    }

    [Fact]
    public void A_second_chant_and_the_end_of_none_call_back_at_once()
    {
        var (unit, calls) = (_table.Put(0, Table.Knight), 0);
        unit.SkillOff(() => calls++);
        Host.Await(done => unit.SkillOn(() => done()));
        unit.SkillOn(() => calls++);
        // No time has passed since the second SkillOn, so its callback must have come within the
        // call, like that of the SkillOff with nothing to end.
        Assert.Equal(2, calls);

        Host.Await(done => unit.SkillOff(() => done()));
        Host.Await(done => unit.Jump(() => done()));
        Host.Advance(1);
        Assert.Equal(["Shadow", "Image"], Drawn(unit));
    }

    [Fact]
    public void Every_stage_of_the_quests_plays_its_intro_and_carries_a_boss_that_can_be_clicked()
    {
        // Gives the ids 2000 to 5000 and 11000 to 18000 in steps of 1000, twelve stages in all.
        foreach (var id in Enumerable.Range(2, 4).Concat(Enumerable.Range(11, 8)).Select(static thousands => thousands * 1000))
        {
            var stage = _table.SetStage(id);
            var boss = _table.PutBoss(20204, stage.GetStand(BattleStage.STAND_BOSS)!);
            var clicks = 0;
            boss.SetOnClickListener(_ => clicks++);
            // The table's camera is off during the intro. Afterwards it must be the main camera
            // again, or the click would be aimed through another view.
            _table.Camera.SetActive(false);
            Host.Await(stage.PlayIntro);
            _table.Camera.SetActive(true);
            _table.Look(26, -49, 26);

            Host.Click(boss.GetCenterPosition().AsVector2());

            Assert.Same((WorldCamera)_table.Camera.GetMain(), WorldCamera.Main);
            Assert.Equal(1, clicks);
            stage.Destroy();
        }
    }

    [Fact]
    public void A_boss_acts_at_full_speed_breathes_by_its_size_and_takes_its_shield_along_when_it_goes()
    {
        var boss = _table.PutBoss(20301, null);
        var player = boss.obj.Get<Engine.Animation.AnimationPlayer>()!;
        var shield = Shield();
        boss.EnablecCliff();
        boss.RefreshImage();
        boss.AddEnchant(shield);
        Assert.Equal(3.5f, boss.Need<SpriteObject>("TargetIcon").GetGlobalPosition().Y, 0.001f);

        Host.Await(done =>
        {
            boss.Jump(() => done());
            Assert.Equal(1, player.Speed);
        });
        // At rest a boss breathes more slowly the larger it is: a scale of 2 gives a speed of 0.5.
        // During the jump the speed was 1.
        Assert.Equal(1 / boss.GetScale().X, player.Speed);

        Host.Await(done => boss.Break(() => done()));
        boss.Destroy();
        Host.Advance(0.1f);
        // Asking for the same effect after the boss is destroyed must give one that is alive, not
        // one that went with the boss.
        Assert.True(_table.Effects.Get(EffectRecycler.PathOf(shield.GetEffectPath()!)).IsActive());
    }

    [Fact]
    public void The_camera_comes_to_rest_after_trembling_shaking_and_tipping()
    {
        var camera = _table.Camera;
        var (place, turn) = (camera.GetMain().GetGlobalPosition(), camera.GetMain().GetTransform().Forward);
        camera.Vibration(0.2f);
        camera.Shake(BattleCamera.SHAKE_LARGE);
        // A zero vector gives no direction to tip in. The camera must still come to rest, and a
        // place that is not a number would fail the checks below.
        camera.RotAtk(Vector3.Zero, 1);
        camera.RotAtk(new(100, 300, 0), BattleCamera.SHAKE_LARGE);
        // Checked before any time passes, so the tipping must move the camera at once. Otherwise
        // coming to rest would prove nothing.
        Assert.True(Vector3.Distance(place, camera.GetMain().GetGlobalPosition()) > 6);

        Host.Advance(2);

        Assert.Equal(0, Vector3.Distance(place, camera.GetMain().GetGlobalPosition()), 0.001f);
        Assert.Equal(0, Vector3.Distance(turn, camera.GetMain().GetTransform().Forward), 0.001f);
    }

    private static BattleManager.SkillEnchant Shield() =>
        new(Enumerable.Range(1, 99).Select(SkillData.Get).First(static skill => skill?.GetEffectPath() is not null)!, BattleManager.Enchant.INFINITE, null);

    private static Rectangle FaceOf(Unit unit)
    {
        var (middle, crown) = (unit.GetCenterPosition().AsVector2(), WorldCamera.Main!.ToScreenPoint(unit.GetCrownGlobal()).AsVector2());
        var size = new Vector2(0.6f * (crown.Y - middle.Y));
        // A square with a side of 0.6 times the distance from middle to crown, centred 0.6 of the
        // way down. With the crown at y 200 and the middle at 100 it reaches from 110 to 170.
        return new(Vector2.Lerp(crown, middle, 0.6f) - (size / 2), size);
    }

    private static float PartOf(Rectangle area, Rectangle other)
    {
        var common = area.Intersect(other);
        // The share is that of the first area, so the order of the arguments matters: 5 by 4 in
        // common out of 10 by 10 gives 0.2.
        return common.Width * common.Height / (area.Width * area.Height);
    }

    private static Rectangle OnScreen(View view) => ScreenObjects.AreaOf(view, view.GetTransform().Rect);

    private static IEnumerable<string> Drawn(Unit unit) =>
        unit.obj.FindAllBelow<WorldRenderer>().Where(static renderer => renderer is { IsRunning: true, Colour.A: > 0 } and not WorldSprite { Sprite: null })
            .Select(static renderer => renderer.Object.Name);
}
