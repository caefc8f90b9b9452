/*
 * Checks the hero pass: how points turn into tiers, which rewards can be claimed, and what it
 * costs to unlock a tier early. Claims and unlocking go to a server, and the state is fetched
 * again before amounts are compared.
 */
using ServerData;

namespace Server.Tests;

public sealed class PassTests : IDisposable
{
    private readonly TestServer server = new(new ServerOptions { Folder = "", IsDeveloper = true });

    public void Dispose() => server.Dispose();

    [Fact]
    public void Points_fill_tiers_and_each_tier_pays_once()
    {
        var player = server.Connect();
        player.Give(ECurrencyId.HeroPassPoint, 250);
        player.Give(ECurrencyId.Hc, 100);
        player.Connect();
        var pass = player.State.BattlePass.PassRewards;
        // A tier takes 100 points, so 250 fill tiers 0 and 1 and leave 50 for the tier with index
        // 2.
        Assert.Equal((2, 50), (pass.CurrentActiveRewardIndex, pass.CountMedals));

        player.Ask<CClaimPassRewardResponse>(Claim(0, EPassRewardType.Free));
        // In this order: already claimed, premium without having bought it, not reached yet, and
        // beyond the last tier.
        CHitRequestBase[] forbidden =
            [Claim(0, EPassRewardType.Free), Claim(0, EPassRewardType.Premium), Claim(2, EPassRewardType.Free), Claim(99, EPassRewardType.Free)];
        Assert.All(forbidden, request => Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(request)));

        // Half of the tier is there already, and so it costs half of 15, rounded to the even number.
        player.Connect();
        // Read again after the claim, so that only the price of the unlocking lies between the two
        // amounts.
        var crystals = player.State.Amount(ECurrencyId.Hc);
        player.Ask<CUnlockPassRewardsSlotResponse>(new CUnlockPassRewardsSlotRequest(EPassRewardId.HeroPass, 2, 0, 0));
        player.Connect();
        Assert.Equal(crystals - 8, player.State.Amount(ECurrencyId.Hc));
        Assert.Equal((3, 0), (player.State.BattlePass.PassRewards.CurrentActiveRewardIndex, player.State.BattlePass.PassRewards.CountMedals));
    }

    private static CClaimPassRewardRequest Claim(int tier, EPassRewardType type) =>
        new(new CClaimPassRewardRecord(EPassRewardId.HeroPass, tier, type, default), 0);
}
