namespace VornEngine;

public enum EFetchStatus
{
    Success = 0,
    Failure = 1,
    /// <summary>It takes longer than anybody waits for it.</summary>
    Pending = 2,
}
