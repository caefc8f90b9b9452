using Engine;

namespace VornEngine;

/// <summary>
/// A way in which menus open and close. Each menu moves by a copy of its own, which remembers between two movements how far
/// it has come.
/// </summary>
public abstract class CMenuStrategyBase : Asset
{
    /// <summary>Asked before every step, for the first time right after the start.</summary>
    public abstract bool IsOpened();

    /// <inheritdoc cref="IsOpened"/>
    public abstract bool IsClosed();

    /// <summary>What the menu lacks; none when it can move this way.</summary>
    public abstract string? IsValid(CMenuBase menu);

    /// <summary>Adds what the menu lacks.</summary>
    public virtual void Validate(CMenuBase menu)
    {
    }

    public virtual void OnStartOpening(CMenuBase menu)
    {
    }

    public virtual void OnUpdateOpening(CMenuBase menu)
    {
    }

    public virtual void OnStopOpening(CMenuBase menu)
    {
    }

    public virtual void OnStartClosing(CMenuBase menu)
    {
    }

    public virtual void OnUpdateClosing(CMenuBase menu)
    {
    }

    public virtual void OnStopClosing(CMenuBase menu)
    {
    }

    /// <summary>Shows the open menu at once.</summary>
    public virtual void OpenRaw(CMenuBase menu)
    {
    }

    private protected static string? FindMissingGroup(CMenuBase menu) => menu.Object.Get<CanvasGroup>() == null ? $"Na menu není {nameof(CanvasGroup)}" : null;

    private protected static float Step(bool ignoreTimescale) => ignoreTimescale ? Time.UnscaledDelta : Time.Delta;
}
