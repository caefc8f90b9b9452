/*
 * Checks the timing, the callbacks and the end of tweens on the clock of a headless game. xUnit
 * makes a new instance of the class for each test case, so each begins with a fresh game and a
 * value of 10, and Dispose ends that game. Many tests start ToHundred, move the clock on with Run
 * in seconds or Step in frames of a sixtieth of a second, and then compare the value or the list
 * of callbacks.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class TweenTests : IDisposable
{
    private readonly GameRun game = Headless.Start();
    private float value = 10;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Covers a distance of 100, from 10 to 110, so at linear speed a hundredth of the time adds 1
    /// to the value. Callers chain further settings, and a later Ease replaces the linear one.
    /// </summary>
    private Tween ToHundred(float seconds = 1) => Tweens.To(() => value, v => value = v, 110, seconds).Ease(Ease.Linear);

    [Fact]
    public void A_tween_starts_from_the_value_of_its_first_frame_and_ends_exactly()
    {
        var calls = new List<string>();
        var tween = ToHundred().Delay(0.5f).OnStart(() => calls.Add("start")).OnComplete(() => calls.Add("complete")).OnKill(() => calls.Add("kill"));

        game.Run(0.25f);
        Assert.Equal(10, value);
        // This change falls into the delay, and the tween reads its start only after that. One
        // second in, it has run for half of its time from 60 to 110, which gives 85; a start read
        // at creation would give 60.
        value = 60;
        game.Run(0.75f);
        Assert.Equal(85, value, 0.01f);
        game.Run(0.5f);

        Assert.Equal(110, value);
        Assert.False(tween.IsActive);
        Assert.Equal(["start", "complete", "kill"], calls);
    }

    [Theory]
    [InlineData(2, Loop.Restart, 1.5f, 60)]
    [InlineData(2, Loop.Restart, 2, 110)]
    [InlineData(2, Loop.Yoyo, 1.25f, 85)]
    [InlineData(2, Loop.Yoyo, 2, 10)]
    [InlineData(-1, Loop.Yoyo, 100.5f, 60)]
    public void Loops_restart_or_come_back(int count, Loop way, float seconds, float expected)
    {
        // Restart at 1.5 s is halfway through the second turn: 60. Yoyo at 1.25 s has come back a
        // quarter of the way: 110 - 25 = 85. A count of -1 never ends, and after 100 turns there
        // and back the next one leads forward again, so 100.5 s gives 60.
        ToHundred().Loops(count, way);
        game.Run(seconds);
        Assert.Equal(expected, value, 0.1f);
    }

    [Fact]
    public void A_paused_or_stopped_clock_holds_only_scaled_tweens()
    {
        var other = 0f;
        ToHundred();
        var atOnce = 0f;
        Tweens.To(() => other, v => other = v, 1, 1).Unscaled();
        Tweens.To(() => atOnce, v => atOnce = v, 1, 0);
        // With the scale at zero the first tween stays at 10. The unscaled one runs on, and the
        // one that lasts zero seconds reaches its end as it needs no time to pass.
        Time.Scale = 0;
        game.Run(1);
        Assert.Equal((10, 1, 1), (value, other, atOnce));
    }

    [Fact]
    public void A_long_frame_holds_tweens_up_instead_of_ending_them()
    {
        ToHundred().Unscaled();
        game.Step();
        game.Step(seconds: 5);
        // The five seconds count as Time.LongestStep only, even for an unscaled tween. Counted in
        // full, they would have ended this tween of one second.
        Assert.Equal(10 + 100 * (1 / 60f + Time.LongestStep), value, 0.1f);
    }

    [Fact]
    public void A_sequence_runs_its_parts_in_turn_and_can_repeat()
    {
        var o = new SceneObject();
        var ends = 0;
        Tweens.Sequence()
            .Append(Tweens.MoveLocalX(o.Transform, 10, 1).Ease(Ease.Linear).OnComplete(() => ends++))
            .Join(Tweens.MoveLocalY(o.Transform, 4, 0.5f))
            .AppendInterval(1)
            .Append(Tweens.MoveLocalX(o.Transform, 20, 1).Ease(Ease.Linear))
            .PrependInterval(1)
            .Loops(2);

        // PrependInterval moves everything back by a second. One turn is then: wait until 1, X to
        // 10 until 2 with Y to 4 until 1.5, wait until 3, X to 20 until 4. At 1.5 s X is halfway
        // at 5 and Y has arrived; both turns end at 8 s.
        game.Run(1.5f);
        Assert.Equal(new Vector3(5, 4, 0), o.Transform.LocalPosition, (a, b) => (a - b).Length() < 0.01f);
        game.Run(1);
        Assert.Equal((10, 1), (o.Transform.LocalPosition.X, ends));
        game.Run(1);
        Assert.Equal(15, o.Transform.LocalPosition.X, 0.01f);
        game.Run(1);        // half a second into the second turn, back at the start
        Assert.Equal(0, o.Transform.LocalPosition.X, 0.01f);
        game.Run(3.5f);
        Assert.Equal((20, 2), (o.Transform.LocalPosition.X, ends));
    }

    [Fact]
    public void Tweens_end_with_their_target_or_by_it()
    {
        var killed = new List<string>();
        var (gone, kept) = (new SceneObject("gone"), new SceneObject("kept"));
        kept.Transform.LocalScale = new Vector3(2);
        Tweens.Scale(gone.Transform, Vector3.Zero, 1).OnKill(() => killed.Add("gone"));
        Tweens.Punch(kept.Transform, new Vector3(0.3f), 0.2f).OnKill(() => killed.Add("punch"));
        Objects.Destroy(gone);
        // Three frames are 0.05 s of the punch's 0.2 s, so it is still under way and the scale
        // above 2.
        game.Step(3);
        Assert.Equal(["gone"], killed);
        Assert.True(kept.Transform.LocalScale.X > 2);

        // A punch ends where it began, so completing it has to bring back exactly 2 and not the
        // scale of the moment.
        Tweens.CompleteAll(kept.Transform);
        Assert.Equal(["gone", "punch"], killed);
        Assert.Equal(new Vector3(2), kept.Transform.LocalScale);
    }

    [Fact]
    public void Rotations_take_the_short_way_or_every_turn()
    {
        var (near, far) = (new SceneObject().Transform, new SceneObject().Transform);
        near.LocalEuler = new Vector3(0, 350, 0);
        Tweens.Rotate(near, new Vector3(0, 10, 0), 1).Ease(Ease.Linear);
        Tweens.Rotate(far, new Vector3(0, 0, 720), 1, Turn.Beyond360).Relative().Ease(Ease.Linear);
        // After a quarter of the time the first has gone 5 of the 20 degrees from 350 over 360 to
        // 10; the long way round would give 265. The second has done 180 of its 720 degrees, which
        // would be no turn at all if whole circles were dropped.
        game.Run(0.25f);
        Assert.Equal(355, near.Euler.Y, 0.1f);
        Assert.Equal(180, far.Euler.Z, 0.1f);
    }

    [Fact]
    public void Every_ease_leads_from_the_start_to_the_end_without_a_jump()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            value = 10;
            var (last, largest) = (value, 0f);
            // The right side is worked out before either variable changes, so each new value is
            // compared with that of the frame before.
            ToHundred().Ease(ease).OnStep(() => (last, largest) = (value, MathF.Max(largest, MathF.Abs(value - last))));
            game.Run(1);
            Assert.True(largest < 40, $"{ease} jumps by {largest}");
            Assert.Equal(110, value);
        }
        // GetValues sorts by number, so this holds only if the numbers run from 0 to 35 without a
        // gap or a double.
        Assert.Equal(Enumerable.Range(0, 36), Enum.GetValues<Ease>().Select(ease => (int)ease));
        Assert.Equal((27, 35), ((int)Ease.OutBack, (int)Ease.InOutFlash));
    }

    [Theory]
    [InlineData("start", false, "start kill", 10)]
    [InlineData("start", true, "start step complete kill", 110)]
    [InlineData("step", false, "start step kill", 35)]
    [InlineData("step", true, "start step step complete kill", 110)]
    [InlineData("complete", false, "start step step step step complete kill", 110)]
    [InlineData("complete", true, "start step step step step complete kill", 110)]
    [InlineData("kill", true, "start step step step step complete kill", 110)]
    public void A_tween_may_end_itself_in_any_of_its_callbacks(string place, bool complete, string expected, float end)
    {
        var calls = new List<string>();
        Tween tween = null!;
        // Four frames of 25 each, so a kill in the first step leaves 35. The callbacks use the
        // variable that is being assigned here, which works because none of them runs before the
        // first frame.
        tween = ToHundred(4 / 60f).OnStart(() => Note("start")).OnStep(() => Note("step")).OnComplete(() => Note("complete")).OnKill(() => Note("kill"));
        game.Step(10);

        Assert.Equal(expected, string.Join(' ', calls));
        Assert.Equal(end, value, 0.01f);

        // The call is noted before the kill, as Kill runs further callbacks at once. These come
        // back here and may kill again, which must neither repeat a callback nor go round for
        // ever.
        void Note(string call)
        {
            calls.Add(call);
            if (call == place)
                tween.Kill(complete);
        }
    }

    [Fact]
    public void A_fault_in_a_setter_ends_only_its_own_tween()
    {
        var kills = 0;
        Tweens.To(() => 0f, _ => throw new InvalidOperationException("broken"), 1, 1).OnKill(() => kills++);
        ToHundred();
        // The exception does not come out of Run: it ends its tween, kill callback included, and
        // is reported as a message, while the other tween reaches 110.
        game.Run(1);
        game.Expect("Tween: InvalidOperationException: broken");
        Assert.Equal((110, 1), (value, kills));
    }

    [Fact]
    public void Every_part_of_a_sequence_learns_of_its_end()
    {
        var o = new SceneObject("gone");
        var calls = new List<string>();
        var killed = Part("killed", this);
        var sequence = Tweens.Sequence().AppendInterval(0.505f).Join(Part("gone", o)).Append(killed).Append(Part("last", this).Loops(2)).Loops(3);
        game.Step();
        killed.Kill();
        Objects.Destroy(o);
        // With all its parts a turn takes 0.505 + 0.25 + 2 × 0.25 = 1.255 s, and 101 frames are
        // about 1.68 s. So "last" has completed once, after both of its loops, and is not killed,
        // as the sequence has turns left.
        game.Step(100);
        Assert.Equal("killed.kill gone.kill last.complete", string.Join(' ', calls));

        // Whoever wants an end to all that moves an object also means the parts of sequences.
        calls.Clear();
        Tweens.CompleteAll(this);
        // Together the two calls may announce the end of "last" just once, and the parts that were
        // killed earlier stay silent.
        sequence.Kill(complete: true);
        Assert.Equal("last.complete last.kill", string.Join(' ', calls));

        Tween Part(string name, object target) =>
            ToHundred(0.25f).For(target).OnComplete(() => calls.Add(name + ".complete")).OnKill(() => calls.Add(name + ".kill"));
    }

    [Fact]
    public void An_endless_tween_has_no_end_to_go_to_and_what_follows_a_completed_one_goes_on()
    {
        var (target, follower) = (new object(), (Tween?)null);
        ToHundred().For(target).Loops(-1, Loop.Yoyo);
        Follow();
        game.Run(0.5f);
        Tweens.CompleteAll(target);
        game.Step();
        // The endless tween is ended where it stands: had it gone on, the extra frame would have
        // added about 1.7.
        Assert.Equal(60, value, 0.1f);
        Assert.True(follower!.IsActive);

        // Each completed tween starts the next for the same target. CompleteAll must leave that
        // new one alone, or it would never come to an end.
        void Follow() => follower = Tweens.To(() => 0, _ => { }, 1, 1).For(target).OnComplete(Follow);
    }

    [Fact]
    public void Large_numbers_are_counted_to_their_last_digit()
    {
        var gold = -2_000_000_000;
        // The distance of 4,123,456,789 is beyond the range of int, and a float could not hold the
        // last digits of either end.
        Tweens.To(() => gold, v => gold = v, 2_123_456_789, 1);
        game.Run(1);
        Assert.Equal(2_123_456_789, gold);
    }
}
