/*
 * Opens a fight: it checks that the place, the multi-battle and the party are allowed, takes the
 * entry price, and stores a StartedFight against which EndFight later checks the report. Pay
 * settles the costs by the chosen method and returns the energy that a beginner may get back.
 * Remember then keeps the place and the party for the next time. The checks come before the
 * payment, and the wallet's energy is brought up to date between them.
 */
using ServerData;

namespace Server;

internal sealed class StartFight : PlayerHandler<CStartFightHitRequest>
{
    protected override CHitResponseBase Answer(CStartFightHitRequest request, Player player)
    {
        var place = new StagePlace(
            request.GameMode, request.ItemDungeonId, request.DifficultyId, request.ChapterId, request.TutorialChapterId, request.StageNumber);
        var isArena = place.GameMode == EGameMode.Arena;
        var isMultiBattle = request.BaseMultiBattleSettingsTransportData != null;
        // Must come before place.Rules is read below, since IsUnlocked also proves that the stage
        // index lies within the dungeon.
        Refusal.Unless(isArena ? player.League.IsOpenAt(player.Now.Seconds) && player.Arena.CanAttack(place.Index) : player.Stages.IsUnlocked(place));
        Refusal.Unless(!isMultiBattle || (!isArena && player.Level >= CPlayerLevelConfig.MultiBattleUnlockedPlayerLevel));
        player.Roster.CheckParty(request.Heroes, isArena ? CGameValuesConfig.ArenaConfig.UnitCount : place.Rules.UnitsCount);
        Refusal.Unless(request.Heroes.Length > 0);

        // Before the payment, so that energy grown in the meantime can be spent.
        var energy = player.Wallet.RegenerateEnergy();
        var paidEnergy = Pay(request, place, player);
        // Only after Pay, because LackedEnergy compares the request's time stamp with the wallet's
        // own.
        player.Wallet.FollowEnergyTime(request.LastEnergyRefreshTimeStamp);
        // Takes the place of a started fight that was never reported as over.
        player.Fights.Started = new StartedFight(place, Array.ConvertAll(request.Heroes, hero => hero.HeroUid), paidEnergy, isMultiBattle);
        Remember(request, place, player);
        player.Count(CDeeds.FightStarted(place.GameMode));
        if (isMultiBattle)
            player.Count(CDeeds.MultiBattleFightStarted());
        return new CStartFightHitResponse(energy, player.Mission.ToRecord());
    }

    /// <returns>The energy that a beginner gets back after a defeat.</returns>
    private static SCurrency Pay(CStartFightHitRequest request, StagePlace place, Player player)
    {
        var isArena = place.GameMode == EGameMode.Arena;
        var costs = isArena ? [new SCurrency(ECurrencyId.ArenaEnergy, 1)] : place.Rules.EntryCosts;
        // Before the switch, because it may refill the energy that is paid at the end.
        if (request.BaseMultiBattleSettingsTransportData != null)
            PrepareMultiBattle(request, costs, player);

        switch (request.PaymentMethod)
        {
            case EMissionPayment.Energy:
                break;
            case EMissionPayment.Hc:
                // Crystals only buy energy; the normal costs are then taken from it below. Video
                // and free entries return early and skip both the costs and the energy deed.
                BuyEnergy(isArena ? EShopOfferId.CrystalShop_ArenaEnergy : EShopOfferId.CrystalShop_EnergyRefill, player);
                break;
            case EMissionPayment.RewardedVideo or EMissionPayment.NoAdsRewardedVideo:
                player.Wallet.UseVideo(isArena ? ERewardedVideoPlacement.ArenaVideoEnter : ERewardedVideoPlacement.FightVideoEnter);
                return default;
            case EMissionPayment.Free:
                // Beginners repeat a stage for nothing.
                Refusal.Unless(player.Stages.IsCompleted(place) && player.Level < CPlayerLevelConfig.UseEnergyAfterDefeatStagePlayerLevel);
                return default;
            default:
                throw new Refusal($"Nobody can pay with {request.PaymentMethod} here");
        }

        player.Wallet.Pay(costs);
        player.Count(CDeeds.EnergySpent(costs.Count(cost => cost.Id == ECurrencyId.Energy)));
        // Only the first cost can come back, and only if it was paid with energy. After buying
        // with crystals the result is empty, so a defeat returns nothing.
        return request.PaymentMethod == EMissionPayment.Energy && costs.Count > 0 ? costs[0] : default;
    }

    private static void PrepareMultiBattle(CStartFightHitRequest request, IReadOnlyList<SCurrency> costs, Player player)
    {
        // Taken for each fight of the row, since each one starts with its own request.
        player.Wallet.Pay(new SCurrency(ECurrencyId.MultiBattle, 1));
        // The refill is bought only if the player allowed it and the energy would not have
        // sufficed. The request's settings cannot be null, as Pay calls this only for a
        // multi-battle.
        if (request.PaymentMethod == EMissionPayment.Energy && request.BaseMultiBattleSettingsTransportData!.UseCrystalsToAutoRefillEnergy
            && LackedEnergy(request, costs, player.Wallet))
        {
            player.Wallet.Pay(CGameValuesConfig.ShopOffers.ShopOffers[EShopOfferId.CrystalShop_EnergyRefill].Price);
            player.Wallet.RefillEnergy();
        }
    }

    /// <summary>Then the game has bought some. A point that grew here in the last seconds may not have been there yet.</summary>
    private static bool LackedEnergy(CStartFightHitRequest request, IReadOnlyList<SCurrency> costs, Wallet wallet)
    {
        // With a cost of 6 and 6 in the wallet, an older time stamp in the request gives 6 - 1 <
        // 6, so energy was lacking; with an equal one, 6 is enough.
        var countEarly = request.LastEnergyRefreshTimeStamp < wallet.LastEnergyTime ? 1 : 0;
        return costs.Any(cost => wallet[cost.Id] - countEarly < cost.Value);
    }

    private static void BuyEnergy(EShopOfferId id, Player player)
    {
        var offer = CGameValuesConfig.ShopOffers.ShopOffers[id];
        player.Wallet.Pay(offer.Price);
        player.Receive(offer.Reward);
    }

    private static void Remember(CStartFightHitRequest request, StagePlace place, Player player)
    {
        // The tutorial leaves no trace in the settings and does not reach FinishFirstSummoning
        // below.
        if (place.GameMode == EGameMode.Tutorial)
            return;

        var party = Array.ConvertAll(request.Heroes, hero => new CDungeonHeroTransportData(hero.HeroUid, hero.Cell));
        if (place.GameMode == EGameMode.Arena)
        {
            if (request.CanSavePlayedHeroes)
                player.Arena.SetAttackers(party);
            return;
        }

        var settings = player.Stages.SettingsOf(place.GameMode);
        // Kept even if the request does not allow the party to be saved.
        settings.LastPlayed = place;
        if (request.BaseMultiBattleSettingsTransportData is { } multiBattle)
            settings.MultiBattle = new MultiBattle(multiBattle, place);
        if (!request.CanSavePlayedHeroes)
            return;

        // Single fights and multi-battles keep separate parties for the same dungeon.
        if (request.BaseMultiBattleSettingsTransportData != null)
            player.Stages[place].MultiBattleParty = party;
        else
            player.Stages[place].Party = party;

        // The party is chosen for the first time when the first summoning is over.
        player.FinishFirstSummoning();
    }
}
