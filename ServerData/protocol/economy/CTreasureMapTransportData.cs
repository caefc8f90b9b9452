namespace ServerData;

/// <summary>How far the player has followed the treasure map.</summary>
public sealed class CTreasureMapTransportData(int currentRewardIndex, bool isAllRewardsClaimed)
{
    public int CurrentRewardIndex { get; private set; } = currentRewardIndex;
    public bool IsAllRewardsClaimed { get; private set; } = isAllRewardsClaimed;
}
