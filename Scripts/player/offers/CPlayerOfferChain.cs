using ServerData;

namespace Client;

/// <summary>The player's way through a chain of today's offers, which are taken one after the other.</summary>
public abstract class CPlayerOfferChain(IReadOnlyList<CBaseOfferConfig> offers)
{
    /// <summary>The next offer. Stays on the last one when that has been taken.</summary>
    public int CurrentOfferIndex { get; private set; }

    public int CountOffers => offers.Count;
    public bool IsAtLastOffer => CurrentOfferIndex == CountOffers - 1;

    /// <summary>All offers of today have been taken.</summary>
    public bool IsFinished { get; private set; }

    public IReadOnlyList<CBaseOfferConfig> GetOffers() => offers;

    public bool CanClaimFirstReward() => CurrentOfferIndex == 0;

    public void ClaimCurrentReward() => (CurrentOfferIndex, IsFinished) = COfferChain.Take(CurrentOfferIndex, CountOffers);

    /// <summary>A new day begins.</summary>
    public void ResetProgress() => Setup(0, false);

    protected void Setup(int index, bool isFinished) => (CurrentOfferIndex, IsFinished) = (index, isFinished);
}
