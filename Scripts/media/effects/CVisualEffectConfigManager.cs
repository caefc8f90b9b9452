/*
 * Finds visual effect configs by common effect, through a dictionary that OnInit fills from the
 * CCommonVisualEffectConfig entries. Before that the dictionary is empty, and a lookup logs an
 * error and returns null.
 */
using VornEngine;

namespace Client;

public sealed class CVisualEffectConfigManager : CConfigManager<EVisualEffectId, CVisualEffectConfig>
{
    private Dictionary<ECommonVisualEffect, CCommonVisualEffectConfig> commonVisualEffectDictionary = [];

    /// <summary>None, with an error in the log, for an effect that nobody has given a look.</summary>
    public CCommonVisualEffectConfig? GetCommonVisualEffectConfig(ECommonVisualEffect effect)
    {
        if (commonVisualEffectDictionary.TryGetValue(effect, out var config))
            return config;

        CDebug.LogError($"CVisualEffectConfigManager does not have common visual effect - {effect}", ELogCategory.Harlo);
        return null;
    }

    /// <summary>
    /// Two common effects that share a look yield it twice.
    /// </summary>
    public CVisualEffectConfig[] GetCommonVisualEffectConfigs() => [.. commonVisualEffectDictionary.Values.Select(config => config.VisualConfig)];

    /// <summary>
    /// A missing list counts as empty, but two configs with the same id make ToDictionary throw.
    /// </summary>
    protected override void OnInit() =>
        commonVisualEffectDictionary = (ConfigsManager.GetConfigs<CCommonVisualEffectConfig>() ?? []).ToDictionary(config => config.Id);
}
