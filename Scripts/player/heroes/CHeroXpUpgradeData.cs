namespace Client;

/// <summary>What has become of the experience that a hero was given.</summary>
/// <param name="usageHeroXp">What the hero could take.</param>
/// <param name="lostHeroXp">What was too much.</param>
public sealed class CHeroXpUpgradeData(int totalHeroXp, int usageHeroXp, int lostHeroXp)
{
    public int TotalHeroXp { get; } = totalHeroXp;
    public int UsageHeroXp { get; } = usageHeroXp;
    public int LostHeroXp { get; } = lostHeroXp;
}
