using ServerData;

namespace Client;

/// <summary>Tells every chance of every scroll.</summary>
public sealed class CScrollProbabilityAndRulesMenu : CMenu
{
    /// <summary>The scroll to return to.</summary>
    public EScrollRarity lastSeenScroll;
}
