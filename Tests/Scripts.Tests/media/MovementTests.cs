/*
 * Checks walking, running round a corner and turning with CSimpleMovementController. Every test
 * starts a bare game, sets the timescale to 1 and hands the controller a new transform, then lets
 * time run and looks at where the transform is and which callbacks came.
 */
using System.Numerics;
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class MovementTests
{
    /// <summary>
    /// At timescale 1 the game's time runs 1.3 times as fast as the seconds of the test. A delay of
    /// 1.3 therefore lasts one second, and a speed of 4 covers 5.2 units a second.
    /// </summary>
    private const float SlowestStep = 1.3f;

    [Fact]
    public void A_walker_waits_then_walks_at_the_games_speed_and_stands_still_in_a_pause()
    {
        using var game = BareGame.Start("Camp");
        var time = game.Resolve<CTimeController>();
        time.SetTimescale(1);
        var walker = new SceneObject().Transform;
        var hasArrived = false;
        game.Find<CSimpleMovementController>().AddSimpleMovement(walker, [new Vector3(1, 0, 0), new Vector3(9, 0, 0)], speed: 4, () => hasArrived = true, delay: SlowestStep, rotate: true);
        // The walker stands on the first point and faces the second at once, before the delay is
        // over.
        Assert.Equal(1, walker.Position.X);
        Assert.Equal(1, walker.Forward.X, 1e-4);

        game.Run(seconds: 1.1f);
        time.SetPaused(true);
        var stopped = walker.Position.X;
        // 1.1 seconds less one of waiting leave 0.1 for walking, so at most 0.52 units.
        Assert.InRange(stopped, 1, 1 + 0.1f * 4 * SlowestStep);
        game.Run(seconds: 1);
        Assert.Equal(stopped, walker.Position.X);

        time.SetPaused(false);
        // The 8 units take about 1.54 seconds. With the 0.1 from before the pause this makes 1.4,
        // too short; the next 0.3 are enough.
        game.Run(seconds: 1.3f);
        Assert.False(hasArrived);
        game.Run(seconds: 0.3f);
        Assert.Equal((true, 9), (hasArrived, walker.Position.X));
    }

    [Fact]
    public void A_runner_cuts_the_corner_and_stops_on_the_last_point()
    {
        using var game = BareGame.Start("Camp");
        game.Resolve<CTimeController>().SetTimescale(1);
        Transform[] way = [Point(0, 0), Point(0, 4), Point(4, 4)];
        var runner = new SceneObject().Transform;
        game.Find<CSimpleMovementController>().AddCurvedMovement(runner, way, speed: 5, onDone: null);

        var nearest = float.MaxValue;
        // Looks at the runner after each step and keeps its smallest distance from the corner. The
        // run ends only when it stands exactly on the last point.
        game.RunUntil(() =>
        {
            nearest = Math.Min(nearest, Vector3.Distance(runner.Position, way[1].Position));
            return runner.Position == way[2].Position;
        }, within: 3);

        // At the middle of the curve both controls on the corner weigh three quarters.
        Assert.Equal(MathF.Sqrt(0.5f), nearest, 0.05);
    }

    [Fact]
    public void Only_the_last_turn_of_somebody_counts()
    {
        using var game = BareGame.Start("Camp");
        game.Resolve<CTimeController>().SetTimescale(1);
        var mover = game.Find<CSimpleMovementController>();
        var turning = new SceneObject().Transform;
        var turns = "";
        mover.AddRotationMovement(turning, Vector3.UnitX, speed: 8, () => turns += "first");
        // Replaces the first turn, whose callback must then never come.
        mover.AddRotationMovement(turning, -Vector3.UnitX, speed: 8, () => turns += "second");

        game.Run(seconds: 3);

        Assert.Equal("second", turns);
        Assert.Equal(-1, turning.Forward.X, 1e-5);
    }

    private static Transform Point(float x, float z)
    {
        // A point is a transform of its own, because the curved movement takes transforms and not
        // positions.
        var point = new SceneObject().Transform;
        point.Position = new Vector3(x, 0, z);
        return point;
    }
}
