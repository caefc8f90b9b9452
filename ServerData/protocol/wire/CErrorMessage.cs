namespace ServerData;

/// <summary>A line of a client's log.</summary>
public sealed class CErrorMessage(string error, long clientTime)
{
    public string Error { get; private set; } = error;
    public long ClientTime { get; private set; } = clientTime;

    public override string ToString() => $"{ClientTime} - {Error}";
}
