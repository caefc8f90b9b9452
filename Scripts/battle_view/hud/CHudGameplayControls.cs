/*
 * Fills the round, time and speed labels of a fight and, when fights run in a row, shows their
 * counter and the battery saving toggle instead of autoplay. Ctor reads the multi battle settings
 * from the current fight, and Init relies on them to choose between the two. After that the speed
 * and round labels follow events, whereas the clock is compared in OnUpdate. The battery choice
 * lives in two places, the run's settings and CSettings, and both are written when the player
 * flips the toggle.
 */
using System.Globalization;
using Engine;
using VornEngine;

namespace Client;

/// <summary>How far the fight has come, how fast it runs, and whether the game plays by itself.</summary>
public sealed class CHudGameplayControls : Component
{
    [Authored] private Label roundText = null!;
    [Authored] private Label timeText = null!;
    [Authored] private Label speedText = null!;
    [Authored] private CHudAutoplayButton autoplayButton = null!;
    [Authored] private Button speedButton = null!;

    /// <summary>Takes the place of autoplay while fights run in a row.</summary>
    [Authored] private SceneObject multiBattleRoot = null!;

    [Authored] private Label multiBattleCounterText = null!;
    [Authored] private Toggle batterySavingModeToggle = null!;

    private CTimeController timeController = null!;
    private CFightProvider fightProvider = null!;
    private CQrTranslation translation = null!;
    private CTooltipManager tooltipManager = null!;
    private CMultiBattleSettings? multiBattleSettings;
    private CPlayer player = null!;
    private CSettings settings = null!;
    /// <summary>
    /// Starts below zero, so that the first update after Init writes the clock even when zero
    /// seconds have passed.
    /// </summary>
    private int shownSeconds = -1;

    public void Init(
        CPlayerController playerController, CTimeController timeController, CFightProvider fightProvider, CQrTranslation translation, CTooltipManager tooltipManager)
    {
        (this.timeController, this.fightProvider, this.translation, this.tooltipManager) = (timeController, fightProvider, translation, tooltipManager);
        autoplayButton.Object.SetActive(multiBattleSettings == null && player.LevelProgress.CanShowAutoBattleButton);
        autoplayButton.Init(playerController, tooltipManager);
        ShowMultiBattle();
        speedButton.Click.Add(SpeedClick);
        Listen(timeController.OnTimescaleChange, RefreshSpeedText);
        Listen(fightProvider.OnNewCombat, RefreshRound);
        Listen(translation.OnLanguageChanged, RefreshTexts);
        RefreshTexts(translation);
    }

    protected override void OnUpdate()
    {
        // Updates may come before Init has set the provider. Afterwards the text is rebuilt only
        // when the number of seconds changes.
        if (fightProvider == null || fightProvider.ElapsedSeconds == shownSeconds)
            return;

        shownSeconds = fightProvider.ElapsedSeconds;
        // 75 seconds give 0:01:15, whatever the language of the device.
        timeText.Text = TimeSpan.FromSeconds(shownSeconds).ToString("g", CultureInfo.InvariantCulture);
    }

    private void Ctor(CPlayer player, CSettings settings)
    {
        (this.player, this.settings) = (player, settings);
        multiBattleSettings = player.CurrentFightInfo.MultiBattleSettings;
    }

    private void ShowMultiBattle()
    {
        multiBattleRoot.SetActive(multiBattleSettings != null);
        var savesBattery = multiBattleSettings is { UseSaveBatteryMode: true };
        batterySavingModeToggle.IsOn = savesBattery;
        // Outside a run of fights the value is false, so the global setting is switched off then
        // too.
        settings.BatterySavingModeEnabled.Value = savesBattery;
        // Added after IsOn has been set, so the starting value does not reach the handler and
        // raise its tooltip.
        batterySavingModeToggle.Changed.Add(RefreshGraphicSettings);
        if (multiBattleSettings is { CurrentCountFights: 1 })
            tooltipManager.GeneralTooltips.BatterySaveModeChangesAdjusted(savesBattery);
    }

    private void RefreshGraphicSettings(bool isSaveMode)
    {
        if (multiBattleSettings == null)
            return;

        tooltipManager.GeneralTooltips.ChangeBatterySaveMode(isSaveMode);
        multiBattleSettings.SetSaveBatteryMode(isSaveMode);
        settings.BatterySavingModeEnabled.Value = isSaveMode;
    }

    private void RefreshTexts(CQrTranslation _)
    {
        RefreshSpeedText();
        RefreshRound();
        // In a run of fights the counter, say 2/10, is written at Init and after a change of
        // language; a new round leaves it alone.
        if (multiBattleSettings is { } run)
            multiBattleCounterText.Text = $"{translation.GetText("MultiBattle")}: {run.CurrentCountFights}/{run.MaxCountFights}";
    }

    /// <summary>The step that the player has chosen; fights run a little faster than that.</summary>
    private void RefreshSpeedText() => speedText.Text = translation.GetText("Gameplay.Controls.Speed", CNumbers.Get(timeController.OriginalTimeScale));

    private void RefreshRound() => roundText.Text = translation.GetText("Gameplay.Controls.Round", fightProvider.CurrentRound, fightProvider.TotalRounds);

    private void SpeedClick() => timeController.SetNextTimescaleIndex();
}
