using Engine;
using VornEngine;

namespace Client;

/// <summary>Binds what belongs to a scene in which one hero is shown. It is loaded over the main menu and uses its services.</summary>
public sealed class CFractionSceneInstaller : CComponentInstaller
{
    [Authored] private CQrPostProcessController postProcessController = null!;

    protected override List<object> GetObjectsToBind() => [postProcessController];

    protected override void OnStart() => CStaticBatcherBase.InitAll();
}
