using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The ways on which new players may be lost. Each step is told once for each installation.</summary>
public partial class CAnalytics
{
    private const string FirstTechnicalFlowKey = "ftf";
    private const string FirstTimeGameProgressKey = "ftgp";

    /// <summary>Whoever has come here has finished the tutorial.</summary>
    private const EFirstTimeGameProgress LastTutorialStep = EFirstTimeGameProgress.MissionLoaded;

    private static readonly EFirstTechnicalFlow[] lastTechnicalFlowSteps = [EFirstTechnicalFlow.TutorialSceneInitialized, EFirstTechnicalFlow.MainMenuSceneInitialized];

    private EFirstTechnicalFlow? firstTechnicalFlowValue;

    // When the last step of this run was told, in seconds since the start of the program.
    private double lastTechnicalFlowTime, lastFirstTimeGameProgressTime;

    /// <summary>The last step that was told, also in earlier runs.</summary>
    public EFirstTechnicalFlow FirstTechnicalFlowValue
    {
        get => firstTechnicalFlowValue ??= (EFirstTechnicalFlow)CPlayerPrefsX.GetInt(FirstTechnicalFlowKey);
        set
        {
            firstTechnicalFlowValue = value;
            CPlayerPrefsX.SetInt(FirstTechnicalFlowKey, (int)value);
        }
    }

    /// <inheritdoc cref="FirstTechnicalFlowValue"/>
    public EFirstTimeGameProgress FirstTimeGameProgressValue
    {
        get => (EFirstTimeGameProgress)CPlayerPrefsX.GetInt(FirstTimeGameProgressKey);
        set => CPlayerPrefsX.SetInt(FirstTimeGameProgressKey, (int)value);
    }

    public virtual void FirstTechnicalFlow(EFirstTechnicalFlow step)
    {
        if (FirstTechnicalFlowValue >= step)
            return;

        Send("FirstTechnicalFlow", ("Step", $"{step} - {(int)step}"), ("Index", (int)step), ("Time", SecondsSince(ref lastTechnicalFlowTime)));
        FirstTechnicalFlowValue = step;
        if (lastTechnicalFlowSteps.Contains(step))
            FirstTechnicalFlow(EFirstTechnicalFlow.AllDone);
    }

    /// <summary>The game is new on this machine, but the player is not. He does not walk the way of new players.</summary>
    /// <param name="previousStep">The one that every known player reaches. It is only the last one when the game has just been installed.</param>
    public void FirstTechnicalFlowReturningUser(int previousStep)
    {
        if ((int)FirstTechnicalFlowValue != previousStep)
            return;

        FirstTimeGameProgressValue = EFirstTimeGameProgress.ReturningUser;
        Send("ReturningUser");
    }

    public void FirstTimeGameProgress(EFirstTimeGameProgress step)
    {
        if (FirstTimeGameProgressValue >= step)
            return;

        FirstTimeGameProgressValue = step;
        Send("FirstTimeGameProgress", ("Step", step), ("Index", (int)step), ("Time", SecondsSince(ref lastFirstTimeGameProgressTime)));
        if (step >= LastTutorialStep)
            TutorialCompleted();
    }

    public void TutorialCompleted() => SendWithAttribution("F_TutorialComplete");

    public void SecondSummoningTutorialCompleted() => SendWithAttribution("F_SecondSummoningTutorialComplete");

    /// <param name="stepIndex">Even: the end of a task counts as the step after its start.</param>
    public void TutorialStep(ETutorialSequenceId sequenceId, ETutorialTaskId taskId, int stepIndex, bool isDone)
    {
        if (stepIndex % 2 != 0)
            CDebug.LogError("stepIndex neni delitelny 2! stepIndex musi byt deliteny 2! Aby korektne fungoval index pro Started/Completed tasky.");
        Send("TutorialFunnel", ("Sequence", sequenceId), ("Step", $"{taskId}_{(isDone ? "Completed" : "Started")}"), ("Index", isDone ? stepIndex + 1 : stepIndex));
    }

    private void SendWithAttribution(string eventName)
    {
        Send(eventName);
        appsFlyerEvent?.LogEvent(eventName, []);
    }

    private static double SecondsSince(ref double last)
    {
        var (now, before) = (Time.RealNow, last);
        last = now;
        return now - before;
    }
}
