namespace ServerData;

/// <summary>A client's report of what has gone wrong.</summary>
/// <param name="errorsCount">All errors so far, not only those of this report.</param>
public sealed class CErrorMessages(int errorsCount, CErrorMessage[]? errors, CErrorMessage[]? warnings)
{
    public int ErrorsCount { get; private set; } = errorsCount;
    public CErrorMessage[]? Errors { get; private set; } = errors;
    public CErrorMessage[]? Warnings { get; private set; } = warnings;
}
