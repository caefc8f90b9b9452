using Engine;
using ServerData;

namespace Client;

// What the rewards ask of the heroes' menu, before it is there. Whoever brings the class deletes it here.

/// <summary>Shows ambrosia and the rank of the heroes that it is for.</summary>
public sealed class CAmbrosiaCard : Component
{
    [Authored] private Label countItemsText = null!;
    [Authored] private Image icon = null!;
    [Authored] private CRankControllerUi rankControllerUi = null!;
    [Authored] private Material grayscaleMaterial = null!;

    public void ShowCard(int rank, CCurrencyConfigManager currencyConfigManager, CPlayer player)
    {
        icon.Sprite = currencyConfigManager.GetConfig(GetCurrency(rank))!.Icon;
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

    private static ECurrencyId GetCurrency(int rank) => rank switch
    {
        2 => ECurrencyId.Ambrosia2Rank,
        3 => ECurrencyId.Ambrosia3Rank,
        4 => ECurrencyId.Ambrosia4Rank,
        _ => ECurrencyId.Ambrosia5Rank,
    };
}
