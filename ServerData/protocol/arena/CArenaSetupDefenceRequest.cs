/*
 * Sends the heroes chosen for the defence and pairs them with a response that adds no fields to
 * its base; a failure shows in Error.
 */
namespace ServerData;

/// <summary>Sets the team that others can attack.</summary>
public sealed class CArenaSetupDefenceRequest(CDungeonHero[] heroUids, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.ArenaSetupDefenceRequest, todayPlayTime), IAnsweredBy<CArenaSetupDefenceResponse>
{
    public CArenaSetupDefenceRequest() : this(null!, 0)
    {
    }

    /// <summary>
    /// Holds CDungeonHero objects, despite the parameter's name.
    /// </summary>
    public CDungeonHero[] Heroes { get; private set; } = heroUids;
}

public sealed class CArenaSetupDefenceResponse() : CHitResponseBase(EHitId.ArenaSetupDefenceResponse)
{
    public CArenaSetupDefenceResponse(EErrorState pError) : this() => Error = pError;
}
