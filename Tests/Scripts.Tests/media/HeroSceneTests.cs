/*
 * Checks how CHeroSceneCameraController turns drags, keys and fingers into the turn and height of
 * "follow" and the distance of the rig. The constructor loads a faction scene and sets fixed
 * limits, from which the expected numbers follow.
 */
using System.Numerics;
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class HeroSceneTests : IDisposable
{
    private const string Area = "turnHero";

    private readonly TestGame game = new();
    private readonly Transform follow;
    private readonly RigCamera rig;

    public HeroSceneTests()
    {
        var load = Scenes.Load("HumanFactionScene", additive: true);
        game.Run.RunUntil(() => load.IsDone, within: 10);
        (follow, rig) = (game.Run.Find<Transform>("follow"), game.Run.Find<RigCamera>("rig"));
        // In order: highest and default height, nearest, farthest and default distance, and the
        // offset. The lowest height is not among them.
        game.Run.Find<CHeroSceneCameraController>().SetupBoundaries(1.7f, 0.9f, 1.9f, 5.4f, 3.7f, Vector2.Zero);
        game.Run.Step();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Dragging_turns_the_hero_lowers_the_view_and_lets_the_hero_turn_on_for_a_moment()
    {
        game.Run.Drag(Area, new Vector2(80, 50));
        var turned = follow.Euler.Y;
        // A pixel turns by 0.35 degrees, so 80 pixels make 28. Up to 10 more are allowed, as the
        // hero may already be turning on.
        Assert.InRange(turned, 80 * 0.35f, 80 * 0.35f + 10);
        Assert.Equal(0.9f - 50 * 0.004f, follow.Position.Y, 0.001f);

        // An even slowdown covers half the way of full speed: 0.9 seconds are 54 frames at 60 a
        // second, hence 27 frames of 3.5 degrees, or 122.5 degrees with the drag.
        game.Run.Run(seconds: 1);
        // Ten pixels a frame, slowing down evenly for 0.9 seconds.
        Assert.Equal(80 * 0.35f + 10 * 0.35f * 27, follow.Euler.Y, 4f);
        var rest = follow.Euler.Y;
        game.Run.Run(seconds: 0.2f);
        Assert.Equal(rest, follow.Euler.Y, 0.001f);

        game.Run.Drag(Area, new Vector2(0, 300));
        // 300 pixels would lower the view by 1.2, from 0.7 to below the ground; it stops at 0.4.
        Assert.Equal(0.4f, follow.Position.Y, 0.001f);
    }

    [Fact]
    public void Page_keys_come_closer_and_go_back_within_the_limits_of_the_hero()
    {
        game.Run.Press(Key.PageUp);
        // One press counts like 40 pixels at 0.008 each, so 3.7 becomes 3.38.
        Assert.Equal(3.7f - 40 * 0.008f, rig.Body!.Distance, 0.001f);

        for (var i = 0; i < 10; i++)
            game.Run.Press(Key.PageUp);
        Assert.Equal(1.9f, rig.Body.Distance, 0.001f);

        // Twenty presses are worth 6.4, more than the whole range from 1.9 to 5.4.
        for (var i = 0; i < 20; i++)
            game.Run.Press(Key.PageDown);
        Assert.Equal(5.4f, rig.Body.Distance, 0.001f);
    }

    [Fact]
    public void Two_fingers_come_closer_and_do_not_turn_the_hero()
    {
        var screen = InputDevices.Touchscreen;
        // Both positions are known before the press, so the gesture starts from a gap of 100
        // pixels.
        InputDevices.Report(screen["touch0/position"], new Vector2(400, 300));
        InputDevices.Report(screen["touch1/position"], new Vector2(500, 300));
        game.Run.Step();
        InputDevices.Report(screen["touch1/press"], true);
        game.Run.Step();
        // The gap grows from 100 to 200, which brings the camera 0.8 closer, to 2.9.
        InputDevices.Report(screen["touch1/position"], new Vector2(600, 300));
        game.Run.Step(2);
        Assert.Equal(3.7f - 100 * 0.008f, rig.Body!.Distance, 0.001f);

        InputDevices.Report(screen["touch1/press"], false);
        game.Run.Step();
        // With the finger lifted, this move must change neither distance nor turn.
        InputDevices.Report(screen["touch1/position"], new Vector2(900, 300));
        game.Run.Run(seconds: 0.3f);
        Assert.Equal((3.7f - 100 * 0.008f, 0), (rig.Body.Distance, follow.Euler.Y));
    }

    [Fact]
    public void Losing_the_window_ends_the_drag()
    {
        var controller = game.Run.Find<CHeroSceneCameraController>();
        var events = new List<bool>();
        controller.OnRotationChange.AddListener(events.Add);
        controller.OnPointerDown(new PointerEvent());
        game.Run.Focus(false);
        game.Run.Step();
        controller.OnPointerUp(new PointerEvent());

        // Losing the focus has already ended the drag, so the late release must not report a
        // second end.
        Assert.Equal([true, false], events);
    }
}
