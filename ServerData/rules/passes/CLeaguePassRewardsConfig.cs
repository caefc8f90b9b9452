using static ServerData.CRewardWords;
using static ServerData.ECurrencyId;

namespace ServerData;

/// <summary>The reward track of the league pass. Its respect points grow with the player's division.</summary>
public sealed class CLeaguePassRewardsConfig : CPassRewardsConfig
{
    public const int RewardsCount = 28;

    /// <summary>The first and the last tier.</summary>
    public const int SpecialRewardsCount = 2;

    public const int BaseRewardValue = 2;
    public const int PremiumRewardValue = 10;
    public const int LastBaseRewardValue = 50;
    public const int SpecialPremiumRewardValue = 250;

    // Parts of the division's respect reward. Both sides must come to the same bits, so the greater ones are multiples of
    // the smaller ones and not fractions of their own.
    public const float BaseRespectPointsRewardCoef = 1f / 30;
    public const float PremiumRespectPointsRewardCoef = 1f / 6;
    public const float LastBaseRespectPointsRewardCoef = 25 * BaseRespectPointsRewardCoef;
    public const float SpecialPremiumRespectPointsRewardCoef = 25 * PremiumRespectPointsRewardCoef;

    /// <summary>How much more arena energy the owner of the extra premium track can hold.</summary>
    public const int ExtraPassMaxArenaEnergyBonus = 5;

    public CLeaguePassRewardsConfig()
    {
        AddExtraPremiumReward(Currency(LeaguePassPoint, 500));
        AddExtraPremiumReward(Currency(ArenaEnergy, 50));
        AddExtraPremiumReward(Currency(Hc, 150));

        AddHeroPassRewards(Respect(BaseRespectPointsRewardCoef / 2), Respect(LastBaseRespectPointsRewardCoef));
        AddHeroPassRewards(
            new CPassRewardsCategory()
                .AddSubcategory(new CPassRewardsCategory()
                    .AddReward(Currency(Energy, BaseRewardValue), Currency(Energy, PremiumRewardValue))
                    .AddReward(Currency(ArenaEnergy, BaseRewardValue), Currency(ArenaEnergy, PremiumRewardValue))
                    .AddReward(Currency(MultiBattle, BaseRewardValue), Currency(MultiBattle, PremiumRewardValue))
                    .AddReward(Currency(Hc, BaseRewardValue), Currency(Hc, PremiumRewardValue)))
                .AddSubcategory(new CPassRewardsCategory()
                    .AddReward(Respect(BaseRespectPointsRewardCoef / 2), Respect(PremiumRespectPointsRewardCoef / 2))),
            count: RewardsCount - SpecialRewardsCount);
        AddHeroPassRewards(Respect(7 * BaseRespectPointsRewardCoef), Respect(LastBaseRespectPointsRewardCoef));
    }

    public override CCurrencyPrice UnlockRewardsSlotMaxPrice => new(new SCurrency(Hc, 10));

    public override int CountPointsPerReward => 100;

    public override IReward InfinityReward => Respect(BaseRespectPointsRewardCoef / 2);

    private static CRespectCurrencyReward Respect(float partOfDivisionReward) => new(partOfDivisionReward);
}
