/*
 * Holds two sets of texts: English, loaded in Init, and the chosen language, which exists only
 * after SetLanguage. Init also works out SystemLanguage but does not switch to it. GetText tries
 * the chosen set first, then English, and raises TextMissing for a key without a text. SetLanguage
 * and ChangeLanguage store the new language and its texts before they raise OnLanguageChanged, so
 * that listeners already read the new ones.
 */
using Engine;

namespace VornEngine;

/// <summary>
/// Finds texts by key in the chosen language, with the English text where it has none, and tells when the language changes.
/// </summary>
[CSingleton("", true)]
public sealed class CTranslation : CSingleton<CTranslation>
{
    private const string BaseLanguage = "en";
    private const string Hindi = "hi";

    /// <summary>Which languages of the build suit the system's, the best first.</summary>
    private static readonly Dictionary<string, string[]> CodesBySystemLanguage = new()
    {
        ["Czech"] = ["cs", "sk"],
        ["Slovak"] = ["sk", "cs"],
        ["German"] = ["de"],
        ["English"] = [BaseLanguage],
        ["Spanish"] = ["es"],
        ["French"] = ["fr"],
        ["Portuguese"] = ["pt-br", "pt"],
        ["Ukrainian"] = ["uk"],
        ["Russian"] = ["ru"],
        ["Chinese"] = ["zh", "zh-hans", "zh-hant"],
        ["Chinese simplified"] = ["zh-hans", "zh-hant", "zh"],
        ["Chinese traditional"] = ["zh-hant", "zh-hans", "zh"],
        ["Italian"] = ["it"],
        ["Vietnamese"] = ["vi"],
        ["Japanese"] = ["jp"],
        ["Romanian"] = ["ro"],
        ["Hungarian"] = ["hu"],
        ["Polish"] = ["pl"],
        ["Indonesian"] = ["id"],
        ["Turkish"] = ["tr"],
        ["Korean"] = ["ko"],
        ["Swedish"] = ["se"],
        ["Dutch"] = ["nl"],
    };

    // Each translated label listens while it is shown.
    private static int languageChangeEventSizeToPreallocate = 1000;

    private CTranslationData defaultTranslationData = new();
    private CTranslationData? translationData;
    private bool inited;

    public enum TextShowModifier
    {
        none,
        scale,
        scaleToWidth,
        scaleToParentSprite,
    }

    public struct ShowModifier
    {
        public TextShowModifier Modifier;
        public int Value;
    }

    /// <summary>Raised with each key that was asked for and has no text. Nobody logs it; tests of the content listen.</summary>
    public static Signal<string> TextMissing { get; } = new();

    /// <summary>
    /// Init replaces the event, so only listeners added after it are told.
    /// </summary>
    public CEvent<CTranslation> OnLanguageChanged { get; private set; } = new();

    /// <summary>As it was last set; empty before.</summary>
    public string CurrentLanguage { get; private set; } = "";

    /// <summary>The language of the build that suits this machine best.</summary>
    public string SystemLanguage { get; private set; } = BaseLanguage;

    public CTranslationData? TranslationData => translationData;
    public string FontName => translationData?.CurrentFont ?? "";
    public string DefaultFontName => defaultTranslationData.CurrentFont;
    /// <summary>
    /// Hindi has no entry in the table above and is recognised by its language code instead.
    /// </summary>
    public bool SystemLanguageIsHindi => Device.Language == Hindi && GetSupportedLanguages().Contains(Hindi);

    /// <summary>
    /// Has an effect only before Init, which creates the event with this size.
    /// </summary>
    public static void SetOnLanguageChangeEventAllocationSize(int sizeToPreallocate) => languageChangeEventSizeToPreallocate = sizeToPreallocate;

    /// <param name="lang">None takes the system's language.</param>
    public void SetLanguage(string? lang)
    {
        // Null is never equal to the current language, so it loads the system's language and
        // raises the event even if that one is set already.
        if (CurrentLanguage.Length > 0 && CurrentLanguage == lang)
            return;

        CurrentLanguage = lang ?? SystemLanguage;
        translationData = new CTranslationData(CurrentLanguage, true);
        OnLanguageChanged.Invoke(this);
    }

    /// <summary>Reads another language into the present texts. A language must have been set before.</summary>
    public void ChangeLanguage(string lang)
    {
        if (translationData == null)
            throw new InvalidOperationException($"No language was set before the change to '{lang}'");

        CurrentLanguage = lang;
        // Reloads the same object, so references taken from TranslationData stay current, while
        // SetLanguage puts a new one in its place.
        translationData.Load(lang, true);
        OnLanguageChanged.Invoke(this);
    }

