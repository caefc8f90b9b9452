namespace Engine;

/// <summary>All that the game sounds like.</summary>
public static class AudioOutput
{
    /// <summary>Every sound stands still until it is switched off again.</summary>
    public static bool Paused
    {
        get => SoundMix.IsPaused;
        set => SoundMix.IsPaused = value;
    }
}
