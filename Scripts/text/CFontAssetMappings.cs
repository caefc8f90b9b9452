using Engine;
using VornEngine;

namespace Client;

/// <summary>The fonts of the game's languages.</summary>
public sealed class CFontAssetMappings : CFontAssetMappingsTyped<ELanguage>, IInitializable
{
    public void Initialize() => Init();
}
