/*
 * Carries one sound at a time and becomes free for the pool when it ends. The pool calls Init once
 * and enables the source when handing it out; after the clip has started, CleanupAfterClipEnds
 * sets a timer on the CTimer that the pool shares among its sources. That timer, StopPlaying and
 * the stop methods for music and effects all lead to DoCleanUp, which tells the controller and the
 * listeners and then empties the source. Fades run beside this as routines and do not end the
 * sound.
 */
using System.Collections;
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>A source of the pool. It is free while no clip lies in it.</summary>
public sealed class CAudioSourceWrapper : Component, IAudioSourceHandler
{
    private const float DefaultMinDistance = 1;
    private const float DefaultMaxDistance = 500;

    private CAudioSourcePool audioSourcePool = null!;
    private string defaultName = "";
    private Routine? fadeIn, fadeOut;
    /// <summary>
    /// Kept until the sound ends, also for a repeating one that has no timer.
    /// </summary>
    private Action<CAudioSourceWrapper>? onCleanupComplete;
    private Guid? cleanup;

    public AudioSource Source { get; private set; } = null!;
    public EAudioType CurrentlyPlaying { get; set; }

    /// <summary>The volume with which its sound started.</summary>
    public float CurrentMaxRecommendedVolume { get; private set; }

    public CEvent<IAudioSourceHandler> OnStoppedPlaying { get; } = new(true, 0);
    public bool IsPersistent { get; private set; }
    /// <summary>
    /// The pool passes over a source while this is true, so setting the clip to null is what frees
    /// it.
    /// </summary>
    public bool IsUsed => Source.Exists() && Source.Clip != null;

    public void Init(CAudioSourcePool pAudioSourcePool)
    {
        audioSourcePool = pAudioSourcePool;
        // Remembered before a sound in the scene renames the object, so that DoCleanUp can restore
        // it.
        defaultName = Object.Name;
        Transform.SetParent(pAudioSourcePool.ParentPoolHolder, keepWorld: false);
        Source = Object.Add<AudioSource>();
        Source.PlayOnEnable = false;
        Source.Spatial = false;
        Source.Enabled = false;
    }

    public void EnableAudioSource(bool state)
    {
        if (Source.Enabled != state)
            Source.Enabled = state;
    }

    /// <summary>Lets the sound come from an object of the scene.</summary>
    public void Set3DMode(Transform pParent, int audioSoundId)
    {
        Source.Spatial = true;
        Source.SpatialBlend = 1;
        Transform.SetParent(pParent, keepWorld: false);
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalRotation = Quaternion.Identity;
        SetName($"{pParent.Object.Name}:{audioSoundId}");
    }

    /// <summary>
    /// Does nothing unless the source is spatial, and returns the wrapper so that calls can be
    /// chained.
    /// </summary>
    public CAudioSourceWrapper SetMinDistance(float pDistance)
    {
        if (Source.Spatial)
            Source.MinDistance = pDistance;
        return this;
    }

    public CAudioSourceWrapper SetMaxDistance(float pDistance)
    {
        if (Source.Spatial)
            Source.MaxDistance = pDistance;
        return this;
    }

    public CAudioSourceWrapper SetRolloff(Rolloff pMode)
    {
        if (Source.Spatial)
            Source.Rolloff = pMode;
        return this;
    }

    public void SetName(string pName) => Object.Name = pName;

    /// <summary>Moves a sound of the scene; none brings it back to the pool's holder.</summary>
    public void SetParentTransform(Transform? parent)
    {
        if (!Source.Spatial)
            return;

        Transform.SetParent(parent ?? audioSourcePool.ParentPoolHolder);
        SetName(parent?.Object.Name ?? defaultName);
    }

    /// <summary>
    /// Belongs after the config has set the volume and before a fade changes it.
    /// </summary>
    public void SetMaxRecommendedVolume() => CurrentMaxRecommendedVolume = Source.Volume;

    public void SetIsPersistent(bool state) => IsPersistent = state;

    /// <summary>A sound that repeats ends only when somebody stops it.</summary>
    /// <param name="pDuration">In real time; below zero stands for the length of the clip.</param>
    public void CleanupAfterClipEnds(float pDuration, Action<CAudioSourceWrapper>? pOnComplete)
    {
        // Stored before the early return, so that a repeating sound also reports to the controller
        // once it is stopped.
        onCleanupComplete = pOnComplete;
        if (!IsUsed || Source.Loop)
            return;

        cleanup = audioSourcePool.Timer.AddTimer(DoCleanUp, pDuration < 0 ? Source.Clip!.Length : pDuration, useTimescale: false);
    }

