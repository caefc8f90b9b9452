using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

// What the player asks of the services around the game, before they are there. Whoever brings one of these classes deletes it
// here. Nothing leaves the machine.

public partial class CAnalytics
{
    public enum ECurrencyChangedSource
    {
        None = 0,
        HeroSummon = 1,
        Fight = 2,
        Shop = 3,
        Trader = 4,
        Quest = 5,
        CampaignProgressReward = 6,
        ItemDungeonsProgressReward = 7,
        CampaignStarsReward = 8,
        ItemDungeonsStarsReward = 9,
        RegenerateEnergy = 10,
        HeroLevelUp = 11,
        HeroRankUp = 12,
        NotEnoughEnergy = 13,
        PlayTimeReward = 14,
        PlayerLevelUp = 15,
        ItemLevelUp = 16,
        ItemRankUp = 17,
        Mission = 18,
        HeroLevelUpXpLost = 19,
        FightXpLost = 20,
        MultiBattleFight = 21,
        PlayTimeVideoReward = 22,
        DailyReward = 23,
        HeroPassRewards = 24,
        HeroPassQuests = 25,
        ClaimPurchase = 26,
        ArenaRefreshEnemies = 27,
        LeagueRespectPoints = 28,
        LeaguePassRewards = 29,
        LeagueEnd = 30,
        StarterPack = 31,
        ProtectArenaStreak = 32,
        TreasureMap = 33,
        WeeklyPack = 34,
        MonthlyPack = 35,
        PromotionalWeeklyPack = 36,
        MidnightRefreshCurrencies = 10000,
        ConnectRefreshCurrencies = 10001,
    }

    /// <summary>The last step that was reported.</summary>
    public EFirstTimeGameProgress FirstTimeGameProgressValue { get; private set; }

    public virtual void FirstTimeGameProgress(EFirstTimeGameProgress progress) => FirstTimeGameProgressValue = progress;

    public EFirstTechnicalFlow FirstTechnicalFlowValue { get; private set; }

    public virtual void FirstTechnicalFlow(EFirstTechnicalFlow step) => FirstTechnicalFlowValue = step;

    public void FirstTechnicalFlowReturningUser(int step)
    {
    }

    public virtual void FightStart(
        EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignChapterId chapter, ETutorialChapterId tutorialChapterId, int stageIndex,
        ECampaignDifficultyId difficulty, bool isAlreadyCompleted, bool isMultiBattle)
    {
    }

    public virtual void ArenaFightStart(
        EDivisionId divisionId, float winStreak, int playerLeaguePosition, int leaguePassDay, bool isBotEnemy, int countRemainingStage)
    {
    }

    public virtual void FightEnd(
        EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignChapterId chapterId, int stageIndex, ECampaignDifficultyId difficultyId,
        EFightFinishType fightFinishType, int seconds, float averageSpeed, bool wasAutoPlayOnly, bool isMultiBattle, decimal deadRatio)
    {
    }

    public virtual void ArenaFightEnd(
        EFightFinishType fightFinishType, EDivisionId division, int leaguePosition, int leagueDay, bool isBotEnemy, int seconds, bool autoPlay,
        float winStreakMultiplier, decimal deadRatio, int remainingStages)
    {
    }

    public virtual void SetHighestCompletedCampaignStageUserProperty(ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex)
    {
    }

    public void UsedSkillManually(ESkillId id)
    {
    }

    public virtual void CurrencyChanged(ECurrencyId currencyId, int amountChange, int totalAmount, ECurrencyChangedSource currencyChangedSource)
    {
    }

    public virtual void ItemLevelUp(EHeroId heroId, EHeroRarity heroRarity, EItemType itemType, int newLevel, int count, EItemUpgradeType upgradeType)
    {
    }

    public virtual void ItemRankUp(EHeroId heroId, EHeroRarity heroRarity, EItemType itemType, int newRank, int count, EItemUpgradeType upgradeType)
    {
    }

    public virtual void QuestGenerated<TId>(EQuestType questType, TId questId) where TId : struct, Enum
    {
    }

    public virtual void QuestRewardAvailable<TId>(EQuestType questType, TId questId) where TId : struct, Enum
    {
    }

    public virtual void QuestRewardClaimed<TId>(EQuestType questType, TId questId, bool isVideo) where TId : struct, Enum
    {
    }

    public virtual void ProgressionQuestAvailable(int id)
    {
    }

    public virtual void ProgressionQuestCompleted(int id)
    {
    }

    public virtual void ProgressionQuestRewardClaimed(int id)
    {
    }

    public enum EHeroLevelUpPlace
    {
        None = 0,
        FightResultMenu = 1,
        HeroesMenu = 2,
    }

    public virtual void HeroLevelUp(EHeroId heroId, EHeroRarity heroRarity, int newLevel, EHeroLevelUpPlace place)
    {
    }

    public virtual void HeroRankUp(EHeroId heroId, EHeroRarity heroRarity, int newRank)
    {
    }

    public virtual void DailyRewardClaimed(int day)
    {
    }

    public virtual void RefreshArenaEnemies(int remainingFights, EArenaRefreshPayment payment, int currentStreak, ECurrencyId currencyId)
    {
    }

    public virtual void StarsRewardAvailable(EGameMode gameMode, ECampaignDifficultyId difficultyId, int starsCount)
    {
    }

    public virtual void ProgressRewardAvailable(
        EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex)
    {
    }

    public virtual void SetHeroesPowerUserProperty(IReadOnlyList<CHero> heroes)
    {
    }

    /// <param name="isDeleted">False for a player who thought better of it.</param>
    public virtual void DeletePlayer(bool isDeleted)
    {
    }

    public virtual void SetPlayerLevelUserProperty(int playerLevel)
    {
    }

