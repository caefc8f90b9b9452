namespace ServerData;

/// <summary>How many cells each side of a fight has.</summary>
public enum EFightLayout
{
    None = 0,
    ThreeManLayout = 1,
    FiveManLayout = 2,
    SevenManLayout = 3,
}
