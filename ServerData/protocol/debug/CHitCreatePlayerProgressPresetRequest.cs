namespace ServerData;

/// <summary>Keeps a developer's progress under a name, so that a later connection can start from it.</summary>
public sealed class CHitCreatePlayerProgressPresetRequest(string presetId, long playTime)
    : CHitRequestTokenBased(EHitId.CreatePlayerProgressPresetRequest, playTime), IAnsweredBy<CHitCreatePlayerProgressPresetResponse>
{
    public CHitCreatePlayerProgressPresetRequest() : this(null!, 0)
    {
    }

    public string PresetId { get; private set; } = presetId;

    public override bool DoCheckDataConsistencyBeforeResponseArrived => false;
}

public sealed class CHitCreatePlayerProgressPresetResponse()
    : CHitResponseBase(EHitId.CreatePlayerProgressPresetResponse);
