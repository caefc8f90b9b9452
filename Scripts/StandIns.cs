using Engine;
using ServerData;

namespace Client;

// What the battle asks of the menus and the sound before they are there. Whoever brings one of these classes
// deletes it here. None of them is meant to stay.

public class CGameMenuManager : Component
{
    private CSceneManager sceneManager = null!;

    public virtual void OpenFightResultMenu(
        List<IReward> rewards, ECampaignDifficultyId difficultyId, CCampaignChapter? campaignChapter, CDungeon? dungeon, int stageIndex, int countStars,
        EFightFinishType fightFinishType, CHero?[] heroes, CFightController fightController, bool isNewCompletedStage) =>
        sceneManager.LoadMainMenu();

    public virtual void ShowFirstFightTutorialCurtain() => sceneManager.LoadGameRestart();

    private void Ctor(CSceneManager sceneManager) => this.sceneManager = sceneManager;
}

/// <summary>Many fights in a row.</summary>
public sealed class CMultiBattleSettings
{
    public int MaxCountFights { get; set; }
    public bool UseCrystalsToAutoRefillEnergy { get; set; }
    public bool StopMultiBattleWhenYouLoseFight { get; set; }
    public bool StopMultiBattleWhenAllHeroesReachMaxLevel { get; set; }
    public int PlayTimeSeconds { get; private set; }
    public decimal PercentDeathEnemies { get; private set; }

    public void AddPlayTimeSeconds(int seconds) => PlayTimeSeconds += seconds;

    public void SetPercentDeathEnemies(decimal ratio) => PercentDeathEnemies = ratio;
}
