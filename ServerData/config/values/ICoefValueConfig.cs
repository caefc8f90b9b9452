namespace ServerData;

/// <summary>
/// A curve that all heroes and items share, each with a coefficient of its own. The curve keeps the last coefficient
/// that it was given, also for calls without one; it must only be used by one thread at a time.
/// </summary>
public interface ICoefValueConfig
{
    float LevelValue(int level, CValueCoef coef);
}
