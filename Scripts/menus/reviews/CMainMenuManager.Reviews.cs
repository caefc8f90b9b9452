namespace Client;

/// <summary>At a quiet moment the player is asked how they like the game.</summary>
public partial class CMainMenuManager
{
    /// <summary>Whatever is shown stands for all that was asked for.</summary>
    private bool TryShowReview()
    {
        var reviews = player.ReviewsState;
        var likesGame = CReviewScreening.IsPositive(player.LastReviewScreeningRating);
        if (!likesGame && reviews.TryGetScreeningRequest(out var placement))
            Open<CReviewScreening>(EMenuId.ReviewScreening, menu => menu.Show(placement));
        else if (likesGame && reviews.IsCustomReviewRequested && CCustomReview.CanShow(firebase.RemoteConfig))
            Open<CCustomReview>(EMenuId.CustomReview);
        else
            return false;

        reviews.ResetRequests();
        audioController.PlayClip(EAudioClipId.Ui_PopUp);
        return true;
    }

    /// <summary>Its last words can end after its screen has closed.</summary>
    private void OnLessonChanged(bool isActive)
    {
        if (!isActive && !IsActive())
            TryShowReview();
    }
}
