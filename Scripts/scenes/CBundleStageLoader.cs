namespace Client;

/// <summary>Knows what fights and the main menu need.</summary>
public sealed class CBundleStageLoader(CHeroConfigManager heroManager, CSceneConfigManager sceneConfigManager, CBundleDataFactory factory)
{
    /// <summary>One for all. What the last fight needed is at hand when the player comes back from the menu.</summary>
    private readonly CBundleData bundleData = factory.Create();

    /// <param name="playerHeroes">Empty places are null.</param>
    public CBundleData GetBundlesForStage(CStage stage, CHero?[] playerHeroes)
    {
        bundleData.Clear();
        var party = playerHeroes.OfType<CHero>().Select(hero => hero.Id);
        var enemies = stage.Rounds.SelectMany(round => round.Enemies).Where(enemy => enemy != null).Select(enemy => enemy!.Id);
        foreach (var id in party.Concat(enemies).Distinct())
            heroManager.GetConfig(id)?.RegisterGameData(bundleData);
        sceneConfigManager.GetConfig(stage.SceneId)!.RegisterData(bundleData);
        bundleData.AddBundle((int)EBundleId.Tutorial);
        return bundleData;
    }

    public CBundleData GetMainMenuBundleData(int[] bundles)
    {
        bundleData.Setup(bundles);
        return bundleData;
    }
}
