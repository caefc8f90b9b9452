/*
 * Claims the rewards of the player's present mission and answers with the next state of the
 * mission, what was gained, and the records of features whose level was reached by it.
 */
using ServerData;

namespace Server;

internal sealed class ClaimMission : PlayerHandler<CClaimMissionRewardsHitRequest>
{
    protected override CHitResponseBase Answer(CClaimMissionRewardsHitRequest request, Player player)
    {
        // A request that names any other mission is refused before anything is handed out.
        Refusal.Unless(request.ProgressionQuestId == player.Mission.Index);
        // Must be read before the claim: HasReached compares it with the level afterwards, and
        // would otherwise never hold.
        var oldLevel = player.Level;
        var gains = player.Mission.Claim();
        var hasNewPacks = player.Shop.OpenStarterPacks(request.StarterPackLevels);

        // What has not changed is left out, and stays as it is in the game.
        return new CClaimMissionRewardsHitResponse(
            player.Mission.ToRecord(), [.. gains.Select(gain => gain.Currency).Where(currency => !currency.IsEmpty())],
            [.. gains.Select(gain => gain.Hero).OfType<CHeroTransportData>()],
            HasReached(CPlayerLevelConfig.TraderUnlockedPlayerLevel) ? player.Trader.ToRecord() : null!,
            HasReached(CPlayerLevelConfig.QuestsUnlockedPlayerLevel) ? player.Quests.ToRecord() : null!,
            HasReached(CPlayerLevelConfig.ArenaUnlockedPlayerLevel) ? player.League.ToRecord() : null,
            heroPassQuests: null!, heroPassRewards: null!,
            HasReached(CPlayerLevelConfig.ArenaUnlockedPlayerLevel) ? player.LeaguePass.ToRecord() : null!,
            hasNewPacks ? player.Shop.PacksToRecord() : null!);

        // Holds only for levels crossed by this claim: going from 4 to 6, it holds for 5 and 6 but
        // not for 4.
        bool HasReached(int level) => oldLevel < level && player.Level >= level;
    }
}
