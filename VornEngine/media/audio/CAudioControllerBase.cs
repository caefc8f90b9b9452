/*
 * Turns a sound id or its config into a playing source. PlayOnFreeSource answers a sound without
 * config, a muted one or one repeated too early with a shared dummy handler; otherwise it takes a
 * source from the pool, and PlayOnAudioSource registers it, starts the clip and prepares its end.
 * The source later calls CleanupOnStopPlaying, which takes the registration back. Stopping many
 * sounds goes through two events, one for effects and one for the rest. Volumes live in the mixer
 * as decibels and are read back from there. Init creates the pool, so it has to run before the
 * first sound.
 */
using Engine;

namespace VornEngine;

/// <summary>
/// Plays sounds on pooled sources. Sounds of a muted group are not started, and a sound with an exclusive time window is
/// not repeated within it.
/// </summary>
public abstract class CAudioControllerBase<TEnum, TConfig> : Component where TEnum : struct, Enum where TConfig : CConfigAudioClipFoundationBase<TEnum>
{
    public const string ExposedMasterGroupVolumeParameter = "MasterVolume";
    public const string ExposedMusicGroupVolumeParameter = "MusicVolume";
    public const string ExposedSfxGroupVolumeParameter = "SfxVolume";

    private const float Silence = -80;
    /// <summary>
    /// A group set to 0 is stored as -80 decibels and reads back as 10^(-80 / 20) = 0.0001, so a
    /// test for exactly 0 would miss it.
    /// </summary>
    private const float MutedBelow = 0.01f;

    [Authored] private AudioMixer mixer = null!;
    [Authored] private MixerGroup musicGroup = null!;
    [Authored] private MixerGroup sfxGroup = null!;
    [Authored] private int poolSize = 16;
    [Authored] private Transform poolHolder = null!;

    private readonly CEmptyAudioSourceHandler dummyHandler = new();
    /// <summary>
    /// Time of the last start by sound id, noted only for sounds that have a window.
    /// </summary>
    private readonly Dictionary<TEnum, float> exclusiveTimeWindowDb = [];
    private readonly CEvent<bool> onAllSfxStopped = new(true, 0);
    private readonly CEvent<bool> onAllMusicStopped = new(true, 0);
    private CAudioSourcePool audioSourcePool = null!;

    /// <summary>
    /// The source is the key and not the sound, so the same music may play on several sources at
    /// once. Whatever is not of type Sfx is entered here.
    /// </summary>
    protected Dictionary<IAudioSourceHandler, TEnum> MusicPlayingAudioSourcesDb { get; } = [];
    protected HashSet<IAudioSourceHandler> LoopSoundsDb { get; } = [];

    public void SetGlobalVolume(float pValue) => SetVolume(ExposedMasterGroupVolumeParameter, pValue);

    public void SetMusicVolume(float pValue) => SetVolume(ExposedMusicGroupVolumeParameter, pValue);

    public void SetSfxVolume(float pValue) => SetVolume(ExposedSfxGroupVolumeParameter, pValue);

    public float GetGlobalVolume() => GetVolume(ExposedMasterGroupVolumeParameter);

    public float GetMusicVolume() => GetVolume(ExposedMusicGroupVolumeParameter);

    public float GetSfxVolume() => GetVolume(ExposedSfxGroupVolumeParameter);

    /// <summary>Ending it sets the full volume, not the one before.</summary>
    public void MuteAll(bool pMute) => SetGlobalVolume(pMute ? 0 : 1);

    public void MuteAllMusic(bool pMute) => SetMusicVolume(pMute ? 0 : 1);

    public void MuteAllSfx(bool pMute) => SetSfxVolume(pMute ? 0 : 1);

    public static float ClampVolume(float pValue) => Math.Clamp(pValue, 0, 1);

    /// <summary>
    /// Zero has its own case because its logarithm is minus infinity. Half volume gives 20 *
    /// log10(0.5), about -6 decibels, and 1 gives 0.
    /// </summary>
    public static float LinearToDecibels(float pLinear) => pLinear == 0 ? Silence : 20 * MathF.Log10(pLinear);

