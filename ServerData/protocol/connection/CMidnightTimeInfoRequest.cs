/*
 * Fetches in one answer the parts of the player's state that change with the day. The request has
 * no data of its own and passes 0 as its play time.
 */
namespace ServerData;

/// <summary>Asks for everything that begins anew with the day.</summary>
public sealed class CMidnightTimeInfoRequest() : CHitRequestTokenBased(EHitId.MidnightTimeInfoRequest, 0), IAnsweredBy<CMidnightTimeInfoResponse>;

public sealed class CMidnightTimeInfoResponse(
    CPlayerQuestsTransportData playerQuests, CPlayerCurrenciesTransportData playerCurrencies,
    CDailyRewardsTransportData dailyRewards, CHeroPassQuestsTransportData heroPassQuests)
    : CHitResponseBase(EHitId.MidnightTimeInfoResponse)
{
    /// <summary>
    /// The error constructor runs through here too, so all four parts are null in a failed answer:
    /// look at Error first.
    /// </summary>
    public CMidnightTimeInfoResponse() : this(null!, null!, null!, null!)
    {
    }

    public CMidnightTimeInfoResponse(EErrorState pError) : this() => Error = pError;

    public CPlayerQuestsTransportData PlayerQuests { get; private set; } = playerQuests;
    public CPlayerCurrenciesTransportData PlayerCurrencies { get; private set; } = playerCurrencies;
    public CDailyRewardsTransportData DailyRewards { get; private set; } = dailyRewards;
    public CHeroPassQuestsTransportData HeroPassQuests { get; private set; } = heroPassQuests;
}
