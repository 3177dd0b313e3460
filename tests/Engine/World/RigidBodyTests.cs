/*
 * Drops and throws rigid bodies through a small world and checks where they end, how they spin,
 * when they sleep and which contacts they report. A test builds its colliders with the fixture's
 * Add, steps the engine with Frames and asserts afterwards. The Listener sits on the body under
 * test and turns contacts into text, or runs an action in the middle of one.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.World;

namespace Quorvel.EngineTests.World;

public sealed class RigidBodyTests : WorldFixture
{
    private sealed class Listener : Behaviour, IContactHandler
    {
        public List<string> Calls { get; } = [];

        public Action? Touched { get; set; }

        public void OnTrigger(WorldCollider own, WorldCollider other)
        {
            Calls.Add($"{own.Object.Name} in {other.Object.Name}");
            Touched?.Invoke();
        }

        public void OnCollision(WorldCollider own, WorldCollider other) => Calls.Add($"{own.Object.Name} at {other.Object.Name}");
    }

    [Fact]
    public void A_die_falls_through_a_trigger_onto_the_floor_and_sleeps()
    {
        var floor = Add<BoxCollider>(new(0, -1, 0), "floor");
        floor.Size = new(10, 1, 10);
        Add<BoxCollider>(new(0, 3, 0), "gate").IsTrigger = true;
        var die = Add<BoxCollider>(new(0, 5, 0), "die");
        var calls = die.Object.Add<Listener>().Calls;
        var body = die.Object.Add<RigidBody>();
        body.AddForce(new(10, 0, 0));
        body.AddTorque(new(0, 0, 10000));
        Frames();
        // So large a torque is expected to leave the spin at 7 after a single frame.
        Assert.Equal(7, body.AngularVelocity.Length(), 0.01f);
        Frames(200);
        Assert.True(body.IsAsleep);
        // Distinct keeps first appearances in order, so repeated contacts collapse while the gate
        // must still come before the floor.
        Assert.Equal(["die in gate", "die at floor"], calls.Distinct());
        Assert.InRange(die.Transform.Position.X, 0.05f, 2);
        // The floor's top lies at -1 + 0.5 = -0.5, so a die with an edge of one unit rests with
        // its centre near 0.
        Assert.InRange(die.Transform.Position.Y, -0.01f, 0.25f);

        body.AddForce(new(0, 600, 0));
        Frames(5);
        Assert.True(die.Transform.Position.Y > 1);
    }

    [Fact]
    public void A_contact_may_end_other_bodies_and_all_move_once()
    {
        Add<BoxCollider>(new(0, 0, 0), "gate").IsTrigger = true;
        RigidBody[] bodies = [AddFlying(new(3, 0, 0)), AddFlying(new(6, 0, 0)), AddFlying(Vector3.Zero), AddFlying(new(9, 0, 0))];
        // The third body destroys the first from inside its own contact, while the step is under
        // way. A neighbour skipped or moved twice because of that would show below as 0 or 2
        // instead of 1.
        bodies[2].Object.Add<Listener>().Touched = bodies[0].Object.DestroyNow;
        Frames();
        Assert.Equal([0, 1, 1, 1], bodies.Select(static body => body.IsDestroyed ? 0 : MathF.Round(body.Transform.Position.Z * 30)));

        static RigidBody AddFlying(Vector3 place)
        {
            var body = Add<BoxCollider>(place).Object.Add<RigidBody>();
            (body.UseGravity, body.Velocity) = (false, Vector3.UnitZ);
            return body;
        }
    }
}
