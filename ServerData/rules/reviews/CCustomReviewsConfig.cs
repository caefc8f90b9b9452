/*
 * Fills the inherited tables in its constructor without placements, so a match is told by the
 * returned bool alone. Stage indexes count from zero.
 */
using static ServerData.ECampaignChapterId;
using static ServerData.ECampaignDifficultyId;

namespace ServerData;

/// <summary>The moments after which the game's own rating dialog appears.</summary>
public sealed class CCustomReviewsConfig : CReviewTriggersConfig
{
    public CCustomReviewsConfig()
    {
        AddCampaignReviews(Normal, Chapter2, 8);
        // Relies on Chapter3 to Chapter7 having consecutive values.
        for (var chapter = Chapter3; chapter <= Chapter7; chapter++)
            AddCampaignReviews(Normal, chapter, 4);
        AddCampaignReviews(Hard, Chapter1, 4);
        AddCampaignReviews(Nightmare, Chapter1, 4);
        AddCampaignReviews(Hell, Chapter1, 4);
        AddSummoningReviews(EScrollRarity.Rare, EHeroRarity.Epic);
    }
}
