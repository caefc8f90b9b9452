namespace VornEngine;

/// <summary>Greets the social network at the start, on systems that are new enough for it.</summary>
public sealed class CFacebook(ISocialNetwork? network = null)
{
    private const int LastLevelWithout = 23;

    public bool IsInitialized { get; private set; }
    public bool InitializationFailed { get; private set; }
    public bool IsProcessingInitialization { get; private set; }

    /// <summary>Where no network tells the system's level, as on a desktop, it counts as 0.</summary>
    public bool IsValidDevice() => (network?.SystemLevel ?? 0) > LastLevelWithout;

    /// <summary>Nobody is tracked.</summary>
    public void SetATE()
    {
    }

    public void Init(CRunOnMainThread runOnMainThread)
    {
        if (IsInitialized || IsProcessingInitialization)
            return;

        if (!IsValidDevice())
        {
            InitializationFailed = true;
            return;
        }
        IsProcessingInitialization = true;
        network!.Init(() => runOnMainThread.AddAction(Complete));
    }

    private void Complete()
    {
        IsProcessingInitialization = false;
        IsInitialized = network!.IsInitialized;
        InitializationFailed = !IsInitialized;
        if (IsInitialized)
            network.ActivateApp();
        else
            CDebug.LogError("Failed to Initialize the Facebook SDK");
    }
}

/// <summary>A social network that wants to know when its members play.</summary>
public interface ISocialNetwork
{
    int SystemLevel { get; }
    bool IsInitialized { get; }

    /// <param name="onComplete">Comes from any thread, also after a failure.</param>
    void Init(Action onComplete);

    void ActivateApp();
}
