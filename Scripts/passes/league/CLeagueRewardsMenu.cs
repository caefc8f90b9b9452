using Engine;
using VornEngine;

namespace Client;

/// <summary>What each place of the player's league brings.</summary>
public sealed class CLeagueRewardsMenu : CMenu
{
    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CDivisionConfigManager divisionConfigManager = null!;

    [Authored] private Image trophy = null!;
    [Authored] private Label divisionText = null!;
    [Authored] private CLeagueSeasonalRewardsListUi leagueRewards = null!;

    public void Close() => QueuCloseThisMenu();

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        leagueRewards.Init();
        return base.Init(manager);
    }

    protected override void MenuOpenStart()
    {
        base.MenuOpenStart();
        trophy.Sprite = divisionConfigManager.GetConfig(player.League.Division)!.TrophyIcon;
        divisionText.Text = translation.GetDivision(player.League.Division);
        leagueRewards.Show(player.League.Division);
    }

    private void Ctor(CPlayer player, CQrTranslation translation, CDivisionConfigManager divisionConfigManager) =>
        (this.player, this.translation, this.divisionConfigManager) = (player, translation, divisionConfigManager);
}
