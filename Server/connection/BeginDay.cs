/*
 * Begins the player's new day if one is due, then answers with the records of quests, wallet,
 * daily rewards and pass quests.
 */
using ServerData;

namespace Server;

internal sealed class BeginDay : PlayerHandler<CMidnightTimeInfoRequest>
{
    protected override CHitResponseBase Answer(CMidnightTimeInfoRequest request, Player player)
    {
        player.TryBeginDay(isPlaying: true);
        // Must come before the wallet's record, which carries both the amount of energy and the
        // time it grows from.
        player.Wallet.RegenerateEnergy();
        return new CMidnightTimeInfoResponse(
            player.Quests.ToRecord(), player.Wallet.ToRecord(), player.DailyRewards.ToRecord(), player.HeroPass.ToQuestRecord());
    }
}
