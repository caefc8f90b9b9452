using Engine;
using VornEngine;

namespace Client;

/// <summary>A sound whose clips are loaded when a menu or a fight needs them. Without clips of its own it has the one of its name.</summary>
public sealed class CAudioClipConfig : CConfigAudioClipUtilsBase<EAudioClipId, CBundledAudioClip>
{
    [Authored] private bool usedInMainMenu;
    [Authored] private bool usedInBattle;

    private AudioClip?[]? loadedClips;

    public bool UsedInMainMenu => usedInMainMenu;
    public bool UsedInBattle => usedInBattle;

    private EBundleId OwnBundle => Id switch
    {
        // Whoever fights in the places of the campaign comes from the menu.
        EAudioClipId.Music_Menu or (>= EAudioClipId.Env_Brnovia_loop and < EAudioClipId.Env_Tutorial_loop) => EBundleId.MainMenu,
        < EAudioClipId.B_GrassDrirt1 => EBundleId.VornEngine,
        _ => EBundleId.Game,
    };

    public override AudioClip?[]? GetClips() => loadedClips;

    public override AudioClip? GetRandomClip() => Draw(loadedClips);

    /// <summary>None until they are loaded.</summary>
    public override int GetTotalClips() => loadedClips?.Length ?? 0;

    public void LoadClips(CBundleManagerBase bundleManager)
    {
        if (loadedClips is { Length: > 0 })
            return;

        loadedClips = [.. clips.Select(clip => bundleManager.LoadItem<AudioClip>(clip.ClipLink, EBundleCacheType.None, false))];
        foreach (var clip in loadedClips)
            clip?.LoadData();
    }

    public void UnloadClips()
    {
        foreach (var clip in loadedClips ?? [])
            clip?.UnloadData();
        loadedClips = null;
    }

    public SBundleLink[] GetBundleLinks() => [.. clips.Select(clip => clip.ClipLink)];

    public void RegisterData(CBundleData bundleData)
    {
        foreach (var clip in clips)
            bundleData.AddBundle(clip.ClipLink.BundleId);
    }

    public void RegisterPoolData(CPoolData poolData, int maxEnemyCount, int maxAllyCount) => poolData.AddAudioClip(this);

    protected override void OnEnable()
    {
        if (clips.Length == 0)
            clips = [new CBundledAudioClip { ClipLink = CBundleLinks.To(OwnBundle, Id.ToString()) }];
    }
}

public sealed class CAudioConfigManager : CConfigManager<EAudioClipId, CAudioClipConfig>;