    public void StopWhilePlayingMusic(bool forcePersistent) => StopWhilePlaying(EAudioType.Music, forcePersistent);

    public void StopWhilePlayingSfx(bool forcePersistent) => StopWhilePlaying(EAudioType.Sfx, forcePersistent);

    public void StopPlaying() => DoCleanUp();

    /// <summary>
    /// Starts from silence. Not a number as target means the present volume, which is therefore
    /// read before it is set to 0. A target of 0.8 in 2 seconds gives a step of 0.4 a second.
    /// </summary>
    public void FadeIn(float pDuration, float pTargetVolume, Action? pOnComplete)
    {
        StopFades();
        var target = float.IsNaN(pTargetVolume) ? Source.Volume : Math.Clamp(pTargetVolume, 0, 1);
        Source.Volume = 0;
        fadeIn = Run(Fade(target, target / pDuration, pOnComplete));
    }

    public void FadeOut(float pDuration, float pTargetVolume, Action? pOnComplete)
    {
        StopFades();
        // The negative step makes Fade count downwards.
        fadeOut = Run(Fade(Math.Clamp(pTargetVolume, 0, 1), -Source.Volume / pDuration, pOnComplete));
    }

    protected override void OnDestroy()
    {
        OnStoppedPlaying.RemoveAllListeners();
        CancelCleanup();
        // A source destroyed while it plays still leaves the controller's collections and stop
        // event. Those who listen to OnStoppedPlaying are not told.
        TellCleanup();
    }

    private void StopWhilePlaying(EAudioType type, bool forcePersistent)
    {
        if (CurrentlyPlaying == type && (forcePersistent || !IsPersistent))
            DoCleanUp();
    }

    private void DoCleanUp()
    {
        // The timer of a sound that was stopped early must not end the next one.
        CancelCleanup();
        // A second stop of the same sound ends here, so its listeners are not told again.
        if (!IsUsed)
            return;

        // A fade left running would go on changing the volume of the next sound.
        StopFades();
        if (Source.Spatial)
        {
            // Has to come before Spatial is switched off, because these three setters ignore a
            // source that is not spatial.
            SetMinDistance(DefaultMinDistance).SetMaxDistance(DefaultMaxDistance).SetRolloff(Rolloff.Logarithmic);
            Transform.Position = Vector3.Zero;
            Transform.SetParent(audioSourcePool.ParentPoolHolder);
            Source.Spatial = false;
            Source.SpatialBlend = 0;
        }
        // Both callbacks run while type and clip are still set. The controller needs the type to
        // find the right event, and the clip keeps the pool from giving this source to a listener
        // that starts another sound.
        TellCleanup();
        OnStoppedPlaying.Invoke(this);
        // Listeners belong to one sound; if they stayed, they would also hear of the end of the
        // next one on this source.
        OnStoppedPlaying.RemoveAllListeners();
        Source.Stop();
        Source.Clip = null;
        EnableAudioSource(false);
        SetName(defaultName);
        CurrentlyPlaying = EAudioType.None;
    }

    private void CancelCleanup()
    {
        // The timer sits on an object of its own, which may be gone already when this source is
        // destroyed.
        if (cleanup != null && audioSourcePool.Timer.Exists())
            audioSourcePool.Timer.StopTimer(cleanup);
        cleanup = null;
    }

    private void TellCleanup()
    {
        var tell = onCleanupComplete;
        // Emptied before the call, so that a cleanup started from within it cannot report the same
        // sound twice.
        onCleanupComplete = null;
        tell?.Invoke(this);
    }

    private void StopFades()
    {
        Stop(fadeIn);
        Stop(fadeOut);
        fadeIn = fadeOut = null;
    }

    /// <summary>
    /// Changes the volume by step a second, and the sign of step gives the direction. The last step
    /// is cut at the target: from 0.75 with step 0.4 and a frame of 0.25 seconds it would reach
    /// 0.85, but stops at a target of 0.8.
    /// </summary>
    private IEnumerator Fade(float target, float step, Action? onComplete)
    {
        while (step > 0 ? Source.Volume < target : Source.Volume > target)
        {
            Source.Volume = step > 0 ? Math.Min(Source.Volume + step * Time.Delta, target) : Math.Max(Source.Volume + step * Time.Delta, target);
            // Once the target is reached the routine finishes in the same frame.
            if (Source.Volume != target)
                yield return null;
        }
        Source.Volume = target;
        // Emptied before the callback, which may start a new fade whose routine has to stay in its
        // field.
        fadeIn = fadeOut = null;
        onComplete?.Invoke();
    }
}
