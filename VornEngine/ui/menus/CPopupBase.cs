using Engine;

namespace VornEngine;

/// <summary>A menu that opens by itself when nothing more important is shown.</summary>
public abstract class CPopupBase : CMenuBase
{
    [Authored] private int priority;

    public int Priority => priority;
}
