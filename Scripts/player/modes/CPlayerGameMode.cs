using ServerData;

namespace Client;

/// <summary>What the player last chose in a game mode.</summary>
public abstract class CPlayerGameMode
{
    /// <summary>Fights begin with the heroes acting by themselves.</summary>
    public bool UseAutoplay { get; private set; }

    /// <summary>The step of the fight's speed.</summary>
    public int SpeedIndex { get; private set; }

    /// <summary>The step of the speed while fights run in a row.</summary>
    public int MultiBattleSpeedIndex { get; private set; }

    public void SetGameValues(bool useAutoplay, int speedIndex) => (UseAutoplay, SpeedIndex) = (useAutoplay, speedIndex);

    public void SetMultiBattleValues(int speedIndex) => MultiBattleSpeedIndex = speedIndex;
}

/// <summary>A game mode whose stages lie in dungeons and can be fought many times in a row.</summary>
public abstract class CPlayerGameMode<TDungeonId> : CPlayerGameMode where TDungeonId : struct, Enum
{
    public TDungeonId LastPlayedDungeonId { get; private set; }
    public int LastPlayedStageIndex { get; private set; }

    /// <summary>Null before the first connection.</summary>
    public CMultiBattleData? MultiBattleData { get; private set; }

    public abstract CStage GetLastPlayedStage();

    public abstract CDungeon GetLastPlayedDungeon();

    public void SetLastPlayedStage(TDungeonId id, int stageIndex) => (LastPlayedDungeonId, LastPlayedStageIndex) = (id, stageIndex);

    /// <summary>The new settings know no stage yet.</summary>
    public void SetMultiBattleValues(
        int countFights, bool useCrystalsToAutoRefillEnergy, bool stopMultiBattleWhenYouLoseFight, bool stopMultiBattleWhenAllHeroesReachMaxLevel) =>
        MultiBattleData = new CMultiBattleData(
            countFights, useCrystalsToAutoRefillEnergy, stopMultiBattleWhenYouLoseFight, stopMultiBattleWhenAllHeroesReachMaxLevel);

    public void SetMultiBattleData(CMultiBattleTransportData data) => SetMultiBattleValues(
        data.CountFights, data.UseCrystalsToAutoRefillEnergy, data.StopMultiBattleWhenYouLoseFight, data.StopMultiBattleWhenAllHeroesReachMaxLevel);

    /// <summary>A player without settings of their own may use up all fights, with every switch on.</summary>
    protected void SetupMultiBattle(CMultiBattleTransportData? data, CPlayer player)
    {
        if (data != null)
            SetMultiBattleData(data);
        else
            SetMultiBattleValues(player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.MultiBattle), true, true, true);
    }
}
