/*
 * Merges three settings into one event. A change of either quality is passed on only while its own
 * set is in use, and a switch of the mode passes on the quality of the set chosen by it.
 */
using VornEngine;

namespace Client;

/// <summary>Tells when another quality of the picture has begun, whatever the reason.</summary>
public sealed class CQualityWatcher
{
    private readonly CSettings settings;

    public CQualityWatcher(CSettings settings)
    {
        this.settings = settings;
        settings.Quality.OnChanged.AddListener(OnQualityChanged);
        settings.BatterySavingModeQuality.OnChanged.AddListener(OnBatterySavingQualityChanged);
        settings.BatterySavingModeEnabled.OnChanged.AddListener(OnModeChanged);
    }

    public CEvent<EQuality> OnChange { get; } = new();

    public EQuality CurrentQuality => settings.CurrentQuality;

    private void OnQualityChanged(EQuality quality)
    {
        if (!settings.BatterySavingModeEnabled.Value)
            OnChange.Invoke(quality);
    }

    private void OnBatterySavingQualityChanged(EQuality quality)
    {
        if (settings.BatterySavingModeEnabled.Value)
            OnChange.Invoke(quality);
    }

    /// <summary>
    /// Fires even if both sets hold the same quality, so a listener may be told the one it already
    /// has.
    /// </summary>
    private void OnModeChanged(bool enabled) => OnChange.Invoke(CurrentQuality);
}
