/*
 * Ties the weapon slot to damage, which follows a multiplicative curve.
 */
namespace ServerData;

public sealed class CWeaponItemConfig(CValueCoef damageCoef) : CItemConfig(EItemType.Weapon, EAttributeId.Damage, damageCoef);
