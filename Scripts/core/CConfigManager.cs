using Engine;
using VornEngine;

namespace Client;

/// <summary>Finds the configs of one kind by their ids.</summary>
public abstract class CConfigManager<TId, TConfig> where TId : struct, Enum where TConfig : CConfig<TId>
{
    protected CQrConfigsManager ConfigsManager { get; private set; } = null!;
    protected TConfig[] Configs { get; private set; } = [];
    protected Dictionary<TId, TConfig> ConfigsDictionary { get; private set; } = [];

    /// <summary>Called once by the container. An id that is there twice, or a kind that is not registered, is a mistake in the content and throws.</summary>
    [Inject]
    public void Init(CQrConfigsManager configsManager)
    {
        ConfigsManager = configsManager;
        Configs = configsManager.GetConfigs<TConfig>() ?? throw new InvalidOperationException($"{typeof(TConfig).Name} is no registered kind of config");
        ConfigsDictionary = Configs.ToDictionary(config => config.Id);
        OnInit();
    }

    /// <summary>In the order of their file.</summary>
    public TConfig[] GetConfigs() => Configs;

    /// <summary>None, with an error in the log, for an id without a config.</summary>
    public TConfig? GetConfig(TId id)
    {
        if (ConfigsDictionary.TryGetValue(id, out var config))
            return config;

        CEngineDebug.LogError($"Config typu {typeof(TConfig).FullName} s ID {id} nie je v dictionary");
        return null;
    }

    protected virtual void OnInit()
    {
    }
}
