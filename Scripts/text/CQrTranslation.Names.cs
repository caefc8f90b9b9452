/*
 * Turns the ids of heroes, currencies, quests and other things into texts by building a key and
 * handing it to GetText. Many keys hold the number of the enum member and some its name, so
 * renumbering or renaming a member changes which text is found. Some methods give an empty text
 * for an id they do not cover, while GetRateUsText throws for a platform it does not know.
 */
using ServerData;
using VornEngine;

namespace Client;

// The names of things.
public sealed partial class CQrTranslation
{
    /// <summary>
    /// Id 12 gives the key Hero.12.Name.
    /// </summary>
    public string GetHeroName(EHeroId id) => GetText($"Hero.{(int)id}.Name");

    public string GetHeroFullName(EHeroId id)
    {
        var key = $"Hero.{(int)id}.Name.Full";
        // The full name is optional and falls back to the short one. The short one is also passed
        // as an argument, so that a full text can have it filled in.
        return translation.KeyExists(key) ? GetText(key, GetHeroName(id)) : GetHeroName(id);
    }

    public string GetHeroAffinityName(EAffinity affinity) => GetText($"Affinity.{(int)affinity}.Name");

    public string GetFactionName(EFactionId id) => GetText($"Faction.{(int)id}.Name");

    public string GetHeroRoleName(EHeroRole id) => GetText($"HeroRole.{(int)id}.Name");

    public string GetHeroRoleFullName(EHeroRole id) => $"{GetHeroRoleName(id)} {GetText("Role")}";

    public string GetRarityName(EHeroRarity id, bool withColor)
    {
        var name = GetText($"Rarity.{(int)id}.Name");
        // Without a colour in CTextIcons the name stays plain even if withColor is true; Rare is
        // wrapped in #2c9bf9.
        return withColor && CTextIcons.RarityColor(id) is { } color ? $"<color={color}>{name}</color>" : name;
    }

    public string GetRarityFullName(EHeroRarity id) => $"{GetRarityName(id, false)} {GetText("Rarity")}";

    public string GetAttributeName(EAttributeId attributeId) => GetText($"Attribute.Name.{(int)attributeId}");

    /// <summary>
    /// Goes by the member's name, unlike GetAttributeName, which goes by its number.
    /// </summary>
    public string GetShortAttributeName(EAttributeId attributeId) => GetText($"Hero.Stat.{attributeId}");

    public string GetGameModeName(EGameMode gameMode) => GetText($"GameMode.{(int)gameMode}.Name");

    public string GetCurrencyName(ECurrencyId id) => GetText($"Currency.{(int)id}");

    public string GetCurrencyText(ECurrencyId id) => GetCurrencyName(id);

    public string GetCurrencyDescription(ECurrencyId currencyId) => GetText($"Currency.{(int)currencyId}.Description");

    public string GetItemName(EItemType itemType) => GetText($"ItemName.{(int)itemType}");

    /// <summary>
    /// Counts from IngotWeapon: that id gives DungeonIngotItem.0, the one two above it
    /// DungeonIngotItem.2. The ingots have to stay in one run, as whatever lies between the two
    /// ends is taken for one.
    /// </summary>
    public string GetDungeonIngotName(ECurrencyId id) => id is >= ECurrencyId.IngotWeapon and <= ECurrencyId.IngotRandom
        ? GetText($"DungeonIngotItem.{id - ECurrencyId.IngotWeapon}")
        : "";

    /// <summary>
    /// No dot stands before the number: id 3 gives LevelSelectMenu.ItemDungeon3.Name.
    /// </summary>
    public string GetItemDungeonName(EItemDungeonId itemDungeonId) => GetText($"LevelSelectMenu.ItemDungeon{(int)itemDungeonId}.Name");

    public string GetAct(int index) => GetText("Act", index);

    public string GetStage() => GetText("Stage");

    /// <summary>
    /// The key ends in the member's name, such as Quests.Daily; types outside the range get an
    /// empty text.
    /// </summary>
    public string GetTypeQuestName(EQuestType questType) => questType is >= EQuestType.Daily and <= EQuestType.Special ? GetText($"Quests.{questType}") : "";

    public string GetTutorialSequenceName(ETutorialSequenceId id) => GetText($"Tutorial.Sequence.{(int)id}.Name");

    public string GetPassRewardName(EPassRewardId passRewardId) => passRewardId switch
    {
        EPassRewardId.HeroPass => GetText("General.HeroPass"),
        EPassRewardId.LeaguePass => GetText("General.LeaguePass"),
        _ => "",
    };

    public string GetShopOfferName(EShopOfferId shopOfferId) => GetText($"ShopOffer.{(int)shopOfferId}.Name");

    public string GetLeagueBonusText(ECurrencyId bonusCurrency, int value) => GetText($"League.Bonuses.{(int)bonusCurrency}", value);

    public string GetRespectName(CHeroRespect.EAttribute attribute) => GetText($"League.Respect.{attribute}");

    public string GetDivision(EDivisionId division) => GetText($"Division.{(int)division}");

    public string GetDay(int day) => GetText("Day", day);

    /// <summary>
    /// .NET counts the days from Sunday, so Sunday is DayOfWeek.0 and Saturday DayOfWeek.6.
    /// </summary>
    public string GetDayOfWeek(DayOfWeek dayOfWeek) => GetText($"DayOfWeek.{(int)dayOfWeek}");

    /// <summary>
    /// GoTo has a key of its own; the other buttons go by their number.
    /// </summary>
    public string GetButtonText(EButtonText buttonText) => GetText(buttonText == EButtonText.GoTo ? "GoTo" : $"ButtonText.{(int)buttonText}");

    public string GetErrorTitle(EErrorState errorState) => GetText($"Error.{(byte)errorState}.Title");

    public string GetErrorText(EErrorState errorState) => GetText($"Error.{(byte)errorState}.Text");

    public string GetBanMessageTitle() => GetText("Ban.ErrorMessage.Title");

    public string GetBanMessageText() => GetText("Ban.ErrorMessage.Text");

    public string GetInitText() => GetText("Init");

    public string GetBundlesStateText(EBundleState state) => GetText($"Bundles.{(int)state}");

    public string GetLoadingSceneText() => GetText("SceneState.Loading");

    public string GetPurchasingInitFailedText() => GetText($"Purchasing.InitializationFailed.{CPlatform.Platform}");

    public string GetWrongPurchaseStateTitle() => GetText("Purchasing.WrongPurchaseState.Title");

    public string GetWrongPurchaseStateText() => GetText("Purchasing.WrongPurchaseState.Text");

    /// <summary>
    /// The store's name is translated first and then passed to the sentence as its argument. A
    /// platform not listed throws, so a new one needs an entry here.
    /// </summary>
    public string GetRateUsText() => GetText("RateUs.Text", GetText(CPlatform.Platform switch
    {
        EPlatform.Android => "GooglePlay",
        EPlatform.IOs => "AppStore",
        EPlatform.Standalone => "Store",
        _ => throw new InvalidOperationException($"The platform {CPlatform.Platform} has no store"),
    }));
}
