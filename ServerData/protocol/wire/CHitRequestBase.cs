using Newtonsoft.Json;

namespace ServerData;

/// <summary>Something that the client tells or asks. It is stamped when it is made, not when it is sent.</summary>
public abstract class CHitRequestBase(EHitId hitId, long todayPlayTime) : CHitBase(hitId)
{
    public string GameVersion { get; private set; } = CBaseRequestData.Version;

    /// <summary>The client's idea of the server's time, in unix seconds.</summary>
    public long ClientTime { get; private set; } = CBaseRequestData.TimeProvider.GetTime();

    /// <summary>In seconds.</summary>
    public long TodayPlayTime { get; private set; } = todayPlayTime;

    /// <summary>The clock by which the client lets energy grow, in unix seconds.</summary>
    public long ClientLocalTime { get; private set; } = CTime.UnixTimestamp();

    /// <summary>What has gone wrong on the client lately; null if nothing has.</summary>
    public CErrorMessages? Errors { get; private set; } = CBaseRequestData.ErrorProvider?.GetErrors();

    [JsonIgnore]
    public virtual bool DoCheckDataConsistencyBeforeResponseArrived { get; set; } = true;

    /// <summary>Names the sender by the secret that it signs in with. Never write it to a log.</summary>
    public abstract string GetHitOwnerId();
}
