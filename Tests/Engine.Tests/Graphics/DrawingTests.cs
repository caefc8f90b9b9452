/*
 * Checks what reaches the graphics device by counting draw calls and living targets and by reading
 * shader globals. Each test has a fresh headless run with one camera at the origin looking along
 * +z, places small meshes before it and renders the camera directly. The helpers Box and
 * CallsOfFrame carry the tests that count: one makes a mesh that costs a single call, the other
 * renders once and returns the number. Destroyed objects are followed by a step of the run before
 * the result is read.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>Draws whole pictures on a device that counts and checks, but shows nothing.</summary>
[Collection("Engine")]
public sealed class DrawingTests : IDisposable
{
    private readonly GameRun game = Headless.Start();
    /// <summary>
    /// The cast relies on the run above having started, since that is what puts a headless device
    /// in place.
    /// </summary>
    private readonly HeadlessDevice device = (HeadlessDevice)GraphicsDevice.Current;
    private readonly Camera camera = new SceneObject("camera").Add<Camera>();
    private readonly Material material = new(Shader.Find("Plain")!);

    public DrawingTests() => device.Draws = true;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Only_what_a_camera_can_see_is_drawn()
    {
        Box(new Vector3(0, 0, 10));
        Box(new Vector3(0, 0, -10));
        var hidden = Box(new Vector3(1, 0, 10));
        hidden.Object.Layer = 3;
        // All layers but number 3. Of the three boxes one is behind the camera and one is on that
        // layer, which leaves one call.
        camera.Layers = ~(1 << 3);

        Assert.Equal(1, CallsOfFrame());
        hidden.Object.Layer = 0;
        Assert.Equal(2, CallsOfFrame());
        hidden.Enabled = false;
        Assert.Equal(1, CallsOfFrame());
    }

    [Fact]
    public void Joined_meshes_are_one_call_and_go_with_their_root()
    {
        var root = new SceneObject("root");
        // Five boxes with centres at x = -2 to 2, each one unit wide, so the joined bounds reach
        // from -2.5 to 2.5.
        var parts = Enumerable.Range(0, 5).Select(i => Box(new Vector3(i - 2, 0, 10)).Object).ToArray();
        Assert.Equal(5, CallsOfFrame());

        StaticBatch.Combine(parts, root);
        Assert.Equal(1, CallsOfFrame());
        // Joining the same parts again must change nothing, neither doubling them nor bringing
        // them back singly.
        StaticBatch.Combine(parts, root);
        Assert.Equal(1, CallsOfFrame());
        Assert.Equal(new Bounds(new Vector3(-2.5f, -0.5f, 9.5f), new Vector3(2.5f, 0.5f, 10.5f)), root.GetInChildren<MeshRenderer>()!.WorldBounds);
        root.SetActive(false);
        Assert.Equal(0, CallsOfFrame());
        root.SetActive(true);

        // What goes leaves the joined mesh, and without their root the others show themselves again.
        parts[4].SetActive(false);
        Objects.Destroy(parts[0]);
        game.Step();
        Assert.Equal(1, CallsOfFrame());
        // Without the boxes at -2 and 2 the joined bounds shrink to -1.5 and 1.5.
        Assert.Equal(new Bounds(new Vector3(-1.5f, -0.5f, 9.5f), new Vector3(1.5f, 0.5f, 10.5f)), root.GetInChildren<MeshRenderer>()!.WorldBounds);
        Objects.Destroy(root);
        game.Step();
        // Of the five one is destroyed and one inactive, so three draw for themselves.
        Assert.Equal(3, CallsOfFrame());
    }

    [Fact]
    public void A_render_texture_comes_back_from_the_pool_and_only_once()
    {
        var first = RenderTexture.Take(64, 32, depthBits: 24);
        first.Release();
        Assert.Throws<InvalidOperationException>(first.Release);

        // Counted while the first target rests in the pool. Taking it again adds none, and the one
        // with 4 samples does not match it, so it is made anew and then freed by ReleaseUnused.
        // The count ends where it began.
        var living = device.LivingTargets;
        Assert.Same(first, RenderTexture.Take(64, 32, depthBits: 24));
        RenderTexture.Take(64, 32, samples: 4).Release();
        RenderTexture.ReleaseUnused();
        Assert.Equal(living, device.LivingTargets);
    }

    [Fact]
    public void A_destroyed_render_texture_never_comes_back()
    {
        var target = RenderTexture.Take(64, 32, depthBits: 24);
        Objects.Destroy(target);
        game.Step();
        // Handles of 0 mark both the target and its depth part as gone. Releasing it now throws,
        // so it cannot slip back into the pool.
        Assert.Equal((0, 0, 0), (device.LivingTargets, target.Handle, target.Depth!.Handle));
        Assert.Throws<InvalidOperationException>(target.Release);
        Assert.NotSame(target, RenderTexture.Take(64, 32, depthBits: 24));

        game.Expect("destroyed");
        camera.Target = target;
        // Drawing into a destroyed target is reported in the log and does not throw.
        camera.Render();
    }

    [Fact]
    public void A_scene_has_the_light_of_its_suns_and_of_its_surroundings()
    {
        int sun = Shader.Id("sunColor"), sky = Shader.Id("skyColor"), fog = Shader.Id("fogShape");
        camera.Render();
        // What applies with neither light nor surroundings, kept to compare with at the end.
        var usual = (Shader.Globals.GetVector(sun), Shader.Globals.GetVector(sky), Shader.Globals.GetVector(fog));

        var light = new SceneObject("sun").Add<Light>();
        (light.Intensity, light.Layers) = (3, 1 << 5);
        var surroundings = new SceneObject("air").Add<Surroundings>();
        (surroundings.Ambient, surroundings.FogEnd) = (new Color(0.5f, 1, 0), 300);
        camera.Render();
        Assert.Equal(new Vector4(3, 3, 3, 0), Shader.Globals.GetVector(sun));
        // The ambient 0.5 arrives as its square, 0.25, while 1 and 0 stay as they are. The sun's
        // intensity of 3 is passed on unsquared.
        Assert.Equal(new Vector4(0.25f, 1, 0, 0), Shader.Globals.GetVector(sky));
        Assert.Equal(usual.Item3 with { Y = 300 }, Shader.Globals.GetVector(fog));

        // Hides the layer of the light from this camera, which takes away its effect without
        // disabling it.
        camera.Layers = ~(1 << 5);
        surroundings.Enabled = false;
        camera.Render();
        Assert.Equal(usual, (Shader.Globals.GetVector(sun), Shader.Globals.GetVector(sky), Shader.Globals.GetVector(fog)));
    }

    [Fact]
    public void A_mesh_refuses_parts_that_do_not_fit_together()
    {
        var mesh = new Mesh();
        mesh.SetVertices([default, Vector3.UnitX, Vector3.UnitY]);
        // Three vertices allow the indices 0 to 2. The 3 is accepted here and refused on Upload,
        // where the parts are checked against each other.
        mesh.SetIndices([0, 1, 3]);
        Assert.Throws<InvalidOperationException>(() => mesh.Upload());
        mesh.SetIndices([0, 2, 1]);
        mesh.SetNormals([Vector3.UnitZ]);
        Assert.Throws<InvalidOperationException>(() => mesh.Upload());
        mesh.SetNormals([Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ]);
        mesh.Upload(keepReadable: false);
        // Giving up the readable copy empties the vertices, but the index count stays known.
        Assert.Equal((3, 0), (mesh.IndexCount, mesh.GetVertices().Length));
    }

    [Fact]
    public void An_own_material_leaves_the_shared_one_alone()
    {
        var color = Shader.Id("color");
        MeshRenderer one = Box(Vector3.Zero), other = Box(Vector3.Zero);
        // Reading Material gives this renderer a copy of its own and puts it in the place of the
        // shared one, which is why the two properties agree afterwards.
        one.Material.SetColor(color, Color.Black);

        Assert.NotEqual(Color.Black, other.SharedMaterial!.GetColor(color));
        Assert.Same(one.Material, one.SharedMaterial);
    }

    private int CallsOfFrame()
    {
        // Starts the device's count afresh, so each result stands for one picture and not for a
        // sum.
        device.BeginFrame();
        camera.Render();
        return device.DrawCalls;
    }

    /// <summary>
    /// Really a single triangle, but its corners span -0.5 to 0.5 on all axes, so its bounds are
    /// those of a unit cube. Each has its own mesh and shares the material, and casts no shadow,
    /// which keeps the counts to the picture itself.
    /// </summary>
    private MeshRenderer Box(Vector3 at)
    {
        var mesh = new Mesh();
        mesh.SetVertices([new Vector3(-0.5f), new Vector3(-0.5f, 0.5f, 0.5f), new Vector3(0.5f)]);
        mesh.SetIndices([0, 1, 2]);
        mesh.Upload();
        var renderer = new SceneObject("box").Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial, renderer.CastsShadow) = (mesh, material, false);
        renderer.Transform.Position = at;
        return renderer;
    }
}