    public virtual void SetPlayerDivisionUserProperty(EDivisionId divisionId)
    {
    }

    public virtual void FinishRewardedVideo(ERewardedVideoPlacement placement, double revenue)
    {
    }

    public virtual void FinishRewardedVideoNoAds(ERewardedVideoPlacement placement)
    {
    }

    public virtual void AdsFailInfo(string adFailInfo, ERewardedVideoPlacement placement)
    {
    }

    public virtual void SendAdReady(int elapsedSeconds)
    {
    }
}

/// <summary>Leads to values that can be changed without a new version of the game.</summary>
public sealed class CQrFirebase(CFirebaseAuth auth)
{
    public CFirebaseAuth Auth { get; } = auth;
    public CQrFirebaseRemoteConfig RemoteConfig { get; } = new();
    public CFirebaseCrashlytics Crashlytics { get; } = new();
}

/// <summary>The values that the game is built with.</summary>
public sealed class CQrFirebaseRemoteConfig
{
    public int DoubleFightRewardUnlockedPlayerLevel { get; set; } = CPlayerLevelConfig.DoubleFightRewardUnlockedPlayerLevel;
    public int TreasureUnlockedPlayerLevel { get; set; } = CPlayerLevelConfig.TreasureUnlockedPlayerLevel;
    public int TraderGoldRewardedVideoUnlockedPlayerLevel { get; set; } = CPlayerLevelConfig.TraderGoldRewardedVideoUnlockedPlayerLevel;
    public int GrandRitualUnlockedPlayerLevel { get; set; } = CPlayerLevelConfig.GrandRitualUnlockedPlayerLevel;
    public int PlayTimeRewardsBonusUnlockPlayerLevel { get; set; } = CPlayerLevelConfig.PlayTimeRewardsBonusUnlockPlayerLevel;
    public int ShowAutoBattleButtonPlayerLevel { get; set; } = CPlayerLevelConfig.ShowAutoBattleButtonPlayerLevel;
}

public class CFirebaseCrashlytics
{
    /// <summary>Keeps a line for the report of a crash.</summary>
    public void Log(string message)
    {
    }

    public void SetUserId(string userId)
    {
    }
}

public sealed class CQrFirebaseCrashlytics : CFirebaseCrashlytics
{
    /// <param name="time">Today's play time in seconds.</param>
    public void SetTime(long time)
    {
    }

    public void SetLanguage(ELanguage language)
    {
    }

    public void SetQuality(EQuality quality)
    {
    }

    public void SetFps(EFpsLock fps)
    {
    }

    public void SetPlayerLevel(int level)
    {
    }
}

public sealed class CCloudDiagnostics
{
    public void SetUserMetadata(EUserCloudMetadata type, string value)
    {
    }
}

public enum EUserCloudMetadata
{
    None = 0,
    PlayerUid = 1,
}

public class CNotificationsManager : Component
{
    public void RefreshDailyRewardNotification()
    {
    }
}

/// <summary>Which requests for a review are open.</summary>
public sealed class CReviewsState
{
    public void TrySetReviewRequest(int missionIndex)
    {
    }

    public void TrySetReviewRequest(EGameMode gameMode, ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex)
    {
    }
}

public sealed class CNotificationRequestManager
{
    public IEnumerator GameStart()
    {
        yield break;
    }

    public void SetSaviorNotification()
    {
    }

    public void StageCompleted(ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex)
    {
    }
}

public enum EAdUnit
{
    None = 0,
    Rewarded = 1,
    Interstitial = 2,
}

public enum EAdPlayResult
{
    None = 0,
    Success = 1,
    Closed = 2,
    Failed = 3,
    NoCallbackFired = 4,
    NotReady = 5,
}

/// <summary>What somebody who plays an advert wants to have back with its result.</summary>
public interface ICustomAdData;

public readonly record struct SAdFinishInfo(EAdPlayResult Result, string? Info, string? AdNetwork, string? InstanceName, double Revenue);

public readonly record struct SAdFinishData(SAdFinishInfo Result, EAdUnit Unit, ICustomAdData? CustomData);

public readonly record struct SAdReadyData(EAdUnit Unit, int ElapsedSeconds);

public readonly record struct SAdClickData(EAdUnit Unit, double Revenue);

/// <summary>Never has an advert.</summary>
public abstract class CAdsManagerBase : Component
{
    public readonly CEvent OnAdOpened = new();
    public readonly CEvent OnAdClosed = new();
    public readonly CEvent<SAdReadyData> OnAdReady = new();
    public readonly CEvent<SAdFinishData> OnAdFinish = new();
    public readonly CEvent<ICustomAdData?, SAdClickData> OnAdClicked = new();

    public virtual void Initialize()
    {
    }

    public virtual bool IsAdReady(EAdUnit unit) => false;

    public virtual void InitializeAdProviders(string userId)
    {
    }

    public virtual void TryPlayAd(EAdUnit unit, Action<ICustomAdData?>? onSuccessfullyFinished, Action<SAdFinishInfo, ICustomAdData?>? onFailed, ICustomAdData? customAdData)
    {
        var result = new SAdFinishInfo(EAdPlayResult.NotReady, null, null, null, 0);
        onFailed?.Invoke(result, customAdData);
        OnAdFinish.Invoke(new SAdFinishData(result, unit, customAdData));
    }
}

/// <summary>Believes in the network until somebody says otherwise.</summary>
public sealed class CNetworkReachability
{
    public CEvent<bool> OnStatusChanged { get; } = new();
    public bool Status { get; private set; } = true;

    public void SetStatus(bool status)
    {
        if (Status == status)
            return;

        Status = status;
        OnStatusChanged.Invoke(status);
    }
}
