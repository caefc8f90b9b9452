namespace ServerData;

/// <summary>A curve that all heroes and items share, each with a coefficient of its own.</summary>
public interface ICoefValueConfig
{
    float LevelValue(int level, CValueCoef coef);
}
