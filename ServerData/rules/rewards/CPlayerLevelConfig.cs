/*
 * Turns experience into levels and levels into gifts, and keeps the level limits as constants.
 * AddXp walks the cost table through GetMaxCountXpPerLevel and may pass several levels in one
 * call. It only computes: it neither stores the result nor hands out gifts, so a caller looks up
 * each level gained with GetRewards. The constructor fills those gifts for levels 2 to 25.
 */
using static ServerData.ECurrencyId;

namespace ServerData;

/// <summary>Experience and gifts of the player levels, and the levels that open features.</summary>
public sealed class CPlayerLevelConfig
{
    // From this level on a feature is open. With "Max" in its name, a constant is the last level at which the game still
    // helps. Those with "NoAds" take the place of their namesakes while the player sees no adverts.
    public const int MaxPlayerLevel = 25;
    public const int UpgradeHeroesUnlockedPlayerLevel = 2;
    public const int ShowAutoBattleButtonPlayerLevel = 1;
    public const int ShowGotoFightArrowPlayerLevel = 2;
    public const int TraderUnlockedPlayerLevel = 3;
    public const int UseEnergyAfterDefeatStagePlayerLevel = 4;
    public const int UnlockPurchaseStarterPackStandard1PlayerLevel = 4;
    public const int UnlockPurchaseStarterPackStandard2PlayerLevel = 4;
    public const int AutoplayUnlockedPlayerLevel = 4;
    public const int QuestsUnlockedPlayerLevel = 4;
    public const int HelpArrowMaxPlayerLevel = 4;
    public const int SkillHintMinPlayerLevel = 1;
    public const int InAppPopupLevel = 5;
    public const int HeroUpgradeMenuArrowMaxPlayerLevel = 5;
    public const int UpgradeHeroSaveModeMaxPlayerLevel = 5;
    public const int UnlockPurchaseStarterPackAdvanced1PlayerLevel = 12;
    public const int HeroRankUpUnlockedPlayerLevel = 6;
    public const int PreregistrationHeroUnlockedPlayerLevel = 6;
    public const int NavigateToCampaignMaxPlayerLevel = 6;
    public const int ArenaUnlockedPlayerLevel = 7;
    public const int UnlockPurchaseStarterPackAdvanced2PlayerLevel = 14;
    public const int PulseActStarsPlayerLevel = 8;
    public const int HeroPassUnlockPlayerLevel = 9;
    public const int DoubleFightRewardUnlockedPlayerLevel = 5;
    public const int NoAdsDoubleFightRewardUnlockedPlayerLevel = 3;
    public const int TreasureUnlockedPlayerLevel = 8;
    public const int NoAdsTreasureUnlockedPlayerLevel = 3;
    public const int TraderGoldRewardedVideoUnlockedPlayerLevel = 10;
    public const int NoAdsTraderGoldRewardedVideoUnlockedPlayerLevel = 3;
    public const int GrandRitualUnlockedPlayerLevel = 10;
    public const int NoAdsGrandRitualUnlockedPlayerLevel = 4;
    public const int PlayTimeRewardsBonusUnlockPlayerLevel = 10;
    public const int NoAdsPlayTimeRewardsBonusUnlockPlayerLevel = 1;
    public const int ItemDungeonsUnlockedPlayerLevel = 10;
    public const int ItemsUnlockedPlayerLevel = 11;
    public const int MultiBattleUnlockedPlayerLevel = 12;
    public const int NavigateToProgressionQuestMaxPlayerLevel = 12;
    public const int ShowDefeatStageHintMaxPlayerLevel = 17;
    public const int MultiBattleQuestsUnlockedPlayerLevel = 22;

    /// <summary>
    /// The entry at index i is the cost of leaving level i + 1. The 24 entries cover levels 1 to
    /// 24, which is what it takes to reach MaxPlayerLevel, so a change to either calls for a change
    /// to the other.
    /// </summary>
    private static readonly int[] XpForLevel =
    [
        100, 200, 300, 200, 300, 200, 100, 200, 100, 100, 700, 200,
        300, 600, 200, 600, 100, 700, 200, 600, 100, 100, 100, 100,
    ];

    private readonly List<CPlayerLevelUpRewardConfig> rewards = [];
    /// <summary>
    /// Levels start at 1 and the array at 0, hence level - 1: level 11 reads index 10, which is
    /// 700. A level outside the table, such as 0 or 25, costs 1,000,000 instead of throwing.
    /// </summary>
    private readonly CValueConfig xpForLevel = new CFormulaValueConfig(
        level => level > 0 && level <= XpForLevel.Length ? XpForLevel[level - 1] : 1_000_000, 0, 0);

    public CPlayerLevelConfig()
    {
        AddLevelRewards(2, new(Energy, 5), new(Hc, 50));
        for (var level = 3; level <= 8; level++)
            AddLevelRewards(level, new(Energy, 5), new(Gold, 50_000));

        // Index 0 belongs to level 9, right after the loop above. The 17 amounts therefore end at
        // level 25: index 2 gives 5 at level 11, and index 16 gives 200 at level 25.
        int[] crystals = [10, 10, 5, 20, 20, 20, 20, 20, 20, 20, 30, 30, 30, 30, 50, 100, 200];
        for (var i = 0; i < crystals.Length; i++)
            AddLevelRewards(9 + i, new SCurrency(Hc, crystals[i]));
    }

    /// <summary>The experience that fills the bar of a level.</summary>
    public int GetMaxCountXpPerLevel(int level) => (int)xpForLevel.LevelValue(level);

    /// <summary>What level and experience within it become when a player gains experience.</summary>
    public (int Level, int Xp) AddXp(int level, int xp, int amount)
    {
        // The cost is taken off before level++ runs, so it is that of the level being left. From
        // level 1 with 50 experience, a gain of 300 makes 350; less 100 and then 200, it ends at
        // level 3 with 50.
        for (xp += amount; xp >= GetMaxCountXpPerLevel(level); level++)
            xp -= GetMaxCountXpPerLevel(level);
        return (level, xp);
    }

    /// <summary>Null for a level that gives nothing.</summary>
    public SCurrency[]? GetRewards(int level) => rewards.Find(reward => reward.Level == level)?.Currencies;

    public bool ExistsLevelRewards(int level) => GetRewards(level) != null;

    /// <summary>
    /// Does not check for an entry of the same level. GetRewards returns the first match, so a
    /// second entry would stay hidden; put all currencies of a level into one call.
    /// </summary>
    public void AddLevelRewards(int level, params SCurrency[] currencies) => rewards.Add(new CPlayerLevelUpRewardConfig(level, currencies));
}
