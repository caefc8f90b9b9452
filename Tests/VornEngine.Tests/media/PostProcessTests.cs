/*
 * Renders a camera with a full stack of effects and checks its costs: draw calls, allocated bytes
 * and render targets that are still alive. The constructor turns drawing on, adds the controller
 * to the camera and hands it the stack from the content. Two further tests take single pieces
 * without the camera, the size a blur works at and the matrix of the simple colour grading.
 */
using System.Numerics;
using Engine;

namespace VornEngine.Tests;

/// <summary>Runs stacks on a device that counts and checks, but shows nothing.</summary>
[Collection("Engine")]
public sealed class PostProcessTests : IDisposable
{
    /// <summary>
    /// The stack refers to the other entries by name. Mask is no entry here; a texture that is
    /// asked for comes from Assets, which answers with plain white.
    /// </summary>
    private readonly GameRun game = Headless.Start(content: new TextSource(("Configs/Effects", """
        <configs of="Asset">
          <CPostProcessComposerToBackbuffer name="ToCamera"/>
          <CRenderInput name="Small"/>
          <CPostProcessBlur name="Glow" downsampleIterations="4"/>
          <CPostProcessBlurForDoF name="EdgeBlur" downsampleIterations="1" initialDownsample="0.5"/>
          <CPostProcessFakeDoF name="Edges" dofMask="Mask"/>
          <CPostProcessBloom name="Bloom" blur="Glow"/>
          <CPostProcessColorGradeSimple name="Warm"/>
          <CPostProcessColorGradeLUT name="Film" lutTexture="Mask"/>
          <CPostProcessStack name="All" postProcesses="EdgeBlur Edges Bloom Warm Film" composer="ToCamera" renderInput="Small"/>
        </configs>
        """)) { Assets = (type, _) => type == typeof(Texture) ? Texture.White : null });
    private readonly HeadlessDevice device = (HeadlessDevice)GraphicsDevice.Current;
    private readonly Camera camera = new SceneObject("camera").Add<Camera>();
    private readonly CPostProcessStack stack = Content.Find<CPostProcessStack>("All")!;
    private readonly CPostProcessController controller;

    public PostProcessTests()
    {
        device.Draws = true;
        controller = camera.Object.Add<CPostProcessController>();
        controller.SetPostProcessStack(stack);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Effects_leave_the_camera_as_it_was_and_keep_no_pictures()
    {
        // The first frames may create targets and fill caches; only the picture after them has to
        // do without allocations.
        game.Step(frames: 3);
        device.BeginFrame();
        // The byte count is read last, right before rendering, so that reading the targets is not
        // measured.
        var (targets, bytes) = (device.LivingTargets, GC.GetAllocatedBytesForCurrentThread());
        camera.Render();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - bytes);
        Assert.Equal(1 + 1 + 7 + 1 + 1 + 2, device.DrawCalls);      // edges, bright light with its blur, two gradings, the picture and its enlarging
        // As many targets live after the picture as before it, so each one taken during rendering
        // was given back.
        Assert.Equal(targets, device.LivingTargets);
        Assert.Null(camera.Target);

        // Whatever happens to the window or to the camera, all pictures are back in the pool afterwards.
        game.Resize(0, 0);
        game.Resize(1920, 1080);
        // Leaver switches the camera and the effects off from within BeforeRender, when rendering
        // has already begun. The target must be cleared even then.
        camera.Object.Add<Leaver>();
        game.Step();
        Assert.False(camera.Enabled);
        Assert.Null(camera.Target);
        camera.Render();
        Objects.Destroy(camera.Object);
        game.Step();
        // Empties the pool of targets that nobody holds; what still lives afterwards was never
        // returned.
        RenderTexture.ReleaseUnused();
        Assert.Equal(0, device.LivingTargets);
    }

    /// <summary>
    /// The picture is cut to 720 rows at most, and initialDownsample then applies: 1080 rows give
    /// 720 for Glow and 720 * 0.5 = 360 for EdgeBlur. With 600 rows there is nothing to cut.
    /// </summary>
    [Theory]
    [InlineData("Glow", 600, 600)]          // never larger than the picture
    [InlineData("Glow", 1080, 720)]
    [InlineData("EdgeBlur", 1080, 360)]
    public void Blurs_work_on_few_rows(string name, int rows, int expected)
    {
        var picture = RenderTexture.Take(rows * 16 / 9, rows, format: CRenderTexture.DefaultFormat);
        var blur = Content.Find<CPostProcessBlur>(name)!;
        blur.Apply(picture);
        Assert.Equal((expected, (int)(expected / (float)rows * picture.Width)), (blur.BlurredTexture!.Height, blur.BlurredTexture.Width));

        // The blur holds its result until this call, so the sizes are read before it and the
        // living targets are counted after it.
        blur.OnAfterRenderCompleted();
        picture.Release();
        RenderTexture.ReleaseUnused();
        Assert.Equal(0, device.LivingTargets);
    }

    [Fact]
    public void Grading_shifts_then_saturates_then_bends_then_brightens()
    {
        // Fresh settings must leave colours untouched.
        Assert.Equal(Matrix4x4.Identity, new CSimpyColorGradeSettings().ToMatrix());

        var grey = Vector3.Transform(new Vector3(1, 0.5f, 0), new CSimpyColorGradeSettings { saturation = 0 }.ToMatrix());
        // Without saturation all three channels get the same weighted sum, here 0.3086 + 0.3047 =
        // 0.6133. Blue is 0 and adds nothing.
        Assert.Equal(0.3086f + 0.5f * 0.6094f, grey.X, 0.0001f);
        Assert.Equal((grey.X, grey.X), (grey.Y, grey.Z));

        var all = new CSimpyColorGradeSettings { ROffset = 0.1f, contrast = 2, brightness = 1.2f };
        // The order shows in the number: 0.4 + 0.1 = 0.5 is the pivot of the contrast and stays
        // 0.5, then brightness adds 0.2 to make 0.7. With contrast before the shift it would be
        // 0.6.
        Assert.Equal((0.4f + 0.1f - 0.5f) * 2 + 0.5f + 0.2f, Vector3.Transform(new Vector3(0.4f), all.ToMatrix()).X, 0.0001f);
    }

    /// <summary>Switches its camera and the effects off in the middle of a picture.</summary>
    private sealed class Leaver : Component, ICameraHook
    {
        /// <summary>
        /// Needs the controller on the same object as the camera.
        /// </summary>
        public void BeforeRender(Camera camera) => camera.Enabled = Object.Get<CPostProcessController>()!.Enabled = false;

        public void AfterRender(Camera camera)
        {
        }
    }
}
