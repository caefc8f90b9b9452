using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A picture that a reward of currency shows in place of the currency's icon, such as a chest of crystals.</summary>
public sealed class CCurrencyRewardCustomIconConfig : CConfig<ECurrencyRewardCustomIconId>, IContentCheck
{
    [Authored] private Sprite icon = null!;
    [Authored] private bool isCustomSized;
    [Authored] private List<SSize> customSizes = [];

    public Sprite Icon => icon;

    /// <summary>Its size depends on the screen that shows it.</summary>
    public bool IsCustomSized => isCustomSized;

    /// <summary>None, with an error in the log, for a place without a size of its own: the picture keeps the one that it has.</summary>
    public Vector2? GetIconSize(CRewardView.ELocation location)
    {
        var index = customSizes.FindIndex(size => size.location == location);
        if (index >= 0)
            return customSizes[index].size;

        CDebug.LogError($"{nameof(CCurrencyRewardCustomIconConfig)}.{Id} has no size for {location}");
        return null;
    }

    public IEnumerable<string> FindFaults() =>
        from location in Enum.GetValues<CRewardView.ELocation>()
        where isCustomSized && location != CRewardView.ELocation.None && !customSizes.Exists(size => size.location == location)
        select $"Pro {nameof(CCurrencyRewardCustomIconConfig)}.{Id} chybi custom size pro {nameof(CRewardView.ELocation)}.{location}";

    public struct SSize
    {
        [Authored] public CRewardView.ELocation location;
        [Authored] public Vector2 size;
    }
}

public sealed class CCurrencyRewardCustomIconConfigManager : CConfigManager<ECurrencyRewardCustomIconId, CCurrencyRewardCustomIconConfig>;
