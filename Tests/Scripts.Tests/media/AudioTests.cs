/*
 * Checks the volumes, music and pooled sound sources of CAudioController in a bare game with the
 * scene "Camp". The test framework builds a new instance for each case, so the constructor and
 * Dispose give each its own game and controller. Tests that play something call LoadAudios first.
 */
using Client;
using Engine;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class AudioTests : IDisposable
{
    private readonly GameRun game = BareGame.Start("Camp");
    private readonly CAudioController audio;

    public AudioTests() => audio = game.Resolve<CAudioController>();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1, 0)]
    [InlineData(0.5f, -6.02f)]
    [InlineData(0, -80)]
    [InlineData(-1, -80)]
    [InlineData(3, 0)]
    public void Volumes_are_kept_in_decibels(float volume, float decibels)
    {
        audio.SetSfxVolume(volume);
        Assert.Equal(decibels, CAudioController.LinearToDecibels(CAudioController.ClampVolume(volume)), 0.01f);
        Assert.Equal(Math.Clamp(volume, 0, 1), audio.GetSfxVolume(), 0.001f);
    }

    [Fact]
    public void Music_follows_the_settings_and_fades_from_one_to_the_next()
    {
        // Only the setting is changed; the controller has to take it over by itself.
        game.Resolve<CSettings>().MusicVolume.Value = 0.25f;
        Assert.Equal(0.25f, audio.GetMusicVolume(), 0.001f);

        audio.LoadAudios([], isBattle: false);
        audio.PlayMainMenuMusic();
        game.Run(seconds: 2);
        Assert.True(audio.IsMusicPlaying(EAudioClipId.Music_Menu));

        audio.FadeOutCurrentMusic();
        // Still playing right after the call, since the fade needs time.
        Assert.True(audio.IsMusicPlaying(EAudioClipId.Music_Menu));
        game.Run(seconds: 2);
        Assert.False(audio.IsMusicPlaying(EAudioClipId.Music_Menu));
    }

    [Fact]
    public void A_muted_group_starts_repeating_sounds_only()
    {
        audio.LoadAudios([], isBattle: false);
        // 0.005 is about -46 decibels and already counts as muted. A single sound gets an empty
        // handler, while a repeating one gets a real source, so it can be heard once the volume
        // returns.
        audio.SetSfxVolume(0.005f);
        Assert.IsType<CEmptyAudioSourceHandler>(audio.PlayClip(EAudioClipId.Ui_PopUp, false, -1));
        Assert.IsType<CAudioSourceWrapper>(audio.PlayClip(EAudioClipId.Ui_PopUp, true, -1));
    }

    [Fact]
    public void A_sound_that_was_stopped_early_does_not_end_the_next_one_on_its_source()
    {
        audio.LoadAudios([], isBattle: false);
        var first = (CAudioSourceWrapper)audio.PlayClip(EAudioClipId.Ui_PopUp, false, -1);
        first.StopPlaying();
        // Plays repeating sounds until the pool hands out the stopped source again.
        for (var next = audio.PlayClip(EAudioClipId.Ui_Shop, true, -1); next != first; next = audio.PlayClip(EAudioClipId.Ui_Shop, true, -1))
            game.Step();

        // Time enough for the end of the first sound to come due; it must not release the source
        // that now plays another.
        game.Run(seconds: 3);
        Assert.True(first.IsUsed);
        audio.StopAll(forcePersistent: false);
        Assert.False(first.IsUsed);
    }
    [Fact]
    public void A_pool_that_has_grown_hands_out_its_first_source_again()
    {
        audio.LoadAudios([], isBattle: false);
        var clip = audio.GetConfig(EAudioClipId.Ui_PopUp)!.GetRandomClip();
        var pool = new CAudioSourcePool(new SceneObject("Pool").Transform, 3);
        foreach (var source in pool.GetAllAudioSources())
            source.Source.Clip = clip;

        // Arguments are evaluated from left to right: with all three sources taken, the request
        // adds a fourth, which is then found at index 3.
        Assert.Same(pool.GetAudioSource(), pool.GetAllAudioSources()[3]);
        var first = pool.GetAllAudioSources()[0];
        first.StopPlaying();
        Assert.Same(first, pool.GetAudioSource());
    }
}
