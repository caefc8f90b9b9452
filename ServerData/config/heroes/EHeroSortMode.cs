namespace ServerData;

/// <summary>The order in which a collection shows heroes.</summary>
public enum EHeroSortMode
{
    /// <summary>As they come.</summary>
    None = 0,

    /// <summary>The strongest first.</summary>
    UpperToLower = 1,

    LowerToUpper = 2,
}
