/*
 * Switches a label's font and material by language, for which Init must first supply the mappings
 * and the bundle manager.
 */
using Engine;

namespace VornEngine;

/// <summary>Gives the label of its object the font and the material of a language.</summary>
public abstract class CFontMaterialSwapperBase<T> : Component where T : struct, Enum
{
    /// <summary>
    /// Kept from OnCreate, because the place in the default language's list is looked up by it, not
    /// by the material of a former switch.
    /// </summary>
    private Material? defaultMaterial;
    private CFontAssetMappingsTyped<T> assetMapping = null!;
    private CBundleManagerBase bundleManager = null!;
    private Label? _richText;

    protected T currentLanguage;

    public Label? richText => _richText ??= Object.Get<Label>();

    public void Init(CFontAssetMappingsTyped<T> fontMapping, CBundleManagerBase bundleManagerBase)
    {
        (assetMapping, bundleManager) = (fontMapping, bundleManagerBase);
        currentLanguage = fontMapping.DefaultLanguage;
    }

    public void SetFont(T language)
    {
        if (richText is not { } label)
            return;

        // This call loads the font and materials on first use, so it must precede the lookup
        // below, which loads nothing. Without a loaded font the label keeps its present one.
        if (assetMapping.GetMapping(language, bundleManager).FontAsset is { } font && label.Font != font)
            label.Font = font;
        var material = assetMapping.GetFontMaterialForLanguage(language, defaultMaterial);
        if (label.SharedMaterial != material)
            label.SharedMaterial = material;
    }

    protected override void OnCreate() => defaultMaterial = richText?.SharedMaterial;
}
