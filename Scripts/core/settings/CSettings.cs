/*
 * Keeps each choice in a CSetting and carries it to the engine, the analytics and the crash
 * reports. Initialize has to run first: it takes the saved values or the defaults and assigns
 * them, and the listeners given in the constructor do the rest. These listeners act only for the
 * set that is in use, and switching the mode applies the other set as a whole. Saving is a
 * separate step, so a changed value is lost at the end of the run unless Save or Apply follows.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>
/// What the player has chosen for picture, sound and language. Changes take effect at once; <see cref="Apply"/> saves them.
/// There are two sets for the picture: the second one serves long series of fights, which the player does not watch.
/// </summary>
public sealed class CSettings : IInitializable
{
    /// <summary>Machines with less begin with the plainest picture.</summary>
    private const int MegabytesForHighQuality = 5120;

    private readonly CSaveController saveController;
    private readonly CQrFirebaseCrashlytics firebaseCrashlytics;
    private readonly CAnalytics analytics;

    public CSettings(CSaveController saveController, CQrFirebaseCrashlytics firebaseCrashlytics, CAnalytics analytics)
    {
        (this.saveController, this.firebaseCrashlytics, this.analytics) = (saveController, firebaseCrashlytics, analytics);
        // These five are made in the constructor because their listeners are methods of this
        // object, which a property initializer cannot name.
        Quality = new(EQuality.Low, SetQualityNormal);
        BatterySavingModeQuality = new(EQuality.Low, SetQualityBatterySaving);
        FpsLock = new(CPlatform.IsMobileDevice ? EFpsLock.Fps60 : EFpsLock.Max, SetFpsNormal);
        BatterySavingModeFpsLock = new(EFpsLock.Fps30, SetFpsBatterySaving);
        BatterySavingModeEnabled = new(false, SetBatterySavingModeEnabled);
    }

    /// <summary>None until the game has chosen one for a new player.</summary>
    public CSetting<ELanguage> Language { get; } = new(ELanguage.None);

    public CSetting<EQuality> Quality { get; }
    public CSetting<EQuality> BatterySavingModeQuality { get; }
    public CSetting<EFpsLock> FpsLock { get; }
    public CSetting<EFpsLock> BatterySavingModeFpsLock { get; }
    public CSetting<float> SfxVolume { get; } = new(0.8f);
    public CSetting<float> MusicVolume { get; } = new(0.5f);
    public CSetting<bool> ShowFps { get; } = new(false);
    public CSetting<bool> NotificationsEnabled { get; } = new(true);

    /// <summary>Chooses the second set. Every run begins without it.</summary>
    public CSetting<bool> BatterySavingModeEnabled { get; }

    /// <summary>The settings are saved.</summary>
    public CEvent OnApply { get; } = new();

    /// <summary>
    /// Before a value has been assigned this is None, not DefaultValue, because a CSetting starts
    /// with the default of its type.
    /// </summary>
    public EQuality CurrentQuality => (BatterySavingModeEnabled.Value ? BatterySavingModeQuality : Quality).Value;
    public EFpsLock CurrentFpsLock => (BatterySavingModeEnabled.Value ? BatterySavingModeFpsLock : FpsLock).Value;

    /// <summary>How large the scene is drawn, compared with the window.</summary>
    public float ScreenDownsample => (float)Math.Min(RowsOf(CurrentQuality), Screen.Height) / Screen.Height;

    /// <summary>How large the scene is drawn, in pixels.</summary>
    public (int Width, int Height) RawScreenSize =>
        ((int)MathF.Ceiling(ScreenDownsample * Screen.Width), (int)MathF.Ceiling(ScreenDownsample * Screen.Height));

    public void Initialize()
    {
        // A file that is missing and one that loads as null both lead to the defaults.
        Use(saveController.Settings.Exists && saveController.Settings.Load() is { } saved ? Mend(saved) : Defaults());
        // Language has no listener in this class, so it is reported here, once Use has set it.
        firebaseCrashlytics.SetLanguage(Language.Value);
    }

    public void Apply()
    {
        // Comes before the event, so listeners of OnApply run after the values have been handed to
        // the save controller.
        Save();
        OnApply.Invoke();
    }

    /// <summary>
    /// Writes both sets whichever is in use, but not the mode itself, for which CSettingsData has
    /// no field. Does not raise OnApply.
    /// </summary>
    public void Save() => saveController.Settings.Save(new CSettingsData
    {
        Language = Language.Value,
        Quality = Quality.Value,
        FpsLock = FpsLock.Value,
        SaveModeQuality = BatterySavingModeQuality.Value,
        SaveModeFpsLock = BatterySavingModeFpsLock.Value,
        SfxVolume = SfxVolume.Value,
        MusicVolume = MusicVolume.Value,
        ShowFps = ShowFps.Value,
        NotificationsEnabled = NotificationsEnabled.Value,
    });

    /// <summary>Only for this moment; the setting stays.</summary>
    public void SetQuality(EQuality quality)
    {
        // None is refused as well as unknown numbers, while SetFps replaces such values.
        if (quality is < EQuality.Low or > EQuality.Ultra)
            throw new ArgumentOutOfRangeException(nameof(quality), quality, null);

        firebaseCrashlytics.SetQuality(quality);
        analytics.SetGraphicsQualityUserProperty(quality);
        // Both keywords are set on each call, so the one of the former quality goes off. High and
        // Ultra share the first, Medium has the second, and Low leaves both off.
        Shader.SetKeyword("_QUALITY_HIGH", quality >= EQuality.High);
        Shader.SetKeyword("_QUALITY_MEDIUM", quality == EQuality.Medium);
        // Levels count from zero: Low gives 0 and Ultra gives 3.
        App.QualityLevel = quality - EQuality.Low;
    }

    /// <inheritdoc cref="SetQuality"/>
    public void SetFps(EFpsLock fps)
    {
        // None and unknown numbers become Fps60 before anything is reported, so the reports agree
        // with the frame rate that is set.
        if (fps is < EFpsLock.Fps15 or > EFpsLock.Max)
            fps = EFpsLock.Fps60;

        firebaseCrashlytics.SetFps(fps);
        analytics.SetMaxFpsUserProperty(fps);
        // Only Max can reach the last arm, since other values without an arm were replaced above.
        App.TargetFrameRate = fps switch
        {
            EFpsLock.Fps15 => 15,
            EFpsLock.Fps30 => 30,
            EFpsLock.Fps60 => 60,
            _ => 0,
        };
    }

    /// <param name="level">The finest picture that the machine can draw fast enough.</param>
    public static EQuality FirstQuality(int megabytes, int level) => megabytes < MegabytesForHighQuality ? EQuality.Low : (EQuality)Math.Min((int)EQuality.High, level + (int)EQuality.Low);

    /// <summary>
    /// Rows drawn at each quality, before ScreenDownsample limits them to the window. High in a
    /// window of 1440 rows gives 880 / 1440, about 0.61; in one of 720 rows it gives 1, so the
    /// scene is never drawn larger than the window. None throws, so the sizes can be read only
    /// after a quality has been set.
    /// </summary>
    private static int RowsOf(EQuality quality) => quality switch
    {
        EQuality.Low => 480,
        EQuality.Medium => 680,
        EQuality.High => 880,
        EQuality.Ultra => 1080,
        _ => throw new ArgumentOutOfRangeException(nameof(quality), quality, null),
    };

    /// <summary>Somebody may have changed the file, and an older version may have known other values.</summary>
    private CSettingsData Mend(CSettingsData saved)
    {
        var defaults = Defaults();
        // None is a valid language here, as it means that none has been chosen yet. Qualities and
        // frame rates go through Chosen instead, which refuses None: as a quality it would make
        // RowsOf and SetQuality throw.
        saved.Language = Known(saved.Language, defaults.Language);
        saved.Quality = Chosen(saved.Quality, defaults.Quality);
        saved.SaveModeQuality = Chosen(saved.SaveModeQuality, defaults.SaveModeQuality);
        saved.FpsLock = Chosen(saved.FpsLock, defaults.FpsLock);
        saved.SaveModeFpsLock = Chosen(saved.SaveModeFpsLock, defaults.SaveModeFpsLock);
        // Asks whether the volume lies in the range, not whether it lies outside, so NaN fails too
        // and gives the default.
        saved.SfxVolume = saved.SfxVolume is >= 0 and <= 1 ? saved.SfxVolume : defaults.SfxVolume;
        saved.MusicVolume = saved.MusicVolume is >= 0 and <= 1 ? saved.MusicVolume : defaults.MusicVolume;
        return saved;

        static T Known<T>(T value, T otherwise) where T : struct, Enum => Enum.IsDefined(value) ? value : otherwise;
        // For a quality, 0 and 9 both give the default, the first as None and the second as
        // unknown, while 3 stays High.
        static T Chosen<T>(T value, T otherwise) where T : struct, Enum => value.Equals(default(T)) ? otherwise : Known(value, otherwise);
    }

    /// <summary>
    /// The normal quality comes from the machine and not from its DefaultValue. With 4096 megabytes
    /// it is Low; with 8192 it is Medium at level 1 and High at level 3, because Ultra is cut down
    /// to High.
    /// </summary>
    private CSettingsData Defaults() => new()
    {
        Language = Language.DefaultValue,
        Quality = FirstQuality(Device.MemoryMegabytes, Engine.Quality.FirstLevel),
        SaveModeQuality = BatterySavingModeQuality.DefaultValue,
        FpsLock = FpsLock.DefaultValue,
        SaveModeFpsLock = BatterySavingModeFpsLock.DefaultValue,
        SfxVolume = SfxVolume.DefaultValue,
        MusicVolume = MusicVolume.DefaultValue,
        ShowFps = ShowFps.DefaultValue,
        NotificationsEnabled = NotificationsEnabled.DefaultValue,
    };

    /// <summary>
    /// Each value that differs from the present one runs its listeners. At the first call the
    /// settings still hold the defaults of their types, so a false or a volume of 0 raises nothing.
    /// With the mode off, Quality and FpsLock reach the engine at once, and the second set is only
    /// stored.
    /// </summary>
    private void Use(CSettingsData data)
    {
        Language.Value = data.Language;
        ShowFps.Value = data.ShowFps;
        Quality.Value = data.Quality;
        BatterySavingModeQuality.Value = data.SaveModeQuality;
        FpsLock.Value = data.FpsLock;
        BatterySavingModeFpsLock.Value = data.SaveModeFpsLock;
        SfxVolume.Value = data.SfxVolume;
        MusicVolume.Value = data.MusicVolume;
        NotificationsEnabled.Value = data.NotificationsEnabled;
    }

    /// <summary>
    /// While the second set is in use the new value is only stored; it takes effect when the mode
    /// is switched off.
    /// </summary>
    private void SetQualityNormal(EQuality quality)
    {
        if (!BatterySavingModeEnabled.Value)
            SetQuality(quality);
    }

    private void SetQualityBatterySaving(EQuality quality)
    {
        if (BatterySavingModeEnabled.Value)
            SetQuality(quality);
    }

    private void SetFpsNormal(EFpsLock fps)
    {
        if (!BatterySavingModeEnabled.Value)
            SetFps(fps);
    }

    private void SetFpsBatterySaving(EFpsLock fps)
    {
        if (BatterySavingModeEnabled.Value)
            SetFps(fps);
    }

    /// <summary>
    /// CSetting stores the new value before it calls its listeners, so both properties already read
    /// the set that was just chosen.
    /// </summary>
    private void SetBatterySavingModeEnabled(bool enabled)
    {
        SetQuality(CurrentQuality);
        SetFps(CurrentFpsLock);
    }
}
