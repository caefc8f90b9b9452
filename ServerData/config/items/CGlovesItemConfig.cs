/*
 * Ties the gloves slot to critical damage, which follows an additive curve.
 */
namespace ServerData;

public sealed class CGlovesItemConfig(CValueCoef critDamageCoef) : CItemConfig(EItemType.Gloves, EAttributeId.CritDamage, critDamageCoef);
