using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>Routines that tell how they ended.</summary>
public static class CRoutineExtension
{
    /// <param name="pDone">Called with null after the last step, or with the exception that ended the routine. Not called when it is stopped.</param>
    public static Routine StartExtendedRoutine(this Component component, IEnumerator pEnumerator, Action<Exception?>? pDone = null) =>
        component.Run(Guard(pEnumerator, pDone));

    public static void StopExtendedRoutine(this Component component, Routine? routine) => component.Stop(routine);

    public static void StopExtendedRoutine(this Component component, IEnumerator routine) => component.Stop(routine);

    private static IEnumerator Guard(IEnumerator steps, Action<Exception?>? done)
    {
        while (true)
        {
            object? current;
            try
            {
                if (!steps.MoveNext())
                    break;
                current = steps.Current;
            }
            catch (Exception fault)
            {
                CEngineDebug.LogError($"Coroutine threw exception {fault}");
                done?.Invoke(fault);
                yield break;
            }
            yield return current;
        }
        done?.Invoke(null);
    }
}
