/*
 * Checks what clips do over time: the methods they call, how they end, hold or repeat, and how
 * curves run between their keys. Most tests play the same Beats on a Puppet, which notes its calls
 * in order. Clips run either in an Animator that is switched off and stepped by hand, for exact
 * times, or in a ClipPlayer that lives on the frames of the game.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class ClipTests : IDisposable
{
    /// <summary>
    /// The last key at 1 makes the clip one second long, and the height is ten times the time
    /// within it.
    /// </summary>
    private const string Beats = """
        <track set="Puppet.Height" keys="0 0, 1 10"/>
        <event at="0" call="OnFirst"/>
        <event at="0.5" call="OnBeat" with="5"/>
        <event at="0.75" call="OnBeat" with="7"/>
        <event at="1" call="OnBeat" with="9"/>
        """;

    private readonly GameRun game = Headless.Start();
    private readonly Puppet puppet = new SceneObject("puppet").Add<Puppet>();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// 0.25 + 1.25 ends at 1.5: the rest of the first round, then the start and the middle of the
    /// second. 0.25 - 0.5 goes back through 0 and on from the end to 0.75. A step of 0 repeats no
    /// call, and a clip without loop that stands at its end does not call "beat 9" again on its way
    /// back.
    /// </summary>
    [Theory]
    [InlineData(true, new[] { 0.5f, 0.25f }, new[] { "first", "beat 5", "beat 7" })]
    [InlineData(true, new[] { 0.5f, 0f, 0.125f }, new[] { "first", "beat 5" })]
    [InlineData(true, new[] { 0.25f, 1.25f }, new[] { "first", "beat 5", "beat 7", "beat 9", "first", "beat 5" })]
    [InlineData(true, new[] { 1f, 0.25f }, new[] { "first", "beat 5", "beat 7", "beat 9", "first" })]      // lands where two rounds meet
    [InlineData(true, new[] { 0.25f, -0.5f }, new[] { "first", "first", "beat 9", "beat 7" })]
    [InlineData(false, new[] { 0.6f, 5f, 1f }, new[] { "first", "beat 5", "beat 7", "beat 9" })]
    [InlineData(false, new[] { 2f, -2f, -1f }, new[] { "first", "beat 5", "beat 7", "beat 9", "beat 7", "beat 5", "first" })]
    public void A_clip_calls_methods_at_its_moments_however_long_the_frames_are(bool loops, float[] steps, string[] calls)
    {
        var clip = Puppet.Clip("Beats", $"""<clip loop="{(loops ? "true" : "false")}">{Beats}</clip>""");
        var animator = puppet.Object.Add<Animator>();
        // The controller itself knows no clip for its state; the override supplies it. With the
        // animator off, only the steps below move it.
        var own = new AnimatorOverride(AnimatorController.Parse(ContentElement.Parse("""<animator><state name="Beats"/></animator>""", "Machine", new ContentFaults())!.Value, _ => null));
        (own["Beats"], animator.Controller, animator.Enabled) = (clip, own, false);

        foreach (var step in steps)
            animator.Step(step);
        Assert.Equal(calls, puppet.Calls);
    }

    [Theory]
    [InlineData(ClipWrap.Once, false, 10, 1)]
    [InlineData(ClipWrap.ClampForever, true, 10, 1.5f)]
    [InlineData(ClipWrap.Loop, true, 5, 1.5f)]
    public void A_player_ends_holds_or_repeats_its_clip(ClipWrap wrap, bool goesOn, float height, float time)
    {
        var player = puppet.Object.Add<ClipPlayer>();
        player.Clip = Puppet.Clip("Beats", $"<clip>{Beats}</clip>");
        player["Beats"].Wrap = wrap;
        // With time standing still, a frame passes but no clip time; the player must not take that
        // for the end.
        Time.Scale = 0;
        player.Play();
        game.Step();
        Assert.True(player.IsPlaying);                          // no time has passed yet

        Time.Scale = 1;
        game.Run(1.5f);
        Assert.Equal(goesOn, player.IsPlaying);
        Assert.Equal(height, puppet.Height, 0.01f);
        if (goesOn)
            Assert.Equal(time, player["Beats"].NormalizedTime, 0.01f);
    }

    [Fact]
    public void A_clip_of_one_pose_is_shown_and_ends()
    {
        var player = puppet.Object.Add<ClipPlayer>();
        // A single key at 0 gives a clip without length; it still has to show its pose and call
        // its event, both once.
        player.Clip = Puppet.Clip("Pose", """<clip><track set="Puppet.Height" keys="0 4"/><event at="0" call="OnFirst"/></clip>""");
        player.Play();
        game.Step(frames: 3);
        Assert.Equal((4, false), (puppet.Height, player.IsPlaying));
        Assert.Equal(["first"], puppet.Calls);
    }

    [Fact]
    public void Who_was_away_begins_anew_and_who_was_switched_off_goes_on()
    {
        var player = puppet.Object.Add<ClipPlayer>();
        player.Clip = Puppet.Clip("Beats", $"<clip>{Beats}</clip>");
        player.Play();
        game.Run(0.5f);
        player.Enabled = false;
        game.Run(1);
        player.Enabled = true;
        // The second spent switched off does not count. When the whole object goes and returns,
        // the clip starts from 0 without another Play.
        Assert.Equal(0.5f, player["Beats"].NormalizedTime, 0.001f);
        puppet.Object.SetActive(false);
        puppet.Object.SetActive(true);
        Assert.Equal((0, true), (player["Beats"].NormalizedTime, player.IsPlaying));
    }

    [Fact]
    public void A_loop_that_has_run_for_days_still_moves_smoothly()
    {
        var player = puppet.Object.Add<ClipPlayer>();
        player.Clip = Puppet.Clip("Beats", $"""<clip loop="true">{Beats}</clip>""");
        player.Play();
        // Near a million a float moves in steps of 1/16, so the time of a single frame would be
        // lost if it were added to a number this large.
        player["Beats"].NormalizedTime = 1_000_000;
        game.Run(0.5f);
        Assert.Equal(5, puppet.Height, 0.01f);
    }

    [Fact]
    public void Calls_that_nobody_takes_are_a_fault_of_the_content()
    {
        var player = puppet.Object.Add<ClipPlayer>();
        player.Clip = Puppet.Clip("Beats", """<clip><event at="0" call="OnBeat"/><event at="1" call="OnBeet"/></clip>""");
        Assert.Equal(["the clip 'Beats' calls 'OnBeet', which no component here has"], player.FindFaults());
    }

    [Fact]
    public void A_curve_runs_smoothly_through_its_points()
    {
        var curve = Curve.Parse("0 1, 1 3, 2 1");
        // Before the first point and after the last one the curve keeps their values.
        Assert.Equal([1, 1, 3, 1, 1], new[] { -5f, 0, 1, 2, 9 }.Select(curve.Evaluate));
        Assert.Equal(curve.Evaluate(0.99f), curve.Evaluate(1.01f), 0.001f);
        // A straight line would give 2 here; the smooth curve may lie above it, but not far.
        Assert.InRange(curve.Evaluate(0.5f), 2, 2.5f);
        // Refused because the times do not ascend.
        Assert.False(Curve.TryParse("1 0, 0 1", null, out _));
    }
}
