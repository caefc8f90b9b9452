using System.Collections;
using Engine;
using VornEngine;
using static Client.EBundleId;

namespace Client;

/// <summary>Knows which bundles the game needs when. Those that nobody needs any more are closed; the ground of the game stays open.</summary>
public sealed partial class CBundleManager : CBundleManagerBase
{
    public static readonly int[] CoreBundles = [(int)Core, (int)ESceneBundleId.CoreScenes];

    public static readonly int[] TutorialBundles = [.. CoreBundles, (int)EBundleId.VornEngine, (int)Tutorial, (int)ESceneBundleId.TutorialScenes];

    public static readonly int[] MainMenuBundles =
    [
        .. CoreBundles, (int)EBundleId.VornEngine, (int)Tutorial, (int)MainMenu, (int)ESceneBundleId.MainMenuScenes,
        (int)HeroWarHound, (int)HeroWitch, (int)HeroValkyrie,
    ];

    /// <summary>Greater ids belong to figures.</summary>
    private const int CharacterBundleStartIndex = 1000;

    private const float SecondsBetweenLooks = 0.5f;

    private static readonly HashSet<int> neverUnloadBundles =
    [
        .. CoreBundles, (int)EBundleId.VornEngine, (int)FontJp, (int)FontKo, (int)FontRu, (int)FontZh, (int)Tutorial, (int)MainMenu, (int)EBundleId.Game,
    ];

    private readonly HashSet<int> loadedBundles = [];

    /// <summary>Of the scene that was asked for last. Those of earlier ones may still be on their way, and close nothing any more.</summary>
    private CLoadRequest? sceneRequest;

    private bool isTableComplete;
    private CFontAssetMappings fontMapping = null!;
    private CBundleDataFactory bundleDataFactory = null!;

    public CBundleManager() => BackgroundDownload = new CBackgroundDownloadHandler(this);

    public CBackgroundDownloadHandler BackgroundDownload { get; }

    /// <summary>The result of the last <see cref="CheckMemory"/>.</summary>
    public bool HasEnoughMemory { get; private set; } = true;

    /// <summary>How many megabytes are missing on the disk.</summary>
    public float MemoryOverhead { get; private set; }

    /// <summary>Packs come from the store or not at all.</summary>
    protected override bool UseFallback => false;

    /// <summary>What a player is told when bundles do not come.</summary>
    /// <returns>The key of a text.</returns>
    public static string GetErrorMessage(EPadError padError) => "Dialog.Error.Bundle.Message" + padError switch
    {
        EPadError.NetworkError => ".Network",
        EPadError.InsufficientStorage => ".Memory",
        EPadError.Canceled => ".Canceled",
        _ => "",
    };

    public CBundleRequest LoadCoreBundles() => LoadBundles(CoreBundles);

    /// <summary>For the first fight. All figures that have come with the game may appear in it.</summary>
    public CBundleRequest LoadTutorialBundles(ELanguage userLanguage) => LoadBundles(
    [
        .. TutorialBundles,
        .. Bundles.Values.Select(bundle => bundle.VornBundle).Where(bundle => bundle.Id > CharacterBundleStartIndex && bundle.DeliveryType != EBundleType.Remote).Select(bundle => bundle.Id),
        .. FontOf(userLanguage),
    ]);

    public CBundleRequest LoadMainMenuBundles(ELanguage userLanguage) => LoadBundles([.. MainMenuBundles, .. FontOf(userLanguage)]);

    public CBundleRequest LoadBundles(int[] bundles)
    {
        SetLoadedBundlesAndUnloadOld(bundles);
        return LoadBundles(bundles, pSimultaneousDownload: false);
    }

    /// <summary>Its texts can be shown.</summary>
    public bool IsLanguageReady(ELanguage language) => AreBundlesLoaded(FontOf(language));

