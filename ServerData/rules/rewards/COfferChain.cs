namespace ServerData;

/// <summary>Offers of a day that are taken one after the other, such as the treasure map and the grand ritual.</summary>
public static class COfferChain
{
    /// <returns>Which offer comes after this one has been taken. The last one stays, and the chain is finished.</returns>
    public static (int Index, bool IsFinished) Take(int index, int countOffers) =>
        index + 1 < countOffers ? (index + 1, false) : (index, true);
}
