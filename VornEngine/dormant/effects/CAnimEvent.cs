using Engine;

namespace VornEngine;

/// <summary>Passes on marked moments of clips to whoever the content connects with it.</summary>
public sealed class CAnimEvent : Component
{
    [Authored] private Signal<CAnimEvent> actionEvent = new();

    /// <summary>The number of the last moment.</summary>
    public int CurretnEventId { get; private set; }

    public void anim_OnEvent(int pValue)
    {
        CurretnEventId = pValue;
        actionEvent.Raise(this);
    }
}
