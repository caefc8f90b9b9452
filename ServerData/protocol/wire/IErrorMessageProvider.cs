namespace ServerData;

/// <summary>Knows what has gone wrong lately.</summary>
public interface IErrorMessageProvider
{
    /// <summary>Called once for each request. Null when there is nothing to report.</summary>
    CErrorMessages? GetErrors();
}
