/*
 * Writes facts about the machine, the settings and the player as custom keys into the fault
 * reports. The constructor fills in each key once, with real values for the machine and neutral
 * ones for language, quality, frame rate, level and play time. The setters overwrite these later,
 * as the real values become known or change.
 */
using System.Globalization;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Describes the machine, the settings and the player's progress for reports of faults.</summary>
public sealed class CQrFirebaseCrashlytics : CFirebaseCrashlytics
{
    /// <summary>
    /// Builds on the reporter that CQrFirebase already owns, so it has to be given a CQrFirebase
    /// that exists.
    /// </summary>
    public CQrFirebaseCrashlytics(CQrFirebase firebase) : base(firebase.Crashlytics)
    {
        SetScreenResolution(Screen.Width, Screen.Height);
        // The offset is cut to whole seconds: two hours ahead of UTC becomes 7200, five hours
        // behind becomes -18000.
        SetTimeZoneOffset((long)Device.UtcOffset.TotalSeconds);
        SetInstallerName(Device.Installer);
        SetInstallMode(App.IsDevelopment ? "DeveloperBuild" : "Store");
        SetMemory(Device.MemoryMegabytes);
        // From here on the values are placeholders, so that a fault before the settings and the
        // player are loaded still carries these keys.
        SetLanguage(ELanguage.None);
        SetQuality(EQuality.None);
        SetFps(EFpsLock.None);
        SetPlayerLevel(0);
        SetTime(0);
    }

    public void SetScreenResolution(int width, int height) => SetCustomKey("ScreenResolution", $"{width}x{height}");

    /// <param name="timeZoneOffset">In seconds, without daylight saving.</param>
    public void SetTimeZoneOffset(long timeZoneOffset) => Set("TimeZoneOffset", timeZoneOffset);

    public void SetInstallerName(string installerName) => SetCustomKey("InstallerName", installerName);

    public void SetInstallMode(string installMode) => SetCustomKey("InstallMode", installMode);

    /// <param name="memory">In megabytes.</param>
    public void SetMemory(int memory) => Set("Memory", memory);

    public void SetLanguage(ELanguage language) => Set("Language", language);

    public void SetQuality(EQuality quality) => Set("Quality", quality);

    public void SetFps(EFpsLock fpsLock) => Set("FpsLock", fpsLock);

    public void SetPlayerLevel(int playerLevel) => Set("PlayerLevel", playerLevel);

    /// <param name="time">Today's play time in seconds.</param>
    public void SetTime(long time) => Set("Time", time);

    /// <summary>
    /// Enums are written by name, so EQuality.None becomes "None", and numbers in the invariant
    /// culture, so reports from different machines can be compared.
    /// </summary>
    private void Set(string key, object value) => SetCustomKey(key, Convert.ToString(value, CultureInfo.InvariantCulture)!);
}
