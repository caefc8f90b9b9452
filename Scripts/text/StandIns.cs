using ServerData;

namespace Client;

// What the player asks of the texts, before they are there. Whoever brings the class deletes it here.

/// <summary>Gives every text as its key.</summary>
public class CQrTranslation
{
    public string GetText(string key, params object[] arguments) => arguments.Length == 0 ? key : $"{key}({string.Join('|', arguments)})";

    public string GetHeroName(EHeroId id) => GetText($"Hero.{(int)id}.Name");
    public string GetHeroFullName(EHeroId id) => GetHeroName(id);
    public string GetFactionName(EFactionId id) => GetText($"Faction.{(int)id}.Name");
    public string GetHeroRoleName(EHeroRole id) => GetText($"HeroRole.{(int)id}.Name");
    public string GetRarityName(EHeroRarity id, bool withColor) => GetText($"Rarity.{(int)id}.Name");
    public string GetCurrencyName(ECurrencyId id) => GetText($"Currency.{(int)id}");
    public string GetAttributeName(EAttributeId id) => GetText($"Attribute.Name.{(int)id}");
}
