/*
 * Runs the button that leads from the summoning menu to the grand ritual. Init must come before
 * Refresh, since it stores the root menu and gives the pulse, the marker and the timer their
 * conditions as delegates, which read the player's state whenever they are asked. Refresh redraws
 * the lock, the picture and the remaining scrolls, then refreshes those three. The counts show
 * while offers remain; once all are bought, the time takes over.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Leads to the ritual, and tells which scrolls it still has today or when it begins anew.</summary>
public sealed class CGrandRitualButton : Component
{
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CPlayer player = null!;
    private CSummoningMenu rootMenu = null!;
    /// <summary>
    /// Seconds are never below 0, so -1 matches none of them and the first call writes the text.
    /// </summary>
    private long shownSeconds = -1;
    private string timeText = "";

    [Authored] private Button button = null!;
    [Authored] private Image buttonImage = null!;
    [Authored] private Material grayScaleMaterial = null!;
    [Authored] private SceneObject lockIcon = null!;
    [Authored] private Label countValueText = null!;
    [Authored] private CRefreshTimeCounter refreshTimeCounter = null!;
    [Authored] private CImportantMenuMarker marker = null!;
    [Authored] private CPulseItem pulseItem = null!;

    private bool IsUnlocked => player.LevelProgress.IsGrandRitualUnlocked;
    private bool IsOpen => rootMenu.IsActive && IsUnlocked;

    public void Init(CSummoningMenu rootMenu, CPulseItemsManager pulseItemsManager)
    {
        this.rootMenu = rootMenu;
        // The pulse calls while something is left to buy, the marker while the first reward can be
        // claimed; both need an unlocked ritual and an active root menu.
        pulseItem.Init(() => !player.GrandRitual.IsAllOffersBought && IsOpen, pulseItemsManager);
        marker.Init(() => player.GrandRitual.CanClaimFirstReward() && IsOpen, null);
        refreshTimeCounter.Init("RefreshTime", GetTimeText, () => player.GrandRitual.IsAllOffersBought && rootMenu.IsActive);
        Listen(button.Click, rootMenu.OpenGrandRitualMenu);
    }

    public void Refresh()
    {
        lockIcon.SetActive(!IsUnlocked);
        buttonImage.Material = IsUnlocked ? null : grayScaleMaterial;
        countValueText.Object.SetActive(IsUnlocked && !player.GrandRitual.IsAllOffersBought);
        countValueText.Text = string.Join("  ", player.GrandRitual.GetRemainingCountScrolls().Select(
            left => $"<sprite=\"{currencyConfigManager.GetConfig(left.Key)!.GetInlineIcon(CCurrencyConfig.ESize.S)?.Name}\" index=0> {left.Value}"));
        refreshTimeCounter.Refresh();
        pulseItem.Refresh();
        marker.Refresh();
    }

    /// <summary>Asked in every frame, but written anew only once a second.</summary>
    private string GetTimeText()
    {
        // Despite its name, the call is used as a point in unix time, from which the present is
        // subtracted. A minute and a half before it the result is 90, and after it 0 instead of a
        // negative number.
        var seconds = Math.Max(0, CTime.GetSecondsToMidnight(0) - CTime.UnixTimestamp());
        if (seconds != shownSeconds)
            (shownSeconds, timeText) = (seconds, new SVornTimeSpan(seconds, SVornTimeSpan.DefaultFormatTwoParts).GetTime());
        return timeText;
    }

    private void Ctor(CCurrencyConfigManager currencyConfigManager, CPlayer player) => (this.currencyConfigManager, this.player) = (currencyConfigManager, player);
}
