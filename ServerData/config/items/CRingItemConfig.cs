/*
 * Ties the ring slot to critical chance, which follows an additive curve.
 */
namespace ServerData;

public sealed class CRingItemConfig(CValueCoef critChanceCoef) : CItemConfig(EItemType.Ring, EAttributeId.CritChance, critChanceCoef);
