namespace ServerData;

/// <summary>What an item of one slot of one hero raises, and how strongly.</summary>
public abstract class CItemConfig(EItemType itemType, EAttributeId primaryAttributeId, CValueCoef statCoef)
{
    public EAttributeId PrimaryAttributeId { get; } = primaryAttributeId;
    public EItemType ItemType { get; } = itemType;

    public CAttribute GetPrimaryStat(int level) =>
        new(PrimaryAttributeId, CGameValuesConfig.Items.GetDefaultItemScaling(PrimaryAttributeId).LevelValue(level, statCoef));
}
