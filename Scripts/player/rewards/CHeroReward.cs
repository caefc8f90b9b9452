namespace Client;

/// <summary>A new hero with every claim.</summary>
public sealed class CHeroReward(ServerData.CHeroReward serverReward, CHero.Factory heroFactory) : IReward
{
    private CHero? heroTemplate;

    /// <summary>To be shown. It is made late, because the player's own rewards are older than the player.</summary>
    public CHero HeroTemplate => heroTemplate ??= heroFactory.CreateTemplate(serverReward.Hero);

    public void Claim(CPlayer player, CAnalytics.ECurrencyChangedSource claimLocation, Action? onComplete)
    {
        player.Heroes.AddHero(heroFactory.Create(serverReward.Hero, player.LeagueRespectLevels));
        onComplete?.Invoke();
    }
}
