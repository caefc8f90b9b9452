/*
 * Pairs the reward track of the hero pass with its quests; the array in either part may be null
 * when nothing has changed.
 */
namespace ServerData;

/// <summary>The hero pass.</summary>
public sealed class CBattlePassTransportData(
    CPassRewardsTransportData passRewards, CHeroPassQuestsTransportData heroPassQuests)
{
    public CPassRewardsTransportData PassRewards { get; private set; } = passRewards;
    public CHeroPassQuestsTransportData HeroPassQuests { get; private set; } = heroPassQuests;
}
