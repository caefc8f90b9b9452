/*
 * Builds the sprite tags that put icons into texts and holds the colours of the rarities, with an
 * empty text for values without an icon, so that callers can join the result unchecked.
 */
using ServerData;

namespace Client;

/// <summary>The tags of icons that stand within texts.</summary>
public static class CTextIcons
{
    public static string Tag(string sprite) => $"<sprite=\"{sprite}\" index=0>";

    /// <summary>How strong a party or a hero is.</summary>
    public static string Power(int power) => $"<sprite=\"SwordIconS\" index=0 color=#FFE08E> {CFormatter.GetNumberShort((long)power)}";

    public static string Of(EAffinity affinity) => affinity switch
    {
        EAffinity.Fire => Tag("FireIcon"),
        EAffinity.Air => Tag("WindIcon"),
        EAffinity.Water => Tag("WaterIcon"),
        EAffinity.Aether => Tag("AetherIcon"),
        _ => "",
    };

    /// <summary>
    /// The sprite's name comes from the member's name: Tank gives TankIcon, so renaming a role asks
    /// for another sprite.
    /// </summary>
    public static string Of(EHeroRole role) => role is EHeroRole.DamageDealer or EHeroRole.Tank or EHeroRole.Support ? Tag($"{role}Icon") : "";

    /// <summary>
    /// RarityColor decides what counts as a rarity; a new one needs a colour there before its icon
    /// appears.
    /// </summary>
    public static string Of(EHeroRarity rarity) => RarityColor(rarity) == null ? "" : Tag($"{rarity}RarityIcon");

    /// <summary>Null for what is no rarity.</summary>
    public static string? RarityColor(EHeroRarity rarity) => rarity switch
    {
        EHeroRarity.Common => "#c2d1d6",
        EHeroRarity.Uncommon => "#73cc22",
        EHeroRarity.Rare => "#2c9bf9",
        EHeroRarity.Epic => "#e623ec",
        EHeroRarity.Legendary => "#f9e53a",
        _ => null,
    };
}
