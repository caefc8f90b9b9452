using Engine;
using ServerData;

namespace Client;

/// <summary>The ways on.</summary>
public sealed partial class CFightResultMenu
{
    [Authored] private CFightResultButton nextStageButton = null!;

    /// <summary>The same after a defeat, when the lost stage is the main way on.</summary>
    [Authored] private CFightResultButton otherStageButton = null!;

    /// <summary>After a victory there are better things to do than the same once more.</summary>
    [Authored] private CFightResultButton replyStageButton = null!;

    [Authored] private CFightResultButton tryAgainButton = null!;
    [Authored] private Button editTeamButton = null!;
    [Authored] private Button changeStageButton = null!;

    /// <summary>The same in the arena, where it is the main way on.</summary>
    [Authored] private Button chooseOpponentButton = null!;

    /// <summary>Takes its place while there is a streak to protect, which matters more.</summary>
    [Authored] private Button otherOpponentButton = null!;

    [Authored] private Button streackProtectionButton = null!;

    [Authored] private CRewardedVideoButton rewardVideoButton = null!;

    /// <summary>On that button: what it would bring once more.</summary>
    [Authored] private Image[] videoRewardIcons = [];

    [Authored] private CPulseItem nextPulseButton = null!;
    [Authored] private CPulseItem replayPulseButton = null!;
    [Authored] private CPulseItem rewardVideoPulse = null!;

    /// <summary>All of these buttons. Fights in a row go on by themselves.</summary>
    [Authored] private SceneObject defaultFooterContainer = null!;

    private CSceneManager sceneManager = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private CPulseItemsManager pulseItemsManager = null!;
    private CFightStarter fightStarter = null!;
    private CTooltipManager tooltipManager = null!;

    private bool CanDouble =>
        !isDoubled && MultiBattle == null && currentGameModeState.CanShowDoubleVideoRewardButton && player.LevelProgress.DoubleFightRewardUnlocked && HasCurrencies;

    private bool CanGoOn => nextStage != null && currentStage.IsCompleted;

    /// <summary>Beginners try again for nothing what they have managed before.</summary>
    private bool IsReplayFree => currentStage.IsCompleted && !player.LevelProgress.CanSpendEnergyForReplayStage;

    private ECurrencyId EnergyCurrency => FightInfo.PlayerGameMode == EGameMode.Arena ? ECurrencyId.ArenaEnergy : ECurrencyId.Energy;

    private ERewardedVideoPlacement EnergyVideo =>
        FightInfo.PlayerGameMode == EGameMode.Arena ? ERewardedVideoPlacement.ArenaVideoEnter : ERewardedVideoPlacement.FightVideoEnter;

    /// <summary>Goes on to the next stage, with as much of the party as fits.</summary>
    public void NextStage()
    {
        if (CanGoOn)
            Pay(nextStage!, EnterNextStage);
    }

    public void ReplyStage()
    {
        // The league may have been locked during the fight.
        if (FightInfo.PlayerGameMode == EGameMode.Arena && !player.League.IsValid)
            tooltipManager.LeagueTooltips.CheckLeague();
        else if (IsReplayFree)
            Replay(EMissionPayment.Free);
        else
            Pay(currentStage, Replay);
    }

    public void EditTeam() => LeaveTo(EMenuId.PartySelect);

    /// <summary>Lessons that end the fight go on in the main menu, but the one about more summons begins with the stage's gift.</summary>
    public void OpenLevelSelectMenu() =>
        LeaveTo(player.Tutorial.IsActive && !player.Tutorial.IsActiveSequence(ETutorialSequenceId.SecondSummoning) ? [] : currentGameModeState.StageMenus);

    /// <summary>The last defeat has ended a streak that can still be bought back.</summary>
    public void SetActiveStreakProtectionButton(bool active)
    {
        streackProtectionButton.Object.SetActive(active);
        otherOpponentButton.Object.SetActive(active);
        chooseOpponentButton.Object.SetActive(!active);
    }

