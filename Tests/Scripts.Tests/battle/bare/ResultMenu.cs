using Client;

namespace Scripts.Tests;

/// <summary>Notes what the player is told at the end of a fight.</summary>
internal sealed class ResultMenu : CGameMenuManager
{
    /// <summary>None before that.</summary>
    public CFightOutcome? Outcome { get; private set; }

    public override void Initialize()
    {
    }

    public override void OpenFightResultMenu(CFightOutcome outcome) => Outcome = outcome;
}
