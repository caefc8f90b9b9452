using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

// What the player asks of the tutorial, before it is there. Whoever brings one of these classes deletes it here.

public sealed class CQrTutorialTask(ETutorialTaskId id) : CTutorialTask<CQrTutorialTask, ETutorialTaskId>(id);

public sealed class CQrTutorialSequence(ETutorialSequenceId id) : CTutorialSequence<CQrTutorialSequence, ETutorialSequenceId, CQrTutorialTask, ETutorialTaskId>(id);

/// <summary>Knows which lessons the player has had. They have no tasks yet, so none ever runs.</summary>
public class CQrTutorial : CTutorial<CQrTutorialSequence, ETutorialSequenceId, CQrTutorialTask, ETutorialTaskId>
{
    public readonly CEvent<bool> OnTutorialActiveChanged = new();

    /// <summary>How many heroes the lessons have brought. Whoever summons counts on.</summary>
    public int SummonedHeroesCount { get; set; }

    public CQrTutorial()
    {
        foreach (var id in Enum.GetValues<ETutorialSequenceId>())
            AddSequence(new CQrTutorialSequence(id));
    }

    public void Init(CPlayer player)
    {
    }

    public void SetupDoneSequences(ETutorialSequenceId[] doneSequenceIds)
    {
        foreach (var sequence in Sequences)
            sequence.IsDone = doneSequenceIds.Contains(sequence.Id);
    }

    public void SetupSummonedHeroesCount(int count) => SummonedHeroesCount = count;

    public void ResetScene()
    {
    }

    public void TryRevertCurrentSequence()
    {
    }

    public void SetupScene()
    {
    }

    public void AddCustomSkipCondition(ETutorialTaskId taskId, Func<bool> skipCondition)
    {
    }

    public void RemoveCustomSkipCondition(ETutorialTaskId taskId)
    {
    }

    /// <summary>The button with which the task is done. It is there only for a while.</summary>
    public void AddDynamicTargetButton(ETutorialTaskId taskId, Button button)
    {
    }

    public void RemoveDynamicTargetButton(ETutorialTaskId taskId, Button button)
    {
    }

    /// <summary>The hero whom the player shall choose for the task.</summary>
    public void AddHeroCard(ETutorialTaskId taskId, Button card)
    {
    }

    public void ClearHeroCards()
    {
    }

    /// <returns>Whether the player is at this task now.</returns>
    public bool TryActivateTutorial(ETutorialSequenceId sequenceId, ETutorialTaskId taskId) => false;

    /// <summary>Points at something outside of lessons.</summary>
    public void ShowAndNavigateArrowTo(Vector3 position, Vector3 offset, float degrees, Transform? newParent)
    {
    }

    public void HideArrow()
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
