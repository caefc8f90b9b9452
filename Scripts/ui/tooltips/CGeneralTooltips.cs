/*
 * Holds messages that belong to no single screen. Plain hints pass a text key to Show, while those
 * about battery saving, autoplay and auto battle go through Replace. Where a message names a
 * state, GetTurnText translates that word first.
 */
using ServerData;

namespace Client;

public sealed class CGeneralTooltips(CTooltipManager tooltipManager, CQrTranslation translation) : CTooltipsBase(tooltipManager)
{
    public void MaxHeroesCountReached() => Show("Tooltip.MaxHeroesCountReached");

    /// <summary>
    /// The caller supplies the level, unlike the auto battle message, which takes it from the
    /// config.
    /// </summary>
    public void MustReachXLevel(int level) => Show("Tooltip.MustReachXLevel.Text", level);

    public void ChangeBatterySaveMode(bool isSaveMode) => Replace("Tooltip.BatterySave.Text", GetTurnText(isSaveMode));

    /// <summary>
    /// Chooses between two whole sentences, so no translated on or off word is put in.
    /// </summary>
    public void BatterySaveModeChangesAdjusted(bool isSaveMode) =>
        Replace(isSaveMode ? "Tooltip.BatterySavingModeChangesAdjusted" : "Tooltip.BatterySavingModeActivate");

    public void Autoplay(bool isActive) => Replace("Tooltip.Autoplay.Text", GetTurnText(isActive));

    public void NotEnoughEnergy() => Show("Menu.NotEnoughEnergy.Title");

    public void ClaimDailyRewardsFirst() => Show("DailyRewards.ClaimRewardsFirst");

    public void NotAvailableRefreshRewardButton() => Show("Tooltip.NotAvailableRefreshRewardButton.Text");

    public void MustActivatePremiumHeroPass() => Show("Tooltip.MustActivatePremiumHeroPass.Text");

    public void MustSetupArenaDefenceHeroes() => Show("Tooltip.MustSelectArenaDefenceHeroes.Text");

    public void MustClaimPreviousReward() => Show("Tooltip.MustClaimPreviousReward.Text");

    public void MustReachLevelForAutoBattle() => Replace("Tooltip.MustReachLevelForAutoBattle.Text", CPlayerLevelConfig.AutoplayUnlockedPlayerLevel);

    /// <summary>
    /// Gives a finished word, not a key: Autoplay(true) puts the text of TurnOn into the autoplay
    /// sentence.
    /// </summary>
    public string GetTurnText(bool isOn) => translation.GetText(isOn ? "TurnOn" : "TurnOff");
}
