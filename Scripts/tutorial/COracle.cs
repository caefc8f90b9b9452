using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Somebody speaks to the player: in lessons, and at the beginning of some stages.</summary>
public sealed class COracle : Component, IInitializable
{
    /// <summary>The names are part of the text keys.</summary>
    public enum EPersona
    {
        None = 0,
        Aveline = 1,
        GrandSummoner = 2,
        GrandSummonerBeaten = 3,
        HornedDawnFanatic = 4,
        Zeno = 5,
        AvelineDemonic = 6,
        Natasrelith = 7,
    }

    public readonly CEvent OnBeforeClosed = new(true, 0);
    public readonly CEvent OnClosed = new(true, 0);

    public bool IsActive { get; private set; }

    public void Initialize() => Hide();

    /// <summary>Says the words of a lesson's step. They stay until the step is done.</summary>
    public void Show(ETutorialTaskId taskId, EPersona persona) => IsActive = true;

    /// <returns>Whether there is a story for this moment.</returns>
    public bool TryShow(ECampaignChapterId chapterId, int stageIndex, bool stageBegin) => false;

    /// <summary>Leaves room for what a step is about.</summary>
    /// <param name="area">In pixels; none when there is nothing to spare.</param>
    public void KeepClearOf(Rect? area)
    {
    }

    public void Hide()
    {
        IsActive = false;
        OnBeforeClosed.Invoke();
        OnClosed.Invoke();
    }
}
