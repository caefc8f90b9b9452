using ServerData;
using VornEngine;

namespace Client;

/// <summary>What the player has bought for money. Paid offers wait here until the player takes them.</summary>
public sealed class CPlayerPurchases
{
    private readonly CServerWaitingScreenToken serverWaitingScreenToken = new();
    private readonly CServerHits serverHits;
    private readonly CPlayer player;
    private readonly CPlayTimeCounter playTimeCounter;

    public CPlayerPurchases(CServerHits serverHits, CQrPurchasing purchasing, CPlayer player, CPlayTimeCounter playTimeCounter)
    {
        this.serverHits = serverHits;
        this.player = player;
        this.playTimeCounter = playTimeCounter;
        purchasing.PurchaseProcessed.AddListener(NotePurchase);
        purchasing.UnresolvedPurchaseProcessed.AddListener(ReceivedUnclaimedPurchase);
    }

    public EShopOfferId[] UnclaimedPurchases { get; private set; } = [];

    /// <summary>The player has been told of them.</summary>
    public bool SeenNotification { get; set; }

    public CPlayerStarterPackPurchasesInfo[] StarterPackPurchases { get; private set; } = [];
    public bool IsPromotionalWeeklyPackPurchased { get; private set; }
    public bool HasPurchasedAnyProduct { get; private set; }
    public bool HasUnclaimedPurchases => UnclaimedPurchases.Length > 0;

    public void SetupTransportData(CPlayerPurchasesTransportData data)
    {
        StarterPackPurchases = Array.ConvertAll(data.StarterPackPurchasesInfo, pack => new CPlayerStarterPackPurchasesInfo(pack.Id, pack.IsPurchased));
        IsPromotionalWeeklyPackPurchased = data.IsPromotionalWeeklyPackPurchased;
        UnclaimedPurchases = data.UnclaimedPurchases;
        HasPurchasedAnyProduct = data.HasPurchasedAnyProduct;
        if (HasUnclaimedPurchases)
            SeenNotification = false;

        // Products learn what they give when this table is built. The store may report a purchase before anybody opens the shop.
        _ = CGameValuesConfig.ShopOffers;
    }

    public bool IsPurchasedStarterPack(EPlayerPackId id) => FindPack(id)?.IsPurchased ?? false;

    /// <summary>What is sold once, or not again for a while, is off the shelf at once. The server notes the same.</summary>
    public void NotePurchase(EShopOfferId offer)
    {
        HasPurchasedAnyProduct = true;
        IsPromotionalWeeklyPackPurchased |= offer == EShopOfferId.SpecialShop_PromotionalWeeklyPack;
        player.ShopPacksManager.NotePurchase(offer);
        FindPack(CGameValuesConfig.ShopPacksConfig.GetStarterPackIdByVariant(offer))?.SetAsPurchased();
    }

    public void ReceivedUnclaimedPurchase(EShopOfferId offerId) => UnclaimedPurchases = [.. UnclaimedPurchases, offerId];

    /// <summary>Tells the server that the player takes everything. The caller hands it out.</summary>
    /// <param name="callback">Gets the first purchase, if there is one.</param>
    public void ClaimPurchases(Action<CPurchaseTransportData?>? callback) =>
        serverHits.Hit<CClaimPurchaseRequest, CClaimPurchaseResponse>(new CClaimPurchaseRequest(playTimeCounter.GetTotalPlayTimeSeconds()), serverWaitingScreenToken)
            .SuccessCallback(response =>
            {
                UnclaimedPurchases = [];
                if (response.Purchases.Length == 0)
                    CDebug.LogFatal($"User {player.BaseInfo.PublicUid} claim empty purchases!", ELogCategory.Harlo);
                callback?.Invoke(response.Purchases.FirstOrDefault());
            })
            .Go();

    private CPlayerStarterPackPurchasesInfo? FindPack(EPlayerPackId id) => Array.Find(StarterPackPurchases, pack => pack.Id == id);
}
