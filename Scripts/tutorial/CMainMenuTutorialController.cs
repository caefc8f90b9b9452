using Engine;
using ServerData;

namespace Client;

/// <summary>Begins the lesson with which a new player comes into the main menu.</summary>
public sealed class CMainMenuTutorialController(CQrTutorial tutorial) : IInitializable
{
    public void Initialize() => tutorial.TryActivateTutorial(ETutorialSequenceId.FirstSummoning, ETutorialTaskId.FirstSummoningInitText);
}
