using VornEngine;

namespace Client;

/// <summary>Lets one gain or payment fly, then waits for the next.</summary>
public sealed class CUiSheetParticleCurrenciesPooled : CUiSheetParticleModule, ISimplePoolable
{
    public void Enable() => Object.SetActive(true);

    public void Disable(Action onComplete)
    {
        Object.SetActive(false);
        onComplete();
    }
}
