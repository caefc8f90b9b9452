using Engine;
using VornEngine;

namespace Client;

/// <summary>The game's sounds: volumes that follow the settings, the music of the menus, and clips loaded for where the player is.</summary>
public class CAudioController : CAudioControllerBase<EAudioClipId, CAudioClipConfig>, IInitializable
{
    private const float FadeSeconds = 1;
    private const float AsLongAsItIs = -1;

    private readonly Dictionary<EAudioClipId, CAudioClipConfig> audioDictionary = [];
    private readonly List<CAudioClipConfig> loadInBattle = [];
    private readonly List<CAudioClipConfig> loadInMainMenu = [];
    private CAudioConfigManager audioConfigManager = null!;
    private CSettings settings = null!;
    private CBundleManagerBase bundleManager = null!;
    private IAudioSourceHandler? musicWrapper;
    private HashSet<CAudioClipConfig> loadedAudios = [];

    public void Initialize() => Init();

    /// <summary>None, with an error in the log, for an id without a config.</summary>
    public CAudioClipConfig? GetConfig(EAudioClipId clipId) => GetAudioClip(clipId);

    public virtual void PlayClip(EAudioClipId clipId) => PlayClip(GetAudioClip(clipId));

    /// <summary>Plays once, in its natural speed. A sound that is not loaded stays silent.</summary>
    public void PlayClip(CAudioClipConfig? clipConfig)
    {
        if (clipConfig is not { } config || config.GetTotalClips() == 0)
            return;

        if (PlayClip(config, false, AsLongAsItIs) is CAudioSourceWrapper source)
            source.Source.Pitch = 1;
    }

    public void PlayClickButton() => PlayClip(EAudioClipId.Sound_ClickButton, false, AsLongAsItIs);

    public void PlayMainMenuMusic() => PlayMusic(EAudioClipId.Music_Menu);

    public void PlaySummoningMenuMusic() => PlayMusic(EAudioClipId.Ui_PortalLoop);

    public void FadeOutCurrentMusic()
    {
        if (musicWrapper is not { } music)
            return;

        music.FadeOut(FadeSeconds, 0, music.StopPlaying);
        musicWrapper = null;
    }

    public void LoadAudio(EAudioClipId idToLoad) => LoadAudio(GetAudioClip(idToLoad));

    public void LoadAudio(CAudioClipConfig? clipToLoad)
    {
        if (clipToLoad != null && loadedAudios.Add(clipToLoad))
            clipToLoad.LoadClips(bundleManager);
    }

    /// <summary>Loads these with all that a fight or the menus always need, and drops the rest.</summary>
    public void LoadAudios(HashSet<CAudioClipConfig> clipsToLoad, bool isBattle)
    {
        clipsToLoad.UnionWith(isBattle ? loadInBattle : loadInMainMenu);
        foreach (var old in loadedAudios.Except(clipsToLoad))
            old.UnloadClips();
        loadedAudios = clipsToLoad;
        foreach (var clip in clipsToLoad)
            clip.LoadClips(bundleManager);
    }

    protected override void Init()
    {
        foreach (var config in audioConfigManager.GetConfigs())
        {
            audioDictionary.Add(config.Id, config);
            if (config.UsedInBattle)
                loadInBattle.Add(config);
            if (config.UsedInMainMenu)
                loadInMainMenu.Add(config);
        }
        base.Init();
        settings.MusicVolume.OnChanged.AddListener(SetMusicVolume);
        settings.SfxVolume.OnChanged.AddListener(SetSfxVolume);
        SetMusicVolume(settings.MusicVolume.Value);
        SetSfxVolume(settings.SfxVolume.Value);
    }

    protected override CAudioClipConfig? GetAudioClip(EAudioClipId pClipName)
    {
        if (audioDictionary.TryGetValue(pClipName, out var config))
            return config;

        CDebug.LogError($"Audio clip {pClipName} does not exist!", ELogCategory.Harlo);
        return null;
    }

    private void Ctor(CAudioConfigManager audioConfigManager, CSettings settings, CBundleManagerBase bundleManager) =>
        (this.audioConfigManager, this.settings, this.bundleManager) = (audioConfigManager, settings, bundleManager);

    private void PlayMusic(EAudioClipId music)
    {
        FadeOutCurrentMusic();
        musicWrapper = PlayClip(music, true, AsLongAsItIs);
        musicWrapper.OnStoppedPlaying.AddListener(Forget);
        musicWrapper.FadeIn(FadeSeconds, float.NaN, null);
    }

    /// <summary>Its source plays something else from now on, which must not fade out in its place.</summary>
    private void Forget(IAudioSourceHandler stopped)
    {
        if (musicWrapper == stopped)
            musicWrapper = null;
    }
}
