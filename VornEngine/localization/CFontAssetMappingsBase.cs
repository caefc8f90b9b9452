using Engine;

namespace VornEngine;

/// <summary>Which font and which materials each language has.</summary>
public abstract class CFontAssetMappingsBase : Asset, IIHaveBundleLinks
{
    public abstract SBundleLink[] GetBundleLinks();
}

/// <summary>The same for the languages of one game.</summary>
public abstract class CFontAssetMappingsTyped<T> : CFontAssetMappingsBase where T : struct, Enum
{
    private readonly Dictionary<T, CFontForLanguage> mappingsDb = [];

    /// <summary>The language whose font and materials the labels are made with.</summary>
    [Authored] private CFontForDefaultLanguage defaultLanguage = null!;

    /// <summary>The other languages that need a font of their own.</summary>
    [Authored] private CFontForLanguage[] mappings = [];

    public T DefaultLanguage => defaultLanguage.Language;

    public void Init()
    {
        mappingsDb.Clear();
        mappingsDb[DefaultLanguage] = new CFontForLanguage(defaultLanguage);
        foreach (var mapping in mappings)
            if (!mappingsDb.TryAdd(mapping.Language, mapping))
                EngineLog.Write(LogType.Error, $"{Name}: the language {mapping.Language} has two fonts; the first one counts");
    }

    /// <summary>Loads nothing. A language without a font of its own has the default one.</summary>
    public CFontForLanguage GetMapping(T language) => mappingsDb.TryGetValue(language, out var mapping) ? mapping : mappingsDb[DefaultLanguage];

    public CFontForLanguage GetMapping(T language, CBundleManagerBase bundleManager)
    {
        var mapping = GetMapping(language);
        if (!mapping.IsInitialized)
            mapping.Init(defaultLanguage.Font, bundleManager);
        return mapping;
    }

    /// <summary>The material that stands at the same place of the language's list; the label's own one where there is none.</summary>
    public Material? GetFontMaterialForLanguage(T language, Material? originalMaterial) =>
        GetMapping(language).GetMaterialAtIndex(defaultLanguage.GetMaterialIndex(originalMaterial)) ?? originalMaterial;

    public override SBundleLink[] GetBundleLinks() => [.. mappings.SelectMany(mapping => mapping.Materials.Prepend(mapping.Font))];

    public sealed class CFontForDefaultLanguage
    {
        [Authored] public T Language;
        [Authored] public Font Font = null!;
        [Authored] public Material[] Materials = [];

        public int GetMaterialIndex(Material? material) => Array.IndexOf(Materials, material);
    }

    public sealed class CFontForLanguage
    {
        [Authored] public T Language;

        /// <summary>Its bundle is the one that the language needs.</summary>
        [Authored] public SBundleLink Font;

        /// <summary>In the order of the default language's materials.</summary>
        [Authored] public SBundleLink[] Materials = [];

        private Material?[] materialInstances = [];

        public CFontForLanguage()
        {
        }

        internal CFontForLanguage(CFontForDefaultLanguage defaultLanguage)
        {
            Language = defaultLanguage.Language;
            FontAsset = defaultLanguage.Font;
            materialInstances = defaultLanguage.Materials;
            IsInitialized = true;
        }

        public bool IsInitialized { get; private set; }

        /// <summary>None until it is loaded, or when its bundle is not there.</summary>
        public Font? FontAsset { get; private set; }

        public int GetMaterialIndex(Material? material) => Array.IndexOf(materialInstances, material);

        public Material? GetMaterialAtIndex(int index) => index >= 0 && index < materialInstances.Length ? materialInstances[index] : null;

        internal void Init(Font defaultFont, CBundleManagerBase bundleManager)
        {
            FontAsset = bundleManager.LoadItem<Font>(Font, EBundleCacheType.Persistent, false);
            if (FontAsset != null && !FontAsset.Fallbacks.Contains(defaultFont))
                FontAsset.Fallbacks.Add(defaultFont);
            materialInstances = [.. Materials.Select(link => bundleManager.LoadItem<Material>(link, EBundleCacheType.Persistent, false))];
            IsInitialized = true;
        }
    }
}
