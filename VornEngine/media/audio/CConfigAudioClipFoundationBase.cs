using Engine;

namespace VornEngine;

/// <summary>Says which clips a sound has and how to play them.</summary>
public abstract class CConfigAudioClipFoundationBase<TEnum> : CConfig<TEnum> where TEnum : struct, Enum
{
    /// <summary>Only configs that hold their clips themselves take others in their place.</summary>
    public virtual void SetOverrideAudioClips(AudioClip[] clips) =>
        throw new NotSupportedException($"The clips of {Id} lie in bundles and cannot be replaced");

    public abstract AudioClip? GetRandomClip();
    public abstract int GetTotalClips();
    public abstract AudioClip?[]? GetClips();
    public abstract EAudioType GetAudioClipType();
    public abstract void Play(AudioSource pSource, MixerGroup? pMixerGroup, bool pLoop, float pOverrideDuration);
    public abstract float GetExclusiveTimeWindow();

    /// <summary>A single clip costs no random number.</summary>
    protected static AudioClip? Draw(AudioClip?[]? clips) => clips switch
    {
        null or [] => null,
        [var only] => only,
        _ => clips[SharedRandom.Range(0, clips.Length)],
    };
}

/// <summary>Plays one of its clips, each time a little different.</summary>
/// <typeparam name="TEnum">The ids of the sounds.</typeparam>
/// <typeparam name="TAudioClipsSource">A clip, or where to find one.</typeparam>
public abstract class CConfigAudioClipUtilsBase<TEnum, TAudioClipsSource> : CConfigAudioClipFoundationBase<TEnum> where TEnum : struct, Enum
{
    [Authored] private EAudioType audioClipType = EAudioType.Sfx;
    [Authored] protected TAudioClipsSource[] clips = [];
    [Authored] private RangedFloat volume = new(1, 1);
    [Authored] private RangedFloat pitch = new(1, 1);

    /// <summary>For so many seconds of game time the sound is not played again; not a number for no limit.</summary>
    [Authored] private float exclusiveTimeWindow = float.NaN;

    public EAudioType AudioClipType => audioClipType;
    public float ExclusiveTimeWindow => exclusiveTimeWindow;
    public RangedFloat Volume => volume;

    public override EAudioType GetAudioClipType() => audioClipType;

    public override float GetExclusiveTimeWindow() => exclusiveTimeWindow;

    /// <param name="pOverrideDuration">Above zero the clip is played as fast as it takes to last that long.</param>
    public override void Play(AudioSource pSource, MixerGroup? pMixerGroup, bool pLoop, float pOverrideDuration)
    {
        pSource.Group = pMixerGroup;
        pSource.Clip = GetRandomClip();
        pSource.Volume = volume.Value;
        pSource.Loop = pLoop;
        pSource.Pitch = pOverrideDuration > 0 && pSource.Clip != null ? pSource.Clip.Length / pOverrideDuration : pitch.Value;
        pSource.Play();
    }
}

/// <summary>Holds its clips itself.</summary>
public abstract class CConfigAudioClipBase<TEnum> : CConfigAudioClipUtilsBase<TEnum, AudioClip> where TEnum : struct, Enum
{
    private AudioClip[] overrideAudioClips = [];

    public AudioClip?[] Clips => overrideAudioClips.Length > 0 ? overrideAudioClips : GetClips()!;

    public override void SetOverrideAudioClips(AudioClip[] clips) => overrideAudioClips = clips;

    public override AudioClip?[]? GetClips() => [.. clips];

    public override AudioClip? GetRandomClip() => Draw(clips);

    public override int GetTotalClips() => clips.Length;
}

/// <summary>A clip in a bundle.</summary>
public struct CBundledAudioClip
{
    [Authored] public SBundleLink ClipLink;
}

public interface IBundledAudioProvider
{
    AudioClip?[] GetClips(CBundledAudioClip[] clips);
}

/// <summary>Asks a provider for its clips.</summary>
public abstract class CConfigAudioClipBundledBase<TEnum> : CConfigAudioClipUtilsBase<TEnum, CBundledAudioClip> where TEnum : struct, Enum
{
    private IBundledAudioProvider bundleAudioProvider = null!;

    public void Init(IBundledAudioProvider bundleAudioProvider) => this.bundleAudioProvider = bundleAudioProvider;

    public override AudioClip?[]? GetClips() => bundleAudioProvider.GetClips(clips);

    public override AudioClip? GetRandomClip() => Draw(GetClips());

    public override int GetTotalClips() => clips.Length;

    public virtual SBundleLink[] GetBundleLinks() => AdjustBundleLinks([.. clips.Select(clip => clip.ClipLink)]);

    protected virtual SBundleLink[] AdjustBundleLinks(SBundleLink[] links) => links;
}
