using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Teaches the game while it is played. Screens ask for a step whenever it would fit, and the first one that may begin does.
/// Then somebody speaks, an arrow points, and nothing else can be clicked. The server knows which lessons are done; how far
/// the player has come in one follows from what he has.
/// </summary>
public sealed partial class CQrTutorial : CTutorial<CQrTutorialSequence, ETutorialSequenceId, CQrTutorialTask, ETutorialTaskId>, ILessons
{
    private const int SequenceStepIndexSize = 1000;

    private Func<bool>? canBegin;
    private Func<bool>? isAtHome;

    [Authored] private CQrTutorialBackground background = null!;
    [Authored] private CUiArrow arrow = null!;

    private CInputController inputController = null!;
    private CAnalytics analytics = null!;
    private CMainCamera mainCamera = null!;
    private CSceneManager sceneManager = null!;
    private COracle oracle = null!;
    private CPlayer player = null!;
    private ETutorialSequenceId[] doneSequences = [];

    public CEvent<bool> OnTutorialActiveChanged { get; } = new(true, 0);
    public bool HasActiveTask => ActiveTask != null;

    /// <summary>Only what the step is about can be clicked, and no other way leads away from it.</summary>
    public bool HoldsPlayer => background.IsShown;

    /// <summary>How many of the heroes that lessons bring have come. Whoever summons counts on.</summary>
    public int SummonedHeroesCount { get; set; }

    public override void Initialize()
    {
        background.Init();
        arrow.Init();
        background.Refused.Add(arrow.Jump);
        inputController.InputActions.Player.Click.Canceled.Add(OnSceneClicked);
    }

    public void SetupDoneSequences(ETutorialSequenceId[] sequenceIds)
    {
        doneSequences = sequenceIds;
        foreach (var sequence in Sequences)
            SetDone(sequence, sequenceIds.Contains(sequence.Id));
    }

    public void SetupSummonedHeroesCount(int count) => SummonedHeroesCount = count;

    /// <summary>After a new connection a lesson begins anew, and passes over what the player has done.</summary>
    public void TryRevertCurrentSequence()
    {
        if (IsActive)
            RevertSequence(ActiveSequenceId);
    }

    public void DeactivateCurrentSequence()
    {
        if (IsActive)
            DeactivateSequence(ActiveSequenceId);
    }

    /// <returns>Whether the player is at this task now.</returns>
    public bool TryActivateTutorial(ETutorialSequenceId sequenceId, ETutorialTaskId taskId)
    {
        var wasActive = IsActive;
        if (IsSequenceDone(sequenceId) || (!wasActive && canBegin?.Invoke() == false))
            return false;

        ActivateSequence(sequenceId);
        TryActivateTask(taskId, out _);
        // A lesson that has only begun for a step that cannot begin waits for another chance.
        if (!wasActive && ActiveTask == null)
            DeactivateCurrentSequence();

        var isAtTask = IsActive && ActiveSequenceId == sequenceId && ActiveTask?.Id == taskId;
        OnTutorialActiveChanged.Invoke(IsActive);
        return isAtTask;
    }

    public void SetActiveTaskDone()
    {
        if (ActiveTask is not { } task)
            return;

        SetTaskDone(task.Id);
        OnTutorialActiveChanged.Invoke(IsActive);
    }

    /// <summary>What the main menu knows of its screens.</summary>
    /// <param name="canBegin">Whether a lesson may begin now. One that runs goes on.</param>
    /// <param name="isAtHome">Whether the player looks at no screen. A lesson passes over the steps that lead to where it begins.</param>
    public void SetUpHome(Func<bool> canBegin, Func<bool> isAtHome) => (this.canBegin, this.isAtHome) = (canBegin, isAtHome);

    /// <summary>The scene ends. A running step does not: the next scene shows where it goes on.</summary>
    public void ResetScene()
    {
        ForgetTarget();
        buttons.Clear();
        targetables.Clear();
        canBegin = isAtHome = null;
    }

    /// <summary>Points at something outside of lessons.</summary>
    public void ShowAndNavigateArrowTo(Vector3 position, Vector3 offset, float degrees, Transform? newParent) => arrow.Show(position, offset, degrees, newParent);