    public static float DecibelsToLinear(float pDecibels) => MathF.Pow(10, pDecibels / 20);

    public void PauseAudioListener(bool pValue) => AudioOutput.Paused = pValue;

    /// <param name="duration">How long the sound shall last in seconds; zero or less for as long as it is.</param>
    public IAudioSourceHandler PlayClip(TEnum soundId, bool loop, float duration) => PlayClip(GetAudioClip(soundId), loop, duration);

    public IAudioSourceHandler PlayClip(TConfig? audioConfig, bool loop, float duration) => PlayOnFreeSource(audioConfig, null, loop, duration);

    public IAudioSourceHandler PlayClip(TEnum soundId, EAudioState audioState, bool loop, float duration) =>
        WithState(PlayClip(soundId, loop, duration), audioState);

    /// <summary>The sound comes from an object of the scene.</summary>
    public IAudioSourceHandler PlayClip3D(TEnum soundId, Transform parentTransform, bool loop, float duration) =>
        PlayClip3D(GetAudioClip(soundId), parentTransform, loop, duration);

    public IAudioSourceHandler PlayClip3D(TConfig? configAudioClip, Transform parentTransform, bool loop, float duration) =>
        PlayOnFreeSource(configAudioClip, parentTransform, loop, duration);

    public IAudioSourceHandler PlayClip3D(TEnum sound, EAudioState audioState, Transform parentTransform, bool loop, float duration) =>
        WithState(PlayClip3D(sound, parentTransform, loop, duration), audioState);

    public bool IsMusicPlaying(TEnum sound) => MusicPlayingAudioSourcesDb.ContainsValue(sound);

    public void StopAll(bool forcePersistent)
    {
        StopAllMusic(forcePersistent);
        StopAllSfx(forcePersistent);
    }

    /// <summary>
    /// Reaches the sources through StopWhilePlayingMusic; a persistent one plays on unless
    /// forcePersistent is true.
    /// </summary>
    public void StopAllMusic(bool forcePersistent) => onAllMusicStopped.Invoke(forcePersistent);

    public void StopAllSfx(bool forcePersistent) => onAllSfxStopped.Invoke(forcePersistent);

    /// <summary>
    /// An id without a config is ignored, but a config that does not override the method throws
    /// NotSupportedException.
    /// </summary>
    public void SetOverrideAudioClips(TEnum clipName, AudioClip[] clips) => GetAudioClip(clipName)?.SetOverrideAudioClips(clips);

    protected virtual void Init() => audioSourcePool = new CAudioSourcePool(poolHolder, poolSize);

    /// <summary>Of the device itself.</summary>
    protected virtual float GetSystemVolume() => 1;

    protected abstract TConfig? GetAudioClip(TEnum pClipName);

    protected override void OnUpdate()
    {
        // Whoever waits for the end of a sound that was refused learns it in the next frame.
        dummyHandler.OnStoppedPlaying.Invoke(dummyHandler);
        // All refused sounds share this handler, so listeners that stayed would be told again in
        // every frame.
        dummyHandler.OnStoppedPlaying.RemoveAllListeners();
    }

    protected override void OnDestroy()
    {
        onAllSfxStopped.RemoveAllListeners();
        onAllMusicStopped.RemoveAllListeners();
    }

    /// <summary>
    /// The dummy handler is no wrapper and passes through unchanged. Setting the state after the
    /// start is early enough, since StopWhilePlaying reads it only when sounds are stopped.
    /// </summary>
    private static IAudioSourceHandler WithState(IAudioSourceHandler handler, EAudioState state)
    {
        (handler as CAudioSourceWrapper)?.SetIsPersistent(state == EAudioState.Persistent);
        return handler;
    }

    private void SetVolume(string parameter, float value) => mixer.Set(parameter, LinearToDecibels(ClampVolume(value)));