    private void InitButtons()
    {
        nextStageButton.Button.Click.Add(NextStage);
        otherStageButton.Button.Click.Add(NextStage);
        replyStageButton.Button.Click.Add(ReplyStage);
        tryAgainButton.Button.Click.Add(ReplyStage);
        editTeamButton.Click.Add(EditTeam);
        changeStageButton.Click.Add(OpenLevelSelectMenu);
        chooseOpponentButton.Click.Add(OpenLevelSelectMenu);
        otherOpponentButton.Click.Add(OpenLevelSelectMenu);
        streackProtectionButton.Click.Add(OpenStreakProtectionMenu);
        exitMultiBattleButton.Click.Add(ExitMultiBattle);
        multiBattleCompleteSubMenu.Closed.Add(LeaveMultiBattle);
        rewardVideoButton.Init(ERewardedVideoPlacement.DoubleFightReward, onSuccess: GetDoubleFightRewards);
        nextPulseButton.Init(() => IsGuided && !CanDouble, pulseItemsManager);
        replayPulseButton.Init(() => IsGuided && !CanDouble, pulseItemsManager);
        rewardVideoPulse.Init(() => IsActive && CanDouble, pulseItemsManager);
    }

    /// <summary>Only one button pulses, and only for those who still learn their way.</summary>
    private bool IsGuided => FightFinishType != EFightFinishType.None && MultiBattle == null && player.LevelProgress.CanShowProgressionQuestArrow;

    /// <summary>One button is the main way on: after a victory whatever comes next, otherwise the same stage again. In the arena it is another opponent.</summary>
    private void ShowButtons()
    {
        defaultFooterContainer.SetActive(MultiBattle == null);
        foreach (var button in (ReadOnlySpan<CFightResultButton>)[nextStageButton, otherStageButton, replyStageButton, tryAgainButton])
            button.Hide();
        var isArena = FightInfo.PlayerGameMode == EGameMode.Arena;
        if (CanGoOn)
            (IsVictory ? nextStageButton : otherStageButton).Show(nextStage!.EntryCosts);
        if (currentGameModeState.CanShowReplyStageButton)
            (isArena || (IsVictory && CanGoOn) ? replyStageButton : tryAgainButton).Show(IsReplayFree ? [] : currentStage.EntryCosts);
        editTeamButton.Object.SetActive(currentGameModeState.CanShowEditPartyButton);
        changeStageButton.Object.SetActive(!isArena);
        chooseOpponentButton.Object.SetActive(isArena);
        RefreshButtons();
    }

    private void RefreshButtons()
    {
        rewardVideoButton.Object.SetActive(CanDouble);
        if (CanDouble)
        {
            rewardVideoButton.Refresh();
            ShowVideoRewards();
        }
        nextPulseButton.Refresh();
        replayPulseButton.Refresh();
        rewardVideoPulse.Refresh();
    }

    private void ShowVideoRewards()
    {
        var doubled = rewardCards.Shown.ToArray();
        for (var i = 0; i < videoRewardIcons.Length; i++)
        {
            videoRewardIcons[i].Object.SetActive(i < doubled.Length);
            if (i < doubled.Length)
                doubled[i].SetIcon(videoRewardIcons[i], CRewardView.ELocation.None);
        }
    }

    /// <summary>Whoever lacks energy can buy it, or watch a video in its place.</summary>
    private void Pay(CStage stage, Action<EMissionPayment> enter)
    {
        if (player.PlayerCurrencies.HasEnoughCurrencies(stage.EntryCosts) == EHasCurrencyResult.HasEnough)
            enter(EMissionPayment.Energy);
        else
            gameMenuManager.OpenMenu<CNotEnoughEnergyMenu>(EMenuId.NotEnoughEnergy, menu => menu!.Setup(enter, EnergyCurrency, EnergyVideo, isAdsAvailable: true));
    }

    private void OpenStreakProtectionMenu()
    {
        SetInteractable(false);
        arenaStreakViewer.ShowProtectedMenu();
    }

    private void EnterNextStage(EMissionPayment payment)
    {
        if (TryEnter(nextStage!, payment))
            FightInfo.ResetCountDefeatStages();
    }

    private void Replay(EMissionPayment payment) => TryEnter(currentStage, payment);

    private bool TryEnter(CStage stage, EMissionPayment payment)
    {
        if (fightStarter.TryGoOn(stage, currentGameModeState.SetupHeroesForNextBattle(stage), payment))
            return true;

        ShowButtons();
        return false;
    }

    private void LeaveTo(params EMenuId[] menus)
    {
        FightInfo.ResetCountDefeatStages();
        persistentMenuManager.SetMenusToShow(menus);
        sceneManager.LoadMainMenu();
    }
}
