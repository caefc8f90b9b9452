using Engine;

namespace Client;

/// <summary>Brings the lessons into a fight.</summary>
public sealed class CFightTutorialInstaller : CComponentInstaller
{
    [Authored] private CFightSceneTutorialController tutorialController = null!;

    protected override List<object> GetObjectsToBind() => [tutorialController];
}
