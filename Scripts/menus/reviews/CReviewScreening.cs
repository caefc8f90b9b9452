using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Asks how many stars the game deserves. Who closes it has answered too, and is asked again another time.</summary>
public sealed class CReviewScreening : CMenu
{
    private const int Dismissed = -1;
    private const int LowestPositiveRating = 5;

    private CAnalytics analytics = null!;
    private CPlayer player = null!;
    private CServerHits serverHits = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CQrFirebase firebase = null!;
    private EReviewScreeningPlacement placement;
    private int rating = Dismissed;

    /// <summary>In the order of their rating.</summary>
    private CReviewScreeningStar[] stars = [];

    public static bool IsPositive(int rating) => rating >= LowestPositiveRating;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        stars = [.. Object.GetAllInChildren<CReviewScreeningStar>(inactive: true)];
        for (var i = 0; i < stars.Length; i++)
            stars[i].Init(this, i + 1);
        return base.Init(manager);
    }

    public void Show(EReviewScreeningPlacement placement) => (this.placement, rating) = (placement, Dismissed);

    /// <summary>Lights the stars up to the one under the pointer.</summary>
    public void ForecastRating(int rating)
    {
        for (var i = 0; i < stars.Length; i++)
            stars[i].SetSelected(i < rating);
    }

    /// <summary>A click that was meant for something else before the stars were there does not count.</summary>
    public void SaveRating(int rating)
    {
        if (MenuState != EMenuState.Opened)
            return;

        this.rating = rating;
        ForecastRating(rating);
        QueuCloseThisMenu();
    }

    protected override void MenuCloseStart()
    {
        player.SetLastReviewScreeningRating(rating);
        serverHits.Hit<CReviewScreeningHitRequest, CReviewScreeningHitResponse>(
            new CReviewScreeningHitRequest(rating, playTimeCounter.GetTotalPlayTimeSeconds())).Go();
        analytics.ReviewScreening(placement, rating);
        if (IsPositive(rating) && firebase.RemoteConfig.ShowAppStoreReviewOnSuccessfulReviewScreening && CVornEngine.GetStoreURL() is { Length: > 0 } page)
            App.OpenUrl(page);
        base.MenuCloseStart();
    }

    private void Ctor(CAnalytics analytics, CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CQrFirebase firebase) =>
        (this.analytics, this.player, this.serverHits, this.playTimeCounter, this.firebase) = (analytics, player, serverHits, playTimeCounter, firebase);
}
