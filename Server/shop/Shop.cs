using ServerData;

namespace Server;

/// <summary>What the player has and may buy in the shop, apart from what goes into the wallet.</summary>
public sealed class Shop(Player player) : PlayerPart(player)
{
    /// <summary>The player sees no adverts until then; 0 for one who never had that.</summary>
    public long EndOfNoAds { get; private set; }

    /// <summary>The player has been told that adverts are back.</summary>
    public bool IsEndOfNoAdsKnown { get; private set; }

    /// <summary>When each starter pack came on offer.</summary>
    public Dictionary<EPlayerPackId, long> StarterPacks { get; } = [];

    public static IEnumerable<EPlayerPackId> AllStarterPacks =>
        Enum.GetValues<EPlayerPackId>().Where(pack => CGameValuesConfig.ShopPacksConfig.GetStarterPackVariantOffer(pack) != null);

    public void AddTimeWithoutAdverts(int seconds)
    {
        EndOfNoAds = Math.Max(EndOfNoAds, Player.Now.Seconds) + seconds;
        IsEndOfNoAdsKnown = false;
    }

    /// <summary>Only what is paid within the game: a payment with money is a matter of the store.</summary>
    public Gain Buy(EShopOfferId id)
    {
        Refusal.Unless(CGameValuesConfig.ShopOffers.ShopOffers.TryGetValue(id, out var offer));
        Refusal.Unless(Player.Level >= offer.UnlockOnPlayerLevel);
        Player.Wallet.Pay(offer.Price);
        Player.Count(CDeeds.ShopOfferBought(id, (offer.Price as CCurrencyPrice)?.Currency ?? default));
        return Player.Receive(offer.Reward);
    }

    /// <param name="levels">The player levels that open the packs are set from afar, so only the game knows them.</param>
    /// <returns>Whether there are new packs.</returns>
    public bool OpenStarterPacks(CStarterPackLevelTransportData[] levels)
    {
        var opened = AllStarterPacks.Except(StarterPacks.Keys)
            .Where(pack => Array.Exists(levels, entry => entry.PackId == pack && entry.Level <= Player.Level)).ToArray();
        foreach (var pack in opened)
            StarterPacks.Add(pack, Player.Now.Seconds);
        return opened.Length > 0;
    }

    public CShopPacksTransportData PacksToRecord() => new(
        [.. StarterPacks.Select(pack => new CStarterPackTransportData(pack.Key, pack.Value))],
        Player.Purchases.PackTimes.GetValueOrDefault(EPlayerPackId.WeeklyPack), Player.Purchases.PackTimes.GetValueOrDefault(EPlayerPackId.MonthlyPack));

    /// <summary>The game is running, and tells the player itself when the time without adverts ends.</summary>
    public void NoticeRunningGame() => IsEndOfNoAdsKnown |= EndOfNoAds <= Player.Now.Seconds;

    /// <summary>Null for a player who always saw adverts.</summary>
    public CPlayerNoAdsTransportData? NoAdsToRecord()
    {
        if (EndOfNoAds == 0)
            return null;

        var hasEnded = EndOfNoAds <= Player.Now.Seconds && !IsEndOfNoAdsKnown;
        IsEndOfNoAdsKnown |= hasEnded;
        return new CPlayerNoAdsTransportData(EndOfNoAds, hasEnded);
    }
}
