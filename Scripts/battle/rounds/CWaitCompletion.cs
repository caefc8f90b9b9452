using System.Collections;
using Engine;

namespace Client;

/// <summary>Waits for a routine, which runs from the moment in which this was queued.</summary>
internal sealed class CWaitCompletion : IRoundElement
{
    private bool isDone;

    public CWaitCompletion(IEnumerator routine, Component source) => source.Run(WaitFor(routine));

    public bool DoUpdate() => isDone;

    private IEnumerator WaitFor(IEnumerator routine)
    {
        yield return routine;
        isDone = true;
    }
}
