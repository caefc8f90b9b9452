using Engine;

namespace VornEngine;

/// <summary>An effect over a whole picture. It gives a new picture, or only adds something when the picture is put together.</summary>
public abstract class CPostProcessBase : Asset
{
    [Authored] private bool isEnabled = true;
    [Authored] private string? composeKeyword;

    /// <summary>Switches its part of the composing shader on.</summary>
    public virtual string? ComposeKeyword => composeKeyword;

    /// <summary>What its part of the composing shader needs.</summary>
    public virtual SComposeData[]? ComposeData => null;

    /// <summary>How far from the lower and the upper edge that part changes anything, compared with the picture's height. A half is everywhere.</summary>
    public virtual float ComposeReach => 0.5f;

    public virtual bool IsEnabled => isEnabled;

    public bool IsInitialized { get; private set; }

    /// <summary>The stack that it was set up for.</summary>
    protected CPostProcessStack? PostProcessController { get; private set; }

    public virtual void Init(CPostProcessStack stack)
    {
        PostProcessController = stack;
        IsInitialized = true;
    }

    /// <returns>None leaves the picture as it is.</returns>
    public abstract RenderTexture? Apply(RenderTexture input);

    /// <summary>The picture is on the screen; textures that were taken for it go back.</summary>
    public virtual void OnAfterRenderCompleted()
    {
    }

    public virtual void DoCleanup()
    {
    }

    /// <summary>Lets go of materials. It can be set up again afterwards.</summary>
    internal void Destroy()
    {
        DoDestroy();
        IsInitialized = false;
    }

    protected virtual void DoDestroy()
    {
    }

    protected override void OnDisable() => IsInitialized = false;

    /// <summary>Null, with a line in the log, when there is no such shader.</summary>
    protected static Material? MakeMaterial(string shaderName) => Shader.Find(shaderName) is { } shader ? new Material(shader) : null;

    /// <summary>Sends the picture through a shader into a new one of the same kind; none when the graphics card refuses the shader.</summary>
    protected static RenderTexture? Repaint(RenderTexture input, Material? material)
    {
        if (material?.CanDraw() != true)
            return null;

        var result = RenderTexture.Take(input.Width, input.Height, input.DepthBits, input.Samples, input.Format);
        CGraphics.Blit(input, result, material, 0, clearTarget: false);
        return result;
    }
}

/// <summary>A value for the composing shader.</summary>
public readonly struct SComposeData
{
    public readonly int propertyHash;
    public readonly RenderTexture? renderTexture;
    public readonly Texture? texture2D;
    public readonly float? floatVal;

    public SComposeData(int propertyHash, float floatVal) => (this.propertyHash, this.floatVal) = (propertyHash, floatVal);

    public SComposeData(int propertyHash, RenderTexture? renderTexture) => (this.propertyHash, this.renderTexture) = (propertyHash, renderTexture);

    public SComposeData(int propertyHash, Texture? texture2D) => (this.propertyHash, this.texture2D) = (propertyHash, texture2D);
}
