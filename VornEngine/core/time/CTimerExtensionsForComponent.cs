using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>Timers that end with their component. They add up frame times, and a delay of 0 runs the action at once.</summary>
public static class CTimerExtensionsForComponent
{
    /// <summary>Runs the action once.</summary>
    public static Routine Timer(this Component component, Action pDelegate, float pDelay, bool pUseTimeScale = true) =>
        component.Run(Steps(pDelegate, pDelay, 1, 0, pUseTimeScale, false));

    /// <summary>Runs the action several times, at least once.</summary>
    public static Routine Timer(this Component component, Action pDelegate, float pDelay, int pCount, float pPause, bool pUseTimeScale = true) =>
        component.Run(Steps(pDelegate, pDelay, pCount, pPause, pUseTimeScale, false));

    /// <summary>Runs the action again and again until it is stopped.</summary>
    public static Routine Timer(this Component component, Action pDelegate, float pDelay, float pPause, bool pUseTimeScale = true) =>
        component.Run(Steps(pDelegate, pDelay, 0, pPause, pUseTimeScale, true));

    public static void StopTimer(this Component component, Routine? pDelegate) => component.Stop(pDelegate);

    private static IEnumerator Steps(Action pAction, float pDelay, int pCount, float pPause, bool pUseTimeScale, bool pInfinite)
    {
        var currentTimer = 0f;
        while (currentTimer < pDelay)
        {
            currentTimer += GetDeltaTime(pUseTimeScale);
            yield return null;
        }

        pAction();
        pCount--;
        currentTimer = 0;
        while (pCount > 0 || pInfinite)
        {
            if (currentTimer < pPause)
            {
                currentTimer += GetDeltaTime(pUseTimeScale);
            }
            else
            {
                pCount--;
                currentTimer = 0;
                pAction();
            }
            yield return null;
        }
    }

    private static float GetDeltaTime(bool pUseTimeScale) => pUseTimeScale ? Time.Delta : Time.UnscaledDelta;
}
