using Engine;

namespace Client;

/// <summary>Waits from the moment in which it was queued, not from its turn in the queue.</summary>
internal sealed class CWaitTimeRoundElement(float waitTime, CTimeController timeController) : IRoundElement
{
    private readonly float startTime = Time.SceneNow;

    // A paused game divides by 0: the end then lies infinitely far away.
    public bool DoUpdate() => Time.SceneNow >= startTime + waitTime / timeController.TimeScale;
}