    /// <summary>
    /// Returns the text with its placeholders unfilled.
    /// </summary>
    public string? GetText(string? key) => GetText(key, out _);

    /// <summary>None when English does not know the key.</summary>
    public string? GetText(string? key, params object?[] args)
    {
        // English decides which keys exist: a text that only the chosen language has is not
        // returned here.
        if (defaultTranslationData.KeyExists(key))
            return GetText(key, out var language) is { } text ? CTextTemplate.Fill(text, language, args) : null;

        if (!string.IsNullOrEmpty(key))
            TextMissing.Raise(key);
        return null;
    }

    public bool KeyExists(string? key) => defaultTranslationData.KeyExists(key);

    public string? GetTextDefaultLang(string? key) => defaultTranslationData.GetText(key);

    /// <summary>
    /// A missing text adds nothing, so the prefix comes back alone.
    /// </summary>
    public string GetTextPrefix(string? key, string prefixText) => prefixText + GetText(key);

    public bool GetTextShowModifier(string? key, out ShowModifier modifier)
    {
        modifier = default;
        // Only the chosen language is asked, even for a text that GetText took from English.
        // Without a language set, the modifier stays none and 0.
        return translationData?.GetTextShowModififer(key, out modifier) ?? false;
    }

    public string[] GetAllValues() => translationData?.GetAllValues() ?? [];

    /// <summary>
    /// Reads the list again at each call.
    /// </summary>
    public List<string> GetSupportedLanguages() => CTranslationFilesLocator.ReadBuildList(Content.Text(CTranslationFilesLocator.BuildListPath));

    protected override void Init()
    {
        // A second run would load English again and replace the event, losing its listeners.
        if (inited)
            return;

        inited = true;
        AssignLanguageFromSystem();
        defaultTranslationData = new CTranslationData(BaseLanguage, true);
        OnLanguageChanged = new CEvent<CTranslation>(true, languageChangeEventSizeToPreallocate);
    }

    protected override void OnDestroy()
    {
        OnLanguageChanged.RemoveAllListeners();
        defaultTranslationData.Clear();
        translationData?.Clear();
        translationData = null;
        base.OnDestroy();
    }

    /// <param name="language">The one that the text is in.</param>
    private string? GetText(string? key, out string language)
    {
        language = CurrentLanguage;
        var text = translationData?.GetText(key);
        // The language goes with the text, since plural forms depend on it. With Russian chosen
        // and an English text {0:turn|turns}, 21 must give turns; the Russian rule would choose
        // turn.
        if (string.IsNullOrEmpty(text))
            (text, language) = (defaultTranslationData.GetText(key), BaseLanguage);
        // Only null counts as missing; an empty English text is returned without a report.
        if (text == null && !string.IsNullOrEmpty(key))
            TextMissing.Raise(key);
        return text;
    }

    private void AssignLanguageFromSystem()
    {
        if (SystemLanguageIsHindi)
        {
            SystemLanguage = Hindi;
            return;
        }

        var supported = GetSupportedLanguages();
        // A system language outside the table is matched by its code; if the build lacks that too,
        // SystemLanguage stays English.
        if (!CodesBySystemLanguage.TryGetValue(Device.SystemLanguageName, out var candidates))
        {
            // The build may have a language that nobody has foreseen.
            if (supported.Contains(Device.Language))
                SystemLanguage = Device.Language;
            else
                EngineLog.Write(LogType.Warning, $"{Device.SystemLanguageName} sa nenachadza v dictionary languages");
            return;
        }

        if (CPlatform.IsEditor)
            CheckThatAllAreUsed(supported);
        // On a Slovak system, a build with only en and cs gets cs, because sk is tried first and
        // not found.
        SystemLanguage = candidates.FirstOrDefault(supported.Contains) ?? BaseLanguage;
    }

    private static void CheckThatAllAreUsed(List<string> supported)
    {
        // Hindi is left out, as it is chosen without the table.
        foreach (var code in supported.Where(code => code != Hindi && !CodesBySystemLanguage.Values.Any(codes => codes.Contains(code))))
            EngineLog.Write(LogType.Error, $"Lokalizacia {code} existuje, ale neni zadefinovana (nepouziva se) v CTranslation");
    }
}
