namespace VornEngine;

/// <summary>An advertisement that somebody has asked for.</summary>
public sealed record CPlayAdCommand(
    EAdUnit Unit, Action<ICustomAdData?>? OnSuccessfullyFinished, Action<SAdFinishInfo, ICustomAdData?>? OnFailed, ICustomAdData? CustomData)
{
    private static readonly TimeSpan LongEnough = TimeSpan.FromSeconds(30);

    public DateTime StartTime { get; } = UtcClock.Now;

    /// <summary>Whoever has watched for so long gets the reward, whatever went wrong at the end.</summary>
    public bool WasWatchedLongEnough => UtcClock.Now - StartTime >= LongEnough;
}
