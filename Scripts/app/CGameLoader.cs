/*
 * Runs the loading scene as one coroutine: Initialize starts Load, which connects to the server,
 * loads the bundles, settles the language and then starts either the first fight or the main menu.
 * The order matters, because the server's reply tells whether the player is new, and that decides
 * which bundles and which scene follow. Texts on the loading bar pass through SetLoadingText,
 * which holds them back while they cannot be shown.
 */
using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Connects the player with the server, and leads new players into their first fight and everybody else into the main menu.</summary>
public sealed partial class CGameLoader : Component, IInitializable
{
    /// <summary>Until their fonts are there, these languages cannot be shown.</summary>
    private static readonly ELanguage[] HideTextForLanguages = [ELanguage.Jp, ELanguage.Ko];

    /// <summary>
    /// The order counts: StartFirstFight gives the first cell to the first hero in the player's
    /// list, and so on.
    /// </summary>
    private static readonly ECellType[] FirstFightCells = [ECellType.FrontLeft, ECellType.FlankLeft, ECellType.FlankRight];

    [Authored] private CLoadingBar loadingBar = null!;

    private CSceneManager sceneManager = null!;
    private CServerConnection serverConnection = null!;
    private CQrTranslation translation = null!;
    private CPlayer player = null!;
    private CAnalytics analytics = null!;
    private CSettings settings = null!;
    private CNotificationsManager notifications = null!;
    private CFightStarter fightStarter = null!;

    private CBundleManager bundleManager = null!;
    private CDialogController dialogController = null!;
    private CFontAssetMappings fontMapping = null!;

    /// <summary>
    /// Starts as the chosen or the system's language and may fall back to English once the bundles
    /// are loaded. SetLoadingText reads it before the translation has taken it over.
    /// </summary>
    private ELanguage language;
    private CBundleRequest? currentRequest;

    public void Initialize()
    {
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.LoadingSceneLoaded);
        loadingBar.Init();
        Run(Load());
    }

    /// <summary>
    /// The request is set only while LoadBundles works. Leaving the scene halfway aborts it; after
    /// a finished load it is null and nothing happens.
    /// </summary>
    protected override void OnDestroy() => currentRequest?.Abort();

    private IEnumerator Load()
    {
        Tweens.KillEverything();
        language = settings.Language.Value;
        if (language == ELanguage.None)
            language = translation.StringToLanguage(translation.SystemLanguage);

        // Also what goes wrong from here on is told in it. Others wait for their font.
        if (bundleManager.IsLanguageReady(language))
            translation.SetLanguage(language);

        // Connect reports its progress through SetLoadingText and shows its own dialog on failure,
        // so without a connection the coroutine can simply end.
        yield return serverConnection.Connect(SetLoadingText);
        if (!serverConnection.IsConnected)
            yield break;

        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.ServerConnected);
        if (!player.BaseInfo.IsNewPlayer)
            analytics.FirstTechnicalFlowReturningUser((int)CAnalytics.EFirstTechnicalFlow.ServerConnected);

        // Read after Connect, which takes over the player's state, and kept in a local so that the
        // bundles loaded and the scene started follow the same answer.
        var isNewPlayer = player.BaseInfo.IsNewPlayer;
        yield return LoadBundles(isNewPlayer);
        // The bundles just loaded may have brought the language. If it is still not ready, English
        // takes its place, in the settings too.
        if (!bundleManager.IsLanguageReady(language))
            language = ELanguage.En;
        settings.Language.Value = language;
        fontMapping.UseFontOf(language, bundleManager);
        translation.SetLanguage(language);
        notifications.SetSaviorNotification();
        if (isNewPlayer)
        {
            analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.TutorialLanguageSet);
            analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.LoadTutorialScene);
            StartFirstFight();
        }
        else
        {
            analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.MainMenuLanguageSet);
            analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.LoadMainMenuScene);
            SetLoadingText(translation.GetLoadingSceneText());
            sceneManager.LoadMainMenu(bundleManager.InitBackgroundDownload);
        }
    }

    /// <summary>It shows the game to new players, with three strong heroes.</summary>
    private void StartFirstFight()
    {
        // Zip pairs by position and stops at the shorter list. Three heroes fill FrontLeft,
        // FlankLeft and FlankRight; with two, FlankRight gets no entry at all.
        var party = FirstFightCells.Zip(player.Heroes.HeroesList).ToDictionary(place => place.First, CHero? (place) => place.Second);
        fightStarter.TryGoOn(player.GameModes.Tutorial.Chapters.Dungeons[0].Stages[0], party, EMissionPayment.Energy, bundleManager.InitBackgroundDownload);
    }

    /// <summary>
    /// Blank only when both hold: the translation has no current language yet, and the wanted one
    /// is in HideTextForLanguages. A Japanese player without the font sees no state text until Load
    /// calls SetLanguage; a player with any language outside that list sees it from the start.
    /// </summary>
    private void SetLoadingText(string text) =>
        loadingBar.SetStateText(translation.CurrentLanguage.Length == 0 && HideTextForLanguages.Contains(language) ? "" : text);

    /// <summary>
    /// Has to run before Initialize, whose first statement already uses the analytics.
    /// </summary>
    private void Ctor(
        CSceneManager sceneManager, CServerConnection serverConnection, CQrTranslation translation, CPlayer player, CAnalytics analytics,
        CSettings settings, CNotificationsManager notifications, CFightStarter fightStarter, CBundleManager bundleManager, CDialogController dialogController,
        CFontAssetMappings fontMapping)
    {
        this.sceneManager = sceneManager;
        this.serverConnection = serverConnection;
        this.translation = translation;
        this.player = player;
        this.analytics = analytics;
        this.settings = settings;
        this.notifications = notifications;
        this.bundleManager = bundleManager;
        this.dialogController = dialogController;
        this.fontMapping = fontMapping;
        this.fightStarter = fightStarter;
    }
}
