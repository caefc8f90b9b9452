/*
 * Fills one row of the guarantee notice with a rarity icon and the count of summons left;
 * CSummoningGuaranteedRarityManager hides its rows first and then shows those that the chosen
 * scroll needs.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>One rarity that will be certain after some more summons.</summary>
public sealed class CSummoningGuaranteedRarityTable : Component
{
    private CQrTranslation translation = null!;
    private CRarityConfigManager rarities = null!;

    [Authored] private Label descriptionText = null!;
    [Authored] private Image rarityImage = null!;

    public void Show(int nextGuaranteedRarity, EHeroRarity heroRarity)
    {
        Object.SetActive(true);
        rarityImage.Sprite = rarities.GetConfig(heroRarity)!.Icon;
        // The count arrives ready from CountLeft, so it is 1 or more.
        descriptionText.Text = translation.GetText("SummoningScrolls.GuaranteedNextRareOrLess", nextGuaranteedRarity);
    }

    public void Hide() => Object.SetActive(false);

    private void Ctor(CQrTranslation translation, CRarityConfigManager rarities) => (this.translation, this.rarities) = (translation, rarities);
}
