namespace ServerData;

/// <summary>The tracks of a pass.</summary>
public enum EPassRewardType
{
    None = 0,
    Free = 1,
    Premium = 2,
    Infinity = 3,
}
