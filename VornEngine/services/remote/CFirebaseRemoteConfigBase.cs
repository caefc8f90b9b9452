using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace VornEngine;

/// <summary>Settings that can change without a new version of the game. Each has a default, which holds until another value has come.</summary>
public abstract class CFirebaseRemoteConfigBase<TKey> where TKey : struct, Enum
{
    public readonly CEvent OnFetchComplete = new();

    /// <summary>After <see cref="OnDataActivated"/>, if anything is different now.</summary>
    public readonly CEvent OnNewDataActivated = new();

    public readonly CEvent OnDataActivated = new();

    private const string Record = "RemoteConfig";

    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(1);

    /// <summary>What has come stays good for so long, and nobody is asked again.</summary>
    private static readonly TimeSpan CacheExpiration = TimeSpan.FromHours(12);

    private readonly Dictionary<TKey, CRemoteConfigValue> defaultKeysDb = [];
    private readonly Dictionary<TKey, CRemoteConfigValue> fetchedKeysDb = [];
    private Dictionary<string, string> fetchedData = [];
    private Dictionary<string, string> activatedData = [];
    private DateTime? lastFetchTime;

    /// <summary>Where the values are kept; nobody is asked without it.</summary>
    public IRealtimeDatabase? Source { get; set; }

    /// <summary>Null until a fetch has ended.</summary>
    public EFetchStatus? LastFetchStatusDone { get; private set; }

    /// <summary>When the present values came; null until some have been taken over.</summary>
    public DateTime? LastDataActivationTime { get; private set; }

    public CRemoteConfigValue? GetValue(TKey pKey) => fetchedKeysDb.GetValueOrDefault(pKey) ?? defaultKeysDb.GetValueOrDefault(pKey);

    /// <summary>Takes new values over if they come soon. Later ones wait for the next start, so that nothing changes under the player's hands.</summary>
    public async Task<EFetchStatus> TryFetch()
    {
        var fetch = Fetch();
        if (await Task.WhenAny(fetch, Task.Delay(LongestWait)) != fetch)
            return EFetchStatus.Pending;

        var status = await fetch;
        if (status == EFetchStatus.Success)
            ActivateFetchedData();
        return status;
    }

    public async Task<EFetchStatus> Fetch()
    {
        try
        {
            if (lastFetchTime is not { } last || UtcClock.Now - last >= CacheExpiration)
            {
                // Without a record the defaults hold.
                var record = Source == null ? null : await Source.Read(Record);
                fetchedData = record == null ? [] : JObject.Parse(record).Properties().ToDictionary(value => value.Name, value => ToText(value.Value));
                lastFetchTime = UtcClock.Now;
            }
            LastFetchStatusDone = EFetchStatus.Success;
            OnFetchComplete.Invoke();
        }
        catch (Exception fault)
        {
            CDebug.LogError($"Custom handled exception - {EFetchStatus.Failure} - {fault.Message} | {fault}");
            LastFetchStatusDone = EFetchStatus.Failure;
        }
        return LastFetchStatusDone.Value;
    }

    public void ActivateFetchedData()
    {
        ValidateRemoteConfig();
        LastDataActivationTime = lastFetchTime;
        foreach (var (id, known) in defaultKeysDb)
        {
            if (!fetchedData.TryGetValue(known.StringKey, out var text))
                continue;

            if (!fetchedKeysDb.TryGetValue(id, out var value))
                fetchedKeysDb.Add(id, value = new CRemoteConfigValue().Init(known.StringKey, known.StringValue));
            value.Init(known.StringKey, text);
        }

        var isNew = fetchedData.Count != activatedData.Count || fetchedData.Except(activatedData).Any();
        activatedData = fetchedData;
        OnDataActivated.Invoke();
        if (isNew)
            OnNewDataActivated.Invoke();
    }

    /// <summary>Those of the settings that have come with another value than their default.</summary>
    public CRemoteConfigValuesCollection GetKeysThatDiffersDefaults(IEnumerable<TKey> keysToProcess) => new([..
        from key in keysToProcess
        where fetchedKeysDb.ContainsKey(key) && fetchedKeysDb[key].StringValue != defaultKeysDb[key].StringValue
        select new CRemoteConfigValueShort(fetchedKeysDb[key].StringKey, fetchedKeysDb[key].StringValue)]);

    /// <summary>A game can look at what has come before it counts.</summary>
    protected virtual void ValidateRemoteConfig()
    {
    }

    protected void AddKey(TKey pId, string pKey, string pDefaultValue) => defaultKeysDb.Add(pId, new CRemoteConfigValue().Init(pKey, pDefaultValue));

    private static string ToText(JToken value) => value.Type == JTokenType.String ? (string)value! : value.ToString(Formatting.None);
}
