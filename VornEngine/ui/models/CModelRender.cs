using Engine;

namespace VornEngine;

/// <summary>A camera that draws for a picture in a menu.</summary>
public sealed class CRenderCamera : Component
{
    [Authored] private Camera renderCamera = null!;

    public Camera Camera => renderCamera;

    public void SetActive(bool isActive) => renderCamera.Enabled = isActive;

    public LayerMask ItemCameraCullingMask() => renderCamera.Layers;
}

/// <summary>Shows a model inside of a menu. What the picture is made of exists only while it is seen.</summary>
public abstract class CModelRenderBase : Component
{
    [Authored] protected CRenderCamera RenderCamera = null!;
    [Authored] protected Transform modelHolder = null!;
    [Authored] protected RawImage rawImage = null!;
    [Authored] protected Light light = null!;

    public void Init()
    {
        SetEnableLight(false);
        CreateRenderObject();
    }

    public virtual void SetActive(bool isActive)
    {
        if (isActive)
            Show();
        else
            Hide();
    }

    public void Show() => CreateRenderObject();

    public void Hide() => DestroyRenderObject();

    public void SetEnableLight(bool isEnabled)
    {
        if (light.Enabled != isEnabled)
            light.Enabled = isEnabled;
    }

    public void SetEnableRawImage(bool isEnabled) => rawImage.Enabled = isEnabled;

    protected abstract void CreateRenderObject();

    protected abstract void DestroyRenderObject();
}

/// <summary>Draws the model into a texture as large as the image that shows it.</summary>
public sealed class CModelRender : CModelRenderBase
{
    private const string NameTexture = "PostProcess";
    private const int DepthBits = 24, Samples = 2;

    private CRenderCamera? camera;
    private RenderTexture? renderTexture;

    /// <summary>Goes with the picture.</summary>
    [Authored] private SceneObject? heldObject;

    public override void SetActive(bool isActive)
    {
        SetEnableLight(isActive);
        modelHolder.Object.SetActive(isActive);
        camera?.SetActive(isActive);
        SetEnableRawImage(isActive);
        base.SetActive(isActive);
    }

    protected override void OnCreate() => camera = RenderCamera;

    protected override void OnDestroy() => ReleaseTexture();

    protected override void CreateRenderObject()
    {
        DestroyRenderObject();
        var size = rawImage.PixelRect.Size * (rawImage.Canvas?.Root.ScaleFactor ?? 1);
        rawImage.Color = Color.White;
        renderTexture = CRenderTexture.GetTemporary((int)size.X, (int)size.Y, DepthBits, Samples, NameTexture);
        renderTexture.Filter = Filter.Linear;
        RenderCamera.Camera.Target = renderTexture;
        rawImage.Texture = renderTexture;
    }

    protected override void DestroyRenderObject()
    {
        rawImage.Color = Color.Clear;
        ReleaseTexture();
        Objects.Destroy(heldObject);
        heldObject = null;
    }

    /// <summary>Nobody may draw into a texture that is back in the pool.</summary>
    private void ReleaseTexture()
    {
        if (renderTexture == null)
            return;

        RenderCamera.Camera.Target = null;
        rawImage.Texture = null;
        CRenderTexture.ReleaseTemporary(renderTexture);
        renderTexture = null;
    }
}
