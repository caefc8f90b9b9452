/*
 * Builds the table of hero-pass quests in the constructor, then draws from it or searches it. The
 * builder appends each new section to the list that this class reads, and chained AddQuest calls
 * fill the section. GetRandomGeneratedQuests lets every section draw its own share for a player
 * level and joins the shares in section order; the result is not kept here. The limits set in the
 * constructor add up to 1 + 3 + 1 + 1 + 1 + 2 = 9 quests, which a player can reach from level 8;
 * at level 1 it is 6.
 */
using static ServerData.CRewardWords;

namespace ServerData;

/// <summary>The quests of the hero pass, in sections that each give a player some of theirs.</summary>
public sealed partial class CHeroPassQuestsConfig
{
    private readonly List<CHeroPassSectionQuests> questsSections = [];
    private readonly CHeroPassSectionsQuestsBuilder builder;

    public CHeroPassQuestsConfig()
    {
        // Must come before the first AddSection, which goes through the builder. Both hold the
        // same list, so sections added there show up here.
        builder = new(questsSections);

        // Behind each quest stand the player level that opens it and its weight in the draw.
        AddSection(1)
            .AddQuest(AddCompleteAllQuestsQuest(100, true, [Currency(ECurrencyId.Hc, 5)]), 1, 1);

        // The limit equals the number of quests, so only the level decides how many come: one from
        // level 1, two from level 4, three from level 8.
        AddSection(3)
            .AddQuest(AddBuyOfferInTraderQuest(5, 50, false, EHeroId.None, ECurrencyId.None), 4, 1)
            .AddQuest(AddPlayStageQuest(5, 50, false, EGameMode.Campaign), 1, 1)
            .AddQuest(AddPlayStageQuest(5, 50, false, EGameMode.Arena), 8, 1);

        // Up to level 2 only the rarity quest is open. At level 3 it holds 3 of 9 parts of the
        // weight, from level 9 on 3 of 12.
        AddSection(1)
            .AddQuest(AddGetHeroRarityQuest(1, 50, true, EHeroRarity.Uncommon), 1, 3)
            .AddQuest(AddGetCountStarsInGameModeQuest(50, true, 1, EGameMode.Campaign), 9, 3)
            .AddQuest(AddLevelUpHeroQuest(5, 50, true, EHeroRole.DamageDealer, EHeroRarity.None, EAffinity.None), 3, 1)
            .AddQuest(AddLevelUpHeroQuest(5, 50, true, EHeroRole.Tank, EHeroRarity.None, EAffinity.None), 3, 1)
            .AddQuest(AddLevelUpHeroQuest(5, 50, true, EHeroRole.Support, EHeroRarity.None, EAffinity.None), 3, 1)
            .AddQuest(AddLevelUpHeroQuest(5, 50, true, EHeroRole.None, EHeroRarity.None, EAffinity.Fire), 3, 1)
            .AddQuest(AddLevelUpHeroQuest(5, 50, true, EHeroRole.None, EHeroRarity.None, EAffinity.Air), 3, 1)
            .AddQuest(AddLevelUpHeroQuest(5, 50, true, EHeroRole.None, EHeroRarity.None, EAffinity.Water), 3, 1);

        // Gives nothing below level 8, as no quest is open and the count drops to 0.
        AddSection(1)
            .AddQuest(AddWinPvpBattleInArenaWithLeastStreakQuest(1, 50, true, 3), 8, 1)
            .AddQuest(AddUnlockPassRewardQuest(1, 50, true, EPassRewardId.LeaguePass), 8, 1);

        // Below level 12 the shop offer is the only open quest and is sure to come. From then on
        // its weight of 1 stands against millions, so it hardly ever does.
        var shopAndItems = AddSection(1)
            .AddQuest(AddBuyShopOfferQuest(1, 50, true, EShopOfferId.None), 1, 1)
            .AddQuest(AddGetCountStarsInGameModeQuest(50, true, 1, EGameMode.ItemDungeons), 12, 1_000_000);
        // Steps through the numeric values of the enum, so the item types from Weapon to Amulet
        // must follow each other without gaps.
        for (var itemType = EItemType.Weapon; itemType <= EItemType.Amulet; itemType++)
            shopAndItems.AddQuest(AddLevelUpItemQuest(5, 50, true, itemType), 12, 2_000_000);
        for (var itemType = EItemType.Weapon; itemType <= EItemType.Amulet; itemType++)
            shopAndItems.AddQuest(AddRankUpItemQuest(1, 50, true, itemType), 12, 1_000_000);

        AddSection(2)
            .AddQuest(AddWatchRewardedVideoQuest(5, 50, true), 1, 1)
            .AddQuest(AddGetPlayTimeRewardsQuest(4, 50, true), 1, 1);
    }

    /// <summary>How many quests count only with a premium pass.</summary>
    public int CountPremiumRewards { get; set; }

    /// <inheritdoc cref="CHeroPassSectionsQuestsBuilder.AddSection"/>
    public CHeroPassSectionQuests AddSection(int maxGeneratedQuests) => builder.AddSection(maxGeneratedQuests);

    /// <inheritdoc cref="CHeroPassSectionQuests.GetRandomGeneratedQuests"/>
    public CBaseHeroPassQuestConfig[] GetRandomGeneratedQuests(int playerLevel) =>
        [.. questsSections.SelectMany(section => section.GetRandomGeneratedQuests(playerLevel))];

    /// <summary>Null for an id that no quest has.</summary>
    public CBaseHeroPassQuestConfig? GetHeroPassQuestById(string id) =>
        questsSections.Select(section => section.GetQuestById(id)).FirstOrDefault(quest => quest != null);
}
