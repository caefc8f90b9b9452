using Engine;
using ServerData;
using VornEngine;

namespace Client;

// What the player asks of the tutorial, before it is there. Whoever brings the class deletes it here.

/// <summary>Has nothing to teach, so it never runs.</summary>
public class CQrTutorial : Component
{
    public readonly CEvent<bool> OnTutorialActiveChanged = new();

    public bool IsActive => false;
    public ETutorialSequenceId ActiveSequenceId => ETutorialSequenceId.None;

    public void Init(CPlayer player)
    {
    }

    public void SetupDoneSequences(ETutorialSequenceId[] doneSequenceIds)
    {
    }

    public void SetupSummonedHeroesCount(int count)
    {
    }

    public void TryRevertCurrentSequence()
    {
    }
}
