using Engine;
using VornEngine;

namespace Client;

/// <summary>Asks those who like the game to say so in the store.</summary>
public sealed class CCustomReview : CMenu
{
    private const string AlreadyRatedKey = "custom_review_rated";

    [Authored] private Button laterButton = null!;
    [Authored] private Button rateUsButton = null!;
    [Authored] private Label text = null!;

    private CQrTranslation translation = null!;

    /// <summary>The player has been to the store. Whether they have rated the game there, nobody knows.</summary>
    public static bool AlreadyRated
    {
        get => CPlayerPrefsX.GetBool(AlreadyRatedKey);
        private set => CPlayerPrefsX.SetBool(AlreadyRatedKey, value);
    }

    /// <summary>Without a page in a store there is nothing to ask for. Where five stars lead there at once, they were the question.</summary>
    public static bool CanShow(CQrFirebaseRemoteConfig settings)
    {
        if (AlreadyRated || CVornEngine.GetStoreURL().Length == 0)
            return false;

        AlreadyRated = settings.ShowAppStoreReviewOnSuccessfulReviewScreening;
        return !AlreadyRated;
    }

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        Listen(laterButton.Click, QueuCloseThisMenu);
        Listen(rateUsButton.Click, RedirectToStore);
        text.Text = translation.GetRateUsText();
        return base.Init(manager);
    }

    private void Ctor(CQrTranslation translation) => this.translation = translation;

    private void RedirectToStore()
    {
        QueuCloseThisMenu();
        AlreadyRated = true;
        App.OpenUrl(CVornEngine.GetStoreURL());
    }
}
