namespace ServerData;

/// <summary>The one slot whose attribute each hero chooses.</summary>
public sealed class COffhandItemConfig(EAttributeId primaryStat, CValueCoef statCoef) : CItemConfig(EItemType.Offhand, primaryStat, statCoef);
