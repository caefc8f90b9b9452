/*
 * Answers the system's low memory signal by freeing unused render textures and assets. Ctor
 * subscribes OnLowMemory, which logs each signal but starts Release only when enough time has
 * passed since the last one.
 */
using System.Collections;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Makes room when the system is short of memory, but not over and over.</summary>
public sealed class CLowMemoryHandler : Component
{
    private const int BytesToMegaBytes = 1_048_576;
    private const double SecondsBetweenReleases = 120;

    /// <summary>
    /// Begins at 0, so signals are also only logged while RealNow is below 120. After a release at
    /// 300, the next can start at 420.
    /// </summary>
    private double lastResourcesUnloadTime;
    private CAnalytics analytics = null!;
    private CFirebaseCrashlytics crashlytics = null!;

    private void OnLowMemory()
    {
        crashlytics.Log("OnLowMemory");
        if (Time.RealNow < lastResourcesUnloadTime + SecondsBetweenReleases)
            return;

        analytics.LowMemory(Device.MemoryMegabytes, Device.MemoryMegabytes - Device.HeapBytes / BytesToMegaBytes);
        lastResourcesUnloadTime = Time.RealNow;
        Run(Release());
    }

    private static IEnumerator Release()
    {
        RenderTexture.ReleaseUnused();
        yield return Assets.ReleaseUnused();
    }

    private void Ctor(CAnalytics analytics, CFirebaseCrashlytics crashlytics)
    {
        this.analytics = analytics;
        this.crashlytics = crashlytics;
        Listen(App.LowMemory, OnLowMemory);
    }
}
