/*
 * Turns what players earn, spend and improve into analytics events. Each method names an event and
 * hands its details to Send as pairs of name and value. CurrencyChanged also updates user
 * properties, SummonedHeroes sends one event for each hero, and the two progress reward methods
 * share SendProgressReward. Several methods take indices that count from zero and send them
 * counted from one.
 */
using ServerData;

namespace Client;

/// <summary>What players earn, spend and get better at.</summary>
public partial class CAnalytics
{
    /// <summary>
    /// amountChange is the difference and totalAmount the balance that results from it.
    /// </summary>
    public void CurrencyChanged(ECurrencyId currencyId, int amountChange, int totalAmount, ECurrencyChangedSource currencyChangedSource)
    {
        Send(
            "CurrencyChanged", ("CurrencyId", currencyId), ("AmountChange", amountChange), ("TotalAmount", totalAmount),
            ("CurrencyChangedSource", currencyChangedSource));
        // Only Hc and Gold are also kept as user properties, and these take the balance, not the
        // change: a change of -50 that leaves 200 sets 200.
        if (currencyId == ECurrencyId.Hc)
            SetHcUserProperty(totalAmount);
        else if (currencyId == ECurrencyId.Gold)
            SetGoldUserProperty(totalAmount);
    }

    /// <summary>
    /// Has the same fields as ItemRankUp except that it sends "Level" where that sends "Rank"; keep
    /// the two alike so that they can be evaluated together.
    /// </summary>
    public void ItemLevelUp(EHeroId heroId, EHeroRarity heroRarity, EItemType itemType, int newLevel, int count, EItemUpgradeType upgradeType) => Send(
        "ItemLevelUp", ("HeroId", heroId), ("HeroRarity", heroRarity), ("ItemType", itemType), ("Level", newLevel), ("Count", count), ("UpgradeType", upgradeType));

    public void ItemRankUp(EHeroId heroId, EHeroRarity heroRarity, EItemType itemType, int newRank, int count, EItemUpgradeType upgradeType) => Send(
        "ItemRankUp", ("HeroId", heroId), ("HeroRarity", heroRarity), ("ItemType", itemType), ("Rank", newRank), ("Count", count), ("UpgradeType", upgradeType));

    public void HeroLevelUp(EHeroId heroId, EHeroRarity rarity, int newLevel, EHeroLevelUpPlace heroLevelUpPlace) =>
        Send("HeroLevelUp", ("HeroId", heroId), ("HeroRarity", rarity), ("Level", newLevel), ("Placement", heroLevelUpPlace));

    public void HeroRankUp(EHeroId heroId, EHeroRarity rarity, int newRank) => Send("HeroRankUp", ("HeroId", heroId), ("HeroRarity", rarity), ("Rank", newRank));

    /// <summary>Tells of each hero by itself.</summary>
    public void SummonedHeroes((EHeroId Id, EHeroRarity Rarity)[] summonedHeroes, EScrollRarity usedScroll, bool isRewardedVideoSummon)
    {
        // SummonsCount is the size of the whole summoning and is repeated in each event. Ten
        // heroes give ten events that each say 10, so adding them up would give 100. An empty
        // array sends nothing.
        foreach (var (id, rarity) in summonedHeroes)
        {
            Send(
                "HeroSummoning", ("ScrollRarity", usedScroll), ("HeroRarity", rarity), ("RewardedVideoSummon", isRewardedVideoSummon),
                ("SummonsCount", summonedHeroes.Length), ("HeroId", id));
        }
    }

    /// <summary>
    /// The tier is sent as it is given, unlike in ClaimTreasureMap, which adds one to an index.
    /// </summary>
    public void SummonGrandRitual(int tier, bool isNoAds) => Send("SummonGrandRitual", ("Tier", tier), ("IsNoAds", isNoAds));

    public void DailyRewardClaimed(int day) => Send("DailyRewardClaimed", ("Day", day));

    /// <summary>
    /// Rewards are counted from one in the events, so index 0 is sent as 1. PlayTimeRewardClaimed
    /// does the same, which lets the two events be matched.
    /// </summary>
    public void PlayTimeRewardAvailable(int rewardIndex) => Send("PlaytimeRewardAvailable", ("Reward", rewardIndex + 1));

    public void PlayTimeRewardClaimed(int rewardIndex, bool isVideoReward) =>
        Send("PlaytimeRewardClaimed", ("Reward", rewardIndex + 1), ("VideoReward", isVideoReward));

    /// <summary>
    /// The index is sent under the name "Tier", with index 2 becoming tier 3.
    /// </summary>
    public void ClaimTreasureMap(int rewardIndex, bool isVideoReward, bool isNoAds) =>
        Send("ClaimTreasureMapReward", ("Tier", rewardIndex + 1), ("VideoReward", isVideoReward), ("IsNoAds", isNoAds));

    /// <summary>
    /// Carries the same fields as StarsRewardClaimed, so that rewards on offer can be compared with
    /// those collected.
    /// </summary>
    public void StarsRewardAvailable(EGameMode gameMode, ECampaignDifficultyId difficultyId, int starsCount) =>
        Send("StarsRewardAvailable", ("GameMode", gameMode), ("Difficulty", difficultyId), ("Stars", starsCount));

    public void StarsRewardClaimed(EGameMode gameMode, ECampaignDifficultyId difficultyId, int starsCount) =>
        Send("StarsRewardClaimed", ("GameMode", gameMode), ("Difficulty", difficultyId), ("Stars", starsCount));

    /// <summary>
    /// Available and claimed go through the same helper and differ only in the event's name, so
    /// their fields cannot drift apart.
    /// </summary>
    public void ProgressRewardAvailable(
        EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex) =>
        SendProgressReward("ProgressRewardAvailable", gameMode, itemDungeonId, difficultyId, chapterId, stageIndex);

    public void ProgressRewardClaimed(
        EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex) =>
        SendProgressReward("ProgressRewardClaimed", gameMode, itemDungeonId, difficultyId, chapterId, stageIndex);

    /// <summary>
    /// The chapter is sent as the number behind its enum member, while the difficulty is passed as
    /// the member itself. The stage is counted from one, so stageIndex 0 becomes 1. The item
    /// dungeon goes through Describe before it is sent.
    /// </summary>
    private void SendProgressReward(
        string eventName, EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex) => Send(
        eventName, ("GameMode", gameMode), ("ItemDungeon", Describe(itemDungeonId)), ("Difficulty", difficultyId), ("Chapter", (int)chapterId),
        ("Stage", stageIndex + 1));
}
