namespace ServerData;

/// <summary>The hero pass: its rewards and its quests.</summary>
public sealed class CBattlePassConfig
{
    public CHeroPassRewardsConfig HeroPassRewards { get; } = new();
    public CHeroPassQuestsConfig HeroPassQuests { get; } = new();
}
