namespace ServerData;

/// <summary>Fixed sets that the trader shows after the first refreshes.</summary>
public enum ETraderSpecialOffersId
{
    None = 0,
    FirstTimeRefreshOffers = 1,
    SecondTimeRefreshOffers = 2,
    ThirdTimeRefreshOffers = 3,
}
