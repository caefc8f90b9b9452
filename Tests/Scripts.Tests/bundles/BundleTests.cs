/*
 * Checks that the bundles fit together: that sets are complete with their dependencies, that
 * loading in the background answers properly, and that links and scenes point to bundles which
 * hold them. Each test works on a TestGame with a blank scene and reaches the loading code through
 * CBundleManager. Loading needs frames, so tests start a request and then step the run until it
 * has answered. Some unload a bundle first, so that there is something left to load.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>What lies in which bundle, and whether everybody gets what they need.</summary>
[Collection("Engine")]
public sealed class BundleTests : IDisposable
{
    /// <summary>Some heroes have no figure yet, and so nothing in their bundles.</summary>
    private const int SmallestBundle = 100;

    /// <summary>
    /// xUnit creates the class anew for each test, so each gets its own game, and Dispose ends it
    /// before the next begins.
    /// </summary>
    private readonly TestGame game = new(player => player.SkipTutorial = ETutorialSequenceId.RankUp, scene: "Blank");

    private CBundleManager Bundles => game.Resolve<CBundleManager>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_set_of_bundles_has_all_that_its_bundles_name()
    {
        // The keys serve only to name the set in a failure.
        var sets = new Dictionary<string, int[]>
        {
            ["core"] = CBundleManager.CoreBundles,
            ["first fight"] = [.. CBundleManager.TutorialBundles, (int)EBundleId.Game],
            ["main menu"] = CBundleManager.MainMenuBundles,
        };
        var loader = game.Resolve<CBundleStageLoader>();
        // The last stage stands for its whole chapter. The core bundles are added because the
        // stage's own list is checked together with them.
        foreach (var chapter in game.Player.GameModes.Campaign.Difficulties.SelectMany(difficulty => difficulty.Chapters.Dungeons))
            sets.Add($"stage of {chapter.Difficulty.Id} {chapter.Id}", [.. loader.GetBundlesForStage(chapter.Stages[^1], []).GetBundles(), .. CBundleManager.CoreBundles]);

        // Comparing with an empty list makes a failure show what is missing. If a set holds 1 and
        // 2, and 2 depends on 5, then 5 is left after Except and is reported by name.
        Assert.Equal([], from set in sets
                         from missing in Bundles.GetAllBundlesWithDependencies(set.Value).Except(set.Value)
                         select $"{set.Key}: {Bundles.GetBundleInfo(missing)!.VornBundle.Name}");
    }

    [Fact]
    public void A_language_brings_its_font_for_what_others_lack()
    {
        // The font must be gone first, or the language would be ready before anything was loaded.
        Bundles.Unload((int)EBundleId.FontJp, pUnloadoadedObjects: true);
        Assert.False(Bundles.IsLanguageReady(ELanguage.Jp));

        // Null means that no answer has come yet, which keeps a late answer apart from a failed
        // one.
        bool? isReady = null;
        Bundles.LoadLanguage(ELanguage.Jp, answer => isReady = answer);
        game.Run.RunUntil(() => isReady != null, within: 5);
        game.Resolve<CFontAssetMappings>().UseFontOf(ELanguage.Jp, Bundles);

        Assert.True(isReady);
        Assert.All(["Body", "Title"], name => Assert.Equal("FontJp", Content.Find<Font>(name)!.Fallbacks[0].Name));
    }

    [Fact]
    public void A_scene_that_was_given_up_closes_no_bundle_of_the_next_one()
    {
        // Unloading leaves the first request real work, so that it can still be unfinished when
        // the next one comes.
        Bundles.Unload((int)EBundleId.HeroSamurai, pUnloadoadedObjects: true);
        var givenUp = Bundles.LoadBundlesRequest([(int)EBundleId.HeroSamurai]);
        // Waits for the download only; unpacking is started by hand, so that the second request
        // falls in the middle of it.
        game.Run.RunUntil(() => !givenUp.IsDownloading, within: 5);
        givenUp.Unpack();
        // These bundles are already loaded, so the request must be done at once, without a frame
        // in between.
        Assert.True(Bundles.LoadBundlesRequest(CBundleManager.MainMenuBundles).IsDone);

        // Lets the abandoned request run to its end, since that is the moment when it could close
        // bundles that the next scene uses.
        game.Run.RunUntil(() => givenUp.IsDone, within: 5);
        Assert.True(Bundles.AreBundlesLoaded(CBundleManager.MainMenuBundles));
    }

    [Fact]
    public void What_has_come_in_the_background_is_at_hand_from_then_on()
    {
        // The search for Nobody below fails on purpose, and its message is announced beforehand.
        game.Run.Expect("Nobody typu AudioClip nebyl nalezen");
        var answers = new List<(string Order, AudioClip? Clip)>();
        Load("Ui_TabOpen", "first");
        Load("Nobody", "missing");
        // No frame has passed since the two calls, so neither may have answered yet.
        Assert.Empty(answers);
        game.Run.RunUntil(() => answers.Count == 2, within: 5);
        var first = answers.Single(answer => answer.Order == "first").Clip;
        Assert.NotNull(first);
        // A clip that does not exist must still be answered, with null; otherwise the wait for two
        // answers would run out.
        Assert.Null(answers.Single(answer => answer.Order == "missing").Clip);

        Load("Ui_TabOpen", "again");
        // No frame is stepped after the third call, so the answer must come within the call
        // itself, and with the same clip as before. Otherwise the last entry would still be an
        // older one.
        Assert.Equal(("again", first), answers[^1]);

        // The order travels through the request and comes back as given, which tells the answers
        // apart in whatever sequence they arrive.
        void Load(string clip, string order) => Bundles.LoadItemAsync<AudioClip>(
            new SBundleLink((int)EBundleId.VornEngine, SBundleObject.CrateFromAssetName(clip)), (found, given) => answers.Add(((string)given!, found)),
            EBundleCacheType.TemporaryCache, pLoadSubassets: false, order);
    }

    /// <summary>
    /// Reads each picture through its config's property; a single null among them fails the test.
    /// </summary>
    [Fact]
    public void Pictures_that_configs_load_late_are_there()
    {
        var configs = game.Resolve<CQrConfigsManager>();
        Assert.DoesNotContain(null, configs.GetConfigs<Client.CCampaignChapterConfig>()!.Select(chapter => chapter.Background));
        Assert.DoesNotContain(null, configs.GetConfigs<CItemsDungeonConfig>()!.Select(dungeon => dungeon.Background));
        Assert.DoesNotContain(null, configs.GetConfigs<Client.CHeroConfig>()!.Select(hero => hero.HeroIcon));
    }

    [Fact]
    public void Links_and_scenes_lead_to_the_bundles_that_have_them()
    {
        var configs = game.Resolve<CQrConfigsManager>();
        IEnumerable<IIHaveBundleLinks> linking =
        [
            .. configs.GetConfigs<CAgentConfig>()!, .. configs.GetConfigs<CCharacterModelConfig>()!, .. configs.GetConfigs<CVisualEffectConfig>()!,
            .. configs.GetConfigs<CProjectileConfig>()!, .. configs.GetConfigs<CMarkerConfig>()!, .. configs.GetConfigs<CFightLayoutConfig>()!,

        ];
        // Links without an assigned object have nothing to find, and Distinct spares loading the
        // same target twice.
        var links = linking.SelectMany(config => config.GetBundleLinks()).Concat(configs.GetConfigs<CAudioClipConfig>()!.SelectMany(config => config.GetBundleLinks())).Where(link => link.Object.IsAssigned).Distinct();
        var index = BundleIndex.Read(Folders.Bundles).Bundles;
        // A bundle of size 99 counts as empty and its links are passed over, while one of size 100
        // is checked.
        var withoutContent = index.Where(bundle => bundle.Size < SmallestBundle).Select(bundle => bundle.Id).ToHashSet();
        // A link is reported if its bundle is not loaded, as well as if the loaded bundle lacks
        // the object. Bundles are matched by the name of their enum value.
        Assert.Equal([], from link in links
                         where !withoutContent.Contains(link.BundleId)
                         let bundle = Bundle.Loaded.FirstOrDefault(bundle => bundle.Name == ((EBundleId)link.BundleId).ToString())
                         where bundle == null || bundle.Load<EngineObject>(link.Object.FileName, withParts: true) == null
                         select $"{(EBundleId)link.BundleId} has no {link.Object.FileName}");

        // The start scene is exempt. For the others, Single also demands that the index has
        // exactly one bundle with that id, and throws otherwise.
        Assert.Equal([], from scene in game.Resolve<CSceneConfigManager>().GetConfigs()
                         where scene.Id != ESceneId.Start && !index.Single(bundle => bundle.Id == (int)scene.BundleId).Scenes.Contains(scene.SceneName)
                         select scene.SceneName);
    }
}
