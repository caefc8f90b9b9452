/*
 * Checks three scene effects in a headless game: a shaken object, particles drawn to a target, and
 * a culling group that tells its members whether the camera sees them. Each test starts its own
 * game, lets time pass and looks at positions or at the calls received. The game is held in a
 * using variable, so it ends with the test.
 */
using System.Numerics;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class EffectTests
{
    [Fact]
    public void A_shaken_object_comes_to_rest_where_it_was()
    {
        using var game = Headless.Start();
        SharedRandom.Seed(1);       // a shaken object passes through its own place now and then
        var shaker = new SceneObject("eye").Add<CCameraShakerBase>();
        var first = shaker.Shake(1, 5, 0.5f);
        game.Run(seconds: 0.3f);
        Assert.NotEqual(Vector3.Zero, shaker.Transform.LocalPosition);

        // The object is away from its place at this moment. The second shake must not take that
        // spot for the place of rest, or the object would end up beside its starting point.
        shaker.StopShaker(first);
        shaker.Shake(1, 5, 0.5f);
        game.Run(seconds: 2);
        Assert.Equal(0, shaker.Transform.LocalPosition.Length(), 0.001f);
    }

    [Fact]
    public void Particles_go_straight_to_their_target_over_their_life()
    {
        // The particles' own motion is upwards at speed 2. The test thus shows that
        // ParticleToTarget overrules it and keeps them on the line.
        var effect = ContentElement.Parse("""<effect><particles time="10" rate="20" life="1" way="up" speed="2"/></effect>""", "Sparks", new ContentFaults())!.Value;
        using var game = Headless.Start("Place", content: new TextSource(("Scenes/Place", """
            <scene>
              <ParticleSystem name="sparks" effect="Sparks" pos="1 0 0"><with.ParticleToTarget animationType="Straight" Target="@target"/></ParticleSystem>
              <Transform name="target" pos="11 0 0"/>
            </scene>
            """)) { Assets = (type, name) => type == typeof(Effect) ? new Effect(name, effect) : null });
        // Shorter than the life of 1 second, so the particles are caught on their way. At a rate
        // of 20 about 16 exist, well within the buffer of 50.
        game.Run(seconds: 0.8f);

        var particles = new Particle[50];
        var count = game.Find<ParticleSystem>().Get(particles);
        Assert.NotEqual(0, count);
        // Life runs down from StartLife, so the bracket is the share already lived. With a quarter
        // of the life left the particle should be at 10 * 0.75 = 7.5. The positions are relative
        // to the system at x = 1, from which the target is 10 away.
        Assert.All(particles[..count], particle => Assert.Equal(new Vector3(10 * (1 - particle.Life / particle.StartLife), 0, 0), particle.Position, (a, b) => Vector3.Distance(a, b) < 0.5f));
    }

    [Fact]
    public void Members_hear_when_they_come_into_the_picture_and_when_they_leave_it()
    {
        using var game = Headless.Start();
        var group = new SceneObject("group").Add<CCullingGroupApi>();
        group.Init(new SceneObject("eye").Add<Camera>());
        // The camera stands at the origin and looks along +Z, so the first member is in the
        // picture and the second is behind it.
        var (before, behind) = (new Member { Position = new Vector3(0, 0, 10) }, new Member { Position = new Vector3(0, 0, -10) });
        group.RegisterCullingGroup(before);
        group.RegisterCullingGroup(behind);
        game.Step();
        Assert.Equal((true, false), (group.IsVisible(before), group.IsVisible(behind)));

        (before.Position, behind.Position) = (behind.Position, before.Position);
        game.Step(frames: 2);
        group.UnregisterCullingGroup(before);
        // The first member heard of coming in and of leaving. The other one was out of sight from
        // the start and was not told so: members hear of changes, not of their first state when it
        // is hidden.
        Assert.Equal([true, false], before.Heard);
        Assert.Equal([true], behind.Heard);
        // Removing one member must not disturb the state kept for another.
        Assert.True(group.IsVisible(behind));
    }

    private sealed class Member : IIHaveCullingGroup
    {
        public List<bool> Heard { get; } = [];
        public Vector3 Position { get; set; }
        public float Radius => 1;
        /// <summary>
        /// True because the test moves the members after they have been registered.
        /// </summary>
        public bool UpdatePosition => true;

        public void OnStateChange(bool visible) => Heard.Add(visible);
    }
}
