using VornEngine;

namespace Client;

/// <summary>A scene on whose ground steps are heard.</summary>
public interface IHaveStepAudio
{
    CAudioGroupConfig? Steps { get; }

    /// <summary>Loads the sounds together with the scene.</summary>
    bool AutomaticLoad { get; }
}

/// <summary>Knows how steps sound where the player is.</summary>
public sealed class CStepAudioHolder
{
    private CAudioController audioController = null!;

    public CAudioGroupConfig? Steps { get; set; }

    /// <param name="groupOverride">For figures that sound the same on any ground.</param>
    public void PlayStep(CAudioGroupConfig? groupOverride)
    {
        if (Steps != null && (groupOverride?.AudioClips ?? Steps.AudioClips) is { Length: > 0 } clips)
            audioController.PlayClip(clips[SharedRandom.Range(0, clips.Length)]);
    }

    /// <summary>A scene without sounds of its own leaves the old ones.</summary>
    public void OnSceneLoad(CSceneConfig scene)
    {
        if (scene is not IHaveStepAudio withSteps)
            return;

        Steps = withSteps.Steps;
        if (!withSteps.AutomaticLoad)
            return;

        foreach (var clip in Steps?.AudioClips ?? [])
            audioController.LoadAudio(clip);
    }

    private void Ctor(CAudioController audioController) => this.audioController = audioController;
}
