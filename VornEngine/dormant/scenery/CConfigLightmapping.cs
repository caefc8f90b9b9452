namespace VornEngine;

/// <summary>How scenes are laid out while their light is baked.</summary>
[CAssetPath("Configs")]
public sealed class CConfigLightmapping : CScriptableSingleton<CConfigLightmapping>
{
    /// <summary>Scenes are baked one above the other, this far apart.</summary>
    public const float C_INCRESING_Y_VALUE = 200;
}
