/*
 * Turns events of quests and passes into a name with key and value pairs and hands them to Send.
 * The names and keys are plain strings that do not always match the method or parameter, so
 * renaming code leaves the sent data as it is, while editing a string changes it.
 */
using ServerData;

namespace Client;

/// <summary>Quests, missions and passes.</summary>
public partial class CAnalytics
{
    public void QuestGenerated<TId>(EQuestType questType, TId questId) where TId : struct, Enum =>
        Send("QuestGenerated", ("QuestType", questType), ("QuestId", questId));

    public void QuestRewardAvailable<TId>(EQuestType questType, TId questId) where TId : struct, Enum =>
        Send("QuestRewardAvailable", ("QuestType", questType), ("QuestId", questId));

    public void QuestRewardClaimed<TId>(EQuestType questType, TId questId, bool isVideo) where TId : struct, Enum =>
        Send("QuestRewardClaimed", ("QuestType", questType), ("QuestId", questId), ("VideoReward", isVideo));

    /// <summary>
    /// The quest's number travels under the key MissionId, as in the next two events.
    /// </summary>
    public void ProgressionQuestAvailable(int id) => Send("ProgressionQuestAvailable", ("MissionId", id));

    public void ProgressionQuestCompleted(int id) => Send("ProgressionQuestCompleted", ("MissionId", id));

    public void ProgressionQuestRewardClaimed(int id) => Send("ProgressionQuestRewardClaimed", ("MissionId", id));

    public void HeroPassQuestGenerated(EHeroPassQuestId questId) => Send("HeroPassQuestGenerated", ("QuestId", questId));

    public void HeroPassQuestRewardAvailable(EHeroPassQuestId questId) => Send("HeroPassQuestRewardsAvailable", ("QuestId", questId));

    public void HeroPassQuestRewardsClaimed(EHeroPassQuestId questId) => Send("HeroPassQuestRewardsClaimed", ("QuestId", questId));

    /// <summary>
    /// CPassClaimer calls this once the server has confirmed a claim. Its tiers count from 1 here,
    /// so index 0 arrives as tier 1.
    /// </summary>
    public void PassClaimedReward(EPassRewardId passRewardId, int tier, bool isVideoReward, bool isPremiumReward, IReward reward, int passDay)
    {
        (string, object?)[] content = reward switch
        {
            CCurrencyReward { Currency: var currency } => [("CurrencyId", currency.Id), ("AmountChange", currency.Value)],
            CHeroReward { HeroTemplate: var hero } => [("HeroId", hero.Id)],
            _ => [],
        };
        // The content pairs come last: a currency reward adds two, a hero one, and other rewards
        // none.
        Send("PassClaimReward",
        [
            ("PassTypeId", passRewardId), ("Tier", tier), ("VideoReward", isVideoReward), ("IsPremiumReward", isPremiumReward), ("Day", passDay), .. content,
        ]);
    }

    /// <summary>
    /// Both passes share this event name; PassId tells them apart.
    /// </summary>
    public void PurchasePassPremium(EPassRewardId passRewardId, bool isExtraPremium) =>
        Send("PurchaseHeroPassPremium", ("PassId", passRewardId), ("ExtraPremium", isExtraPremium));
}
