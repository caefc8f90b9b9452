/*
 * Gives each price point a constant that names its store product, for CContextualPricingConfig to
 * build its table from. The constants share their names with the members of EInAppPrice but are of
 * type EProductId, so what Usd5 means depends on which of the two a file imports with using
 * static.
 */
namespace ServerData;

/// <summary>The store product that carries each price point at its full price.</summary>
public static class CInAppPrice
{
    public const EProductId Usd1 = EProductId.SpecialPack1;
    public const EProductId Usd2 = EProductId.SpecialPack2;
    public const EProductId Usd3 = EProductId.SpecialPack3;
    public const EProductId Usd4 = EProductId.SpecialPack4;
    public const EProductId Usd5 = EProductId.SpecialPack5;
    public const EProductId Usd6 = EProductId.SpecialPack6;
    /// <summary>
    /// From here on the pack number no longer equals the dollars, as there is no Usd7. It follows
    /// the numeric value of the EInAppPrice member instead: Usd8 is 7 there and SpecialPack7 here,
    /// and Usd200 is 27 in both.
    /// </summary>
    public const EProductId Usd8 = EProductId.SpecialPack7;
    public const EProductId Usd9 = EProductId.SpecialPack8;
    public const EProductId Usd10 = EProductId.SpecialPack9;
    public const EProductId Usd12 = EProductId.SpecialPack10;
    public const EProductId Usd13 = EProductId.SpecialPack11;
    public const EProductId Usd15 = EProductId.SpecialPack12;
    public const EProductId Usd17 = EProductId.SpecialPack13;
    public const EProductId Usd20 = EProductId.SpecialPack14;
    public const EProductId Usd23 = EProductId.SpecialPack15;
    public const EProductId Usd25 = EProductId.SpecialPack16;
    public const EProductId Usd30 = EProductId.SpecialPack17;
    public const EProductId Usd35 = EProductId.SpecialPack18;
    public const EProductId Usd40 = EProductId.SpecialPack19;
    public const EProductId Usd45 = EProductId.SpecialPack20;
    public const EProductId Usd50 = EProductId.SpecialPack21;
    public const EProductId Usd60 = EProductId.SpecialPack22;
    public const EProductId Usd80 = EProductId.SpecialPack23;
    public const EProductId Usd100 = EProductId.SpecialPack24;
    public const EProductId Usd120 = EProductId.SpecialPack25;
    public const EProductId Usd160 = EProductId.SpecialPack26;
    public const EProductId Usd200 = EProductId.SpecialPack27;
}
