/*
 * Pairs the request for new opponents with its response, linked by IAnsweredBy and each with its
 * own EHitId. The chosen payment travels in the request, and the response carries a payment of its
 * own beside the opponents and their generation time.
 */
namespace ServerData;

/// <summary>Asks for new opponents.</summary>
public sealed class CArenaGenerateEnemiesRequest(EArenaRefreshPayment refreshPayment, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.ArenaGenerateEnemiesRequest, todayPlayTime), IAnsweredBy<CArenaGenerateEnemiesResponse>
{
    public CArenaGenerateEnemiesRequest() : this(default, 0)
    {
    }

    public EArenaRefreshPayment RefreshPayment { get; private set; } = refreshPayment;
}

public sealed class CArenaGenerateEnemiesResponse(
    CArenaEnemyTransportData[] newEnemies, long lastGenerationTime, EArenaRefreshPayment refreshPayment)
    : CHitResponseBase(EHitId.ArenaGenerateEnemiesResponse)
{
    public CArenaGenerateEnemiesResponse() : this(null!, 0, default)
    {
    }

    /// <summary>
    /// Runs the empty constructor first, so NewEnemies is null and RefreshPayment is None beside
    /// the error.
    /// </summary>
    public CArenaGenerateEnemiesResponse(EErrorState pError) : this() => Error = pError;

    public CArenaEnemyTransportData[] NewEnemies { get; private set; } = newEnemies;

    /// <summary>In unix seconds.</summary>
    public long LastGenerationTime { get; private set; } = lastGenerationTime;

    /// <summary>What the server has taken.</summary>
    public EArenaRefreshPayment RefreshPayment { get; private set; } = refreshPayment;
}
