using VornEngine;

namespace Client;

/// <summary>Leads tools that no container serves to the running game.</summary>
public sealed class CEditorConfigsConnector
{
    public readonly CServerHits ServerHits;
    public readonly CSceneManager SceneManager;
    public readonly CPlayTimeCounter PlayTimeCounter;
    public readonly CPlayer Player;

    static CEditorConfigsConnector() => StaticState.OnRestart(() => Instance = null);

    public CEditorConfigsConnector(CServerHits serverHits, CSceneManager sceneManager, CPlayTimeCounter playTimeCounter, CPlayer player)
    {
        (ServerHits, SceneManager, PlayTimeCounter, Player) = (serverHits, sceneManager, playTimeCounter, player);
        Instance = this;
    }

    /// <summary>That of the game that began last.</summary>
    public static CEditorConfigsConnector? Instance { get; private set; }
}
