namespace VornEngine;

public interface IValidationChecker
{
    /// <param name="doOnlyBasicCheck">Looks at the shape of the lines alone, and stops at the first that is malformed.</param>
    void Validate(CTextFile supportedLanguageFileText, bool doOnlyBasicCheck);
}

/// <summary>Checks the files of all languages against the English one and writes each problem to the log.</summary>
public static class CTranslationValidator
{
    public static void ValidateAll()
    {
        var files = CTranslationFilesLocator.GetSupportedLanguageFiles("en");
        if (files.Count == 0)
        {
            CDebug.LogError("No supported languages found in localizations");
            return;
        }

        var checker = new CTranslationValidationCheckerCsv(files[0]);
        foreach (var file in files.Skip(1))
            ValidateSupportedLanguage(file, checker);
    }

    public static void ValidateSupportedLanguage(CTextFile suppLangTextAsset, IValidationChecker validationChecker) =>
        validationChecker.Validate(suppLangTextAsset, false);
}
