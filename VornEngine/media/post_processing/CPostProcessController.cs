/*
 * Sends a camera's drawing through a stack of effects by way of two hooks. BeforeRender swaps the
 * camera's target for a texture from the stack's render input; AfterRender puts the old target
 * back, runs the effects over that texture and composes the result. The hooks share
 * renderInputTexture and outerTarget, and AfterRender does nothing unless BeforeRender has taken a
 * texture. CustomRender draws with the same camera but raises a flag that turns both hooks off.
 */
using Engine;

namespace VornEngine;

/// <summary>Finishes the pictures of its camera: they are drawn into a texture, run through a stack of effects and are put together on the screen.</summary>
[Needs(typeof(Camera))]
public class CPostProcessController : Component, ICameraHook
{
    [Authored] private CPostProcessStack? defaultPostProcessStack;

    private CPostProcessStack? postProcessStack;
    private RenderTexture? renderInputTexture;

    /// <summary>Where the camera drew to before; none is the screen.</summary>
    private RenderTexture? outerTarget;

    private bool customRenderEnabled;

    public Camera? Camera { get; private set; }

    public CPostProcessStack? PostProcessStack
    {
        get => postProcessStack;
        protected set => postProcessStack = value;
    }

    public CRenderInputBase? RenderInput => postProcessStack?.RenderInput;

    public virtual void Init()
    {
        Camera = Object.Get<Camera>();
        SetPostProcessStack(defaultPostProcessStack);
    }

    /// <summary>None brings back the one from the start.</summary>
    public void SetPostProcessStack(CPostProcessStack? postProcessStack)
    {
        // The outgoing stack gives back its textures first, even when the same stack is set again.
        // Init then sets up only those effects that are not initialized yet.
        this.postProcessStack?.DoCleanup();
        this.postProcessStack = postProcessStack ?? defaultPostProcessStack;
        this.postProcessStack?.Init();
    }

    public T? GetPostProcessModule<T>() where T : CPostProcessBase => postProcessStack?.GetPostProcessModule<T>();

    public void SetCameraActive(bool isActive) => Camera!.Enabled = isActive;

    /// <summary>Draws some layers into a picture, over black and without effects.</summary>
    public void CustomRender(int layersToRender, RenderTexture inputTex)
    {
        var camera = Camera!;
        var (layers, background, target) = (camera.Layers, camera.Background, camera.Target);
        (camera.Layers, camera.Background, camera.Target) = (layersToRender, Color.Black, inputTex);
        customRenderEnabled = true;
        CGraphics.RenderCamWithoutUi(camera);
        customRenderEnabled = false;
        (camera.Layers, camera.Background, camera.Target) = (layers, background, target);
    }

    public virtual void BeforeRender(Camera camera)
    {
        // During CustomRender the target must stay the caller's picture, so it is not swapped
        // here.
        if (customRenderEnabled || !GraphicsDevice.Current.Draws)
            return;
        // Without a container nobody has called Init.
        Camera ??= camera;
        if (postProcessStack == null)
            SetPostProcessStack(null);
        // With no default stack either, the camera keeps its own target and renderInputTexture
        // stays null, which makes AfterRender return early.
        if (postProcessStack == null)
            return;

        renderInputTexture = postProcessStack.RenderInput.GetRenderInput();
        outerTarget = camera.Target;
        camera.Target = renderInputTexture;
    }

    public virtual void AfterRender(Camera camera)
    {
        if (customRenderEnabled || renderInputTexture == null)
            return;

        // This has to come before Compose: a composer without a target of its own draws to the
        // target of the rendering camera, which would otherwise still be the input texture.
        camera.Target = outerTarget;
        outerTarget = null;
        try
        {
            if (postProcessStack != null)
                postProcessStack.Compose(postProcessStack.ApplyPostprocess(renderInputTexture));
        }
        finally
        {
            // Runs even when an effect throws, so the input and the effects' textures go back for
            // this picture.
            ReleaseInput();
            postProcessStack?.CleanupAfterRender();
        }
    }

    protected override void OnDestroy()
    {
        postProcessStack?.DoCleanup();
        postProcessStack?.DoDestroy();
        ReleaseInput();
    }

    private void ReleaseInput()
    {
        renderInputTexture?.Release();
        renderInputTexture = null;
    }
}
