/*
 * Checks particle systems by stepping frames of a thirtieth of a second and reading the particle
 * count, positions and drawn vertices. AddSystem gives each test a stopped system with a renderer;
 * the test sets its values, calls Play and runs frames. A particle does not move in the frame in
 * which it appears, so after n frames the first ones are n - 1 steps old.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.World;

namespace Quorvel.EngineTests.World;

public sealed class ParticleTests : WorldFixture
{
    [Fact]
    public void A_burst_flies_fades_and_ends()
    {
        var system = AddSystem();
        (system.Bursts, system.Duration, system.Life, system.Speed) = ([new(0, 10), new(0.2f, 5)], 0.3f, new(0.5f), new(2));
        (system.Sizes, system.Colours) = ([1, 0], [Colour.White, Colour.Clear]);
        system.Play();
        Frames();
        Assert.Equal(10, system.Count);
        Frames(7);
        Assert.Equal(15, system.Count);
        // Eight frames have run, seven of them with movement, at speed 2.
        Assert.All(system.Particles.ToArray()[..10], particle => Assert.Equal(2 * 7 / 30f, particle.Position.Length(), 0.001f));
        var vertex = FrameDrawing.Passes[0].Vertices[0];
        // 7/30 of a second is 47 percent of the life, which leaves an alpha of about 136 on the
        // way from 255 to 0.
        Assert.InRange(vertex.Colour.A, 100, 160);
        Frames(8);
        // The first burst is gone, but the second is still alive and keeps the system playing.
        Assert.True(system.IsPlaying);
        Frames(8);
        Assert.False(system.IsPlaying);
        Assert.Equal(0, system.Count);
    }

    [Fact]
    public void A_stream_goes_on_until_it_is_stopped_or_hidden()
    {
        var system = AddSystem();
        (system.Rate, system.Loop, system.Duration) = (30, true, 0.25f);
        system.Play();
        Frames(60);
        Assert.InRange(system.Count, 28, 31);
        Assert.InRange(system.Time, 0, 0.25f);
        // Without its renderer the system goes on emitting and ageing particles.
        system.Get<ParticleRenderer>()!.Enabled = false;
        Frames(60);
        Assert.InRange(system.Count, 28, 31);

        system.Stop();
        Assert.False(system.IsPlaying);
        Frames(10);
        // Stop ends the emission only. Ten frames at 30 a second take about ten of the thirty
        // particles away, whereas hiding the object below removes them at once.
        Assert.InRange(system.Count, 15, 25);
        system.Object.SetActive(false);
        Assert.Equal(0, system.Count);
        system.PlayOnAwake = true;
        system.Object.SetActive(true);
        Assert.True(system.IsPlaying);
    }

    [Theory]
    [InlineData(ParticleScaling.Hierarchy, false, 6)]
    [InlineData(ParticleScaling.Local, false, 2)]
    [InlineData(ParticleScaling.Shape, false, 1)]
    [InlineData(ParticleScaling.Hierarchy, true, 6)]
    public void Effects_scale_as_their_mode_says(ParticleScaling scaling, bool inWorld, float scale)
    {
        var system = AddSystem();
        var parent = new SceneObject("parent").Transform;
        parent.LocalScale = new(3);
        system.Transform.SetParent(parent, false);
        system.Transform.LocalScale = new(2);
        (system.Scaling, system.InWorld, system.Size, system.Speed, system.Bursts) = (scaling, inWorld, new(0.5f), new(1), [new(0, 1)]);
        system.Play();
        Frames(2);
        var corners = FrameDrawing.Passes[0].Vertices;
        Assert.Equal(0.5f * scale, (corners[1].Position - corners[0].Position).Length(), 0.001f);
        // Corners 1 and 4 lie opposite each other, so their middle is the particle's centre, one
        // step from the origin.
        Assert.Equal(scale / 30, ((corners[1].Position + corners[4].Position) / 2).Length(), 0.001f);
        system.Transform.Position = new(1, 0, 0);
        Frames();
        // Tests whether the centre is left of 0.5, with half the quad's width taken off for the
        // corner. At scale 6 it has moved by 0.4 at most, so it tells a particle left near 0 from
        // one carried along to 1.
        Assert.Equal(inWorld, FrameDrawing.Passes[0].Vertices[0].Position.X < 0.5f - (0.5f * scale / 2));
    }

    [Fact]
    public void Two_thousand_particles_allocate_nothing()
    {
        var system = AddSystem();
        (system.Rate, system.Loop, system.Most, system.Colours) = (4000, true, 2000, [Colour.White, Colour.Clear]);
        system.Play();
        // These frames let the buffers grow and the count reach its limit before the measuring
        // starts.
        Frames(40);
        Assert.Equal(2000, system.Count, 200.0);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(20);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static ParticleSystem AddSystem()
    {
        var system = Add<ParticleSystem>(Vector3.Zero);
        system.Object.Add<ParticleRenderer>();
        system.Stop();
        return system;
    }
}
