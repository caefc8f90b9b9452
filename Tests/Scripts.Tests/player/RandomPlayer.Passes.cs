using Client;

namespace Scripts.Tests;

internal sealed partial class RandomPlayer
{
    private CPassRewards[] Passes => [Player.BattlePass.HeroPassRewards, Player.LeaguePassRewards];

    private bool ClaimPassQuest() =>
        Player.BattlePass.HeroPassQuests.Quests.FirstOrDefault(quest => quest.CanClaimRewards) is { } quest
        && game.Resolve<CHeroPassQuestClaimer>().TryClaim(quest, quest.GetCurrencies(Player));

    private bool ClaimPassReward()
    {
        var (claimer, pass) = (game.Resolve<CPassClaimer>(), Pick(Passes));
        var index = random.Next(pass.CurrentActiveRewardIndex + 1);
        return claimer.TryClaimInfinity(pass, null) || claimer.TryClaimPremium(pass, index, null)
            || claimer.TryClaimFree(pass, index, byVideo: false, null) || claimer.TryClaimFree(pass, index, byVideo: true, null);
    }

    private bool BuyPassTier() => Player.LevelProgress.IsHeroPassUnlocked && game.Resolve<CPassClaimer>().TryBuyTier(Pick(Passes), null);
}
