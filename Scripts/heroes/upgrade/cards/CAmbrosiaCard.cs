using Engine;
using ServerData;

namespace Client;

/// <summary>Ambrosia of a rank. It takes the place of a hero when another one is promoted; as a reward it only shows itself.</summary>
public sealed class CAmbrosiaCard : Component
{
    [Authored] private Label countItemsText = null!;
    [Authored] private Image icon = null!;
    [Authored] private CRankControllerUi rankControllerUi = null!;
    [Authored] private Material grayscaleMaterial = null!;

    public void ShowCard(int rank, CCurrencyConfigManager currencyConfigManager, CPlayer player)
    {
        icon.Sprite = currencyConfigManager.GetConfig(CHeroesConfig.GetAmbrosia(rank))!.Icon;
        rankControllerUi.SetRank(rank);
    }

    public void SetCountValue(string value) => countItemsText.Text = value;

    public void SetEnableCountText(bool state) => countItemsText.Enabled = state;

    public void SetEnableStaticTextScale(bool state) => countItemsText.StaticScale = state;

    public void SwitchToGrayscale(bool isGrey)
    {
        icon.Material = isGrey ? grayscaleMaterial : null;
        rankControllerUi.SwitchToGrayscale(isGrey);
    }
}
