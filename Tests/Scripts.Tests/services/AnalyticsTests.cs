/*
 * Checks the records that analytics, the service log, the crash reports and the remote settings
 * leave or read. Most analytics tests get a CAnalytics and its provider from Start, call the
 * game's own methods and read the file back through Events, which flushes first. The file lies in
 * the data folder and not in the provider, so a second Start within a test acts like the next run
 * of the same installation. Remote settings come from a OneRecord, and the time between two
 * fetches is made by replacing the clock.
 */
using Client;
using Engine;
using Newtonsoft.Json.Linq;
using ServerData;
using VornEngine;
using static Client.CAnalytics;

namespace Scripts.Tests;

/// <summary>What is counted, as it stands in the file.</summary>
[Collection("Engine")]
public sealed class AnalyticsTests : IDisposable
{
    /// <summary>
    /// Field initialisers run in the order of the text, so the folders are in place before the
    /// engine starts.
    /// </summary>
    private readonly LentFolders folders = new();
    private readonly GameRun game = Headless.Start();

    /// <summary>
    /// The reverse of the order above: the game has to end before its folders are taken away.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        folders.Dispose();
    }

    [Fact]
    public void Each_step_of_the_start_is_told_once_for_each_installation()
    {
        var (analytics, provider) = Start();
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.Start);
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.ContextRun);
        // A step that was told before in the same run; it must leave no second record.
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.Start);
        provider.Flush();

        (var next, provider) = Start();
        // New objects, old folder: ContextRun was told in the run before and stays silent, while
        // the two steps that follow are new. So the four indexes come from six calls.
        next.FirstTechnicalFlow(EFirstTechnicalFlow.ContextRun);
        next.FirstTechnicalFlow(EFirstTechnicalFlow.TutorialSceneInitialized);
        next.FirstTechnicalFlow(EFirstTechnicalFlow.MainMenuSceneInitialized);

        Assert.Equal([1, 6, 44, 100_000], Events(provider).Select(record => (int)record["Index"]!));
        Assert.Equal("TutorialSceneInitialized - 44", (string?)Events(provider)[2]["Step"]);
    }

    [Fact]
    public void A_known_player_on_a_new_machine_is_no_new_player()
    {
        var (analytics, provider) = Start();
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.ServerConnected);
        // From here on the player counts as known. The first progress and the second call of this
        // method leave nothing, while technical steps are still told, so five calls give three
        // events.
        analytics.FirstTechnicalFlowReturningUser(27);
        analytics.FirstTimeGameProgress(EFirstTimeGameProgress.MissionLoaded);
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.MainMenuBundlesLoaded);
        analytics.FirstTechnicalFlowReturningUser(27);

        var events = Events(provider);
        Assert.Equal(["FirstTechnicalFlow", "ReturningUser", "FirstTechnicalFlow"], events.Select(record => (string)record["event"]!));
        // The 27 handed over does not appear in the record, which has just the time and the name.
        Assert.Equal(["time", "event"], events[1].Properties().Select(property => property.Name));
    }

    [Fact]
    public void Events_wait_for_the_service_and_keep_what_they_said()
    {
        // Built by hand and not with Start, because the events have to come before
        // InitializeProviders.
        var provider = new CAnalyticsProviderFirebase();
        var analytics = new CAnalytics(provider);
        analytics.CurrencyChanged(ECurrencyId.Gold, -5, 70, ECurrencyChangedSource.Trader);
        analytics.LeagueEnd(EDivisionId.None, 3, -2);
        Assert.Empty(Events(provider));         // the file has only the neutral values of a player

        // Now the waiting events are written, in the order of their calls and with the values they
        // were given then. A result of -2 is told as Demoted.
        analytics.InitializeProviders();
        var events = Events(provider);
        Assert.Equal("""{"event":"CurrencyChanged","CurrencyId":"Gold","AmountChange":-5,"TotalAmount":70,"CurrencyChangedSource":"Trader"}""", WithoutTime(events[0]));
        Assert.Equal("""{"event":"LeagueEnd","Division":"None","Rank":3,"Result":"Demoted"}""", WithoutTime(events[1]));

        // Once the player is marked as a tester nothing more is written, so the count stays at
        // two.
        analytics.MarkPlayerAsTester();
        analytics.SummonGrandRitual(1, isNoAds: true);
        Assert.Equal(2, Events(provider).Count);
    }

    [Fact]
    public void Fights_are_told_with_what_matters_in_their_game_mode()
    {
        var (analytics, provider) = Start();
        // The three calls name the same dungeon, chapter and difficulty, so what is missing in a
        // record is left out because of the game mode. The tutorial tells none of them, the item
        // dungeon its items, the campaign its chapter and difficulty. Stages are counted from 0
        // here and from 1 in the record: 4 becomes 5.
        analytics.FightStart(EGameMode.Tutorial, EItemDungeonId.Dungeon1, ECampaignChapterId.Chapter1, ETutorialChapterId.None, 0, ECampaignDifficultyId.Normal, false, false);
        analytics.FightStart(EGameMode.ItemDungeons, EItemDungeonId.Dungeon1, ECampaignChapterId.Chapter1, ETutorialChapterId.None, 4, ECampaignDifficultyId.Normal, true, false);
        analytics.FightStart(EGameMode.Campaign, EItemDungeonId.Dungeon1, ECampaignChapterId.Chapter1, ETutorialChapterId.None, 4, ECampaignDifficultyId.Normal, true, true);

        Assert.Equal(
            [("", "None", "None", 1, "False"), ("IngotWeaponAndIngotGloves", "None", "None", 5, "False"), ("", "Chapter1", "Normal", 5, "True")],
            Events(provider).Select(record => ((string?)record["ItemDungeon"], (string?)record["Chapter"], (string?)record["Difficulty"], (int)record["Stage"]!, (string?)record["IsMultiBattle"])));
    }

    /// <summary>
    /// Both rows write about 1.2 million bytes, 1200 lines of 1000 or 400 lines of 3000. A limit
    /// that counted letters instead of bytes would let the second file grow too long.
    /// </summary>
    [Theory]
    [InlineData('x', 1200)]
    [InlineData('龍', 400)]     // three bytes each
    public void The_file_never_grows_beyond_its_limit_and_keeps_the_latest(char letter, int lines)
    {
        var log = new CServiceLog("Long.log");
        for (var i = 1; i <= lines; i++)
            log.Write($"{i} {new string(letter, 1000)}");
        log.Flush();

        var file = Path.Combine(Folders.Data, "Long.log");
        // The lower bound shows that making room does not throw away nearly everything.
        Assert.InRange(new FileInfo(file).Length, 100_000, CServiceLog.MaxLength);
        // Each line begins with its number, so the last line of the file must carry the last
        // number written.
        Assert.StartsWith($"{lines} ", File.ReadLines(file).Last(), StringComparison.Ordinal);
    }

    [Fact]
    public void Faults_are_kept_with_what_was_known_and_done_before()
    {
        using var crashlytics = new CFirebaseCrashlytics();
        crashlytics.EnableLogs();
        crashlytics.SetCustomKey("Language", "Cs");
        crashlytics.Log("Load scenes - Manor, ");
        // An ordinary message makes no report, while the warning below does; Single would throw if
        // there were two lines.
        CDebug.Log("All is well");
        EngineLog.Write(LogType.Warning, "The well is dry");
        crashlytics.Flush();

        var report = JObject.Parse(File.ReadLines(Path.Combine(Folders.Data, CFirebaseCrashlytics.FileName)).Single());
        // The message is followed by a line break and more text, so only its beginning is
        // compared.
        Assert.StartsWith("The well is dry\n", (string)report["message"]!, StringComparison.Ordinal);
        Assert.Equal(("Cs", "Load scenes - Manor, "), ((string?)report["keys"]!["Language"], (string?)report["steps"]![0]));
    }

    /// <summary>
    /// The text is put into the JSON as it stands, so the quotation marks decide between a string
    /// and a bare value. Both forms of true become 1, which is on; "True" is not understood and
    /// leaves the 9 from the first fetch; 2 is a number but not on.
    /// </summary>
    [Theory]
    [InlineData("\"true\"", 1, true)]
    [InlineData("true", 1, true)]
    [InlineData("\"True\"", 9, false)]      // no number, so the last one stays
    [InlineData("2", 2, false)]
    public async Task Settings_from_outside_are_read_in_every_form(string text, int number, bool isOn)
    {
        // The first fetch also brings a key nobody knows and a word where a number belongs.
        // Neither may spoil the rest: test becomes 9, and the level keeps the 10 that is checked
        // at the end.
        var config = new CQrFirebaseRemoteConfig { Source = new OneRecord("""{"test": 9, "unknown": 3, "GrandRitualUnlockedPlayerLevel": "ten"}""") };
        await config.TryFetch();
        config.Source = new OneRecord($$"""{"test": {{text}}}""");
        await config.TryFetch();
        Assert.Equal(9, config.GetValue(CQrFirebaseRemoteConfig.EKey.Test)!.IntValue);      // nobody is asked twice in half a day

        // Twelve hours later the next fetch is let through. The clock is held at this one value,
        // so the time of activation can be compared exactly.
        var later = UtcClock.Now.AddHours(12);
        UtcClock.Use(() => later);
        await config.TryFetch();
        Assert.Equal((number, isOn, later), (config.GetValue(CQrFirebaseRemoteConfig.EKey.Test)!.IntValue, config.Test, config.LastDataActivationTime));
        Assert.Equal(10, config.GrandRitualUnlockedPlayerLevel);
    }

    [Fact]
    public async Task Settings_that_were_changed_can_be_listed()
    {
        // The level of the grand ritual is changed too but not asked for, so it is missing from
        // the list. Test is asked for and fetched, yet it is not listed either, nor are None and
        // the key without a fetched value.
        var config = new CQrFirebaseRemoteConfig { Source = new OneRecord("""{"test": "true", "TreasureUnlockedPlayerLevel": 9, "GrandRitualUnlockedPlayerLevel": 9}""") };
        await config.TryFetch();
        Assert.Equal(
            [new CRemoteConfigValueShort("TreasureUnlockedPlayerLevel", "9")],
            config.GetKeysThatDiffersDefaults([
                CQrFirebaseRemoteConfig.EKey.None, CQrFirebaseRemoteConfig.EKey.Test, CQrFirebaseRemoteConfig.EKey.TreasureUnlockedPlayerLevel,
                CQrFirebaseRemoteConfig.EKey.StarterPackAdvanced1VariantIndex]).Records);
    }

    /// <summary>
    /// The first row stands exactly on the limits, 25 parameters of 100 letters, and expects no
    /// complaint. The others go one step too far: 41 letters in a name, a space, 26 parameters, 101
    /// letters.
    /// </summary>
    [Theory]
    [InlineData("LeagueEnd_2", 25, 100)]
    [InlineData("A_name_that_has_exactly_forty_one_letters", 1, 1, "ma delku 41 ale max je 40")]
    [InlineData("League end", 1, 1, "League end muze obsahovat jen znak")]
    [InlineData("Many", 26, 1, "ma 26 parametru - max je 25")]
    [InlineData("Long", 1, 101, "delší než 100")]
    public void Developers_are_told_what_a_service_would_refuse(string name, int parameters, int length, params string[] expected)
    {
        // The complaints are announced before the calls that cause them.
        foreach (var fault in expected)
            game.Expect(fault);
        var provider = new CAnalyticsProviderFirebase();
        provider.ValidateEventKey(name);
        // The numbers serve as keys, so all parameters have different names and their count is the
        // one asked for.
        provider.ValidateParams(Enumerable.Range(0, parameters).ToDictionary(number => $"{number}", _ => (object?)new string('x', length)));
    }

    /// <summary>
    /// Makes a new pair that is ready at once, so events need not wait. What earlier pairs wrote in
    /// the same folder stays known to it.
    /// </summary>
    private static (CAnalytics Analytics, CAnalyticsProviderFirebase Provider) Start()
    {
        var provider = new CAnalyticsProviderFirebase();
        var analytics = new CAnalytics(provider);
        analytics.InitializeProviders();
        return (analytics, provider);
    }

    /// <summary>
    /// Flushes, then reads the whole file, so events of an earlier provider in the same test are
    /// included. Lines without an event, such as the values of a player, are passed over.
    /// </summary>
    private static List<JObject> Events(CAnalyticsProviderFirebase provider)
    {
        provider.Flush();
        var file = Path.Combine(Folders.Data, CAnalyticsProviderFirebase.FileName);
        return [.. File.ReadLines(file).Select(JObject.Parse).Where(record => record["event"] != null)];
    }

    /// <summary>
    /// The time differs from run to run and is taken out before comparing. This changes the record
    /// that is handed in.
    /// </summary>
    private static string WithoutTime(JObject record)
    {
        record.Remove("time");
        return record.ToString(Newtonsoft.Json.Formatting.None);
    }
}
