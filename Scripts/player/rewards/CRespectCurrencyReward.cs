using ServerData;

namespace Client;

/// <summary>Respect points. How many there are depends on the division, so ask for it before they are shown or claimed.</summary>
public sealed class CRespectCurrencyReward(
    ServerData.CRespectCurrencyReward serverReward, CCurrencyConfigManager currencyConfigManager,
    CCurrencyRewardCustomIconConfigManager currencyRewardCustomIconConfigManager, CAudioController audioController)
    : CCurrencyReward(serverReward, currencyConfigManager, currencyRewardCustomIconConfigManager, audioController)
{
    /// <param name="division">None, before the first league, pays as much as the lowest.</param>
    public void RefreshValue(EDivisionId division) => Currency = new SCurrency(
        Currency.Id, serverReward.GetRespectValueByDivision(division == EDivisionId.None ? CDivisionsConfig.LowestDivision : division));
}
