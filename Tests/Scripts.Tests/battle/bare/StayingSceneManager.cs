using Client;

namespace Scripts.Tests;

/// <summary>Only tells that the game has to begin anew.</summary>
internal class StayingSceneManager : CSceneManager
{
    public override void LoadGameRestart() => OnGameRestartCalled.Invoke();
}
