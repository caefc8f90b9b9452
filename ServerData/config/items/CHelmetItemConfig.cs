/*
 * Ties the helmet slot to resistance, which follows an additive curve.
 */
namespace ServerData;

public sealed class CHelmetItemConfig(CValueCoef resistanceCoef) : CItemConfig(EItemType.Helmet, EAttributeId.Resistance, resistanceCoef);
