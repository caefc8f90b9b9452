/*
 * Gives the pack window one shape for different packs: the offer to buy, the reward, the analytics
 * source, an end time and a way to put off the automatic opening. A state holds only the player
 * and the pack id; the rest is a constant of its class or is read from the player's pack manager
 * at each access. The starter state finds its record by id, while the weekly, promotional and
 * monthly states fix their id and use members of the manager made for them.
 */
using ServerData;
using static Client.CAnalytics;

namespace Client;

/// <summary>What the window of a pack knows about one of them.</summary>
public abstract class CBaseShopPackState(CPlayer player, EPlayerPackId id)
{
    public EPlayerPackId Id => id;
    public abstract EShopOfferId ShopOfferId { get; }
    public abstract ECurrencyChangedSource AnalyticsCurrencySource { get; }
    public abstract IReward Reward { get; }

    /// <summary>In unix seconds; 0 for a pack that stays.</summary>
    public virtual long FinishPackTime => 0;

    /// <summary>A new connection brings a new one.</summary>
    protected CShopPacksManager Packs => player.ShopPacksManager;

    /// <summary>The player has seen the pack, so it does not open by itself for a while.</summary>
    public abstract void RefreshAutoOpenTime();
}

public sealed class CShopStarterPackState(CPlayer player, EPlayerPackId id) : CBaseShopPackState(player, id)
{
    public override EShopOfferId ShopOfferId => Pack.OfferId;
    public override ECurrencyChangedSource AnalyticsCurrencySource => ECurrencyChangedSource.StarterPack;
    public override IReward Reward => Pack.Reward;
    /// <summary>
    /// The one state with an end time from its data; the others keep the 0 of the base.
    /// </summary>
    public override long FinishPackTime => Pack.FinishPackTimeInSeconds;

    /// <summary>
    /// Looked up at each access, so a state that outlives a connection reads from the new manager.
    /// The id must have starter data, because a null record would throw at the first member read
    /// from it.
    /// </summary>
    private CStarterPack Pack => Packs.GetStarterPackData(Id)!;

    public override void RefreshAutoOpenTime() => Pack.RefreshAutoOpenMenuTime();
}

public sealed class CShopWeeklyPackState(CPlayer player) : CBaseShopPackState(player, EPlayerPackId.WeeklyPack)
{
    public override EShopOfferId ShopOfferId => EShopOfferId.SpecialShop_WeeklyPack;
    public override ECurrencyChangedSource AnalyticsCurrencySource => ECurrencyChangedSource.WeeklyPack;
    public override IReward Reward => Packs.WeeklyPackReward;

    public override void RefreshAutoOpenTime() => Packs.RefreshAutoOpenWeeklyPackMenuTime();
}

public sealed class CShopPromotionalWeeklyPackState(CPlayer player) : CBaseShopPackState(player, EPlayerPackId.PromotionalWeeklyPack)
{
    public override EShopOfferId ShopOfferId => EShopOfferId.SpecialShop_PromotionalWeeklyPack;
    public override ECurrencyChangedSource AnalyticsCurrencySource => ECurrencyChangedSource.PromotionalWeeklyPack;
    public override IReward Reward => Packs.PromotionalWeeklyPackReward;

    public override void RefreshAutoOpenTime() => Packs.RefreshAutoOpenPromotionalWeeklyPackMenuTime();
}

public sealed class CShopMonthlyPackState(CPlayer player) : CBaseShopPackState(player, EPlayerPackId.MonthlyPack)
{
    public override EShopOfferId ShopOfferId => EShopOfferId.SpecialShop_MonthlyPack;
    public override ECurrencyChangedSource AnalyticsCurrencySource => ECurrencyChangedSource.MonthlyPack;
    public override IReward Reward => Packs.MonthlyPackReward;

    public override void RefreshAutoOpenTime() => Packs.RefreshAutoOpenMonthlyPackMenuTime();
}
