/*
 * Ties the boots slot to speed, which follows an additive curve.
 */
namespace ServerData;

public sealed class CBootsItemConfig(CValueCoef speedCoef) : CItemConfig(EItemType.Boots, EAttributeId.Speed, speedCoef);
