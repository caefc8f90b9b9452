/*
 * Drives an Animator through small state machines written as XML and looks at its state, at the
 * height of a Puppet and at the position of a bone. Time moves in two ways: game.Step and game.Run
 * pass frames, in which only an enabled animator advances, while animator.Step moves it directly.
 * The constructor gives the puppet the shared Machine, and some tests put a controller of their
 * own in its place. Expect passes a frame before it compares, so parameters set just before it
 * have taken effect.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class AnimatorTests : IDisposable
{
    private const string Machine = """
        <animator>
          <float name="Speed" start="1"/> <int name="Variant"/> <bool name="Run"/> <trigger name="Hit"/> <trigger name="Die"/>
          <any except="Fallen"><to state="Fallen" when="Die"/><to state="Hit" when="Hit"/></any>
          <state name="Idle" clip="Still" speed="Speed"><to state="Run" when="Run Variant=2"/></state>
          <state name="Run" clip="Rise" speed="Speed"><to state="Idle" when="!Run"/></state>
          <state name="Hit" clip="Rise"><to state="Idle" after="1"/></state>
          <state name="Fallen" clip="Rise" backwards="true"/>
        </animator>
        """;

    /// <summary>
    /// Must stay before the puppet: fields are set in this order, and the scene object needs a
    /// running game.
    /// </summary>
    private readonly GameRun game = Headless.Start();
    private readonly Puppet puppet = new SceneObject("puppet").Add<Puppet>();
    private readonly Animator animator;

    public AnimatorTests()
    {
        animator = puppet.Object.Add<Animator>();
        animator.Controller = Read(Machine);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void States_follow_parameters_and_the_end_of_clips()
    {
        Expect("Idle");
        animator.SetBool(Animator.Hash("Run"), true);
        Expect("Idle");                                         // the other condition is missing
        animator.SetInt(Animator.Hash("Variant"), 2);
        Expect("Run");
        animator.SetTrigger(Animator.Hash("Hit"));
        animator.SetTrigger(Animator.Hash("Hit"));              // counts once
        Expect("Hit");
        game.Run(0.9f);
        Expect("Hit");
        // 0.9 and 0.2 s together pass the end of the one-second clip, which after="1" waits for.
        // Run and Variant are still set, so Idle is left at once.
        game.Run(0.2f);
        Expect("Run");                                          // through Idle in the same frame
        animator.SetTrigger(Animator.Hash("Die"));
        Expect("Fallen");
        // <any> excepts Fallen, so Hit cannot be taken here and stays set until Play leads to
        // Idle.
        animator.SetTrigger(Animator.Hash("Hit"));
        Expect("Fallen");
        animator.Play(Animator.Hash("Idle"));
        Expect("Hit");                                          // a trigger waits until it is used
    }

    [Fact]
    public void An_animator_that_is_off_shows_what_it_is_told_to()
    {
        animator.Enabled = false;
        animator.Play(Animator.Hash("Hit"), time: 0.5f);
        game.Run(1);
        Assert.Equal(0, puppet.Height);
        // A step of no time still applies the pose: half of a clip that rises from 0 to 10 is 5.
        animator.Step(0);
        Assert.Equal(5, puppet.Height, 0.001f);
        animator.Step(0.5f);
        Assert.Equal((10, 1), (puppet.Height, animator.State().NormalizedTime));
    }

    [Fact]
    public void Speed_zero_freezes_and_negative_speed_plays_backwards()
    {
        // Without this the state would leave for Idle by its "!Run" condition.
        animator.SetBool(Animator.Hash("Run"), true);
        animator.Play(Animator.Hash("Run"));
        animator.Step(0.5f);
        animator.Speed = 0;
        game.Run(1);
        Assert.Equal(5, puppet.Height, 0.001f);

        animator.Speed = 1;
        animator.SetFloat(Animator.Hash("Speed"), -2);
        game.Run(0.1f);
        // Half a second was played, then 0.1 s at speed -2 takes 0.2 away: 0.3 is left.
        Assert.Equal(0.3f, animator.State().NormalizedTime, 0.001f);
        // Would lead far below zero; the clip stops at its beginning instead.
        game.Run(1);
        Assert.Equal((0, 0), (puppet.Height, animator.State().NormalizedTime));
    }

    [Fact]
    public void Each_figure_brings_clips_of_its_own_and_can_change_them_at_any_time()
    {
        var own = new AnimatorOverride(animator.Controller!);
        animator.Play(Animator.Hash("Hit"));
        animator.Step(0.5f);
        animator.Controller = own;
        // The new clip is twice as long and ten times as high. The state keeps its share of the
        // way, one half, so the height is 50 at a length of 2.
        own["Rise"] = Puppet.Clip("High", """<clip><track set="Puppet.Height" keys="0 0, 2 100"/></clip>""");
        animator.Step(0);
        Assert.Equal((50, 2), (puppet.Height, animator.State().Length));
        // Hit now has no clip, so its after="1" is fulfilled at once.
        own["Rise"] = null;
        game.Step();
        Expect("Idle");                                         // there is nothing to wait for
    }

    [Fact]
    public void An_object_that_comes_back_begins_anew()
    {
        animator.SetTrigger(Animator.Hash("Die"));
        animator.SetFloat(Animator.Hash("Speed"), 3);
        Expect("Fallen");
        // Switching off only the component keeps state and parameters; switching off the object,
        // further down, resets both, and Speed returns to its start value 1.
        animator.Enabled = false;
        animator.Enabled = true;
        Expect("Fallen");
        animator.Object.SetActive(false);
        animator.Object.SetActive(true);
        Expect("Idle");
        Assert.Equal(1, animator.GetFloat(Animator.Hash("Speed")));
    }

    [Fact]
    public void Bones_fade_from_the_old_pose_into_the_new_one()
    {
        var arm = new SceneObject("arm");
        // The track names its bone "arm", so an object of that name has to be below the animator.
        arm.Transform.SetParent(animator.Transform, keepWorld: false);
        var own = new AnimatorOverride(Read("""
            <animator><trigger name="Go"/><state name="Low"><to state="High" when="Go" fade="1"/></state><state name="High"/></animator>
            """));
        (own["Low"], own["High"]) = (Pose(0), Pose(8));
        animator.Controller = own;
        // Shows Low first, so that there is an old pose to fade from.
        game.Step();
        animator.SetTrigger(Animator.Hash("Go"));

        // The step that starts the change already counts for the fade: 0.25 of the one second
        // gives 0.25 * 8 = 2, and the next 0.75 s complete it.
        animator.Step(0.25f);
        Assert.Equal(2, arm.Transform.LocalPosition.Y, 0.001f);
        animator.Step(0.75f);
        Assert.Equal(8, arm.Transform.LocalPosition.Y, 0.001f);

        static AnimationClip Pose(float height) => new(1, true, [],
            new BoneTracks(["arm"], [0], [], [new BonePose { Turn = Quaternion.Identity, Place = new Vector3(0, height, 0), Size = 1 }]));
    }

    [Fact]
    public void Behaviours_take_part_when_states_change()
    {
        animator.Controller = Read("""
            <animator><int name="Pick"/>
              <Failing/><Chooser name="all"/>
              <state name="Idle"><Failing/><Chooser name="idle" pick="7"/><to state="Rare" when="Pick=7"/></state>
              <state name="Rare"><Chooser name="rare"/></state>
            </animator>
            """);
        // The list is static and may hold lines of an earlier run.
        Chooser.Lines.Clear();
        game.Expect("this behaviour fails");
        Expect("Rare");
        animator.Object.SetActive(false);
        // Entering Idle sets Pick to 7, which opens the way to Rare within the same frame.
        // Behaviours directly under <animator> hear only of the machine, those in a state only of
        // that state, and the state is left before the machine. The failing ones stand first and
        // must not keep the others from their calls.
        Assert.Equal(["all in", "idle enter", "idle exit", "rare enter", "rare exit", "all out"], Chooser.Lines);
    }

    [Theory]
    [InlineData("when=\"Run Variant=2\"", "when=\"Runs\"", "Machine(4): there is no parameter 'Runs'")]
    [InlineData("<to state=\"Idle\" after=\"1\"/>", "<to state=\"Idol\"/>", "Machine(6): there is no state 'Idol'")]
    [InlineData("backwards=", "backward=", "Machine(7): <state> knows no 'backward'")]
    [InlineData("<any ", "<Chooser size=\"2\"/><any ", "Machine(3): Chooser has no 'size'")]
    public void Faults_are_told_with_their_line(string right, string wrong, string fault)
    {
        var faults = new ContentFaults();
        // The text to replace must occur in Machine, or nothing is wrong and the expected fault is
        // missing. Clips are answered with null, which is no fault by itself.
        AnimatorController.Parse(ContentElement.Parse(Machine.Replace(right, wrong, StringComparison.Ordinal), "Machine", faults)!.Value, _ => null);
        Assert.Equal([fault], faults.All.Select(found => found.ToString()));
    }

    /// <summary>
    /// "Rise" lifts the puppet from 0 to 10 in one second; any other name gets an endless clip that
    /// moves nothing. A fault in the text fails the test here, before it can mislead later.
    /// </summary>
    private static AnimatorController Read(string text)
    {
        var faults = new ContentFaults();
        var controller = AnimatorController.Parse(ContentElement.Parse(text, "Machine", faults)!.Value, name => name switch
        {
            "Rise" => Puppet.Clip("Rise", """<clip><track set="Puppet.Height" keys="0 0, 1 10"/></clip>"""),
            _ => Puppet.Clip(name, """<clip length="1" loop="true"/>"""),
        });
        Assert.False(faults.Any, faults.ToString());
        return controller;
    }

    /// <summary>
    /// Each call costs a frame of clip time, which counts where a test waits for the end of a clip.
    /// </summary>
    private void Expect(string state)
    {
        game.Step();
        Assert.Equal(Animator.Hash(state), animator.State().NameHash);
    }

    internal sealed class Chooser : StateBehaviour
    {
        /// <summary>
        /// Static because the parser creates the behaviours and the test holds none of them.
        /// </summary>
        public static readonly List<string> Lines = [];

        /// <summary>
        /// Filled from the attribute of the same name; an attribute without such a field is a
        /// fault, as with 'size' above.
        /// </summary>
        [Authored] private string name = "";
        [Authored] private int pick;

        protected override void OnMachineEnter(Animator animator) => Lines.Add(name + " in");

        protected override void OnMachineExit(Animator animator) => Lines.Add(name + " out");

        protected override void OnStateEnter(Animator animator)
        {
            Lines.Add(name + " enter");
            animator.SetInt(Animator.Hash("Pick"), pick);
        }

        protected override void OnStateExit(Animator animator) => Lines.Add(name + " exit");
    }

    internal sealed class Failing : StateBehaviour
    {
        protected override void OnMachineEnter(Animator animator) => throw new InvalidOperationException("this behaviour fails");

        protected override void OnStateEnter(Animator animator) => throw new InvalidOperationException("this behaviour fails");
    }
}
