using ServerData;

namespace Client;

/// <summary>A quest of the hero pass. What it asks for stands in its config, whose class is its kind.</summary>
public sealed class CBaseHeroPassQuest(CBaseHeroPassQuestConfig config, IReward.Factory rewardFactory, CTaskTransportData data)
    : CQuest<EHeroPassQuestId, CBaseHeroPassQuestConfig>(config, rewardFactory, data)
{
    public override EQuestType Type => EQuestType.None;
    public override bool IsAvailableClaimRewardsByVideo => false;

    /// <summary>False for a quest that needs a premium pass.</summary>
    public bool IsFree => Config.IsFree;

    /// <summary>By which the server speaks of it.</summary>
    public string GetId() => Config.GetId();

    public override string GetDescription(CQrTranslation translation) => translation.GetHeroPassQuestDescription(Config);

    public override void ReportGenerated(CAnalytics analytics) => analytics.HeroPassQuestGenerated(Id);
    public override void ReportRewardAvailable(CAnalytics analytics) => analytics.HeroPassQuestRewardAvailable(Id);
    public override void ReportRewardClaimed(CAnalytics analytics, bool isVideo) => analytics.HeroPassQuestRewardsClaimed(Id);
}
