using VornEngine;

namespace Client;

/// <summary>Keeps the label of its object in the font of the player's language.</summary>
public sealed class CFontMaterialSwapper : CFontMaterialSwapperBase<ELanguage>
{
    private bool calledEnable;
    private CQrTranslation? translation;

    public void OnLanguageChanged(CQrTranslation trans)
    {
        if (!Enabled || trans.CurrentLanguage.Length == 0)
            return;

        // The service keeps the name of the language, the table of codes is in small letters.
        var language = trans.StringToLanguage(trans.CurrentLanguage.ToLowerInvariant());
        if (language == currentLanguage)
            return;

        currentLanguage = language;
        SetFont(language);
    }

    protected override void OnEnable()
    {
        if (translation != null)
            Listen(translation);
        calledEnable = true;
    }

    protected override void OnDisable() => translation?.OnLanguageChanged.RemoveListener(OnLanguageChanged);

    private void Ctor(CBundleManagerBase bundleManager, CFontAssetMappings fontMapping, CQrTranslation translation)
    {
        Init(fontMapping, bundleManager);
        this.translation = translation;
        if (calledEnable)
            Listen(translation);
    }

    private void Listen(CQrTranslation trans)
    {
        trans.OnLanguageChanged.AddListener(OnLanguageChanged);
        OnLanguageChanged(trans);
    }
}
