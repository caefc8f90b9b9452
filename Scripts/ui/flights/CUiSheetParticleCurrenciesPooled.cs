using Engine;
using VornEngine;

namespace Client;

/// <summary>Lets one gain or payment fly, then waits for the next.</summary>
public sealed class CUiSheetParticleCurrenciesPooled : CUiSheetParticleModule, ISimplePoolable, IRepaintEvolutionStars
{
    /// <summary>On each particle, for one flight.</summary>
    [Authored] private int starCountToShow;

    public void Enable() => Object.SetActive(true);

    public void Disable(Action onComplete)
    {
        starCountToShow = 0;
        Object.SetActive(false);
        onComplete();
    }

    public void Repaint(CUiMaterialWrapperEvolutionGraphicsResponsive stars) => stars.SetEvolutionMaterial(starCountToShow);
}
