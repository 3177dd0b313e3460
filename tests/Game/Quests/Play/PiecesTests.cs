/*
 * Checks the wheel, the life gauge and the die of the board without playing a quest. Show takes a
 * view out of the board's canvas and sets it alone into the current scene; the test then works it
 * and lets the host's time run before it reads the outcome. The test framework makes a new
 * instance for each case, so no case shares a host with another.
 */
using Quorvel.Engine;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Quests.Play;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Quests;

public sealed class PiecesTests : IDisposable
{
    private readonly PlayerHost _host = new();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void The_wheel_stops_on_the_pocket_that_the_rules_drew_also_after_a_slow_frame(int wheel, bool isSlow)
    {
        var view = Show<RouletteView>("RouletteView");
        var roulette = RouletteData.Get(wheel);
        view.SetRouletteData(roulette);
        view.Open();
        for (var position = 0; position < RouletteData.POCKET_MAX; position++)
        {
            List<RouletteData.Pocket?> stops = [];
            view.Start();
            // The slow case asks for the stop at once and then lets 700 milliseconds pass in one
            // go, while the other lets the wheel run evenly first.
            if (isSlow)
            {
                view.Stop(position, stops.Add);
                _host.Sleep(TimeSpan.FromMilliseconds(700));
            }
            else
            {
                _host.Advance(0.6f);
                view.Stop(position, stops.Add);
            }

            _host.Advance(3.4f);
            // Comparing the whole list also proves that the callback came exactly once.
            Assert.Equal([roulette.GetPocket(position)], stops);
            // The pocket at the top is the one drawn. Positions count from 0 and names from 1, so
            // position 0 belongs to Pocket_01.
            var topmost = ScreenObjects.Find("Image_Pocket").MaxBy(static slot => ScreenObjects.CentreOf(slot).Y)!;
            Assert.Equal($"Pocket_{position + 1:00}", topmost.Transform.Parent!.Object.Name);
        }

        _host.Moment($"wheel-{wheel}");
    }

    [Fact]
    public void The_gauge_follows_losses_and_heals_no_further_than_full()
    {
        var gauge = Show<LifeGaugeView>("GaugeLife");
        gauge.SetMax(200);
        gauge.SetLife(200);
        gauge.Damage(20);
        Assert.Equal("180", _host.Text("TxtLife"));
        // Heal returns what was really gained: from 180 of 200, a heal of 50 gives 20, and the
        // next gives 0.
        Assert.Equal((20, 0), (gauge.Heal(50), gauge.Heal(50)));
        _host.Advance(0.3f);
        Assert.Equal("200", _host.Text("TxtLife"));
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(180, 0, 6)]
    [InlineData(0, 90, 2)]
    [InlineData(-90, 0, 3)]
    [InlineData(45, 0, 0)]
    public void A_die_shows_the_face_that_is_up(float x, float z, int face)
    {
        var body = new SceneObject("Dice");
        body.Add<RigidBody>();
        var dice = new Dice(body);
        dice.SetRotation(x, 0, z);
        Assert.Equal(face, dice.GetValue());
    }

    /// <summary>
    /// The view must move to the scene before the canvas is destroyed, or it would go down with its
    /// old parent.
    /// </summary>
    private static T Show<T>(string name) where T : View
    {
        var part = new View("board/BoardCanvas");
        var view = part.Need<T>(name);
        view.SetParent(SceneBase.GetCurrent()!.GetContentView(), worldPositionStays: false);
        view.SetPosition(0, 0);
        part.Destroy();
        return view;
    }
}