    /// <summary>Brings the font of a language and tells at the end whether it is ready.</summary>
    public void LoadLanguage(ELanguage language, Action<bool> callback)
    {
        if (IsLanguageReady(language))
            callback(true);
        else
            Run(Load(LoadBundles([.. loadedBundles, .. FontOf(language)])));

        IEnumerator Load(CBundleRequest request)
        {
            yield return Wait.Until(() => !request.IsProcessing);
            if (!request.Failed)
                yield return request.UnpackBundles();
            callback(IsLanguageReady(language));
        }
    }

    public void CheckMemory()
    {
        MemoryOverhead = GetBundleSizeExceptLoadedInMb(GetAllBundleIds()) - Folders.FreeMegabytes(Folders.Cache);
        HasEnoughMemory = MemoryOverhead <= 0;
    }

    /// <summary>Begins to fetch whatever is not on this machine yet.</summary>
    public void InitBackgroundDownload()
    {
        if (!BackgroundDownload.IsRunning)
            BackgroundDownload.StartDownload();
    }

    /// <summary>Brings a hero's figure for a menu.</summary>
    public CLoadRequest LoadHero(CHeroConfig heroConfig)
    {
        var bundleData = bundleDataFactory.Create();
        heroConfig.RegisterMenuData(bundleData);
        return new CLoadRequest(this, bundleData.GetBundles());
    }

    /// <summary>Brings what a scene needs. Whatever else is open and not needed by it is closed when it is there.</summary>
    public CLoadRequest LoadBundlesRequest(int[] bundleIds) => sceneRequest = new(this, bundleIds);

    /// <summary>The menu that has shown heroes is closed.</summary>
    public void UnloadHeroes()
    {
        if (BackgroundDownload.IsDone)
            SetLoadedBundlesAndUnloadOld(MainMenuBundles);
    }

    /// <summary>Those that the game wants to have open.</summary>
    public IReadOnlyCollection<int> GetLoadedBundles() => loadedBundles;

    public void AddLoadedBundles(int[] bundles) => loadedBundles.UnionWith(bundles);

    public void SetLoadedBundlesAndUnloadOld(int[] bundles)
    {
        var wanted = GetAllBundlesWithDependencies(bundles).ToHashSet();
        // While others still arrive, nobody knows what will be needed.
        if (!BackgroundDownload.IsDownloading)
        {
            foreach (var old in loadedBundles.Where(id => !wanted.Contains(id) && !IsKept(id)).ToList())
            {
                Unload(old, pUnloadoadedObjects: false);
                loadedBundles.Remove(old);
            }
        }
        loadedBundles.UnionWith(wanted);
    }

    /// <summary>Waits until all bundles of the game are there. Developers begin to play while most are still being built.</summary>
    /// <param name="show">Called again and again, to tell the player how far they are.</param>
    public IEnumerator WaitForAllBundles(Action show)
    {
        while (!isTableComplete)
        {
            App.SpareProcessor();
            yield return Wait.RealSeconds(SecondsBetweenLooks);
            ReadAgain();
            show();
        }
    }

    protected override IEnumerable<CAssetBundleBase> DoInit()
    {
        var index = BundleIndex.Read(Folders.Bundles);
        isTableComplete = index.IsComplete;
        return from record in index.Bundles
               where record.Name != Resources.BundleName
               select Enum.IsDefined((ESceneBundleId)record.Id) ? new CSceneBundleConfig(record) : (CAssetBundleBase)new CBundleConfig(record);
    }

    /// <summary>Figures from the store stay, too.</summary>
    private bool IsKept(int id) => neverUnloadBundles.Contains(id)
        || (id > CharacterBundleStartIndex && Bundles.GetValueOrDefault(id)?.VornBundle.DeliveryType == EBundleType.PlayDelivery);

    /// <summary>Empty for languages that the game's own font can write.</summary>
    private int[] FontOf(ELanguage language)
    {
        var mapping = fontMapping.GetMapping(language);
        return mapping.Language == fontMapping.DefaultLanguage ? [] : [mapping.Font.BundleId];
    }

    private void Ctor(CFontAssetMappings fontMapping, CBundleDataFactory bundleDataFactory)
    {
        this.fontMapping = fontMapping;
        this.bundleDataFactory = bundleDataFactory;
    }
}
