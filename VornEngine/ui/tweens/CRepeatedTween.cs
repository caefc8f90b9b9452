using Engine;

namespace VornEngine;

/// <summary>What movements between two values of their own have in common.</summary>
public abstract class CRepeatedTween : SimpleTween
{
    /// <summary>Negative for ever.</summary>
    [Authored] protected int repeatCount = -1;

    /// <summary>There and back instead of starting anew.</summary>
    [Authored] protected bool pingPong;

    [Authored] private bool resetOnEnd = true;

    public override bool ResetOnEnd => resetOnEnd;
}
