namespace VornEngine;

public enum ESaveHandlerResult
{
    None = 0,
    NoProblemDetected = 1,
    FileDoesNotExist = 2,
    FileCorrupted = 3,
    NotEnoughSpace = 4,
    UnknownProblem = 5,
}

/// <summary>How a call of <see cref="CSaveHandler"/> ended.</summary>
public readonly struct SSaveHandlerInfo(ESaveHandlerResult result, int version = SSaveHandlerInfo.NoVersion)
{
    public const int NoVersion = int.MinValue;

    public ESaveHandlerResult Result { get; } = result;

    /// <summary>That of the file, or <see cref="NoVersion"/> when none was read.</summary>
    public int Version { get; } = version;
}
