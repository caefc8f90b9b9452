using System.Collections;
using Engine;

namespace Client;

/// <summary>Fights in a row: the next one begins by itself, unless the player or the run itself comes to an end.</summary>
public sealed partial class CFightResultMenu
{
    /// <summary>Until the next fight begins.</summary>
    [Authored] private int countWaitSeconds;

    [Authored] private SceneObject multiBattleFooterContainer = null!;
    [Authored] private Label nextBattleStartsText = null!;
    [Authored] private Label battlesCompleteText = null!;
    [Authored] private Button exitMultiBattleButton = null!;
    [Authored] private CMultiBattleCompleteSubMenu multiBattleCompleteSubMenu = null!;

    private Routine? countdown;

    /// <summary>The player ends the run between two fights.</summary>
    public void ExitMultiBattle()
    {
        if (countdown != null)
            Stop(countdown);
        EndMultiBattle(EMultiBattleStoppedId.Manually);
    }

    private void ContinueMultiBattle(CMultiBattleSettings run)
    {
        run.SetSuccessStatusFight(IsVictory);
        multiBattleFooterContainer.SetActive(true);
        exitMultiBattleButton.Object.SetActive(true);
        battlesCompleteText.Text = translation.GetText("BattlesComplete", run.CurrentCountFights, run.MaxCountFights);
        if (run.CanContinueMultiBattle(IsVictory, dataHeroes, out var reason))
            countdown = Run(CountDown(run));
        else
            EndMultiBattle(reason);
    }

    private IEnumerator CountDown(CMultiBattleSettings run)
    {
        for (var seconds = countWaitSeconds; seconds >= 0; seconds--)
        {
            nextBattleStartsText.Text = translation.GetText("NextBattleStartsIn", seconds);
            if (seconds > 0)
                yield return Wait.RealSeconds(1);
        }

        // The player may be on the way out, led by a banner that has ended the run.
        if (MultiBattle != run)
            yield break;

        run.TryRefillEnergy();
        run.TryToReplaceHeroesWithMaxLevel(FightInfo);
        if (currentStage.EntryCosts.Count > 0)
            run.AddUsageEnergy(currentStage.EntryCosts[0].Value);
        run.CompleteFight();
        if (!TryEnter(currentStage, ServerData.EMissionPayment.Energy))
            EndMultiBattle(EMultiBattleStoppedId.NotEnoughEnergy);
    }

    /// <summary>Sums the run up. From there the player goes back to the stages.</summary>
    private void EndMultiBattle(EMultiBattleStoppedId reason) =>
        multiBattleCompleteSubMenu.ShowCompleteInformation(MultiBattle!, reason, FightFinishType);

    private void LeaveMultiBattle()
    {
        FightInfo.ResetMultiBattleData();
        OpenLevelSelectMenu();
    }
}
