using ServerData;
using VornEngine;

namespace Client;

/// <summary>The lessons, for all who give way to them. Screens that take part in one know <c>CPlayer.Tutorial</c>.</summary>
public interface ILessons
{
    /// <summary>Raised after whatever may have begun or ended a lesson.</summary>
    CEvent<bool> OnTutorialActiveChanged { get; }

    /// <summary>Raised after each finished step.</summary>
    CEvent OnTaskCompleted { get; }

    bool IsActive { get; }

    /// <summary>None while no lesson runs.</summary>
    ETutorialSequenceId ActiveSequenceId { get; }

    /// <summary>The player has to do something now. Between two steps of a lesson he has not.</summary>
    bool HasActiveTask { get; }

    bool IsSequenceDone(ETutorialSequenceId sequenceId);
}
