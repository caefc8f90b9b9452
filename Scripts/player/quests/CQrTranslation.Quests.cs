/*
 * Builds the texts of quests, missions and hero pass quests out of translation keys and what the
 * configs ask for. A key consists of a prefix, an id and often a suffix for the shape of the
 * sentence, and the arguments must fit the gaps of that key in number and order. DescribeMission
 * chooses suffix and arguments for missions, while Describe, DescribeOffer and DescribeHeroes do
 * so for the hero pass. A mission to level up heroes has no such key and is put together piece by
 * piece in DescribeLevelUp. Many ids enter the keys as numbers, so renumbering their enumerations
 * would lead to other texts.
 */
using ServerData;

namespace Client;

// What quests and missions ask for. Their texts have one key per shape, and the ids fill the gaps.
public sealed partial class CQrTranslation
{
    /// <summary>
    /// Leads in the first filter of a level-up sentence. And takes over for those after it.
    /// </summary>
    private const string With = "With.Modificator";
    private const string And = "And.Modificator";

    /// <summary>For a quest that does not ask for anything in particular.</summary>
    private const string Any = ".Any";

    /// <summary>
    /// Type 1 and quest 3 give the key Quest.1.3.Description.
    /// </summary>
    public string GetQuestDescription(int questType, int questId) => GetText($"Quest.{questType}.{questId}.Description");

    public string GetSimpleMissionDescription(EProgressionQuestType progressionQuestId) => GetText($"MissionsMenu.{(int)progressionQuestId}.Description");

    public string GetCompleteProgressionNotificationName() => GetText("ProgressionQuests.Completed");

    public string GetProgressionQuestDescription(CProgressionQuestConfig missionConfig, CPlayer player)
    {
        // Its filters can be combined freely, which one key per shape would not cover, so it
        // leaves before a key is built.
        if (missionConfig is CLevelUpHeroXTimesProgressionQuestConfig levelUp)
            return DescribeLevelUp(levelUp);

        var (suffix, args) = DescribeMission(missionConfig, player);
        // If the id of the kind were 7, a campaign stage with the suffix .1 would give
        // ProgressionQuests.Description.7.1.
        var key = $"ProgressionQuests.Description.{(int)missionConfig.Id}{suffix}";
        // A kind without a text gives an empty description, not a failed lookup.
        return translation.KeyExists(key) ? GetText(key, args) : "";
    }

    /// <summary>Empty for a mission that needs no hint.</summary>
    public string TryGetProgressionQuestHint(CProgressionQuestConfig missionConfig, CPlayer player)
    {
        // Such a hint belongs to one place in the chain, so its key has the index and not the
        // kind.
        if (missionConfig.HasOverrideHint)
            return GetText($"ProgressionQuests.Hint.Index.{missionConfig.Index}") ?? "";

        // The switch binds more tightly than the plus, so it yields the suffix alone. The suffixes
        // must follow the same scheme as those in DescribeMission.
        var key = $"ProgressionQuests.Hint.Type.{(int)missionConfig.Id}" + missionConfig switch
        {
            CCompleteCampaignStageProgressionQuestConfig => ".1",
            CCompleteItemDungeonsStageProgressionQuestConfig => ".3",
            CCompleteDungeonProgressionQuestConfig mission => $".{(int)mission.GameMode}",
            CGetXStarsProgressionQuestConfig mission => $".{(int)mission.GameMode}",
            CCompleteStageOnMaxStarsProgressionQuestConfig mission => $".{(int)mission.GameMode}",
            _ => "",
        };
        if (!translation.KeyExists(key))
            return "";

        // These arms fill a gap with a currency icon. The other hints are plain text.
        return missionConfig switch
        {
            CUseHeroXpPotionsXTimesProgressionQuestConfig or CLevelUpHeroXTimesProgressionQuestConfig => GetText(key, IconOf(ECurrencyId.HeroXpPotion)),
            CBuyCurrencyTraderOfferXTimesProgressionQuestConfig mission => GetText(key, IconOf(mission.CurrencyId)),
            _ => GetText(key),
        };
    }

