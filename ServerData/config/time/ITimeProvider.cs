namespace ServerData;

public interface ITimeProvider
{
    /// <summary>Seconds since 1970 in UTC.</summary>
    long GetTime();
}
