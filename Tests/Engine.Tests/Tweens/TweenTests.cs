using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class TweenTests : IDisposable
{
    private readonly GameRun game = Headless.Start();
    private float value = 10;

    public void Dispose() => game.Dispose();

    private Tween ToHundred(float seconds = 1) => Tweens.To(() => value, v => value = v, 110, seconds).Ease(Ease.Linear);

    [Fact]
    public void A_tween_starts_from_the_value_of_its_first_frame_and_ends_exactly()
    {
        var calls = new List<string>();
        var tween = ToHundred().Delay(0.5f).OnStart(() => calls.Add("start")).OnComplete(() => calls.Add("complete")).OnKill(() => calls.Add("kill"));

        game.Run(0.25f);
        Assert.Equal(10, value);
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
        ToHundred().Loops(count, way);
        game.Run(seconds);
        Assert.Equal(expected, value, 0.1f);
    }

    [Fact]
    public void A_paused_or_stopped_clock_holds_only_scaled_tweens()
    {
        var other = 0f;
        ToHundred();
        Tweens.To(() => other, v => other = v, 1, 1).Unscaled();
        Time.Scale = 0;
        game.Run(1);
        Assert.Equal((10, 1), (value, other));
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
        game.Step(3);
        Assert.Equal(["gone"], killed);
        Assert.True(kept.Transform.LocalScale.X > 2);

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
        game.Run(0.25f);
        Assert.Equal(355, near.Euler.Y, 0.1f);
        Assert.Equal(180, far.Euler.Z, 0.1f);
    }

    [Fact]
    public void Every_ease_leads_from_the_start_to_the_end()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            value = 10;
            var early = 0f;
            ToHundred().Ease(ease).OnStep(() => early = early == 0 ? value : early);
            game.Run(1);
            Assert.True(MathF.Abs(early - 10) < 20, $"{ease} jumps to {early}");
            Assert.Equal(110, value);
        }
        Assert.Equal(35, (int)Ease.InOutFlash);
        Assert.Equal(27, (int)Ease.OutBack);
    }
}
