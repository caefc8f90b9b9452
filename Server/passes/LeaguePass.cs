/*
 * Runs the reward track of Pass by the league's own reward rules, and is over from the very second
 * the league ends.
 */
using ServerData;

namespace Server;

/// <summary>The pass that belongs to a league.</summary>
public sealed class LeaguePass(Player player) : Pass(player)
{
    /// <summary>
    /// Reset takes the extra grade away, and this bonus with it.
    /// </summary>
    public int MaxArenaEnergyBonus => HasExtraPremium ? CLeaguePassRewardsConfig.ExtraPassMaxArenaEnergyBonus : 0;

    public override bool IsOver => Player.League.EndTime <= Player.Now.Seconds;

    private protected override EPassRewardId Id => EPassRewardId.LeaguePass;
    private protected override CPassRewardsConfig Rules => CGameValuesConfig.LeaguePassRewards;
}
