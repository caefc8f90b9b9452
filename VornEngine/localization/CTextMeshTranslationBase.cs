/*
 * Keeps a label in step with the language: it listens to CTranslation while enabled, and derived
 * classes write the text in SetText. OnCreate fetches the translation, OnEnable subscribes and
 * shows the text, and OnDisable unsubscribes. Each language change runs through OnLanguageChanged,
 * which looks up text and modifier first and then calls SetText.
 */
using Engine;

namespace VornEngine;

/// <summary>Shows the text of a key in the current language, on the label of its object.</summary>
public abstract class CTextMeshTranslationBase : Component
{
    [Authored] private string key = "";

    /// <summary>Shows the text in capitals.</summary>
    [Authored] protected bool capitalize;

    protected CTranslation? translation;
    protected CTranslation.ShowModifier showModifier;

    public string Key
    {
        get => key;
        // Only stored; the label changes with the next call of OnLanguageChanged.
        set => key = value;
    }

    public abstract void SetText(string? text);

    public virtual void OnLanguageChanged(CTranslation trans)
    {
        showModifier = default;
        if (string.IsNullOrEmpty(key))
            EngineLog.Write(LogType.Error, $"Object {Object.Name} has empty localization key !!", this);

        var text = trans.GetText(key);
        // Without a text the label keeps what it shows.
        if (string.IsNullOrEmpty(text))
            return;

        // Set before SetText, so that a derived class can read it there.
        trans.GetTextShowModifier(key, out showModifier);
        SetText(text);
    }

    protected override void OnCreate() => translation = CTranslation.Instance;

    protected override void OnStart()
    {
        if (translation != null)
            OnLanguageChanged(translation);
    }

    protected override void OnEnable()
    {
        if (translation == null || CTranslation.IsNull)
            return;

        translation.OnLanguageChanged.AddListener(OnLanguageChanged);
        // Catches up with changes that were missed while disabled.
        OnLanguageChanged(translation);
    }

    protected override void OnDisable()
    {
        if (translation != null && !CTranslation.IsNull)
            translation.OnLanguageChanged.RemoveListener(OnLanguageChanged);
    }

    protected override void OnDestroy() => translation = null;
}
