/*
 * Plays the rarity banner when a summoned hero arrives, along with the burst and camera shake of
 * the scene. TryShowRarityAnimation clears what is left of the last show, then runs Show as a
 * routine that brings the banner in, waits and sends it off. TryStopAnimation can cut this short
 * at any point and leaves the banner unseen.
 */
using System.Collections;
using System.Numerics;
using Engine;
using ServerData;

namespace Client;

/// <summary>The banner that tells how rare the hero is who arrives. It falls into place, gets its stars and leaves.</summary>
public sealed class CSummoningRarityAnimationManager : Component
{
    private const float FallSeconds = 0.35f;
    private const float LeaveSeconds = 0.25f;

    private CRarityConfigManager rarities = null!;
    private CQrTranslation translation = null!;
    private Routine? show;

    [Authored] private CanvasGroup canvasGroup = null!;
    [Authored] private RectTransform banner = null!;
    [Authored] private Image mainRarityImage = null!;
    [Authored] private Image shine = null!;
    [Authored] private Label rarityText = null!;
    [Authored] private CSummoningRankControllerUI rankControllerUI = null!;

    /// <summary>In the order of the rarities.</summary>
    [Authored] private Sprite[] banners = [];

    /// <summary>For how many seconds the banner stays.</summary>
    [Authored] private float intervalDuration = 1.2f;

    /// <summary>For how many seconds it shines.</summary>
    [Authored] private float shaderTimeDuration = 2;

    /// <summary>The burst of light and the camera of the scene in which the hero arrives.</summary>
    private CSummonParticleHolder? summonParticleHolder;

    public void Init(CSummonParticleHolder particleHolder) => summonParticleHolder = particleHolder;

    public void TryShowRarityAnimation(EHeroRarity heroRarity)
    {
        TryStopAnimation();
        // The holder belongs to a scene and may be missing; the banner is shown without it.
        if (summonParticleHolder.Exists())
        {
            summonParticleHolder.StartParticle(heroRarity);
            summonParticleHolder.TurOnShakeCamera(heroRarity);
        }
        // Keeps the index into banners from going below 0; other rarities get no banner.
        if (heroRarity is >= EHeroRarity.Common and <= EHeroRarity.Legendary)
            show = Run(Show(heroRarity));
    }

    public void TryStopAnimation()
    {
        // Otherwise the routine would wake from its wait and fade out a banner that was started
        // later.
        Stop(show);
        Tweens.KillAll(canvasGroup);
        Tweens.KillAll(banner);
        Tweens.KillAll(shine);
        rankControllerUI.StopAnimation();
        canvasGroup.Alpha = 0;
    }

    private IEnumerator Show(EHeroRarity heroRarity)
    {
        // Common takes index 0, the next rarity 1, so banners needs an entry for each up to
        // Legendary.
        mainRarityImage.Sprite = banners[heroRarity - EHeroRarity.Common];
        rarityText.Text = translation.GetRarityName(heroRarity, false);
        canvasGroup.Alpha = 1;
        // Puts back the full colour, since the last show may have faded the shine to 0.
        shine.Color = rarities.GetConfig(heroRarity)!.Color;
        Tweens.Fade(shine, 0, shaderTimeDuration).Ease(Ease.InQuad);
        banner.LocalScale = Vector3.Zero;
        Tweens.Scale(banner, Vector3.One, FallSeconds).Ease(Ease.OutBack);
        rankControllerUI.SetRankWithAnimation(CGameValuesConfig.Heroes.GetStartRankByRarity(heroRarity));
        // The stay begins after the fall: 0.35 + 1.2 = 1.55 seconds with the default value.
        yield return Wait.Seconds(FallSeconds + intervalDuration);

        Tweens.Scale(banner, new Vector3(0.7f, 0.7f, 1), LeaveSeconds).Ease(Ease.InQuad);
        Tweens.Fade(canvasGroup, 0, LeaveSeconds);
    }

    private void Ctor(CRarityConfigManager rarities, CQrTranslation translation) => (this.rarities, this.translation) = (rarities, translation);
}
