namespace ServerData;

/// <summary>How far the player wants to improve an item at once.</summary>
public enum EItemUpgradeType
{
    None = 0,
    OneLevel = 1,
    ToRankUp = 2,
    ToSpecificLevel = 3,
    ToMax = 4,
}
