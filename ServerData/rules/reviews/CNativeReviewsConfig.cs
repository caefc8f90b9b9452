namespace ServerData;

/// <summary>The moments after which the store's own rating prompt appears.</summary>
public sealed class CNativeReviewsConfig : CReviewTriggersConfig
{
    public CNativeReviewsConfig() => AddCampaignReviews(ECampaignDifficultyId.Normal, ECampaignChapterId.Chapter2, 3);
}
