/*
 * Holds the remotely configurable values of the game: the player levels at which features open,
 * the variants of the starter packs and two switches. The constructor registers each key with a
 * text name and a starting value, and the properties read the current value through Value and
 * convert it to bool or int. A new setting therefore needs three things: a member in EKey, a
 * registration in the constructor and a property.
 */
using System.Globalization;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>When features open, and which starter packs are sold.</summary>
public sealed class CQrFirebaseRemoteConfig : CFirebaseRemoteConfigBase<CQrFirebaseRemoteConfig.EKey>
{
    public CQrFirebaseRemoteConfig()
    {
        // Registered directly, because its name is written in lower case; Add would have used
        // "Test".
        AddKey(EKey.Test, "test", "1");
        // Stored as the number 0 but read through BoolValue, so the switch starts turned off.
        Add(EKey.ShowAppStoreReviewOnSuccessfulReviewScreening, 0);
        // The levels start with the constants from CPlayerLevelConfig, so the game has usable
        // values without an answer from the remote side.
        Add(EKey.DoubleFightRewardUnlockedPlayerLevel, CPlayerLevelConfig.DoubleFightRewardUnlockedPlayerLevel);
        Add(EKey.TreasureUnlockedPlayerLevel, CPlayerLevelConfig.TreasureUnlockedPlayerLevel);
        Add(EKey.TraderGoldRewardedVideoUnlockedPlayerLevel, CPlayerLevelConfig.TraderGoldRewardedVideoUnlockedPlayerLevel);
        Add(EKey.GrandRitualUnlockedPlayerLevel, CPlayerLevelConfig.GrandRitualUnlockedPlayerLevel);
        Add(EKey.PlayTimeRewardsBonusUnlockPlayerLevel, CPlayerLevelConfig.PlayTimeRewardsBonusUnlockPlayerLevel);
        Add(EKey.ShowAutoBattleButtonPlayerLevel, CPlayerLevelConfig.ShowAutoBattleButtonPlayerLevel);
        // The constant is called UnlockPurchaseStarterPack..., the key UnlockStarterPack...; the
        // remote name follows the key.
        Add(EKey.UnlockStarterPackAdvanced1PlayerLevel, CPlayerLevelConfig.UnlockPurchaseStarterPackAdvanced1PlayerLevel);
        Add(EKey.UnlockStarterPackAdvanced2PlayerLevel, CPlayerLevelConfig.UnlockPurchaseStarterPackAdvanced2PlayerLevel);
        // The four variant indices start at 0, and each pack has its own, so one can be changed
        // without the others.
        Add(EKey.StarterPackStandard1VariantIndex, 0);
        Add(EKey.StarterPackStandard2VariantIndex, 0);
        Add(EKey.StarterPackAdvanced1VariantIndex, 0);
        Add(EKey.StarterPackAdvanced2VariantIndex, 0);
    }

    /// <summary>
    /// Except for Test, the member names are also the names under which the values are registered.
    /// Renaming a member changes that name, and a value stored under the old one would no longer be
    /// found.
    /// </summary>
    public enum EKey
    {
        /// <summary>
        /// Has no registration, so it must not be passed to Value.
        /// </summary>
        None = 0,
        Test = 1,
        ShowAppStoreReviewOnSuccessfulReviewScreening = 2,
        DoubleFightRewardUnlockedPlayerLevel = 3,
        TreasureUnlockedPlayerLevel = 4,
        TraderGoldRewardedVideoUnlockedPlayerLevel = 5,
        GrandRitualUnlockedPlayerLevel = 6,
        PlayTimeRewardsBonusUnlockPlayerLevel = 7,
        ShowAutoBattleButtonPlayerLevel = 8,
        UnlockStarterPackAdvanced1PlayerLevel = 9,
        UnlockStarterPackAdvanced2PlayerLevel = 10,
        StarterPackStandard1VariantIndex = 11,
        StarterPackStandard2VariantIndex = 12,
        StarterPackAdvanced1VariantIndex = 13,
        StarterPackAdvanced2VariantIndex = 14,
    }

    public bool Test => Value(EKey.Test).BoolValue;

    /// <summary>A good rating leads to the store at once.</summary>
    public bool ShowAppStoreReviewOnSuccessfulReviewScreening => Value(EKey.ShowAppStoreReviewOnSuccessfulReviewScreening).BoolValue;

    /// <summary>
    /// The properties from here on convert the value at each read and keep no copy, so a caller
    /// that stores the result does not notice a later fetch.
    /// </summary>
    public int DoubleFightRewardUnlockedPlayerLevel => Value(EKey.DoubleFightRewardUnlockedPlayerLevel).IntValue;
    public int TreasureUnlockedPlayerLevel => Value(EKey.TreasureUnlockedPlayerLevel).IntValue;
    public int TraderGoldRewardedVideoUnlockedPlayerLevel => Value(EKey.TraderGoldRewardedVideoUnlockedPlayerLevel).IntValue;
    public int GrandRitualUnlockedPlayerLevel => Value(EKey.GrandRitualUnlockedPlayerLevel).IntValue;
    public int PlayTimeRewardsBonusUnlockPlayerLevel => Value(EKey.PlayTimeRewardsBonusUnlockPlayerLevel).IntValue;
    public int ShowAutoBattleButtonPlayerLevel => Value(EKey.ShowAutoBattleButtonPlayerLevel).IntValue;
    public int UnlockStarterPackAdvanced1PlayerLevel => Value(EKey.UnlockStarterPackAdvanced1PlayerLevel).IntValue;
    public int UnlockStarterPackAdvanced2PlayerLevel => Value(EKey.UnlockStarterPackAdvanced2PlayerLevel).IntValue;
    public int StarterPackStandard1VariantIndex => Value(EKey.StarterPackStandard1VariantIndex).IntValue;
    public int StarterPackStandard2VariantIndex => Value(EKey.StarterPackStandard2VariantIndex).IntValue;
    public int StarterPackAdvanced1VariantIndex => Value(EKey.StarterPackAdvanced1VariantIndex).IntValue;
    public int StarterPackAdvanced2VariantIndex => Value(EKey.StarterPackAdvanced2VariantIndex).IntValue;

    /// <summary>
    /// The result is taken to be non-null, which rests on the constructor having registered the
    /// key. A key added to EKey alone breaks this.
    /// </summary>
    private CRemoteConfigValue Value(EKey key) => GetValue(key)!;

    /// <summary>
    /// Values are registered as text. The invariant culture keeps that text the same on every
    /// machine, so 12 becomes "12".
    /// </summary>
    private void Add(EKey key, int value) => AddKey(key, key.ToString(), value.ToString(CultureInfo.InvariantCulture));
}
