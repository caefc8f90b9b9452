using System.Collections;
using Client;
using Engine;

namespace Game;

/// <summary>Begins the game's services for developers, with a player of its own who has what was wished for.</summary>
internal sealed class CPreparedStart(ProjectContext template)
{
    /// <summary>Null before <see cref="Connect"/>.</summary>
    public ProjectContext? Context { get; private set; }

    public bool IsConnected { get; private set; }

    /// <param name="player">The server keeps one for each name. Wishes count only at the first start.</param>
    public IEnumerator Connect(string player, Action<CConnectionData>? wish = null)
    {
        CGameServerInstaller.IsForDevelopers = true;
        var wishes = CConfigServer.Instance!.ConnectionData;
        wishes.OverrideUid = player;
        wish?.Invoke(wishes);
        Context = ProjectContext.Start(template);
        var connection = Context.Container.Resolve<CServerConnection>();
        yield return connection.Connect(_ => { });
        IsConnected = connection.IsConnected;
    }
}
