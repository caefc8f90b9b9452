/*
 * Lists what the places of a ranking bring, for one category at a time. Init prepares the list
 * once, MenuOpenStart shows the player's division and selects the local category, and SetCategory
 * switches the list to another ranking.
 */
using Engine;
using VornEngine;
using static ServerData.CSeasonalRewardsConfig;

namespace Client;

/// <summary>What each place of a ranking brings. It opens on that of the player's league.</summary>
public sealed class CLeagueRewardsMenu : CMenu
{
    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CDivisionConfigManager divisionConfigManager = null!;

    /// <summary>Only the rewards of the player's own league depend on its division.</summary>
    [Authored] private SceneObject ownDivision = null!;

    [Authored] private Image trophy = null!;
    [Authored] private Label divisionText = null!;
    [Authored] private CLeagueSeasonalRewardsListUi leagueRewards = null!;

    public void Close() => QueuCloseThisMenu();

    public void SetCategory(ECategory category)
    {
        ownDivision.SetActive(category == ECategory.Local);
        leagueRewards.Show(category);
    }

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        // The list has to be ready before SetCategory fills it, which already happens as the menu
        // starts to open.
        leagueRewards.Init();
        return base.Init(manager);
    }

    protected override void MenuOpenStart()
    {
        base.MenuOpenStart();
        // The player needs a division with a config here, because the result is used without a
        // check.
        trophy.Sprite = divisionConfigManager.GetConfig(player.League.Division)!.TrophyIcon;
        divisionText.Text = translation.GetDivision(player.League.Division);
        // Discards the category chosen at an earlier opening.
        SetCategory(ECategory.Local);
    }

    private void Ctor(CPlayer player, CQrTranslation translation, CDivisionConfigManager divisionConfigManager) =>
        (this.player, this.translation, this.divisionConfigManager) = (player, translation, divisionConfigManager);
}
