using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Whoever lets currencies fly. Several flights at once begin one frame after the other.</summary>
public abstract class CParticleCurrencyEmitter : Component
{
    public readonly CEvent OnEmitParticles = new();

    private bool waitForNextFrame;

    /// <summary>There is only one at a time, however much arrives.</summary>
    protected Tween? PunchTween { get; set; }

    /// <summary>A routine that calls back when it is this flight's turn.</summary>
    /// <param name="callback">Gets the number of particles too.</param>
    public IEnumerator DoEmitParticles(SCurrency currency, Transform? start, Transform? end, Action<SCurrency, int, Transform?, Transform?> callback)
    {
        var count = CParticleAmounts.Convert(currency.Value, CParticlesManager.CurrencyToParticles(currency.Id));
        OnEmitParticles.Invoke();
        while (waitForNextFrame)
            yield return null;

        waitForNextFrame = true;
        try
        {
            callback(currency, count, start, end);
            yield return null;
        }
        finally
        {
            waitForNextFrame = false;
        }
    }

    /// <summary>Lets a target jump when something arrives.</summary>
    protected void Punch(Transform? target)
    {
        const float duration = 0.1f;
        if (PunchTween == null && target.Exists())
            PunchTween = target.DoSmallPunchScaleXY(duration).OnKill(() => PunchTween = null);
    }
}
