/*
 * Shows the division the player goes into and whether that is a rise, a fall or neither. Setup
 * fills the menu from the old and the new division, and once the opening is over, MenuOpenEnd
 * tells the claimer that the news has been seen.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>The player's next league: higher, lower or the same.</summary>
public sealed class CLeagueChangeMenu : CMenu
{
    private CQrTranslation translation = null!;
    private CDivisionConfigManager divisionConfigManager = null!;
    private CLeagueClaimer claimer = null!;

    [Authored] private Image divisionIcon = null!;
    [Authored] private SceneObject promotionGo = null!;
    [Authored] private SceneObject demotionGo = null!;

    /// <summary>For those who neither rise nor fall.</summary>
    [Authored] private SceneObject sameGo = null!;

    [Authored] private Label divisionText = null!;
    [Authored] private Label descriptionText = null!;

    public void Setup(EDivisionId oldDivision, EDivisionId newDivision)
    {
        var isHigher = CGameValuesConfig.Divisions.IsLeagueHigherThan(newDivision, oldDivision);
        var isLower = CGameValuesConfig.Divisions.IsLeagueLowerThan(newDivision, oldDivision);
        // The new division must have a config, because the result is used without a check.
        divisionIcon.Sprite = divisionConfigManager.GetConfig(newDivision)!.TrophyIcon;
        promotionGo.SetActive(isHigher);
        demotionGo.SetActive(isLower);
        sameGo.SetActive(!isHigher && !isLower);
        divisionText.Text = translation.GetDivision(newDivision);
        // The first match wins. Staying in the highest division has a text of its own, as there is
        // no rise from there.
        descriptionText.Text = translation.GetText(
            isHigher ? "League.Change.Higher"
            : isLower ? "League.Change.Lower"
            : newDivision == CDivisionsConfig.HighestDivision ? "League.Change.SameHighest"
            : "League.Change.Same");
    }

    public void CloseMenu() => QueuCloseThisMenu();

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        // Noted at the end of the opening and not in Setup, so a menu that never gets fully open
        // does not count as seen.
        claimer.NoteSeen();
    }

    private void Ctor(CQrTranslation translation, CDivisionConfigManager divisionConfigManager, CLeagueClaimer claimer) =>
        (this.translation, this.divisionConfigManager, this.claimer) = (translation, divisionConfigManager, claimer);
}
