namespace Client;

/// <summary>The player's settings as their save file holds them.</summary>
public sealed class CSettingsData
{
    public ELanguage Language;
    public EQuality Quality;
    public EFpsLock FpsLock;

    /// <summary>While the battery is to be saved.</summary>
    public EQuality SaveModeQuality;
    public EFpsLock SaveModeFpsLock;

    public float SfxVolume;
    public float MusicVolume;
    public bool ShowFps;
    public bool NotificationsEnabled;
}
