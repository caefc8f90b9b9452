/*
 * Checks how many particles a system has, where they are and how long it plays. Play turns a line
 * of text into an effect and starts it, Run or Step lets time pass, and Get copies the living
 * particles into an array and returns their number. Positions are local to the system's object, so
 * a test that moves the object has to convert or expect shifted values. Leader covers the case of
 * another component that moves the particles during the frame.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class ParticleTests : IDisposable
{
    private readonly GameRun game = Headless.Start();
    /// <summary>
    /// Initializers run in the order of the text, so the game is running when this object is made.
    /// </summary>
    private readonly ParticleSystem system = new SceneObject("smoke").Add<ParticleSystem>();
    private readonly Particle[] particles = new Particle[100];

    public void Dispose() => game.Dispose();

    [Fact]
    public void Particles_rise_at_their_object_and_live_as_long_as_they_should()
    {
        system.Transform.Position = new Vector3(5, 0, 0);
        Play("""<particles time="1" rate="10" life="0.5" way="up" spread="0" speed="2" up="1"/>""");
        game.Run(seconds: 0.75f);

        // Ten a second that live half a second leave five at a time. The effect lasts 1 + 0.5 =
        // 1.5 seconds, until the last particle has died; after 1.75 seconds nothing is left.
        var count = system.Get(particles);
        Assert.Equal(5, count);
        Assert.Equal((1.5f, 0.5f), (system.Duration, system.LongestLife));
        // The height is the start of 1 plus speed 2 times the age, which is the start life minus
        // the life that remains.
        Assert.All(particles[..count], particle => Assert.Equal(1 + 2 * (particle.StartLife - particle.Life), particle.Position.Y, 3));

        game.Run(seconds: 1);
        Assert.Equal((0, false), (system.Count, system.IsPlaying));
    }

    [Fact]
    public void Stopping_lets_living_particles_finish_and_clearing_does_not()
    {
        Play("""<particles time="10" rate="10" life="1"/>""");
        game.Run(seconds: 2);
        system.Stop();
        game.Run(seconds: 0.5f);
        // Only those born in the last half second before the stop are alive, about five; the range
        // allows for one on the edge of a frame. After 1.1 seconds even the youngest is past its
        // life of 1.
        Assert.InRange(system.Count, 4, 6);
        game.Run(seconds: 0.6f);
        Assert.Equal(0, system.Count);

        system.Play();
        game.Run(seconds: 0.5f);
        Assert.NotEqual(0, system.Count);
        system.Clear();
        Assert.Equal(0, system.Count);
    }

    [Fact]
    public void Systems_below_play_and_stop_along_unless_told_otherwise()
    {
        var below = new SceneObject("sparks", system.Transform).Add<ParticleSystem>();
        Play("""<particles time="10" rate="10" life="1"/>""");
        // The system below was told to play before it had an effect. Its clock must still have
        // passed 0.4 when the upper one alone is started anew at 0.
        below.Effect = system.Effect;
        game.Run(seconds: 0.5f);
        system.Play(children: false);
        Assert.Equal((0, true), (system.Now, below.Now > 0.4f));
        system.Stop();
        game.Run(seconds: 1.1f);
        Assert.Equal((0, 0), (system.Count, below.Count));
        system.Play();
        Assert.Equal((true, 0), (below.IsPlaying, below.Now));
    }

    [Fact]
    public void Its_speed_is_its_own()
    {
        Play("""<particles time="10" rate="10" life="1"/>""");
        // At speed 0 the clock stands still however long the game runs. At 3 it gains three
        // seconds in one, and the standstill is not made up for.
        system.SimulationSpeed = 0;
        game.Run(seconds: 3);
        Assert.Equal(0, system.Now);
        system.SimulationSpeed = 3;
        game.Run(seconds: 1);
        Assert.Equal(3, system.Now, 2);
    }

    [Fact]
    public void What_a_moving_object_leaves_behind_stays_there()
    {
        Play("""<particles time="10" rate="10" life="1" speed="0"/>""");
        for (var x = 0; x <= 60; x++)
        {
            system.Transform.Position = new Vector3(x, 0, 0);
            game.Step();
        }

        var count = system.Get(particles);
        // A particle that was left at x = 6 reads 6 - 60 = -54 now that the object is at 60. Speed
        // 0 makes sure that the object's movement alone causes the distance.
        Assert.Equal(-54, particles[..count].Min(particle => particle.Position.X), 4f);    // local to where it is now
        Assert.InRange(particles[..count].Max(particle => particle.Position.X), -7, 0);
    }

    [Fact]
    public void Moved_particles_are_seen_where_they_were_put()
    {
        Play("""<particles time="10" rate="10" life="1"/>""");
        game.Run(seconds: 1);
        var count = system.Get(particles);
        for (var i = 0; i < count; i++)
            particles[i].Position = new Vector3(i, 7, 0);
        system.Set(particles, count);

        var moved = new Particle[100];
        Assert.Equal(count, system.Get(moved));
        Assert.Equal(particles[..count].Select(particle => particle.Position), moved[..count].Select(particle => particle.Position));
    }

    /// <summary>Half of the particles die at any moment, and none of the others may take a dead one's place.</summary>
    [Fact]
    public void Particles_that_are_moved_in_every_frame_keep_their_own_places()
    {
        // The random start life serves as a mark for each particle. The leader writes it into x,
        // so a position that slipped to another particle would no longer match its mark.
        Play("""<particles time="10" rate="50" life="0.2..0.6"/>""");
        game.Run(seconds: 1);
        var leader = system.Object.Add<Leader>();
        for (var frames = 0; frames < 20; frames++)
        {
            game.Step();
            var count = system.Get(particles);
            Assert.Equal(leader.Led, particles[..count].Select(particle => (particle.StartLife, particle.Position.X)));
        }
    }

    [Fact]
    public void A_larger_object_has_larger_effects_at_the_same_places()
    {
        system.Transform.Position = new Vector3(0, 1, 0);
        system.Transform.LocalScale = new Vector3(2);
        system.Caster = new Vector3(3, 0, 0);
        Play("""<particles time="10" rate="10" life="1" at="caster" spin="0.5"/>""");
        game.Run(seconds: 0.5f);
        var count = system.Get(particles);
        // The caster's place is given in the system's own space, so the scale of 2 must not move
        // the particles away from it.
        Assert.All(particles[..count], particle => Assert.Equal(system.Caster, particle.Position));
        Assert.Contains(particles[..count], particle => particle.Rotation > 10);

        // It falls to the floor of the world, and what it leaves behind stays.
        system.Caster = Vector3.Zero;
        Play("""<particles time="10" rate="10" life="1" way="down" spread="0" speed="100"/>""");
        game.Step(frames: 7);
        system.Transform.Position = new Vector3(10, 1, 0);
        game.Step(frames: 2);
        Assert.Equal(2, system.Get(particles));
        // The first particle reached the floor before the object moved, and must still be at x = 0
        // in the world. Seen from the object at (10, 1, 0) with scale 2 that is x = (0 - 10) / 2 =
        // -5, hence the conversion.
        Assert.Equal(new Vector3(0, 0.08f, 0), system.Transform.TransformPoint(particles[0].Position), (a, b) => Vector3.Distance(a, b) < 0.001f);
    }

    private void Play(string parts)
    {
        var faults = new ContentFaults();
        system.Effect = new Effect("Test", ContentElement.Parse($"<effect>{parts}</effect>", "Test", faults)!.Value);
        // A mistake in the text of a test fails here with its message, and not later as a strange
        // count.
        Assert.Empty(faults.All);
        system.Play();
    }

    /// <summary>Puts each particle where its life says.</summary>
    private sealed class Leader : Component
    {
        private readonly Particle[] particles = new Particle[100];

        public List<(float, float)> Led { get; } = [];

        protected override void OnUpdate()
        {
            var system = Object.Get<ParticleSystem>()!;
            var count = system.Get(particles);
            // Led holds the latest frame alone, in the order in which Get returned the particles;
            // the test compares it line by line.
            Led.Clear();
            for (var i = 0; i < count; i++)
            {
                particles[i].Position = new Vector3(particles[i].StartLife, 0, 0);
                Led.Add((particles[i].StartLife, particles[i].StartLife));
            }
            system.Set(particles, count);
        }
    }
}
