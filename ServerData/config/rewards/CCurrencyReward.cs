/*
 * Describes a reward of one currency and amount. Subclasses can replace the currency through the
 * protected setter, while the icon stays as constructed.
 */
namespace ServerData;

public class CCurrencyReward(SCurrency currency, ECurrencyRewardCustomIconId customIcon = ECurrencyRewardCustomIconId.None) : IReward
{
    public SCurrency Currency { get; protected set; } = currency;

    /// <summary>None shows the currency's own icon.</summary>
    public ECurrencyRewardCustomIconId CustomIcon { get; } = customIcon;
}
