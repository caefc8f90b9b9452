/*
 * Keeps two numbers in the player preferences: a set of flags for the requests still open, and the
 * placement of the latest screening. Each TrySetReviewRequest overload turns one kind of event
 * into a question, and Note puts it to the three trigger configs; the tutorial overload writes its
 * flag directly. Flags add up over several events until ResetRequests clears them together.
 */
using ServerData;
using VornEngine;

namespace Client;

/// <summary>What the player will be asked at the next quiet moment.</summary>
[Flags]
public enum EReviewRequest
{
    None = 0,
    /// <summary>
    /// Each request has a bit of its own, so they combine: Screening and CustomReview together are
    /// stored as 2 + 8 = 10. The numbers are saved, so changing one changes what an existing save
    /// means.
    /// </summary>
    Screening = 2,
    NativeReview = 4,
    CustomReview = 8,
}

/// <summary>Notes the moments after which players are asked how they like the game. Kept on this computer.</summary>
public sealed class CReviewsState
{
    private const string RequestKey = "rr";
    private const string PlacementKey = "rsp";

    public EReviewRequest ReviewRequest
    {
        get => (EReviewRequest)CPlayerPrefsX.GetInt(RequestKey);
        private set => CPlayerPrefsX.SetInt(RequestKey, (int)value);
    }

    /// <summary>The moment that the last request for stars came from.</summary>
    public EReviewScreeningPlacement ReviewScreeningPlacement
    {
        get => (EReviewScreeningPlacement)CPlayerPrefsX.GetInt(PlacementKey);
        private set => CPlayerPrefsX.SetInt(PlacementKey, (int)value);
    }

    public bool IsCustomReviewRequested => ReviewRequest.HasFlag(EReviewRequest.CustomReview);

    /// <summary>The stage has just been won for the first time.</summary>
    public void TrySetReviewRequest(CStage stage)
    {
        // A stage of another kind leaves the three values at their defaults, and the rules are
        // still asked with them.
        var (mode, difficulty, dungeon) = stage switch
        {
            CCampaignStage campaign => (EGameMode.Campaign, campaign.CampaignChapter.Difficulty.Id, campaign.CampaignChapter.IntId),
            CDungeonStage item => (EGameMode.ItemDungeons, ECampaignDifficultyId.None, item.ItemDungeon.IntId),
            _ => default,
        };
        // The tuple is evaluated from left to right, so the call has filled placement before it is
        // read.
        Note(rules => (rules.IsReviewTriggeredByPlayedStage(mode, difficulty, dungeon, stage.Index, out var placement), placement));
    }

    public void TrySetReviewRequest(EScrollRarity scrollRarity, EHeroRarity heroRarity) =>
        Note(rules => (rules.IsReviewTriggeredBySummoning(scrollRarity, heroRarity, out var placement), placement));

    public void TrySetReviewRequest(int missionIndex) =>
        Note(rules => (rules.IsReviewTriggeredByMission(missionIndex, out var placement), placement));

    /// <summary>The second summoning is the last lesson of the first act.</summary>
    public void TrySetReviewRequest(ETutorialTaskId tutorialTaskId)
    {
        if (tutorialTaskId != ETutorialTaskId.SecondSummoningLastText)
            return;

        // No trigger config is asked here: this lesson requests a screening and neither of the
        // other reviews.
        ReviewScreeningPlacement = EReviewScreeningPlacement.SecondSummoningTutorial;
        ReviewRequest |= EReviewRequest.Screening;
    }

    public bool TryGetScreeningRequest(out EReviewScreeningPlacement placement)
    {
        // The placement is handed out even when the result is false, and may then be left from an
        // earlier request, because ResetRequests clears only the flags.
        placement = ReviewScreeningPlacement;
        return ReviewRequest.HasFlag(EReviewRequest.Screening);
    }

    public void ResetRequests() => ReviewRequest = EReviewRequest.None;

    private void Note(Func<CReviewTriggersConfig, (bool IsTriggered, EReviewScreeningPlacement Placement)> ask)
    {
        // Only the screening rules decide the stored placement; the other two answers use just
        // IsTriggered. One event can raise all three flags.
        var (isScreening, placement) = ask(CGameValuesConfig.ReviewScreenings);
        if (isScreening)
        {
            ReviewScreeningPlacement = placement;
            ReviewRequest |= EReviewRequest.Screening;
        }
        if (ask(CGameValuesConfig.NativeReviews).IsTriggered)
            ReviewRequest |= EReviewRequest.NativeReview;
        if (ask(CGameValuesConfig.CutomReviews).IsTriggered)
            ReviewRequest |= EReviewRequest.CustomReview;
    }
}
