using System.Collections;
using Client;
using Engine;

namespace Game;

/// <summary>Leads to the gallery, which needs the game's services and a player.</summary>
public sealed class CGalleryStart : Component
{
    [Authored] private ProjectContext project = null!;
    [Authored] private string screens = null!;

    protected override void OnStart() => Run(Begin());

    private IEnumerator Begin()
    {
        var start = new CPreparedStart(project);
        yield return start.Connect(nameof(CGallery));
        if (start.IsConnected)
            Scenes.Load(screens);
    }
}
