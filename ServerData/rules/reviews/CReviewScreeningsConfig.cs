/*
 * Registers the last stage of chosen campaign chapters, each with its own placement, so that the
 * lookup also tells which act has just ended. Normal covers Chapter1 to Chapter7, the harder
 * difficulties Chapter3 alone.
 */
using static ServerData.ECampaignChapterId;
using static ServerData.ECampaignDifficultyId;

namespace ServerData;

/// <summary>The moments after which the game asks how it is liked: the ends of acts.</summary>
public sealed class CReviewScreeningsConfig : CReviewTriggersConfig
{
    /// <summary>
    /// Stage indexes start at zero: a chapter of 10 stages would end at index 9. Being derived, it
    /// follows a change of the stage count.
    /// </summary>
    private const int LastStage = CCampaignConfig.StagesCount - 1;

    public CReviewScreeningsConfig()
    {
        // A chapter takes one call per difficulty, and the base refuses a repeat.
        AddCampaignReviews(Normal, Chapter1, (LastStage, EReviewScreeningPlacement.AfterAct1));
        AddCampaignReviews(Normal, Chapter2, (LastStage, EReviewScreeningPlacement.AfterAct2));
        AddCampaignReviews(Normal, Chapter3, (LastStage, EReviewScreeningPlacement.AfterAct3));
        AddCampaignReviews(Normal, Chapter4, (LastStage, EReviewScreeningPlacement.AfterAct4));
        AddCampaignReviews(Normal, Chapter5, (LastStage, EReviewScreeningPlacement.AfterAct5));
        AddCampaignReviews(Normal, Chapter6, (LastStage, EReviewScreeningPlacement.AfterAct6));
        AddCampaignReviews(Normal, Chapter7, (LastStage, EReviewScreeningPlacement.AfterAct7));
        AddCampaignReviews(Hard, Chapter3, (LastStage, EReviewScreeningPlacement.AfterAct3Hard));
        AddCampaignReviews(Nightmare, Chapter3, (LastStage, EReviewScreeningPlacement.AfterAct3Nightmare));
        AddCampaignReviews(Hell, Chapter3, (LastStage, EReviewScreeningPlacement.AfterAct3Hell));
    }
}
