/*
 * Compares the seconds left with those last shown at each update and does nothing while they are
 * equal. A switch between adverts and no adverts goes through RefreshContent, which sets the icon,
 * the time chip, the pulse and the second button; a mere tick rewrites the text. Ctor supplies the
 * manager that both methods read.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Tells how long the player still sees no adverts. It is grey and pulses while there are some.</summary>
public sealed class CNoAdsButton : Component
{
    private CPlayerNoAdsManager noAdsManager = null!;
    private long shownSeconds = -1;

    [Authored] private Button button = null!;
    [Authored] private Image noAdsIcon = null!;
    [Authored] private SceneObject timeChip = null!;
    [Authored] private Label remainingText = null!;
    [Authored] private Material grayScaleMaterial = null!;
    [Authored] private CPulseItem pulseItem = null!;

    /// <summary>Tells again that such a time has ended, and where to get more of it.</summary>
    [Authored] private Button expiredMenuButton = null!;

    public void RefreshContent()
    {
        var isActive = noAdsManager.IsActive;
        pulseItem.Refresh();
        timeChip.SetActive(isActive);
        // An end time of 0 means there is no past period to tell of, so the button stays hidden;
        // it appears when an end time is set and already over.
        expiredMenuButton.Object.SetActive(!isActive && noAdsManager.EndNoAdsTimeSeconds > 0);
        noAdsIcon.Material = isActive ? null : grayScaleMaterial;
    }

    protected override void OnUpdate()
    {
        var seconds = Math.Max(0, noAdsManager.EndNoAdsTimeSeconds - CTime.UnixTimestamp());
        if (seconds == shownSeconds)
            return;

        // True from -1 at the start, from 0 to 3600 when time is added and from 1 to 0 at the end;
        // from 3600 to 3599 it is false and just the text changes.
        var hasChanged = shownSeconds <= 0 || seconds == 0;
        shownSeconds = seconds;
        if (hasChanged)
            RefreshContent();
        if (seconds > 0)
            remainingText.Text = new SVornTimeSpan(seconds, SVornTimeSpan.DefaultFormatTwoParts).GetTime();
    }

    private void Ctor(CPersistentMenuManager persistentMenuManager, CMainMenuManager mainMenuManager, CPulseItemsManager pulseItemsManager, CPlayer player)
    {
        noAdsManager = player.NoAdsManager;
        pulseItem.Init(() => !noAdsManager.IsActive, pulseItemsManager);
        Listen(button.Click, persistentMenuManager.ShowNoAdsCurrencyInfoMenu);
        Listen(expiredMenuButton.Click, mainMenuManager.OpenExpiredNoAdsStatusMenu);
    }
}
