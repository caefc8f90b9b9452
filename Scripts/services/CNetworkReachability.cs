/*
 * Polls the game's server and publishes whether it answers. OnUpdate starts a check whenever the
 * current interval has run out, Check waits for the answer frame by frame, and SetStatus stores
 * the result and raises OnStatusChanged. The interval depends on Status, so a lost connection is
 * retested sooner.
 */
using System.Collections;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Knows whether the game's server answers. The game needs no other network, so nothing else is asked.</summary>
public sealed class CNetworkReachability : Component
{
    private const float SecondsBetweenChecks = 10;
    private const float SecondsBetweenChecksWhileOffline = 2;

    private IRealtimeDatabase database = null!;
    private double lastRequestTime;
    private Routine? check;

    public CEvent<bool> OnStatusChanged { get; } = new();
    /// <summary>
    /// Starts as true, so listeners hear nothing until a check fails or somebody sets false.
    /// </summary>
    public bool Status { get; private set; } = true;

    public void SetStatus(bool status)
    {
        // Listeners are told of changes only; repeated equal answers stop here.
        if (Status == status)
            return;

        Status = status;
        OnStatusChanged.Invoke(status);
    }

    protected override void OnUpdate()
    {
        // With the last request at 100, the next one starts after 110 while online, but after 102
        // while offline.
        if (Time.RealNow <= lastRequestTime + (Status ? SecondsBetweenChecks : SecondsBetweenChecksWhileOffline))
            return;

        lastRequestTime = Time.RealNow;
        // A check that has not answered by now is dropped, so that a late answer cannot overwrite
        // that of the newer check.
        Stop(check);
        check = Run(Check());
    }

    /// <summary>A routine, because that ends with the game.</summary>
    private IEnumerator Check()
    {
        var answer = CVornServer.GetServerStatus(database);
        while (!answer.IsCompleted)
            yield return null;
        SetStatus(answer.Result == CVornServer.EServerStatusResponse.ServerOk);
    }

    private void Ctor(IRealtimeDatabase database) => this.database = database;
}