    public string GetHeroPassQuestDescription(CBaseHeroPassQuestConfig quest)
    {
        // The id goes in as its own text here, without the cast to a number that the mission keys
        // have.
        var key = $"HeroPassQuest.{quest.Id}.Description";
        // Quests with an optional filter go through a helper that switches to another key when the
        // filter is not set. A class without an arm gets its text without arguments.
        return quest switch
        {
            CPlayStageHeroPassQuestConfig play => GetText(key, InQuest(play.GameMode)),
            CBuyOfferInTraderMenuHeroPassQuestConfig buy => DescribeOffer(key, buy),
            CLevelUpItemHeroPassQuestConfig item => Describe(key, item.ItemType, InQuest),
            CRankUpItemHeroPassQuestConfig item => Describe(key, item.ItemType, InQuest),
            CWinPvpBattleInArenaWithLeastStreak win => GetText(key, win.WinStreak),
            CIncreaseAffinityBonusInRespectMenuHeroPassQuestConfig respect => Describe(key, respect.AffinityId, InQuest),
            CUnlockPassRewardHeroPassQuestConfig pass => GetText(key, InQuest($"General.{pass.PassRewardId}")),
            CBuyShopOfferHeroPassQuestConfig shop => Describe(key, shop.OfferId, GetShopOfferName),
            CGetHeroRarityHeroPassQuestConfig hero => Describe(key, hero.Rarity, InQuest),
            CGetCountStarsInGameModeHeroPassQuestConfig stars => GetText(key, InQuest(stars.GameMode)),
            CLevelUpHeroHeroPassQuestConfig hero => DescribeHeroes(key, hero.Affinity, hero.Role, hero.Rarity),
            CRankUpHeroHeroPassQuestConfig hero => DescribeHeroes(key, hero.Affinity, hero.Role, hero.Rarity),
            _ => GetText(key),
        };
    }

    /// <summary>
    /// The arguments stand in the order of the gaps, so a change here needs the same change in the
    /// texts. Stage indexes count from 0 and are shown from 1: StageIndex 4 in chapter 2 gives the
    /// suffix .1 with 5, 2 and the name of the difficulty. A class without an arm gets neither
    /// suffix nor arguments.
    /// </summary>
    private (string Suffix, object?[] Args) DescribeMission(CProgressionQuestConfig config, CPlayer player) => config switch
    {
        CRankUpHeroXTimesProgressionQuestConfig mission => ("", [mission.Rank]),
        CRankUpItemXTimesProgressionQuestConfig mission => ("", [InQuest(mission.ItemType)]),
        CCompleteCampaignStageProgressionQuestConfig mission =>
            (".1", [mission.StageIndex + 1, (int)mission.DungeonId, NameOfDifficulty(player, mission.DifficultyId)]),
        CCompleteItemDungeonsStageProgressionQuestConfig mission =>
            (".3", [mission.StageIndex + 1, GetItemDungeonDescription(player.GameModes.ItemDungeons.Dungeons.Get(mission.DungeonId))]),
        CCompleteDungeonProgressionQuestConfig mission => ($".{(int)mission.GameMode}", mission.GameMode switch
        {
            EGameMode.ItemDungeons => [(int)mission.ItemDungeonId],
            EGameMode.Campaign => [(int)mission.CampaignChapterId, NameOfDifficulty(player, mission.DifficultyId)],
            _ => [],
        }),
        CGetXStarsProgressionQuestConfig mission => ($".{(int)mission.GameMode}", mission.GameMode == EGameMode.Campaign
            ? [NameOfDifficulty(player, mission.DifficultyId), InQuest(mission.GameMode)]
            : [InQuest(mission.GameMode)]),
        CSummonXHeroesProgressionQuestConfig mission => mission.HeroRarity == EHeroRarity.None ? (Any, []) : ("", [InQuest(mission.HeroRarity)]),
        CUseHeroXpPotionsXTimesProgressionQuestConfig => ("", [IconOf(ECurrencyId.HeroXpPotion)]),
        CUseXScrollsProgressionQuestConfig mission =>
            ("", [mission.ScrollId == ECurrencyId.None ? GetText("AnyScroll") : NameAndIconOf(mission.ScrollId)]),
        CCompleteStageOnMaxStarsProgressionQuestConfig mission => ($".{(int)mission.GameMode}", mission.GameMode switch
        {
            EGameMode.ItemDungeons => [mission.StageIndex + 1, GetItemDungeonName(mission.ItemDungeonId), CGameModeConfig.MaxStarsCount],
            EGameMode.Campaign =>
                [mission.StageIndex + 1, (int)mission.CampaignChapterId, NameOfDifficulty(player, mission.CampaignDifficultyId), CGameModeConfig.MaxStarsCount],
            _ => [mission.StageIndex + 1, CGameModeConfig.MaxStarsCount],
        }),
        CLevelUpItemXTimesProgressionQuestConfig mission => ("", [InQuest(mission.ItemType)]),
        CCompleteTutorialSequenceProgressionQuestConfig mission => ("", [GetTutorialSequenceName(mission.TutorialSequenceId)]),
        CBuyCurrencyTraderOfferXTimesProgressionQuestConfig mission => ("", [NameAndIconOf(mission.CurrencyId)]),
        CBuyHeroTraderOfferXTimesProgressionQuestConfig mission => ("", [GetHeroName(mission.HeroId)]),
        _ => ("", []),
    };

