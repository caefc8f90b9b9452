using VornEngine;

namespace Client;

/// <summary>
/// Gives the game its texts: plain ones by their key, and those of heroes, currencies, quests and the like by their ids.
/// What has no text in the player's language comes in English; what has none there either is null.
/// </summary>
public sealed partial class CQrTranslation : IDisposable
{
    /// <summary>Codes as systems name them. They are compared as they stand.</summary>
    private static readonly Dictionary<string, ELanguage> languageDb = new()
    {
        ["cs"] = ELanguage.Cs,
        ["sk"] = ELanguage.Cs,
        ["de"] = ELanguage.De,
        ["en"] = ELanguage.En,
        ["zh-cn"] = ELanguage.En,
        ["es"] = ELanguage.Es,
        ["fr"] = ELanguage.Fr,
        ["pt-br"] = ELanguage.Pt,
        ["pt"] = ELanguage.Pt,
        ["ptbr"] = ELanguage.Pt,
        ["ru"] = ELanguage.Ru,
        ["zh"] = ELanguage.Zh,
        ["zh-hans"] = ELanguage.Zh,
        ["zh-hant"] = ELanguage.Zh,
        ["zh-tw"] = ELanguage.Zh,
        ["zh-hk"] = ELanguage.Zh,
        ["it"] = ELanguage.It,
        ["jp"] = ELanguage.Jp,
        ["ko"] = ELanguage.Ko,
        ["pl"] = ELanguage.Pl,
    };

    private readonly CTranslation translation;

    public CQrTranslation()
    {
        translation = CTranslation.Instance ?? throw new InvalidOperationException("Texts are asked for while the game is quitting");
        translation.OnLanguageChanged.AddListener(ChangeLanguage);
    }

    public CEvent<CQrTranslation> OnLanguageChanged { get; } = new(true, 0);

    /// <summary>The name of the <see cref="ELanguage"/> that was set last; empty before.</summary>
    public string CurrentLanguage => translation.CurrentLanguage;

    /// <summary>A code in small letters.</summary>
    public string SystemLanguage => translation.SystemLanguage;

    /// <summary>The languages that this build speaks, each with its own name for itself.</summary>
    public IEnumerable<(ELanguage Language, string Name)> Languages =>
        from code in translation.GetSupportedLanguages() select (StringToLanguage(code), new CTranslationData(code, true).GetText("Language") ?? code);

    public void SetLanguage(ELanguage language) => translation.SetLanguage(language.ToString());

    public ELanguage StringToLanguage(string languageString)
    {
        if (languageDb.TryGetValue(languageString, out var language))
            return language;

        CDebug.LogError($"Unknown language: {languageString}", ELogCategory.Harlo);
        return ELanguage.En;
    }

    public string GetText(string key) => translation.GetText(key)!;

    public string GetText(string key, params object?[] args) => translation.GetText(key, args)!;

    public void Dispose()
    {
        if (!CTranslation.IsNull)
            translation.OnLanguageChanged.RemoveListener(ChangeLanguage);
    }

    private void ChangeLanguage(CTranslation _) => OnLanguageChanged.Invoke(this);
}
