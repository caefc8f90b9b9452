using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>Shows and hides several elements of a menu together and tells when the last one is done.</summary>
public sealed class CMenuAnimator : Component
{
    /// <param name="routine">Where the caller keeps the running animation; a new one takes its place.</param>
    /// <param name="host">Runs the steps.</param>
    /// <param name="startPoint">From 0 to 1; none starts each element where it fits best.</param>
    public static void PlayAnim(
        ref Routine? routine, Component host, Action? onStart, Action? onEnd, IAnimatedElement[] elements, bool show, string name, float? startPoint = null)
    {
        onStart?.Invoke();
        foreach (var element in elements)
        {
            if (show)
                element.Show(host, name, startPoint);
            else
                element.Hide(host, name);
        }
        host.Stop(routine);
        routine = host.Run(DoPlayAnim(onEnd, elements));
    }

    public static void StopAnim(ref Routine? routine, Component host, IAnimatedElement[] elements)
    {
        foreach (var element in elements)
            element.Stop();
        host.Stop(routine);
        routine = null;
    }

    public static bool IsAnimPlaying(IAnimatedElement[] elements) => Array.Exists(elements, element => element.IsActive);

    public static IEnumerator DoPlayAnim(Action? onEnd, IAnimatedElement[] elements)
    {
        foreach (var element in elements)
            while (element.IsActive)
                yield return null;
        onEnd?.Invoke();
    }
}
