/*
 * Fills the connection data with which a TestGame starts, and is passed to it as a delegate by the
 * tests of the heroes' menu. Those tests lean on single entries, so a change here can break them.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>A player of level 12 with a dozen heroes of all kinds and everything that helps them grow.</summary>
internal static class HeroWishes
{
    public static void Prepare(CConnectionData player)
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.defaultCurrencies =
        [
            Owns(ECurrencyId.PlayerXp, 2500), Owns(ECurrencyId.HeroXpPotion, 12), Owns(ECurrencyId.HeroXpNectar, 2), Owns(ECurrencyId.Ore, 5000),
            Owns(ECurrencyId.IngotWeapon, 20), Owns(ECurrencyId.Ambrosia3Rank, 2),
        ];
        // Samurai has the highest level and is expected to be chosen first. Leech is at the
        // maximum level of its rank, which the rank-up picture needs. Yeti and DireWolf are looked
        // up by id.
        player.defaultHeroes =
        [
            Hero(EHeroId.Samurai, 3, 24), Hero(EHeroId.PrincessOfHealing, 3, 21), Hero(EHeroId.Wardancer, 3, 20), Hero(EHeroId.GoblinShaman, 2, 14),
            Hero(EHeroId.Leech, 1, 10), Hero(EHeroId.Yeti, 1, 6), Hero(EHeroId.Knight, 2, 12), Hero(EHeroId.Peasant, 1, 1), Hero(EHeroId.Peasant, 1, 3),
            Hero(EHeroId.FlyingSkull, 1, 1), Hero(EHeroId.Nightmare, 1, 2), Hero(EHeroId.DireWolf, 1, 4),
        ];
    }

    private static CConnectionData.SCurrencySettings Owns(ECurrencyId id, int value) => new() { id = id, value = value };

    private static CConnectionData.SHeroSettings Hero(EHeroId id, int rank, int level) => new() { id = id, rank = rank, level = level };
}
