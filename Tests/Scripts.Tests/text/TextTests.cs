/*
 * Checks that names and descriptions exist and read well in English and Czech. The constructor
 * hooks Note into the static CTranslation.TextMissing, so a getter that finds no text leaves its
 * key in the set, which the tests about names and skills look at when they are through. The other
 * tests compare the key lists of the languages, search the sources for keys, or compare whole
 * sentences. xUnit makes a new instance for each test, so the set starts empty, and Dispose
 * unhooks Note before it closes the game.
 */
using System.Text.RegularExpressions;
using Client;
using ContentBuilder;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed partial class TextTests : IDisposable
{
    private readonly GameRun game = BareGame.Start("Camp");
    private readonly SortedSet<string> missing = [];
    private readonly CQrTranslation translation;

    public TextTests()
    {
        // The game has been started by the field initialiser before this runs, so keys missed
        // during the start are not noted.
        translation = game.Resolve<CQrTranslation>();
        CTranslation.TextMissing.Add(Note);
    }

    public void Dispose()
    {
        // The list of handlers is static and outlives this instance. Without the removal, later
        // tests would go on writing into this set.
        CTranslation.TextMissing.Remove(Note);
        game.Dispose();
    }

    /// <summary>
    /// The names themselves are mostly dropped, because asking for one is enough to get a missing
    /// key noted. The assertion comes last, so one run tells all the gaps it found and not just the
    /// first.
    /// </summary>
    [Fact]
    public void Everything_that_has_an_id_has_a_name()
    {
        var player = game.Resolve<CPlayer>();
        foreach (var hero in CGameValuesConfig.Heroes.AllHeroes)
            translation.GetHeroFullName(hero.Id);
        Each<EAffinity>(translation.GetHeroAffinityName);
        Each<EFactionId>(translation.GetFactionName);
        Each<EHeroRole>(translation.GetHeroRoleFullName);
        Each<EHeroRarity>(translation.GetRarityFullName);
        Each<EAttributeId>(translation.GetAttributeName);
        Each<EAttributeId>(translation.GetShortAttributeName);
        Each<EGameMode>(translation.GetGameModeName);
        Each<ECurrencyId>(translation.GetCurrencyName);
        Each<ECurrencyId>(translation.GetCurrencyDescription);
        Each<ECurrencyId>(translation.GetDungeonIngotName);
        Each<EItemType>(translation.GetItemName);
        Each<EItemDungeonId>(translation.GetItemDungeonName);
        Each<EQuestType>(translation.GetTypeQuestName);
        Each<EProgressionQuestType>(translation.GetSimpleMissionDescription);
        Each<ETutorialSequenceId>(translation.GetTutorialSequenceName);
        Each<EPassRewardId>(translation.GetPassRewardName);
        Each<EShopOfferId>(translation.GetShopOfferName);
        // This text needs a value beside the type, hence the wrapper with a fixed 30.
        Each<EItemUpgradeType>(type => translation.GetItemUpgradeOptionText(new CItem.SUpgradeSettings(type, 30)));
        Each<EDivisionId>(translation.GetDivision);
        Each<EButtonText>(translation.GetButtonText);
        Each<EErrorState>(translation.GetErrorTitle);
        Each<EErrorState>(translation.GetErrorText);
        Each<EBundleState>(translation.GetBundlesStateText);
        // The method takes bare numbers, first the quest type and then the id within it, so the
        // compiler would not notice if an enum were paired with the wrong type.
        Each<EDailyQuestId>(id => translation.GetQuestDescription((int)EQuestType.Daily, (int)id));
        Each<EWeeklyQuestId>(id => translation.GetQuestDescription((int)EQuestType.Weekly, (int)id));
        Each<EMonthlyQuestId>(id => translation.GetQuestDescription((int)EQuestType.Monthly, (int)id));
        Each<ESpecialQuestId>(id => translation.GetQuestDescription((int)EQuestType.Special, (int)id));
        foreach (var day in Enum.GetValues<DayOfWeek>())
            translation.GetDayOfWeek(day);
        foreach (var difficulty in player.GameModes.Campaign.Difficulties)
            translation.GetCampaignDifficultyStarsText(difficulty);
        // An empty description fails here at once, while a key without text is noted and reported
        // below.
        foreach (var mission in CGameValuesConfig.ProgressionQuestsConfig.ProgressionQuests)
            Assert.NotEqual("", translation.GetProgressionQuestDescription(mission, player));

        Assert.True(missing.Count == 0, string.Join('\n', missing));
    }

    [Fact]
    public void Every_key_that_is_written_in_the_code_has_a_text()
    {
        var english = new CTranslationData("en", true);
        // Cutting at the quotation marks makes the key the second piece for both forms of the
        // pattern: GetText("Role" gives GetText( and then Role, and "Menu.Title" gives an empty
        // piece and then Menu.Title. Lines with a documentation comment or a file name are left
        // out.
        var keys = (
            from file in Directory.EnumerateFiles(Path.Combine(ContentBuild.ContentFolder!, "../Scripts"), "*.cs", SearchOption.AllDirectories)
            from line in File.ReadLines(file)
            where !line.Contains("///") && !line.Contains("Filename")
            from Match key in TextKey().Matches(line)
            select key.Value.Split('"')[1]).Distinct().ToList();

        // Proves that the search found something, as an empty list would pass the next check. Role
        // has no dot, so it also proves that the GetText form of the pattern works.
        Assert.Contains("Role", keys);
        // Some keys are put together from their beginning and a number.
        Assert.Equal([], keys.Except(english.Keys).Where(key => !english.Keys.Any(longer => longer.StartsWith(key + '.', StringComparison.Ordinal))));
    }

    [Fact]
    public void Every_skill_and_buff_is_told_in_words()
    {
        // Both languages fill the same set and Note keeps no language, so a key in the final
        // message may come from either.
        foreach (var language in new[] { ELanguage.En, ELanguage.Cs })
        {
            translation.SetLanguage(language);
            foreach (var skill in game.Resolve<CSkillConfigManager>().GetConfigs())
            {
                Assert.False(string.IsNullOrWhiteSpace(skill.GetName(translation)), $"{skill.Id} has no name");
                // A brace left in the text means that a placeholder was not filled in.
                Assert.DoesNotContain("{", skill.GetDescription(1, translation));
            }
            Each<EBuffId>(id => Client.CBuffConfig.GetBuffString(id, translation));
        }
        Assert.True(missing.Count == 0, string.Join('\n', missing));
    }

    [Fact]
    public void Czech_knows_every_key_and_keeps_its_placeholders()
    {
        var english = new CTranslationData("en", true);
        var czech = new CTranslationData("cs", true);
        // Both directions are needed: the first finds keys that Czech lacks, the second those that
        // only Czech has.
        Assert.Empty(english.Keys.Except(czech.Keys));
        Assert.Empty(czech.Keys.Except(english.Keys));

        var errors = new List<string>();
        // The validator's findings are read from the engine's log, where anything below an error
        // is let through.
        void NoteError(string text, string stack, LogType type)
        {
            if (type == LogType.Error)
                errors.Add(text);
        }

        EngineLog.Received += NoteError;
        CTranslationValidator.ValidateAll();
        // The handler comes off before the assertion, so that a failed check does not leave it
        // behind.
        EngineLog.Received -= NoteError;
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(ELanguage.En, 1, "Peasant_Attack", "Deals 100% damage to an enemy. 50% chance that the target gets 20% Bleed # for 2 turns.")]
    [InlineData(ELanguage.Cs, 1, "Peasant_Attack", "Způsobí nepříteli 100% poškození. Se šancí 50\u00a0% dostane cíl 20% Krvácení # na 2 kola.")]
    [InlineData(ELanguage.Cs, 1, "MasterMeteoriteSkill1", "Způsobí všem nepřátelům 100% poškození. Se šancí 20\u00a0% dostane cíl Omráčení # na 1 kolo.")]
    [InlineData(ELanguage.En, 1, "PrincessOfHealing_Skill1", "Recovers 12.5% of its own health.")]    // more than full health never comes
    [InlineData(ELanguage.En, 1, "AvatarSkill1", "Drags an enemy to another place.")]    // nor does a hit that comes with it
    [InlineData(ELanguage.En, 1, "Samurai_Aura", "The hero and allies next to it get 10% more speed.")]
    [InlineData(ELanguage.En, 1, "MagnmawormTheVolcanoKing_Aura", "The hero and allies next to it get 0.2 more damage.")]
    public void Descriptions_read_like_sentences(ELanguage language, int level, string skill, string expected)
    {
        translation.SetLanguage(language);
        var text = game.Resolve<CSkillConfigManager>().GetConfig(Enum.Parse<ESkillId>(skill))!.GetDescription(level, translation);
        // The plus takes neighbouring sprites together, so two icons in a row still become one #.
        Assert.Equal(expected, Regex.Replace(text, "(<sprite[^>]*>)+", "#"));
    }

    /// <summary>What is asked for as a text, and all else that has a key's form.</summary>
    [GeneratedRegex("GetText\\(\"[^\"]+\"|\"[A-Z]\\w*(\\.\\w+)+\"")]
    private static partial Regex TextKey();

    /// <summary>
    /// The set drops repeated keys and sorts the rest, which keeps the failure message short.
    /// </summary>
    private void Note(string key) => missing.Add(key);

    /// <summary>
    /// Leaves out members with the value 0, which need no name here. The results are dropped, so a
    /// check made through this shows only in the missing set.
    /// </summary>
    private static void Each<T>(Func<T, string?> name) where T : struct, Enum
    {
        foreach (var id in Enum.GetValues<T>().Where(id => Convert.ToInt64(id) != 0))
            name(id);
    }
}
