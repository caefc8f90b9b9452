/*
 * Fills the settings from which a test game makes its player; tests hand Prepare to the
 * constructor of TestGame, and the campaign tests rely on its numbers.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>Has ten heroes, has won act 1 of the campaign and stands before the third stage of act 2, almost without energy.</summary>
internal static class CampaignPlayer
{
    /// <summary>
    /// The unlock numbers name the last stage won, not the next one: with chapter 2 and stage 2 the
    /// player may enter stage 3, while stage 4 and act 3 stay locked.
    /// </summary>
    public static void Prepare(CConnectionData player)
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.defaultCurrencies = [Amount(ECurrencyId.PlayerXp, 2500), Amount(ECurrencyId.Energy, 1), Amount(ECurrencyId.Hc, 20)];
        player.defaultHeroes =
        [
            Hero(EHeroId.Knight, 3, 27), Hero(EHeroId.Samurai, 3, 30), Hero(EHeroId.Valkyrie, 3, 28), Hero(EHeroId.Witch, 2, 20), Hero(EHeroId.DireWolf, 2, 18),
            Hero(EHeroId.Yeti, 2, 20), Hero(EHeroId.Lizardman, 2, 15), Hero(EHeroId.ForestDruid, 3, 25), Hero(EHeroId.Goblin, 1, 10), Hero(EHeroId.Peasant, 1, 8),
        ];
        (player.unlockDifficulty, player.unlockChapter, player.unlockStage) = (ECampaignDifficultyId.Normal, 2, 2);

        static CConnectionData.SCurrencySettings Amount(ECurrencyId id, int value) => new() { id = id, value = value };
        static CConnectionData.SHeroSettings Hero(EHeroId id, int rank, int level) => new() { id = id, rank = rank, level = level };
    }
}
