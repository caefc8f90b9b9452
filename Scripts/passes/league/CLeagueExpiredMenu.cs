/*
 * Shows the time left until the league's end and closes itself once that has come, upon which
 * CLeagueMenu goes on to the results.
 */
using Engine;

namespace Client;

/// <summary>Between two leagues: the results are being counted.</summary>
public sealed class CLeagueExpiredMenu : CMenu
{
    private CPlayer player = null!;

    [Authored] private CTimeDisplay timeText = null!;

    public void CloseMenu() => QueuCloseThisMenu();

    protected override void MenuOpenStart()
    {
        base.MenuOpenStart();
        timeText.SetTime(player.League.EndTime);
    }

    protected override void OnUpdate()
    {
        // The state check keeps this from asking to close while the menu is still opening.
        if (MenuState == VornEngine.EMenuState.Opened && player.League.IsEnded)
            CloseMenu();
    }

    private void Ctor(CPlayer player) => this.player = player;
}
