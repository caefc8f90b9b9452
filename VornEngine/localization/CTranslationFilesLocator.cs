using Engine;

namespace VornEngine;

/// <summary>A text file with its name, such as "cs".</summary>
public sealed record CTextFile(string Name, string Text);

/// <summary>Finds the files of all languages that the build ships.</summary>
public static class CTranslationFilesLocator
{
    private const string BuildList = "build";

    internal const string BuildListPath = CTranslationData.Folder + BuildList;

    public static CTextFile GetLocalizationTextAssetFromResources(string fileName)
    {
        if (Content.Text(CTranslationData.Folder + fileName) is { } text)
            return new CTextFile(fileName, text);

        EngineLog.Write(LogType.Error, $"Text asset file not found at: {fileName}");
        return new CTextFile("", "");
    }

    public static List<string> GetSupportedLanguages() => ReadBuildList(GetLocalizationTextAssetFromResources(BuildList).Text);

    /// <summary>The file of the main language comes first, the former first one takes its place.</summary>
    public static List<CTextFile> GetSupportedLanguageFiles(string mainLanguage)
    {
        var files = GetSupportedLanguages().ConvertAll(GetLocalizationTextAssetFromResources);
        var main = files.FindIndex(file => file.Name == mainLanguage);
        if (main > 0)
            (files[0], files[main]) = (files[main], files[0]);
        return files;
    }

    /// <summary>One language code a line.</summary>
    internal static List<string> ReadBuildList(string? text) => [.. CTextAssetReader.Lines(text ?? "")];
}
