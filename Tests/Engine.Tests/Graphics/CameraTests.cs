/*
 * Tests cameras from several sides: the mapping between world and screen, the order of drawing and
 * its hooks, rigs that move a camera, and groups that watch whether spheres are in view. The tests
 * share a fixture of one headless run and one camera, which xUnit builds anew for each test and
 * disposes afterwards. Most change transforms or settings, step the run so that the engine acts on
 * them, and then read the camera or a diary written by the nested Hook. An unmoved camera stands
 * at the origin and looks along +z, which many of the numbers rely on.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class CameraTests : IDisposable
{
    /// <summary>
    /// Initialisers run in the order of the text, so the run is started before the camera's object
    /// is made. The picture is 1600 by 800, which puts its centre at (800, 400).
    /// </summary>
    private readonly GameRun game = Headless.Start(width: 1600, height: 800);
    private readonly Camera camera = new SceneObject("camera").Add<Camera>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_lies_to_the_right_and_above_is_seen_there()
    {
        camera.Transform.Position = new Vector3(10, 2, -5);
        camera.Transform.Euler = new Vector3(0, 90, 0);    // looks along x, so that -z is to its right

        // Seen from the camera the point lies 10 ahead, 1 up and 1 to the right, so both pixel
        // coordinates exceed the centre and Z is the depth 10.
        var seen = camera.WorldToScreen(new Vector3(20, 3, -6));
        Assert.True(seen.X > 800 && seen.Y > 400, $"{seen}");
        Assert.Equal(10, seen.Z, 3);
        // Straight ahead by 14 - 10 = 4, hence the middle of the viewport and depth 4.
        Assert.Equal(new Vector3(0.5f, 0.5f, 4), Rounded(camera.WorldToViewport(new Vector3(14, 2, -5))));
        // A point behind the camera is told by its negative depth, so callers have to look at Z
        // before they use X and Y.
        Assert.True(camera.WorldToScreen(new Vector3(0, 2, -5)).Z < 0);
    }

    /// <summary>
    /// Goes from a point to its pixel and back to a ray, for both projections.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_ray_through_a_pixel_meets_what_is_seen_there(bool orthographic)
    {
        camera.Orthographic = orthographic;
        camera.Transform.Position = new Vector3(3, 4, -9);
        camera.Transform.Euler = new Vector3(20, -30, 0);
        var point = camera.Transform.TransformPoint(new Vector3(1, -0.7f, 12));

        var ray = camera.ScreenRay(camera.WorldToScreen(point).AsVector2());
        // Projects the point onto the ray, which gives a distance as long as Direction has length
        // one. The spot at that distance equals the point just when the ray passes through it.
        var distance = Vector3.Dot(point - ray.Origin, ray.Direction);
        Assert.Equal(Rounded(point), Rounded(ray.At(distance)));
    }

    [Fact]
    public void Cameras_draw_by_depth_with_their_hooks_around()
    {
        var diary = new List<string>();
        camera.Object.Add<Hook>().Diary = diary;
        var first = new SceneObject("map") { Layer = 0 };
        // Inactive while it is being set up, so the camera and its hook come into play with depth
        // and diary already in place.
        first.SetActive(false);
        first.Add<Camera>().Depth = -1;
        first.Add<Hook>().Diary = diary;
        first.SetActive(true);

        game.Step();
        // Depth -1 draws before the other camera, although "map" was made later.
        Assert.Equal(["before map", "after map", "before camera", "after camera"], diary);
        Assert.Null(Camera.Rendering);
    }

    /// <summary>
    /// Hooks that throw, draw again, or destroy and disable cameras in the middle of a frame must
    /// not stop the remaining cameras.
    /// </summary>
    [Fact]
    public void What_a_hook_does_to_cameras_or_fails_to_do_costs_no_other_picture()
    {
        var diary = new List<string>();
        var (next, last) = (new SceneObject("next").Add<Camera>(), new SceneObject("last").Add<Camera>());
        foreach (var each in new[] { camera, next, last })
            each.Object.Add<Hook>().Diary = diary;
        // This second hook on the camera keeps its own diary, so its entries are missing from the
        // shared one.
        var failing = camera.Object.Add<Hook>();
        failing.Before = _ => throw new InvalidOperationException("the first hook fails");
        // Asks the camera to draw while it is still drawing, which is refused with the second
        // expected message.
        failing.After = c => c.Render();
        camera.Object.Get<Hook>()!.Before = _ =>
        {
            Objects.Destroy(camera);
            camera.Enabled = false;
            next.Enabled = false;
        };
        game.Expect("the first hook fails");
        game.Expect("is drawing already");

        game.Step();
        // The first camera finishes the picture it had begun although it was destroyed meanwhile.
        // "next" was disabled before its turn and is left out, and "last" draws as usual.
        Assert.Equal(["before camera", "after camera", "before last", "after last"], diary);
        Assert.Null(Camera.Rendering);
        diary.Clear();
        last.Depth = 1;
        next.Enabled = true;
        game.Step();
        Assert.Equal(["before next", "after next", "before last", "after last"], diary);
    }

    /// <summary>
    /// Three stages: a rig without a point, one that follows at once, and one that follows with
    /// damping.
    /// </summary>
    [Fact]
    public void A_rig_places_its_camera_and_follows_its_point_as_fast_as_damping_lets_it()
    {
        var rig = AddRig(new Vector3(1, 2, 3));
        rig.FieldOfView = 50;
        game.Step();
        Assert.Equal((new Vector3(1, 2, 3), 50), (camera.Transform.Position, camera.FieldOfView));

        rig.Follow = new SceneObject("point").Transform;
        rig.Follow.Position = new Vector3(5, 0, 0);
        game.Step();
        // Without damping the camera reaches the point within one step, and without a body it
        // stands on the point itself.
        Assert.Equal((new Vector3(5, 0, 0), Quaternion.Identity), (camera.Transform.Position, camera.Transform.Rotation));

        rig.Damping = new Vector3(1);
        rig.Follow.Position = new Vector3(15, 0, 0);
        game.Run(seconds: 0.1f);
        // Of the 10 units from 5 to 15, between 2 and 5 are covered after a tenth of a second. One
        // second later less than 0.1 may remain, and the point must not be overshot.
        Assert.InRange(camera.Transform.Position.X, 7, 10);
        game.Run(seconds: 1);
        Assert.InRange(camera.Transform.Position.X, 14.9f, 15);
    }

    [Fact]
    public void A_rig_with_a_body_looks_at_its_point_from_behind()
    {
        var rig = AddRig(Vector3.Zero);
        rig.Body = new ThirdPersonFollow { Distance = 4 };
        var point = rig.Follow = new SceneObject("point").Transform;
        (point.Position, point.Euler) = (new Vector3(15, 0, 0), new Vector3(0, 90, 0));
        game.Step();
        // The point looks along x, so 4 behind it means 15 - 4 = 11.
        Assert.Equal((new Vector3(11, 0, 0), Vector3.UnitX), (Rounded(camera.Transform.Position), Rounded(camera.Transform.Forward)));

        // On its way it keeps an eye on the point.
        rig.Damping = new Vector3(1);
        point.Position = new Vector3(15, 0, 8);
        game.Step();
        // The position lags behind because of the damping, but the direction does not: it must
        // point exactly at the target from wherever the camera is now.
        Assert.Equal(Rounded(Vector3.Normalize(point.Position - camera.Transform.Position)), Rounded(camera.Transform.Forward));

        (rig.Damping, rig.Body.Distance) = (Vector3.Zero, 0);
        game.Step();
        // At distance 0 the camera stands on the point and has no direction towards it, so it
        // takes over the way the point faces.
        Assert.Equal((point.Position, Vector3.UnitX), (camera.Transform.Position, Rounded(camera.Transform.Forward)));
    }

    [Fact]
    public void Noise_shakes_the_camera_and_not_its_rig()
    {
        var rig = AddRig(Vector3.Zero);
        rig.AddNoise().Amplitude = 9;
        game.Step(frames: 10);
        // Rounding to three places means that a tremor too small to see would not pass.
        Assert.NotEqual(Vector3.UnitZ, Rounded(camera.Transform.Forward));
        Assert.Equal(Vector3.UnitZ, Rounded(rig.Transform.Forward));
    }

    [Fact]
    public void A_content_file_says_what_a_camera_shows_and_how_its_rig_moves()
    {
        // Added to a run that has already started. Naming no profile for the noise leaves the
        // default one in place.
        Content.Add(new TextSource(("Templates/Eyes", """
            <RigCamera camera="@eye"><body distance="3"/><noise amplitude="2"/><Camera name="eye" layers="Default Position"/></RigCamera>
            """)));
        var rig = Objects.Copy(Content.Find<RigCamera>("Eyes")!);
        Assert.Equal((3, 2, NoiseProfile.Default), (rig.Body!.Distance, rig.Noise!.Amplitude, rig.Noise.Profile));
        Assert.Equal(Layers.Mask("Default", "Position"), (int)rig.Camera.Layers);
        rig.RemoveNoise();
        Assert.Null(rig.Noise);
        // The fixture's camera was made in code and shows what applies when no layers are given.
        Assert.Equal(LayerMask.All, camera.Layers);
    }

    [Fact]
    public void A_group_tells_when_spheres_come_into_the_picture_and_leave_it()
    {
        var changes = new List<(int, bool)>();
        var spheres = new BoundingSphere[] { new(new Vector3(0, 0, 10), 1), new(new Vector3(0, 0, -10), 1), new(new Vector3(0, 0, 20), 1) };
        using var group = new VisibilityGroup { Camera = camera, Changed = (i, visible) => changes.Add((i, visible)) };
        group.SetSpheres(spheres);
        // Leaves the third sphere out, although it lies in view at z = 20. The group therefore
        // reports nothing for index 2.
        group.Count = 2;
        game.Step(frames: 2);
        // Two frames bring one entry: a change is reported, not a state.
        Assert.Equal([(0, true)], changes);
        Assert.False(group.IsVisible(2));

        changes.Clear();
        // Writes into the array that was handed over and calls SetSpheres no more, since the group
        // reads the same array. Index 1 takes the place in view, and index 0 moves far to the
        // side.
        spheres[1] = spheres[0];
        spheres[0] = new BoundingSphere(new Vector3(100, 0, 10), 1);
        game.Step();
        Assert.Equal([(0, false), (1, true)], changes);

        // A count beyond the three spheres is allowed, and the surplus indices are simply not
        // visible.
        group.Count = 5;
        Assert.False(group.IsVisible(4));
        using var failing = new VisibilityGroup { Camera = camera, Changed = (_, _) => throw new InvalidOperationException("nobody listens") };
        failing.SetSpheres(spheres);
        game.Expect("nobody listens");
        // Disposes the group from inside its own callback while another group's callback throws.
        // The diary shows that the camera is drawn in spite of both.
        group.Changed = (_, _) => group.Dispose();
        spheres[1] = default;
        camera.Object.Add<Hook>().Diary = [];
        game.Step();
        Assert.NotEmpty(camera.Object.Get<Hook>()!.Diary);
    }

    private RigCamera AddRig(Vector3 at)
    {
        var rig = new SceneObject("rig").Add<RigCamera>();
        rig.Camera = camera;
        rig.Transform.Position = at;
        return rig;
    }

    /// <summary>
    /// Cuts float noise to three decimals so that vectors can be compared for exact equality.
    /// </summary>
    private static Vector3 Rounded(Vector3 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3), MathF.Round(v.Z, 3));

    /// <summary>
    /// Writes to its diary before it runs the test's action, so an entry is kept even if that
    /// action throws.
    /// </summary>
    private sealed class Hook : Component, ICameraHook
    {
        public List<string> Diary = [];
        public Action<Camera>? Before, After;

        public void BeforeRender(Camera c)
        {
            // Reads the name from Camera.Rendering and not from the argument, which also checks
            // that it is set by the time hooks run.
            Diary.Add($"before {Camera.Rendering!.Name}");
            Before?.Invoke(c);
        }

        public void AfterRender(Camera c)
        {
            Diary.Add($"after {c.Name}");
            After?.Invoke(c);
        }
    }
}
