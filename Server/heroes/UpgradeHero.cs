/*
 * Raises a hero's level or rank by using up other heroes, helped by potions and nectar for levels
 * or ambrosia for ranks. The food is checked and taken out of the roster first, then the chosen
 * mode pays and applies the growth. The removed heroes are still needed as objects, because their
 * ranks decide the experience gained and whether they suit a rank up.
 */
using ServerData;

namespace Server;

internal sealed class UpgradeHero : PlayerHandler<CHeroUpgradeHitRequest>
{
    protected override CHitResponseBase Answer(CHeroUpgradeHitRequest request, Player player)
    {
        var hero = player.Roster[request.SelectedHeroUid];
        var food = TakeFood(request, player);
        // Counts below zero must stop here: where 3 are needed, 4 heroes and -1 ambrosia would
        // otherwise add up.
        Refusal.Unless(player.Roster.CanUse(hero) && request is { CountXpPotion: >= 0, CountAmbrosiaItems: >= 0 });

        if (request.HeroUpgradeMode == EHeroUpgradeMode.RankUp)
            RankUp(hero, food, request.CountAmbrosiaItems, player);
        else
            LevelUp(hero, food, request, player);
        return new CHeroUpgradeHitResponse(hero.ToRecord(), player.Mission.ToRecord());
    }

    private static Hero[] TakeFood(CHeroUpgradeHitRequest request, Player player)
    {
        var food = Array.ConvertAll(request.HeroesUid, uid => player.Roster[uid]);
        Refusal.Unless(food.Length <= CHeroesConfig.MaxFoodHeroes && food.Distinct().Count() == food.Length);
        foreach (var hero in food)
        {
            // The defence refers to heroes by Uid, so eating one of them would leave a place
            // without a hero.
            Refusal.Unless(hero.Uid != request.SelectedHeroUid && !player.Arena.Defence.Exists(place => place.HeroUid == hero.Uid));
            Refusal.Unless(hero.Rarity == EHeroRarity.Common || player.Level > CPlayerLevelConfig.UpgradeHeroSaveModeMaxPlayerLevel);
            player.Roster.Remove(hero);
        }
        return food;
    }

    private static void LevelUp(Hero hero, Hero[] food, CHeroUpgradeHitRequest request, Player player)
    {
        player.Wallet.Pay(new SCurrency(ECurrencyId.HeroXpPotion, request.CountXpPotion));
        if (request.UseXpNectar)
            player.Wallet.Pay(new SCurrency(ECurrencyId.HeroXpNectar, 1));

        // Eat overwrites the level, and the deed needs both the old and the new one.
        var oldLevel = hero.Level;
        hero.Eat(food, request.CountXpPotion, request.UseXpNectar);
        player.Count(CDeeds.HeroTrained(hero.Id, oldLevel, hero.Level, request.CountXpPotion));
        player.DoneLessons.Add(ETutorialSequenceId.FirstLevelUp);
    }

    private static void RankUp(Hero hero, Hero[] food, int countAmbrosia, Player player)
    {
        Refusal.Unless(player.Level >= CPlayerLevelConfig.HeroRankUpUnlockedPlayerLevel);
        // Each ambrosia stands in for one hero: where 4 are needed, 3 heroes and 1 ambrosia will
        // do.
        Refusal.Unless(food.Length + countAmbrosia == hero.CountFoodToRankUp && Array.TrueForAll(food, eaten => eaten.Rank == hero.Rank));
        if (countAmbrosia > 0)
        {
            // The kind of ambrosia goes by the rank before the rise, so this must come before
            // RankUp.
            var ambrosia = CHeroesConfig.GetAmbrosia(hero.Rank);
            Refusal.Unless(ambrosia != ECurrencyId.None);
            player.Wallet.Pay(new SCurrency(ambrosia, countAmbrosia));
        }

        hero.RankUp();
        player.Count(CDeeds.HeroRankedUp(hero.Id, hero.Rank));
        player.DoneLessons.Add(ETutorialSequenceId.RankUp);
    }
}
