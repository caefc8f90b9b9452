/*
 * Builds texts about dungeons, difficulties, upgrades and daily rewards. Most methods put a key
 * together from an id or a case and pass translated pieces on as arguments to GetText; the dungeon
 * title reworks the dungeon description instead.
 */
using System.Globalization;
using ServerData;

namespace Client;

// What needs to know the player's things.
public sealed partial class CQrTranslation
{
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CHeroRoleConfigManager heroRoleConfigManager = null!;

    public string GetItemDungeonDescription(CItemDungeon itemDungeon)
    {
        // Each part ends in its own space: one ingot gives " A ", two give " A & B ", none leaves
        // a single space.
        var first = itemDungeon.Ingot1 == ECurrencyId.None ? "" : $"{GetDungeonIngotName(itemDungeon.Ingot1)} ";
        var second = itemDungeon.Ingot2 == ECurrencyId.None ? "" : $"& {GetDungeonIngotName(itemDungeon.Ingot2)} ";
        return $" {first}{second}";
    }

    /// <summary>As it stands by itself, such as on the card of the dungeon.</summary>
    public string GetItemDungeonTitle(CItemDungeon itemDungeon)
    {
        // Trimming makes the lone space of a dungeon without ingots empty, and description[0]
        // would throw on that.
        var description = GetItemDungeonDescription(itemDungeon).Trim();
        return description.Length == 0 ? "" : char.ToUpper(description[0], CultureInfo.CurrentCulture) + description[1..];
    }

    public string GetDifficultyShortName(CCampaignDifficulty difficulty) => GetText($"Difficulty.{(int)difficulty.Id}");

    public string GetDifficultyName(CCampaignDifficulty difficulty) => GetText("LevelSelectMenu.Difficulty", GetDifficultyShortName(difficulty));

    /// <summary>
    /// This key holds the name of the id, whereas GetDifficultyShortName uses its number. None and
    /// undefined ids get an empty suffix.
    /// </summary>
    public string GetCampaignDifficultyStarsText(CCampaignDifficulty difficulty) => GetText(
        "LevelSelectMenu.Stars",
        Enum.IsDefined(difficulty.Id) && difficulty.Id != ECampaignDifficultyId.None ? $" ({GetText($"Difficulty.{difficulty.Id}")})" : "");

    /// <summary>
    /// ToLevel is read only for ToSpecificLevel; an unlisted type gets the text for one level.
    /// </summary>
    public string GetItemUpgradeOptionText(CItem.SUpgradeSettings settings) => settings.UpgradeType switch
    {
        EItemUpgradeType.ToRankUp => GetText("ItemLevelUp.To", GetText("ItemLevelUp.NextRank")),
        EItemUpgradeType.ToSpecificLevel => GetText("ItemLevelUp.ToLevel", settings.ToLevel),
        EItemUpgradeType.ToMax => GetText("ItemLevelUp.To", GetText("ItemLevelUp.Max")),
        _ => GetText("ItemLevelUp.OneLevel"),
    };

    /// <summary>
    /// For a role without a config the icon name is null.
    /// </summary>
    public string GetDailyRewardSubtitle(int day, EHeroRarity heroRarity, EHeroRole heroRole) => GetText(
        "DailyRewardSubtitle", GetDay(day), GetRarityName(heroRarity, true), heroRoleConfigManager.GetConfig(heroRole)?.Icon.Name);

    /// <summary>
    /// Must run before GetDailyRewardSubtitle, which uses the role manager without a null check.
    /// </summary>
    private void Ctor(CCurrencyConfigManager currencyConfigManager, CHeroRoleConfigManager heroRoleConfigManager) =>
        (this.currencyConfigManager, this.heroRoleConfigManager) = (currencyConfigManager, heroRoleConfigManager);
}
