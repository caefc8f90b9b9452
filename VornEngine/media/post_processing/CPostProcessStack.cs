using Engine;

namespace VornEngine;

/// <summary>What happens to a picture after its camera has drawn it. Cameras may share it.</summary>
public sealed class CPostProcessStack : Asset, IContentCheck
{
    /// <summary>In the order in which they run.</summary>
    [Authored] private CPostProcessBase[] postProcesses = [];

    [Authored] private CPostProcessComposer composer = null!;
    [Authored] private CRenderInputBase renderInput = null!;

    public CRenderInputBase RenderInput => renderInput;

    public void Init()
    {
        foreach (var effect in postProcesses)
            if (!effect.IsInitialized)
                effect.Init(this);
        if (!composer.IsInitialized)
            composer.Init();
    }

    /// <summary>The picture after all effects; it may be the one that came in.</summary>
    public RenderTexture ApplyPostprocess(RenderTexture input)
    {
        foreach (var effect in postProcesses)
            if (effect.IsEnabled)
                input = effect.Apply(input) ?? input;
        return input;
    }

    /// <returns>None when the result went to where the camera draws.</returns>
    public RenderTexture? Compose(RenderTexture input) => composer.Compose(input, postProcesses);

    /// <summary>Gives back what the effects have taken for one picture.</summary>
    public void CleanupAfterRender()
    {
        foreach (var effect in postProcesses)
            if (effect.IsEnabled)
                effect.OnAfterRenderCompleted();
    }

    public void DoCleanup()
    {
        foreach (var effect in postProcesses)
            effect.DoCleanup();
    }

    public void DoDestroy()
    {
        foreach (var effect in postProcesses)
            if (effect.IsInitialized)
                effect.Destroy();
        composer.DoDestroy();
    }

    public void IterateStack(Action<CPostProcessBase> action) => Array.ForEach(postProcesses, action);

    /// <summary>The first effect of this kind.</summary>
    public T? GetPostProcessModule<T>() where T : CPostProcessBase
    {
        foreach (var effect in postProcesses)
            if (effect is T module)
                return module;
        return null;
    }

    public IEnumerable<string> FindFaults()
    {
        var blur = Array.FindIndex(postProcesses, effect => effect is CPostProcessBlurForDoF);
        var focus = Array.FindIndex(postProcesses, effect => effect is CPostProcessFakeDoF);
        if (focus >= 0 && (blur < 0 || blur > focus))
            yield return "a fake depth of field needs its blur before it";
    }
}
