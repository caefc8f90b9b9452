namespace VornEngine;

public enum EAudioType
{
    None = 0,
    Sfx = 1,
    Music = 2,
}

public enum EAudioState
{
    NonPersistent = 0,
    /// <summary>Goes on when all sounds are stopped without force.</summary>
    Persistent = 1,
}

/// <summary>Controls a sound that plays.</summary>
public interface IAudioSourceHandler
{
    CEvent<IAudioSourceHandler> OnStoppedPlaying { get; }

    /// <summary>Does nothing when the sound is no music, or goes on by itself and is not forced.</summary>
    void StopWhilePlayingMusic(bool forcePersistent);

    void StopWhilePlayingSfx(bool forcePersistent);

    void StopPlaying();

    /// <param name="pTargetVolume">Not a number for the volume that the sound has now.</param>
    void FadeIn(float pDuration, float pTargetVolume, Action? pOnComplete);

    void FadeOut(float pDuration, float pTargetVolume, Action? pOnComplete);
}

/// <summary>Stands for a sound that was not played.</summary>
public sealed class CEmptyAudioSourceHandler : IAudioSourceHandler
{
    public CEvent<IAudioSourceHandler> OnStoppedPlaying { get; } = new(true, 0);

    public void StopWhilePlayingMusic(bool forcePersistent)
    {
    }

    public void StopWhilePlayingSfx(bool forcePersistent)
    {
    }

    public void StopPlaying()
    {
    }

    public void FadeIn(float pDuration, float pTargetVolume, Action? pOnComplete) => pOnComplete?.Invoke();

    public void FadeOut(float pDuration, float pTargetVolume, Action? pOnComplete) => pOnComplete?.Invoke();
}
