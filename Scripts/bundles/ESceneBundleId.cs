namespace Client;

/// <summary>The bundles of scenes, which are numbered apart from those of assets.</summary>
public enum ESceneBundleId
{
    None = 100,
    CoreScenes = 101,
    TutorialScenes = 102,
    MainMenuScenes = 103,
    GameScenes = 104,
}
