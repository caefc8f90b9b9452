using Engine;
using ServerData;
using VornEngine;

namespace Client;

// What the player asks of the tutorial, before it is there. Whoever brings the class deletes it here.

/// <summary>Has nothing to teach, so it never runs.</summary>
public class CQrTutorial : Component
{
    public readonly CEvent<bool> OnTutorialActiveChanged = new();

    private ETutorialSequenceId[] doneSequences = [];

    public bool IsActive => false;
    public ETutorialSequenceId ActiveSequenceId => ETutorialSequenceId.None;

    /// <summary>What the player shall do now.</summary>
    public object? ActiveTask => null;

    public void Init(CPlayer player)
    {
    }

    public void SetupDoneSequences(ETutorialSequenceId[] doneSequenceIds) => doneSequences = doneSequenceIds;

    public bool IsSequenceDone(ETutorialSequenceId id) => doneSequences.Contains(id);

    public void SetupSummonedHeroesCount(int count)
    {
    }

    public void TryRevertCurrentSequence()
    {
    }
}

/// <summary>The narrator, without a story yet.</summary>
public class COracle : Component
{
    public readonly CEvent OnClosed = new(true, 0);

    public virtual bool IsActive => false;

    /// <returns>Whether there is a story for this moment.</returns>
    public virtual bool TryShow(ECampaignChapterId chapterId, int stageIndex, bool stageBegin) => false;
}
