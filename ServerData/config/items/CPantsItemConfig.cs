/*
 * Ties the pants slot to defense; the coefficient's name says armor, the attribute is Defense.
 */
namespace ServerData;

public sealed class CPantsItemConfig(CValueCoef armorCoef) : CItemConfig(EItemType.Pants, EAttributeId.Defense, armorCoef);
