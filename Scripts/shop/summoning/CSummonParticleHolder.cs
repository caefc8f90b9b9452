using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The burst of light in which a summoned hero arrives in the scene of its faction. The rarer the hero, the larger it is.</summary>
public sealed class CSummonParticleHolder : Component
{
    /// <summary>The rarest hero shakes the camera so many times as strongly as it usually trembles.</summary>
    private const float StrongestShake = 6;

    private const float ShortestShake = 0.2f;
    private const float LongestShake = 0.6f;

    private Routine? shake;

    /// <summary>In the order of the rarities.</summary>
    [Authored] private ParticleSystem[] particles = [];

    [Authored] private RigCamera cameraRig = null!;
    [Authored] private bool canUseAnimationShake = true;

    public void StartParticle(EHeroRarity heroRarity)
    {
        if (heroRarity is >= EHeroRarity.Common and <= EHeroRarity.Legendary)
            particles[heroRarity - EHeroRarity.Common].Play();
        else
            CDebug.LogError($"Pro {heroRarity} neni definovan zadny partikl", ELogCategory.Osk);
    }

    public void TurOnShakeCamera(EHeroRarity heroRarity)
    {
        if (!canUseAnimationShake)
            return;

        Stop(shake);
        shake = Run(Shake((heroRarity - EHeroRarity.Common) / (float)(EHeroRarity.Legendary - EHeroRarity.Common)));
    }

    private IEnumerator Shake(float rarity)
    {
        var noise = cameraRig.AddNoise();
        var seconds = float.Lerp(ShortestShake, LongestShake, rarity);
        for (var left = seconds; left > 0; left -= Time.Delta)
        {
            noise.Amplitude = float.Lerp(1, StrongestShake, rarity) * left / seconds;
            yield return null;
        }
        cameraRig.RemoveNoise();
    }

    private void Ctor(CMainMenuManager? menuManager = null) =>
        menuManager?.GetMenu<CSummoningMenu>(EMenuId.SummoningMenu)?.SetSummonParticleHolder(this);
}
