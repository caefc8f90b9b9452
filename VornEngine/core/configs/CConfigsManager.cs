using Engine;

namespace VornEngine;

/// <summary>
/// All configs, by their kind. A list may hold configs of classes derived from the kind; it is found by the kind that its first
/// config belongs to.
/// </summary>
/// <typeparam name="T">The class itself.</typeparam>
[CAssetPath("_Sources/Configs")]
public abstract class CConfigsManager<T> : CScriptableSingletonEditorOnly<T> where T : CConfigsManager<T>
{
    [Authored] private AssetListWrapper[] assetLists = [];

    protected virtual Dictionary<Type, List<Asset>> ConfigDictionary { get; set; } = [];

    /// <summary>Files all lists. Of two lists of one kind the later one counts.</summary>
    public virtual void Init()
    {
        foreach (var kind in ConfigDictionary.Keys.ToArray())
            ConfigDictionary[kind] = [];

        foreach (var list in assetLists)
        {
            if (list.AssetsByType is [var first, ..] && ConfigDictionary.ContainsKey(first.GetType()))
                ConfigDictionary[first.GetType()] = list.AssetsByType;
        }
    }

    /// <summary>In the order of their file. None, with an error in the log, for a kind that is not registered.</summary>
    public TResultConfig[]? GetConfigs<TResultConfig>() where TResultConfig : Asset
    {
        if (ConfigDictionary.TryGetValue(typeof(TResultConfig), out var configs))
            return [.. configs.Cast<TResultConfig>()];

        EngineLog.Write(LogType.Error, $"Chyba kluc pre {typeof(TResultConfig).FullName}. Pridavas novy typ configu. Definuj jeho base typ v slovniku v {Name} triede a nezabudni ho pridat do pola configTypes v triede ConfigComparator");
        return null;
    }

    /// <summary>The configs of one kind.</summary>
    public sealed class AssetListWrapper
    {
        [Authored] public List<Asset> AssetsByType = [];
    }

    /// <summary>
    /// Lets a dictionary find a kind by any class derived from it. The comparison is one-sided: the dictionary gives its own
    /// key first.
    /// </summary>
    public abstract class CConfigComparatorBase : IEqualityComparer<Type>
    {
        /// <summary>All kinds; the first one that fits counts.</summary>
        public abstract Type[] ConfigTypes { get; }

        public bool Equals(Type? dictionaryConfig, Type? newConfig) => dictionaryConfig != null && dictionaryConfig.IsAssignableFrom(newConfig);

        public int GetHashCode(Type config)
        {
            if (Array.Find(ConfigTypes, kind => kind.IsAssignableFrom(config)) is { } kind)
                return kind.GetHashCode();

            EngineLog.Write(LogType.Error, $"Pouziva sa HashCode nedefinovaneho configu. {config.FullName} neni pridany v poli configTypes v triede ConfigComparator");
            return config.GetHashCode();
        }
    }
}