    /// <summary>Points at a place of a screen, outside of lessons. It touches the edge, so that words stay readable.</summary>
    public void ShowArrowAt(Transform place) => arrow.Follow((RectTransform)place);

    public void HideArrow() => arrow.Hide();

    /// <summary>Even, so that the end of a step has a number of its own; -1 for what is no step of the lesson.</summary>
    public int GetStepIndex(ETutorialSequenceId sequenceId, CQrTutorialTask task)
    {
        var sequence = Sequences.FindIndex(sequence => sequence.Id == sequenceId);
        var step = sequence < 0 ? -1 : Sequences[sequence].Tasks.IndexOf(task);
        return step < 0 ? -1 : sequence * SequenceStepIndexSize + step * 2;
    }

    protected override void OnTaskActivated(CQrTutorialTask task)
    {
        stuckSeconds = 0;
        task.InputAction?.Canceled.Add(OnInput);
        if (task.DisableInput)
            inputController.DisableAllActionsExcept(task.DisableInputExceptActions);
        if (task.ShowBackground || task.IsSetToUiButton)
            background.Show(isDark: !task.ShowsNewHero);
        if (task.ShowArrow && !task.IsSetToUiButton)
            LimitClicksToScene(task.Id);
        if (task.OraclePersona != COracle.EPersona.None)
            oracle.Show(task.Id, task.OraclePersona);
        analytics.TutorialStep(ActiveSequenceId, task.Id, GetStepIndex(ActiveSequenceId, task), isDone: false);
    }

    protected override void OnTaskDone(CQrTutorialTask task)
    {
        TakeDown(task);
        if (task.HideBackground)
            background.Hide();
        analytics.TutorialStep(ActiveSequenceId, task.Id, GetStepIndex(ActiveSequenceId, task), isDone: true);
    }

    protected override void OnSequenceDone(CQrTutorialSequence sequence)
    {
        // Whoever ends a lesson does not care for its step.
        if (ActiveTask is { } task)
            TakeDown(task);
        background.Hide();
        OnTutorialActiveChanged.Invoke(IsActive);
        inputController.EnableAllActions();
    }

    /// <summary>Nothing of the lesson may hold the player up, and what the server knows as done stays done.</summary>
    protected override void OnSequenceReverted(CQrTutorialSequence sequence)
    {
        SetDone(sequence, doneSequences.Contains(sequence.Id));
        OnSequenceDone(sequence);
    }

    private static void SetDone(CQrTutorialSequence sequence, bool isDone)
    {
        sequence.IsDone = isDone;
        foreach (var task in sequence.Tasks)
        {
            task.IsDone = isDone;
            task.SetActive(false);
        }
    }

    private void TakeDown(CQrTutorialTask task)
    {
        task.InputAction?.Canceled.Remove(OnInput);
        ForgetTarget();
        inputController.EnableAllUiInputs();
        inputController.EnableAllClickTargetables();
        // Between two steps somebody else may tell a story.
        if (task.OraclePersona != COracle.EPersona.None)
            oracle.Hide();
    }

    /// <summary>Whatever lies above the lesson has its clicks for itself.</summary>
    private void OnInput(InputContext context)
    {
        LookAt(inputController.InputActions.Player.Point.Read<Vector2>());
        if (hits is [var top, ..] && top.Object.GetInParents<CQrTutorialBackground>() != null)
            SetActiveTaskDone();
    }

    private void Ctor(CInputController inputController, CAnalytics analytics, CMainCamera mainCamera, CSceneManager sceneManager, CSceneUnloader sceneUnloader, COracle oracle)
    {
        this.inputController = inputController;
        this.analytics = analytics;
        this.mainCamera = mainCamera;
        this.sceneManager = sceneManager;
        this.oracle = oracle;
        Listen(sceneUnloader.OnUnload, ResetScene);
        Listen(sceneManager.OnGameRestartCalled, OnGameRestart);
    }

    private void OnGameRestart()
    {
        TryRevertCurrentSequence();
        ResetScene();
    }
}
