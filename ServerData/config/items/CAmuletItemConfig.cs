/*
 * Ties the amulet slot to accuracy; the base class scales the coefficient by level.
 */
namespace ServerData;

public sealed class CAmuletItemConfig(CValueCoef accuracyCoef) : CItemConfig(EItemType.Amulet, EAttributeId.Accuracy, accuracyCoef);
