using Engine;

namespace VornEngine;

/// <summary>Strips what a player types of characters that are not allowed. Derived classes say which ones the language has.</summary>
public abstract class CTextValidation : Component
{
    /// <summary>Ends a text in input fields.</summary>
    public const char Terminator = '\0';

    private readonly HashSet<int> validUnicodeSet = [];
    private HashSet<int> invalidUnicodeSet = ['<', '>', '"', ';', '\'', ')', '(', '&', '\n', '\t'];

    protected abstract int[] GetUnicodeCharacters();

    public void Init()
    {
        CTranslation.Instance?.OnLanguageChanged.AddListener(OnLanguageChanged);
        Refill();
    }

    public virtual void OnLanguageChanged(CTranslation translation) => Refill();

    public void SetInvalidUnicodeSet(HashSet<int> set) => invalidUnicodeSet = set;

    public bool IsCharacterValid(char input) => validUnicodeSet.Contains(input) && !invalidUnicodeSet.Contains(input);

    public string ParsePlayerInput(string input) => string.Concat(input.Where(IsCharacterValid));

    protected override void OnDestroy()
    {
        if (!CTranslation.IsNull)
            CTranslation.Instance!.OnLanguageChanged.RemoveListener(OnLanguageChanged);
    }

    private void Refill()
    {
        validUnicodeSet.Clear();
        validUnicodeSet.UnionWith(GetUnicodeCharacters());
    }
}
