/*
 * Takes the outcome of a fight and opens either the curtain of the first-fight tutorial or the
 * result menu. The constructor subscribes Open, which stores the outcome and goes on at once,
 * unless a lesson still has an active task. In that case TryOpenResultMenu listens to the lessons
 * and opens the result when they end or have no task left. OpenResultMenu reads the two stored
 * fields, so Open has to run first.
 */
using ServerData;

namespace Client;

/// <summary>Leads from the end of a fight to its result. The words of a lesson come first.</summary>
public sealed class CFightResultOpener
{
    private readonly CGameMenuManager gameMenuManager;
    private readonly CPlayer player;
    private readonly ILessons lessons;
    private readonly INarrator narrator;

    private CFightOutcome outcome = null!;
    private bool isFirstFightTutorial;

    public CFightResultOpener(CFightEnd fightEnd, CGameMenuManager gameMenuManager, CPlayer player, ILessons lessons, INarrator narrator)
    {
        (this.gameMenuManager, this.player, this.lessons, this.narrator) = (gameMenuManager, player, lessons, narrator);
        fightEnd.OnOutcome.AddListener(Open);
    }

    private void Open(CFightOutcome outcome)
    {
        this.outcome = outcome;
        isFirstFightTutorial = outcome.Stage is CTutorialStage;
        if (lessons is { IsActive: true, HasActiveTask: true })
        {
            // While a lesson has a task, its sequence decides and not the stage: a tutorial stage
            // under another sequence leads to the ordinary result menu.
            isFirstFightTutorial = lessons.ActiveSequenceId == ETutorialSequenceId.FirstFight;
            lessons.OnTutorialActiveChanged.AddListener(TryOpenResultMenu);
            return;
        }

        if (player.CurrentFightInfo.MultiBattleSettings == null && outcome is { FinishType: EFightFinishType.Win, Stage: CCampaignStage { CampaignChapter: var chapter } stage })
            narrator.TryShow(chapter.Id, stage.Index, stageBegin: false);
        OpenResultMenu();
    }

    private void TryOpenResultMenu(bool isTutorialActive)
    {
        if (isTutorialActive && lessons.HasActiveTask)
            return;

        // Without this, the next change of the lessons would open the result again.
        lessons.OnTutorialActiveChanged.RemoveListener(TryOpenResultMenu);
        OpenResultMenu();
    }

    private void OpenResultMenu()
    {
        if (isFirstFightTutorial)
            gameMenuManager.ShowFirstFightTutorialCurtain();
        else
            gameMenuManager.OpenFightResultMenu(outcome);
    }
}
