using System.Collections;
using System.Globalization;
using Engine;
using ServerData;

namespace Client;

/// <summary>
/// Signs the player in with the account of this computer. If the account has a progress already, the player keeps one of both.
/// Nothing is changed before the server has agreed, so whoever played last plays on after any failure.
/// </summary>
public sealed class CQrFirebaseMigrationHandler(
    CDialogController dialogController, CServerHits hits, CSceneManager sceneManager, CPlayTimeCounter playTimeCounter,
    CQrTranslation translation, CPlayer player, CHero.Factory heroFactory, CFirebaseAuth auth, CErrorMessageManager errorMessageManager)
{
    private readonly CServerWaitingScreenToken waiting = new();

    private long PlayTime => playTimeCounter.GetTotalPlayTimeSeconds();

    /// <param name="onDone">Runs when the player is signed in or not, unless the game starts anew with the other progress.</param>
    public void SignIn(Action onDone)
    {
        if (!auth.IsAnonymous)
            onDone();
        else if (!auth.HasAccountOtherUser)
            KeepLocal(onDone);
        else
            WithToken(auth.GetAccountTokenAsync(), onDone, token => hits
                .Hit<CPlayerProgressDataRequest, CPlayerProgressDataResponse>(new CPlayerProgressDataRequest(token, PlayTime), waiting)
                .SuccessCallback(other => Choose(other, token, onDone))
                .ErrorCallback(error => Fail(error, onDone))
                .Go());
    }

    /// <summary>Completes the mission that asks for it, also for those whose game ended before it had counted.</summary>
    public void CountSignIn()
    {
        if (auth.IsAnonymous || !player.Count(CDeeds.SignedIn()))
            return;

        player.ProgressionQuests.SendCompletedProgressionQuestToAnalytics();
        hits.Hit<CCompleteSignInProgressionQuestHitRequest, CCompleteSignInProgressionQuestHitResponse>(
            new CCompleteSignInProgressionQuestHitRequest(PlayTime)).Go();
    }

    private void Choose(CPlayerProgressDataResponse other, string token, Action onDone)
    {
        if (other.Heroes is not { Heroes.Length: > 0 } heroes)
        {
            KeepLocal(onDone);
            return;
        }

        var otherHeroes = heroFactory.Create(heroes.Heroes, player.LeagueRespectLevels);
        dialogController.ShowDialog(dialog => dialog
            .InitAsTwoButton(
                new CDialogMenu.SButtonSettings(EButtonText.UseLocal, Action: () => KeepLocal(onDone)),
                new CDialogMenu.SButtonSettings(EButtonText.UseRemote, Action: () => TakeRemote(token, onDone)))
            .SetOnClose(onDone)
            .SetTitle(translation.GetText("Dialog.Migrate.Title"))
            .SetLeftRightText(
                Describe("Dialog.Migrate.Text.Local", player.BaseInfo.FirstEntryTime, player.LevelProgress.Level, player.Heroes.HeroesList),
                Describe("Dialog.Migrate.Text.Remote", other.FirstEntryTime, other.PlayerLevel, otherHeroes)));
    }

    private string Describe(string key, long firstEntryTime, int level, List<CHero> heroes) => string.Format(
        CultureInfo.InvariantCulture, translation.GetText(key), CTime.GetTime(firstEntryTime).ToLocalTime(), level, CFormatter.GetNumber(heroes.Sum(hero => hero.Power), "N0"));

    private void KeepLocal(Action onDone) => WithToken(auth.GetTokenAsync(), onDone, token => Migrate(useLocal: true, token, () =>
    {
        auth.Link();
        CountSignIn();
        onDone();
    }, onDone));

    private void TakeRemote(string token, Action onDone) => Migrate(useLocal: false, token, () =>
    {
        auth.SignInAccount();
        sceneManager.LoadGameRestart();
    }, onDone);

    private void Migrate(bool useLocal, string token, Action onAgreed, Action onDone) =>
        hits.Hit<CMigrateRequest, CMigrateResponse>(new CMigrateRequest(useLocal, token, PlayTime), waiting)
            .SuccessCallback(answer =>
            {
                player.BaseInfo.TrySetName(answer.NewPlayerName);
                onAgreed();
            })
            .ErrorCallback(error => Fail(error, onDone))
            .Go();

    private void Fail(EErrorState error, Action onDone)
    {
        errorMessageManager.ShowErrorState(error, () => { });
        onDone();
    }

    /// <summary>Without a token there is nobody to sign in.</summary>
    private void WithToken(Task<string?> asked, Action onDone, Action<string> goOn)
    {
        sceneManager.Run(Steps());

        IEnumerator Steps()
        {
            yield return Wait.For(asked);
            if (asked.Result is { } token)
                goOn(token);
            else
                onDone();
        }
    }
}
