using Engine;
using VornEngine;

namespace Client;

/// <summary>An effect that asks the player's settings whether it runs.</summary>
public interface ISetSettings
{
    void SetSettings(CSettings settings);
}

/// <summary>Finishes the pictures of a scene's camera as the player's quality says. Its effects outlive the scene, because the next one uses them too.</summary>
public sealed class CQrPostProcessController : CPostProcessController, IInitializable
{
    private CSettings settings = null!;

    public void Initialize()
    {
        Init();
        GetPostProcessModule<CPostProcessFlare>()?.SetProvider(new CPaintedSunProvider());
        (RenderInput as CQrRenderInput)?.SetSettings(settings);
        PostProcessStack?.IterateStack(effect => (effect as ISetSettings)?.SetSettings(settings));
    }

    protected override void OnDestroy()
    {
        PostProcessStack = null;
        base.OnDestroy();
    }

    private void Ctor(CSettings settings) => this.settings = settings;
}