    /// <summary>
    /// A parameter that the mixer does not know counts as full volume, so its group is not taken
    /// for muted.
    /// </summary>
    private float GetVolume(string parameter) => mixer.TryGet(parameter, out var decibels) ? DecibelsToLinear(decibels) : 1;

    /// <summary>
    /// The caller gets a handler even for a refused sound. CanBePlayed stands last in the test
    /// because it notes the start time: a sound refused as muted must not open its time window.
    /// </summary>
    private IAudioSourceHandler PlayOnFreeSource(TConfig? config, Transform? parent, bool loop, float duration)
    {
        // Repeating sounds start in a muted group too: it may be switched on while they play.
        if (config == null || (!loop && IsSoundTypeMuted(config.GetAudioClipType())) || !CanBePlayed(config))
            return dummyHandler;

        var source = audioSourcePool.GetAudioSource();
        if (parent != null)
            source.Set3DMode(parent, Convert.ToInt32(config.Id));
        PlayOnAudioSource(config, source, loop, duration);
        return source;
    }

    /// <summary>
    /// A system volume of practically zero mutes all types. Beyond that only effects and music have
    /// a volume to compare.
    /// </summary>
    private bool IsSoundTypeMuted(EAudioType type) => GetSystemVolume() < 0.000001f || type switch
    {
        EAudioType.Sfx => GetSfxVolume() <= MutedBelow,
        EAudioType.Music => GetMusicVolume() <= MutedBelow,
        _ => false,
    };

    /// <summary>
    /// A yes also notes the current time as the start. With a window of 0.5 and a start at 10.0 the
    /// sound is refused up to and including 10.5, and refused tries do not prolong the window.
    /// </summary>
    private bool CanBePlayed(TConfig config)
    {
        var window = config.GetExclusiveTimeWindow();
        if (float.IsNaN(window))
            return true;

        if (exclusiveTimeWindowDb.TryGetValue(config.Id, out var last) && Time.Now <= last + window)
            return false;

        exclusiveTimeWindowDb[config.Id] = Time.Now;
        return true;
    }

    private void PlayOnAudioSource(TConfig config, CAudioSourceWrapper source, bool loop, float duration)
    {
        // Set before anything else, because the stop methods and the cleanup choose by this type.
        source.CurrentlyPlaying = config.GetAudioClipType();
        var isEffect = source.CurrentlyPlaying == EAudioType.Sfx;
        if (isEffect)
        {
            onAllSfxStopped.AddListener(source.StopWhilePlayingSfx);
        }
        else
        {
            MusicPlayingAudioSourcesDb[source] = config.Id;
            onAllMusicStopped.AddListener(source.StopWhilePlayingMusic);
        }
        if (loop)
            LoopSoundsDb.Add(source);
        // The config fills in clip, volume and loop. The two calls below read them from the source
        // and so cannot move above this one.
        config.Play(source.Source, isEffect ? sfxGroup : musicGroup, loop, duration);
        source.SetMaxRecommendedVolume();
        // Zero becomes -1, since the wrapper takes only negative values for the length of the
        // clip; a plain 0 would set a timer without any time.
        source.CleanupAfterClipEnds(duration > 0 ? duration : -1, CleanupOnStopPlaying);
    }

    /// <summary>
    /// Undoes what PlayOnAudioSource registered. The wrapper has to call it while CurrentlyPlaying
    /// still holds the type from the start, or an effect would be removed from the wrong event and
    /// stay in its own.
    /// </summary>
    private void CleanupOnStopPlaying(CAudioSourceWrapper wrapper)
    {
        MusicPlayingAudioSourcesDb.Remove(wrapper);
        LoopSoundsDb.Remove(wrapper);
        if (wrapper.CurrentlyPlaying == EAudioType.Sfx)
            onAllSfxStopped.RemoveListener(wrapper.StopWhilePlayingSfx);
        else
            onAllMusicStopped.RemoveListener(wrapper.StopWhilePlayingMusic);
    }
}
