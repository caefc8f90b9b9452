namespace VornEngine;

public enum EAdUnit
{
    None = 0,
    /// <summary>The player asks for it and gets something for it.</summary>
    Rewarded = 1,
    Interstitial = 2,
}

public enum EAdPlayResult
{
    None = 0,
    Success = 1,
    /// <summary>Before it was over.</summary>
    Closed = 2,
    Failed = 3,
    /// <summary>Nobody has told how it ended.</summary>
    NoCallbackFired = 4,
    NotReady = 5,
}

/// <summary>What somebody who plays an advertisement wants to have back with its result.</summary>
public interface ICustomAdData;

/// <param name="Info">The reason, as far as there is one.</param>
public readonly record struct SAdFinishInfo(EAdPlayResult Result, string? Info = null, string? AdNetwork = null, string? InstanceName = null, double Revenue = 0);

public readonly record struct SAdFinishData(SAdFinishInfo Result, EAdUnit Unit, ICustomAdData? CustomData);

/// <param name="ElapsedSeconds">Since the last one began.</param>
public readonly record struct SAdReadyData(EAdUnit Unit, int ElapsedSeconds);

public readonly record struct SAdClickData(EAdUnit Unit, double Revenue);
