using Engine;
using VornEngine;

namespace Client;

/// <summary>The fonts of the game's languages.</summary>
public sealed class CFontAssetMappings : CFontAssetMappingsTyped<ELanguage>, IInitializable
{
    /// <summary>All that the game's texts are set in.</summary>
    [Authored] private Font[] textFonts = [];

    public void Initialize() => Init();

    /// <summary>Lets the font of a language give what the game's own ones lack. Its bundle has to be open.</summary>
    public void UseFontOf(ELanguage language, CBundleManagerBase bundleManager)
    {
        if (GetMapping(language).Language == DefaultLanguage || GetMapping(language, bundleManager).FontAsset is not { } own)
            return;

        foreach (var font in textFonts)
            font.Prefer(own);
    }
}
