/*
 * Turns buff ids and applications into translated text with inline icons. Lists are built entry by
 * entry, and Join then links them with commas and a translated last word.
 */
using ServerData;

namespace Client;

/// <summary>How buffs are told in texts.</summary>
public abstract partial class CBuffConfig
{
    /// <summary>
    /// The key holds the number of the id while the icon holds its name, so renumbering breaks the
    /// one and renaming the other.
    /// </summary>
    public static string GetBuffName(EBuffId id, CQrTranslation translation) => translation.GetText($"Buff.{(int)id}.Name");

    /// <summary>The word for good or bad buffs.</summary>
    public static string GetBuffType(bool isDebuff, CQrTranslation translation) =>
        translation.GetText(isDebuff ? "Skill.Description.Buff.Debuff" : "Skill.Description.Buff.Buff");

    /// <summary>Two inline pictures: the background comes last and lies below.</summary>
    public static string GetBuffIcon(EBuffId id) =>
        $"<sprite=\"{id}Icon\" index=0><sprite=\"{(CGameValuesConfig.Buffs.IsDebuff(id) ? "Debuff" : "Buff")}BgIcon\" index=0>";

    public static string GetBuffString(EBuffId id, CQrTranslation translation) => $"{GetBuffName(id, translation)} {GetBuffIcon(id)}";

    /// <param name="areAllMeant">All of them together, otherwise any one.</param>
    public static string GetBuffList(EBuffId[] ids, bool areAllMeant, CQrTranslation translation) =>
        Join([.. ids.Select(id => GetBuffString(id, translation))], areAllMeant ? "Conjunction" : "Disjunction", translation);

    /// <summary>With power and duration.</summary>
    public static string GetApplicationText(CBuffApplication[] applications, CQrTranslation translation) =>
        Join([.. applications.Select(application => GetApplicationText(application, translation))], "Conjunction", translation);

    private static string GetApplicationText(CBuffApplication application, CQrTranslation translation)
    {
        var id = application.BuffId;
        // The sign is dropped, as the word for buff or debuff tells the direction. The space
        // belongs to the number, so a power of 0 leaves no gap.
        var power = application.BuffPower == 0 ? "" : $"{CDescriptionNumbers.PlainPercent(Math.Abs(application.BuffPower))}% ";
        var type = GetBuffType(CGameValuesConfig.Buffs.IsDebuff(id), translation);
        // A duration of 0 or below, such as the -1 of CBuff.Permanent, takes the text without
        // turns.
        return application.BuffDuration > 0
            ? translation.GetText("Skill.Description.Buff.Turns", power, GetBuffName(id, translation), type, GetBuffIcon(id), application.BuffDuration)
            : translation.GetText("Skill.Description.Buff.Default", power, GetBuffName(id, translation), type, GetBuffIcon(id));
    }

    /// <summary>
    /// Needs at least one text. A, B and C become "A, B", the last word, then C; no spaces are put
    /// around that word, so they have to come with its translation.
    /// </summary>
    private static string Join(string[] texts, string lastWord, CQrTranslation translation) => texts.Length == 1
        ? texts[0]
        : string.Join(", ", texts[..^1]) + translation.GetText($"Skill.Description.Buff.{lastWord}") + texts[^1];
}