    /// <summary>A sentence that names the hero and then each filter that is set.</summary>
    private string DescribeLevelUp(CLevelUpHeroXTimesProgressionQuestConfig mission)
    {
        var sentence = GetText("Hero.LevelUp", GetHeroName(mission.HeroId));
        // Stays With until a filter has been written, then becomes And.
        var link = With;
        if (mission.HeroId != EHeroId.None)
            sentence += $" {GetText("General.Hero")}";
        if (mission.Affinity != EAffinity.None)
        {
            sentence += $" {GetText(link, GetText("Affinity.Icon", CTextIcons.Of(mission.Affinity)))}";
            link = And;
        }
        if (mission.HeroRole != EHeroRole.None)
        {
            var icon = CTextIcons.Of(mission.HeroRole);
            // When a rarity follows, the role joins with a comma and leaves the linking word to
            // the rarity. With all three filters set, the affinity comes after With, the role
            // after a comma and the rarity after And.
            sentence += mission.HeroRarity != EHeroRarity.None ? $", {icon} {GetText("Role")}" : $" {GetText(link, icon)} {GetText("Role")}";
            link = And;
        }
        if (mission.HeroRarity != EHeroRarity.None)
            sentence += $" {GetText(link, CTextIcons.Of(mission.HeroRarity))} {GetText("Rarity")}";
        // A mission that names no level ends without this part.
        if (mission.Level >= 1)
            sentence += $" {GetText("LevelUpToLevel", mission.Level)}";
        return sentence;
    }

    /// <summary>
    /// The key depends on how many filters are set, not on which. Affinity and rarity give the
    /// suffix .2 with two names in that order, and no filter gives .0 without arguments. Each name
    /// must therefore make sense in whichever gap it lands.
    /// </summary>
    private string DescribeHeroes(string key, EAffinity affinity, EHeroRole role, EHeroRarity rarity)
    {
        List<object?> filters = [];
        if (affinity != EAffinity.None)
            filters.Add(InQuest(affinity));
        // There is no overload for roles, so the key is written out here.
        if (role != EHeroRole.None)
            filters.Add(InQuest($"HeroRole.{(int)role}.Name"));
        if (rarity != EHeroRarity.None)
            filters.Add(GetRarityFullName(rarity));
        return GetText($"{key}.{filters.Count}", [.. filters]);
    }

    private string DescribeOffer(string key, CBuyOfferInTraderMenuHeroPassQuestConfig quest)
    {
        // A hero goes before a currency if both are set. With neither, the text for any offer is
        // used.
        if (quest.HeroOfferId != EHeroId.None)
            return GetText(key, GetHeroName(quest.HeroOfferId));

        return quest.CurrencyOfferId != ECurrencyId.None ? GetText(key, NameAndIconOf(quest.CurrencyOfferId)) : GetText(key + Any);
    }

    /// <summary>
    /// The zero value of the enumeration counts as not set, so a filter type used here must have
    /// its None at 0.
    /// </summary>
    private string Describe<T>(string key, T filter, Func<T, string> name) where T : struct, Enum =>
        EqualityComparer<T>.Default.Equals(filter, default) ? GetText(key + Any) : GetText(key, name(filter));

    /// <summary>
    /// The overloads turn an id into the key of its name, and the one for strings then prefers the
    /// form for sentences: ItemName.2.Quest if there is such a key, otherwise ItemName.2. Describe
    /// takes them as functions, chosen by the type of the filter.
    /// </summary>
    private string InQuest(EItemType id) => InQuest($"ItemName.{(int)id}");

    private string InQuest(EAffinity id) => InQuest($"Affinity.{(int)id}.Name");

    private string InQuest(EHeroRarity id) => InQuest($"Rarity.{(int)id}.Name");

    private string InQuest(EGameMode id) => InQuest($"GameMode.{(int)id}.Name");

    /// <summary>A name in the form that it has within the sentence, if that is another one.</summary>
    private string InQuest(string key) => GetText(translation.KeyExists($"{key}.Quest") ? $"{key}.Quest" : key);

    /// <summary>
    /// An unknown difficulty leaves its gap empty instead of breaking the whole description.
    /// </summary>
    private string NameOfDifficulty(CPlayer player, ECampaignDifficultyId id) =>
        player.GameModes.Campaign.GetDifficulty(id) is { } difficulty ? GetDifficultyName(difficulty) : "";

    private string NameAndIconOf(ECurrencyId id) => $"{InQuest($"Currency.{(int)id}")} {IconOf(id)}";

    /// <summary>
    /// A currency without a config or without an icon of this size gives an empty string, so the
    /// sentence around it still appears.
    /// </summary>
    private string IconOf(ECurrencyId id) =>
        currencyConfigManager.GetConfig(id)?.GetInlineIcon(CCurrencyConfig.ESize.S) is { } icon ? CTextIcons.Tag(icon.Name) : "";
}
