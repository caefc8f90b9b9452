/*
 * Fills one row of the rewards list with its places, a background to match and the currencies to
 * be won.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>One or more places of a ranking, and what they bring.</summary>
public sealed class CLeagueSeasonalRewardPoolableItem : CPoolableItem<CSeasonalRewardConfig>
{
    private CCurrencyConfigManager currencies = null!;

    /// <summary>Usual, gold, silver and bronze.</summary>
    [Authored] private CImage bg = null!;

    [Authored] private Label placementText = null!;
    [Authored] private Label rewardText = null!;

    public override float Size => Transform.SizeDelta.Y;

    public override void SetupData(CSeasonalRewardConfig data)
    {
        var (first, last) = (data.MinPlacement, data.MaxPlacement);
        // Places 1 to 3 take the picture of their number, others picture 0. The first place of a
        // range decides: 3-5 takes picture 3, and 4-10 takes picture 0.
        bg.SwitchImage(first <= 3 ? first : 0);
        placementText.Text = first == last ? CNumbers.Get(first) : $"{first}-{last}";
        // Rewards other than currencies are left out of the text.
        rewardText.Text = string.Join("   ", data.Rewards.OfType<ServerData.CCurrencyReward>().Select(reward => Describe(reward.Currency)));
    }

    /// <summary>
    /// The currency needs a config with an inline icon of this size, as neither is checked.
    /// </summary>
    private string Describe(SCurrency currency) =>
        $"{CFormatter.GetNumber(currency.Value, "n")} {CTextIcons.Tag(currencies.GetConfig(currency.Id)!.GetInlineIcon(CCurrencyConfig.ESize.M)!.Name)}";

    private void Ctor(CCurrencyConfigManager currencies) => this.currencies = currencies;
}
