/*
 * Explains different subjects in one window. The public Show methods hand name, text and icon to
 * the private Show, which also hides the ambrosia card and the shop button; those that need one of
 * these turn it on afterwards. The order matters, as calling Show last would hide the extra again.
 * OpenShopMenu leads from here to the shop and closes the window.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Explains a currency, the time without adverts or the trader's surprise, in every scene.</summary>
public sealed class CCurrencyInfoMenu : CMenu
{
    /// <summary>That of the packs, which all bring a time without adverts.</summary>
    private const int PacksTab = 2;

    [Authored] private Label currencyNameText = null!;
    [Authored] private Label currencyDescriptionText = null!;
    [Authored] private Image currencyIconImage = null!;
    [Authored] private CAmbrosiaCard ambrosiaCard = null!;
    [Authored] private SceneObject noAdsGoToButton = null!;
    [Authored] private Sprite noAdsIcon = null!;
    [Authored] private Sprite mysteryIcon = null!;

    private CQrTranslation translation = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CPlayer player = null!;

    /// <summary>
    /// A currency without a config still gets its name and description; the icon is then null and
    /// the image is hidden.
    /// </summary>
    public void ShowCurrencyInfo(ECurrencyId currencyId) => Show(
        translation.GetCurrencyName(currencyId), translation.GetCurrencyDescription(currencyId), currencyConfigManager.GetConfig(currencyId)?.Icon);

    public void ShowNoAdsCurrencyInfo()
    {
        Show(translation.GetText("General.NoAds"), translation.GetText("General.NoAds.Description"), noAdsIcon);
        noAdsGoToButton.SetActive(true);
    }

    public void ShowMysteryOfferInfo() => Show(translation.GetText("TraderMenu.MysteryOffer"), translation.GetText("TraderMenu.MysteryOffer.Description"), mysteryIcon);

    /// <param name="rank">That of the heroes whose place it takes.</param>
    public void ShowAmbrosiaInfo(ECurrencyId currencyId, int rank)
    {
        // The card stands in place of the picture, so no icon is passed.
        Show(translation.GetCurrencyName(currencyId), translation.GetCurrencyDescription(currencyId), icon: null);
        ambrosiaCard.Object.SetActive(true);
        ambrosiaCard.ShowCard(rank, currencyConfigManager, player);
    }

    /// <summary>Leads to the packs, whatever is open in the main menu.</summary>
    public void OpenShopMenu()
    {
        // The flag covers just the request for the shop and is lowered again before this window
        // asks to be closed.
        persistentMenuManager.IsProcessingGoto = true;
        persistentMenuManager.SetMenusToShow(PacksTab, EMenuId.ShopMenu);
        persistentMenuManager.IsProcessingGoto = false;
        QueuCloseThisMenu();
    }

    private void Show(string name, string description, Sprite? icon)
    {
        currencyNameText.Text = name;
        currencyDescriptionText.Text = description;
        // Set both ways, because an image hidden for one subject has to come back when the window
        // is next shown for a subject with an icon.
        currencyIconImage.Object.SetActive(icon != null);
        currencyIconImage.Sprite = icon;
        ambrosiaCard.Object.SetActive(false);
        noAdsGoToButton.SetActive(false);
    }

    private void Ctor(CQrTranslation translation, CPersistentMenuManager persistentMenuManager, CCurrencyConfigManager currencyConfigManager, CPlayer player)
    {
        this.translation = translation;
        this.persistentMenuManager = persistentMenuManager;
        this.currencyConfigManager = currencyConfigManager;
        this.player = player;
    }
}
