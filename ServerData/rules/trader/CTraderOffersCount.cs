namespace ServerData;

/// <summary>How many offers the trader shows from a player level on.</summary>
public sealed class CTraderOffersCount(int playerLevel, int countOffers)
{
    public int PlayerLevel { get; } = playerLevel;
    public int CountOffers { get; } = countOffers;
}
