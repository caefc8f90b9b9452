using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The player's level, and what it opens. Nothing remembers what the player has seen; every gate asks the level.</summary>
public sealed class CPlayerLevelProgress(CPlayer player, CQrFirebase firebase, CAnalytics analytics)
{
    /// <summary>After experience was added, with the whole amount.</summary>
    public readonly CEvent<SCurrencySourceData> OnRefresh = new();

    /// <summary>The wallet has the gifts up to this level.</summary>
    private int giftedLevel;

    public int Level { get; private set; }

    /// <summary>Within the level.</summary>
    public int Xp { get; private set; }

    public bool IsUpgradeHeroesUnlocked => Level >= CPlayerLevelConfig.UpgradeHeroesUnlockedPlayerLevel;
    public bool IsTraderUnlocked => Level >= CPlayerLevelConfig.TraderUnlockedPlayerLevel;
    public bool IsQuestsUnlocked => Level >= CPlayerLevelConfig.QuestsUnlockedPlayerLevel;
    public bool IsAutoplayUnlocked => Level >= CPlayerLevelConfig.AutoplayUnlockedPlayerLevel;

    /// <summary>Before, a lost fight gives its energy back.</summary>
    public bool CanUseEnergyAfterDefeatStage => Level >= CPlayerLevelConfig.UseEnergyAfterDefeatStagePlayerLevel;

    /// <summary>Before, playing a stage again right after it is free.</summary>
    public bool CanSpendEnergyForReplayStage => Level >= CPlayerLevelConfig.UseEnergyAfterDefeatStagePlayerLevel;

    public bool CanShowInAppPopup => Level >= CPlayerLevelConfig.InAppPopupLevel;
    public bool CanHeroRankUp => Level >= CPlayerLevelConfig.HeroRankUpUnlockedPlayerLevel;
    public bool CanUsePreregistrationHero => Level >= CPlayerLevelConfig.PreregistrationHeroUnlockedPlayerLevel;
    public bool IsArenaUnlocked => Level >= CPlayerLevelConfig.ArenaUnlockedPlayerLevel;
    public bool CanPulseActStars => Level >= CPlayerLevelConfig.PulseActStarsPlayerLevel;
    public bool IsHeroPassUnlocked => Level >= CPlayerLevelConfig.HeroPassUnlockPlayerLevel;
    public bool IsItemDungeonsUnlocked => Level >= CPlayerLevelConfig.ItemDungeonsUnlockedPlayerLevel;
    public bool IsItemsUnlocked => Level >= CPlayerLevelConfig.ItemsUnlockedPlayerLevel;
    public bool IsMultiBattleUnlocked => Level >= CPlayerLevelConfig.MultiBattleUnlockedPlayerLevel;
    public bool CanShowCampaignBattlesHint => Level >= CPlayerLevelConfig.MultiBattleUnlockedPlayerLevel;

    public bool ShowSkillHint => Level is >= CPlayerLevelConfig.SkillHintMinPlayerLevel and <= CPlayerLevelConfig.HelpArrowMaxPlayerLevel;
    public bool ShowHelpArrow => Level <= CPlayerLevelConfig.HelpArrowMaxPlayerLevel;

    /// <summary>Keeps new players from giving away heroes that are hard to get.</summary>
    public bool CanUseUpgradeHeroSaveMode => Level <= CPlayerLevelConfig.UpgradeHeroSaveModeMaxPlayerLevel;

    public bool NavigateToCampaign => Level <= CPlayerLevelConfig.NavigateToCampaignMaxPlayerLevel;
    public bool CanShowProgressionQuestArrow => Level <= CPlayerLevelConfig.NavigateToProgressionQuestMaxPlayerLevel;
    public bool CanShowDefeatStageHits => Level <= CPlayerLevelConfig.ShowDefeatStageHintMaxPlayerLevel;

    public bool DoubleFightRewardUnlocked => IsReached(Remote.DoubleFightRewardUnlockedPlayerLevel, CPlayerLevelConfig.DoubleFightRewardUnlockedPlayerLevel);
    public bool IsTreasureMapUnlocked => IsReached(Remote.TreasureUnlockedPlayerLevel, CPlayerLevelConfig.NoAdsTreasureUnlockedPlayerLevel);
    public bool CanClaimTraderRewardedVideoReward => IsReached(Remote.TraderGoldRewardedVideoUnlockedPlayerLevel, CPlayerLevelConfig.NoAdsTraderGoldRewardedVideoUnlockedPlayerLevel);
    public bool IsGrandRitualUnlocked => IsReached(Remote.GrandRitualUnlockedPlayerLevel, CPlayerLevelConfig.NoAdsGrandRitualUnlockedPlayerLevel);
    public bool CanClaimPlayTimeRewardsBonus => IsReached(Remote.PlayTimeRewardsBonusUnlockPlayerLevel, CPlayerLevelConfig.NoAdsPlayTimeRewardsBonusUnlockPlayerLevel);
    public bool CanShowAutoBattleButton => Level >= Math.Min(Remote.ShowAutoBattleButtonPlayerLevel, CPlayerLevelConfig.AutoplayUnlockedPlayerLevel);

    /// <summary>What comes with levels that the player has not seen yet.</summary>
    public int AwaitedEnergy
    {
        get
        {
            var energy = 0;
            for (var level = giftedLevel + 1; level <= Level; level++)
                energy += CGameValuesConfig.PlayerLevelConfig.GetRewards(level)?.Sum(gift => gift.Id == ECurrencyId.Energy ? gift.Value : 0) ?? 0;
            return energy;
        }
    }

    private CQrFirebaseRemoteConfig Remote => firebase.RemoteConfig;

    public void SetupTransportData(CPlayerLevelProgressTransportData data) => (Level, Xp, giftedLevel) = (data.Level, data.Xp, data.Level);

    /// <summary>Adds experience. What a new level gives is not given here.</summary>
    /// <param name="startPosition">Where it flies from.</param>
    public void Refresh(int countXp, Transform? startPosition)
    {
        (Level, Xp) = CGameValuesConfig.PlayerLevelConfig.AddXp(Level, Xp, countXp);
        OnRefresh.Invoke(new SCurrencySourceData(new SCurrency(ECurrencyId.PlayerXp, countXp), startPosition, null));
    }

    /// <summary>What new levels give, up to this one and each once. The server pays it by itself.</summary>
    /// <param name="startPosition">Where each gift flies from.</param>
    public void ClaimGifts(int level, Func<int, Transform?>? startPosition = null)
    {
        while (giftedLevel < level)
        {
            var gifts = CGameValuesConfig.PlayerLevelConfig.GetRewards(++giftedLevel) ?? [];
            for (var i = 0; i < gifts.Length; i++)
                player.PlayerCurrencies.AddCurrency(gifts[i], startPosition?.Invoke(i), null, CAnalytics.ECurrencyChangedSource.PlayerLevelUp);
        }
    }

    public void SendDataToAnalytic() => analytics.SetPlayerLevelUserProperty(Level);

    /// <param name="noAdsLevel">Players without adverts wait no longer than until this level.</param>
    private bool IsReached(int level, int noAdsLevel) => Level >= (player.NoAdsManager.IsActive ? Math.Min(level, noAdsLevel) : level);
}
