using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The scroll that hangs in the chamber, and the show when it is opened.</summary>
public sealed class CScrollModelHolder : Component
{
    // Seconds after the scroll has begun to wind itself up.
    private const float LightAt = 0.3f;
    private const float ShakeAt = 0.8f;
    private const float BurstAt = 1.3f;
    private const float EndAt = 1.6f;

    /// <summary>In the order of their rarities, each with the clip that opens it.</summary>
    [Authored] private ClipPlayer[] scrolls = [];

    [Authored] private AnimationClip[] summonClips = [];
    [Authored] private ParticleSystem lightParticle = null!;
    [Authored] private ParticleSystem explosionParticle = null!;

    /// <summary>Tells that the rarest scroll has been chosen.</summary>
    [Authored] private ParticleSystem epicParticle = null!;

    [Authored] private CShakeCameraController shakeCameraController = null!;

    /// <summary>The show is over. The holder's scene then makes room for the hero's.</summary>
    public readonly CEvent OnSummoningFinish = new();

    public void ShowScroll(EScrollRarity rarity)
    {
        for (var i = 0; i < scrolls.Length; i++)
            scrolls[i].Object.SetActive(rarity == EScrollRarity.Common + i);
        epicParticle.Object.SetActive(rarity == EScrollRarity.Epic);
    }

    public void Hide() => ShowScroll(EScrollRarity.None);

    /// <summary>Opens the scroll that is shown.</summary>
    public void SummonAnimation() => Run(Open(Array.FindIndex(scrolls, scroll => scroll.Object.ActiveSelf)));

    private IEnumerator Open(int index)
    {
        scrolls[index].Play(summonClips[index].Name);
        yield return Wait.Seconds(LightAt);
        lightParticle.Play();
        yield return Wait.Seconds(ShakeAt - LightAt);
        shakeCameraController.Shake(null);
        yield return Wait.Seconds(BurstAt - ShakeAt);
        explosionParticle.Play();
        yield return Wait.Seconds(EndAt - BurstAt);
        OnSummoningFinish.Invoke();
    }

    private void Ctor(CMainMenuManager? menuManager = null)
    {
        shakeCameraController.Init();
        Hide();
        menuManager?.GetMenu<CSummoningMenu>(EMenuId.SummoningMenu)?.SetScrollModelHolder(this);
    }
}
