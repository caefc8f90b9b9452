/*
 * Takes the player from no connection to a loaded state in one coroutine, Connect. It picks the
 * server, signs in, anonymously if need be, and sends the connect hit, in that order, as each step
 * builds on the one before. The hit answers through callbacks: TakeOver stores the player's data,
 * Fail shows the error, and both report through a shared CConnectionResult that Connect polls each
 * frame. Callers read IsConnected once Connect has ended.
 */
using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Connects the player with the server while the game loads: finds the server, signs in and takes over the player's state.</summary>
public sealed class CServerConnection(
    CServerHits serverHits, CFirebaseAuth firebaseAuth, CErrorMessageManager errorMessageManager, CPlayer player, IScenes scenes,
    CQrTranslation translation, CAnalytics analytics, CSettings settings, CHeroUidGenerator heroUidGenerator, IRealtimeDatabase database)
{
    private const int MasterPort = 1100;
    private const int DevelopPort = 1104;

    /// <summary>
    /// Meaningful only after Connect has run to its end. It is reset at the start of each run, so
    /// an early exit leaves it false.
    /// </summary>
    public bool IsConnected { get; private set; }

    /// <summary>Ends when the player is connected, or when a dialog tells why not.</summary>
    /// <param name="updateInfoText">Told how far it is, in the player's language.</param>
    public IEnumerator Connect(Action<string> updateInfoText)
    {
        IsConnected = false;
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.ServerConectionStarted);
        updateInfoText(translation.GetText("Server.InfoText.Connecting"));
        yield return null;

        // Has to precede FindServer, which writes the chosen server into the settings of
        // ServerClient.
        serverHits.Init();
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.ServerHitsInited);
        yield return FindServer();
        yield return SignIn();
        // SignIn returns nothing, so its success is read from the auth object. Without a user no
        // hit is sent.
        if (!firebaseAuth.IsSignedIn)
        {
            errorMessageManager.ShowErrorState(EErrorState.ClientOffline);
            yield break;
        }
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.AuthSignedIn);

        var result = new CConnectionResult();
        serverHits.ConnectHit(reply => TakeOver(reply, result, updateInfoText), error => Fail(error, result, updateInfoText));
        // Both callbacks must set IsDone on every path, or this loop would never end and the
        // loading would hang.
        while (!result.IsDone)
            yield return null;
        IsConnected = result.IsSuccess;
    }

    private IEnumerator FindServer()
    {
        var config = CConfigServer.Instance!;
        var wanted = new CVornServer.CDesiredServerConfig(
            MasterPort, DevelopPort, config.developAddress, CConfigVersion.Instance!.Version, config.localServer, config.serverType);
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.ServerConfigInited);
        var fetch = new CVornServer.CServerIpConfigFetch(wanted, database);
        yield return fetch;
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.ServerIpFetched);
        // When the fetch brings no config, the master address from the local config is used with
        // port 1100, so there is a server to try in either case.
        serverHits.ServerClient!.BuildSettings.SetServersConfig(
            fetch.ServerConfig ?? new CServerConfig(config.masterAddress, MasterPort, EServerDb.Master, EServerSubType.Main));
    }

    private IEnumerator SignIn()
    {
        // With this switch set, the remembered user is dropped first. The check below then fails,
        // and a new anonymous sign-in follows.
        if (CConfigServer.Instance!.signOut)
            firebaseAuth.Forget();
        if (firebaseAuth.IsSignedIn)
            yield break;

        CDebug.Log("!IsSignedIn", ELogCategory.Wisp);
        yield return firebaseAuth.SignInAnonymously();
        if (!firebaseAuth.IsSignedIn)
        {
            CDebug.LogError("!IsSignedIn Anonymously", ELogCategory.Wisp);
            yield break;
        }

        CDebug.Log("IsSignedIn", ELogCategory.Wisp);
        analytics.SignedIn(firebaseAuth.IsAnonymous);
    }

    /// <summary>
    /// Runs when the server has accepted the connect hit. An exception while the reply is taken
    /// over is shown in a dialog that can restart the game, instead of escaping into the caller.
    /// </summary>
    private void TakeOver(CConnectHitResponse reply, CConnectionResult result, Action<string> updateInfoText)
    {
        try
        {
            updateInfoText(translation.GetText("Server.InfoText.ConnectionSuccessful"));
            heroUidGenerator.SetLastUid(reply.Player.Heroes.LastHeroUid);
            player.SetupTransportData(reply.Player, reply.NewlyGeneratedEnergyCount);
            DescribePlayer();
            // Set only after the state is in place and described, so a fault in the steps above
            // leaves the connection unsuccessful.
            result.IsSuccess = true;
            analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.ConnectHitCallbackProcessed);
        }
        catch (Exception fault)
        {
            errorMessageManager.ShowErrorMessage(fault.Message, scenes.LoadGameRestart);
            CDebug.LogError(fault);
        }
        // Stands after the catch so that the waiting coroutine goes on after a fault as well.
        result.IsDone = true;
    }

    private void Fail(EErrorState error, CConnectionResult result, Action<string> updateInfoText)
    {
        updateInfoText(translation.GetText("Server.InfoText.ConnectingError"));
        // The server did not accept the sign-in, so it is given up here; keeping it would send the
        // same one again at the next attempt.
        if (error == EErrorState.InvalidServiceValidation)
        {
            firebaseAuth.SignOut();
            analytics.AuthTokenCleared(error);
        }
        // Only a rejected connection gets the restart as the dialog's action; other errors pass
        // null.
        errorMessageManager.ShowErrorState(error, error == EErrorState.ConnectionRejected ? scenes.LoadGameRestart : null);
        result.IsDone = true;
    }

    /// <summary>Tells the analytics what sets this player and this machine apart.</summary>
    private void DescribePlayer()
    {
        analytics.SetPlayerLevelUserProperty(player.LevelProgress.Level);
        analytics.SetGoldUserProperty(player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold));
        analytics.SetHcUserProperty(player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Hc));
        analytics.SetGraphicsQualityUserProperty(settings.CurrentQuality);
        analytics.SetMaxFpsUserProperty(settings.CurrentFpsLock);
        analytics.SetScreenResolutionUserProperty(Screen.Width, Screen.Height);
        analytics.SetSystemMemoryUserProperty(Device.MemoryMegabytes);
        analytics.SetHeroesPowerUserProperty(player.Heroes.HeroesList);

        // Walks the stages by difficulty, chapter and stage and stops at the first one not
        // completed. If the first two are done, the third is not and the fourth is, the second is
        // reported.
        var completed = player.GameModes.Campaign.Difficulties
            .SelectMany(difficulty => difficulty.Chapters.Dungeons)
            .SelectMany(chapter => chapter.Stages)
            .TakeWhile(stage => stage.IsCompleted)
            .LastOrDefault();
        // With not even the first stage completed there is no stage to name, and -1 stands for
        // that.
        if (completed == null)
            analytics.SetHighestCompletedCampaignStageUserProperty(ECampaignDifficultyId.Normal, ECampaignChapterId.Chapter1, -1);
        else
            analytics.SetHighestCompletedCampaignStageUserProperty(completed.CampaignChapter.Difficulty.Id, completed.CampaignChapter.Id, completed.Index);
    }

    /// <summary>
    /// Carries the outcome from the callbacks to the coroutine, since an iterator cannot have ref
    /// or out parameters. Both values start as false; IsDone alone ends the waiting, and IsSuccess
    /// counts only after it.
    /// </summary>
    private sealed class CConnectionResult
    {
        public bool IsDone { get; set; }
        public bool IsSuccess { get; set; }
    }
}
