/*
 * Ties the armor slot to health, which follows a multiplicative curve.
 */
namespace ServerData;

public sealed class CArmorItemConfig(CValueCoef healthCoef) : CItemConfig(EItemType.Armor, EAttributeId.Health, healthCoef);
