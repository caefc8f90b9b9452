/*
 * Shows one offer with its name, contents, price and picture, and reports a yes or no through a
 * callback. Ask fills the dialog and keeps the callback; Agree or the start of closing then sends
 * the answer through Answer, which uses the callback up.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Asks the player whether to buy something for nothing. Whatever closes it before an answer means no.</summary>
public sealed class CTestPurchaseMenu : CMenu
{
    [Authored] private Image picture = null!;
    [Authored] private Sprite packPicture = null!;
    [Authored] private Label offerName = null!;
    [Authored] private Label content = null!;
    [Authored] private Label price = null!;

    private CQrTranslation translation = null!;
    private CShopOfferConfigManager offers = null!;
    private Action<bool>? onAnswer;

    /// <summary>
    /// True only while an answer is pending, so escape cannot cut short the unseen wait after
    /// Agree.
    /// </summary>
    public override bool CanBeClosedByEscape => onAnswer != null;

    public void Ask(EShopOfferId offer, string priceText, Action<bool> onAnswer)
    {
        this.onAnswer = onAnswer;
        offerName.Text = translation.GetShopOfferName(offer);
        content.Text = Describe(CGameValuesConfig.ShopOffers.ShopOffers[offer].Reward);
        price.Text = priceText;
        picture.Sprite = offers.FindIcon(offer) ?? packPicture;
    }

    /// <summary>The store works now. Until it is done the dialog stays, unseen, so that nobody leaves the screen below it.</summary>
    public void Agree()
    {
        Answer(isAgreed: true);
        // The callback runs inside Answer and may already have closed the menu, which leaves
        // nothing to hide or to time.
        if (!IsActive)
            return;

        canvasGroup!.Alpha = 0;
        SetButtonsInteractable(false);
        this.Timer(QueuCloseThisMenu, CTestStore.SecondsOfWork, pUseTimeScale: false);
    }

    protected override void MenuCloseStart()
    {
        base.MenuCloseStart();
        // Has no effect after Agree, because the callback is gone by then.
        Answer(isAgreed: false);
    }

    /// <summary>
    /// A bundle calls this method for each part and joins the texts with commas. A kind without a
    /// case of its own gives an empty text.
    /// </summary>
    private string Describe(ServerData.IReward reward) => reward switch
    {
        ServerData.CCurrencyReward { Currency: var currency } => $"{CFormatter.GetNumberShort(currency.Value)} × {translation.GetCurrencyName(currency.Id)}",
        ServerData.CNoAdsReward noAds => $"{translation.GetText("General.NoAds")} ({translation.GetText("General.Days", noAds.DurationInSecs / CTime.SecondsPerDay)})",
        ServerData.CHeroReward hero => translation.GetHeroName(hero.Hero),
        ServerData.CMultipleReward several => string.Join(", ", several.Rewards.Select(Describe)),
        _ => "",
    };

    private void Answer(bool isAgreed)
    {
        // Cleared before the call: a callback that closes the menu comes back here through
        // MenuCloseStart and must find nothing to call again.
        var told = onAnswer;
        onAnswer = null;
        told?.Invoke(isAgreed);
    }

    private void Ctor(CQrTranslation translation, CShopOfferConfigManager offers)
    {
        this.translation = translation;
        this.offers = offers;
    }
}
