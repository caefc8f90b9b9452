using ServerData;

namespace Server;

/// <summary>Offers of a day that are taken one after the other. The last one stays when it has been taken.</summary>
public abstract class OfferChain(Player player) : PlayerPart(player)
{
    public int Index { get; private set; }
    public bool IsFinished { get; private set; }

    private protected abstract IReadOnlyList<CBaseOfferConfig> Offers { get; }

    /// <summary>Begins a new day.</summary>
    public void Renew()
    {
        Index = 0;
        IsFinished = false;
    }

    /// <summary>Pays for the next offer and goes on.</summary>
    public CBaseOfferConfig Take(int index)
    {
        Refusal.Unless(index == Index && !IsFinished);
        var offer = Offers[index];

        // The order allows each video only once a day, so they are not counted.
        if (offer.Price is CRewardedVideoPrice)
            Player.Count(CDeeds.VideoWatched());
        else
            Player.Wallet.Pay(offer.Price);

        (Index, IsFinished) = COfferChain.Take(Index, Offers.Count);
        return offer;
    }
}
