/*
 * Offers steps of the two summoning lessons at three moments: the menu opening, a summoned hero
 * standing in its place, and the return from a hero. Each method names its candidates and ignores
 * the answers, since CQrTutorial decides which may begin. Progress is kept there, not here.
 */
using static Client.CAnalytics;
using static ServerData.ETutorialSequenceId;
using static ServerData.ETutorialTaskId;

namespace Client;

public sealed partial class CSummoningMenu
{
    private void TeachAtOpening()
    {
        player.Tutorial.TryActivateTutorial(FirstSummoning, FirstSummoningChooseUncommonScroll);
        player.Tutorial.TryActivateTutorial(FirstSummoning, FirstSummoningSummonHero3);
        player.Tutorial.TryActivateTutorial(FirstSummoning, FirstSummoningSummoningDoneBackToMainMenu);
        // Once FirstSummoning is done, the three tries above return false at once and only these
        // two can take effect.
        player.Tutorial.TryActivateTutorial(SecondSummoning, SecondSummoningChooseUncommonScroll);
        player.Tutorial.TryActivateTutorial(SecondSummoning, SecondSummoningCloseSummoningMenu);
    }

    /// <summary>A summoned hero stands in its place.</summary>
    private void TeachAtHero()
    {
        player.Tutorial.TryActivateTutorial(FirstSummoning, FirstSummoningSummonHero2);
        player.Tutorial.TryActivateTutorial(FirstSummoning, FirstSummoningBackToSummoningMenu);
        player.Tutorial.TryActivateTutorial(FirstSummoning, FirstSummoningSummoningDoneBackToSummoningMenu);
        player.Tutorial.TryActivateTutorial(SecondSummoning, SecondSummoningSummonHero2);
        player.Tutorial.TryActivateTutorial(SecondSummoning, SecondSummoningCloseHeroScene);
        // Asks for the step that is active after all five tries, so another call during the same
        // step reports it again.
        if (player.Tutorial.ActiveTask?.Id == FirstSummoningSummonHero2)
            analytics.FirstTimeGameProgress(EFirstTimeGameProgress.Hero1Summoned);
        else if (player.Tutorial.ActiveTask?.Id == FirstSummoningBackToSummoningMenu)
            analytics.FirstTimeGameProgress(EFirstTimeGameProgress.BackButtonActivated);
    }

    /// <summary>The player is back from a hero.</summary>
    private void TeachAtReturn()
    {
        player.Tutorial.TryActivateTutorial(FirstSummoning, FirstSummoningChooseRareScroll);
        // Also offered at opening, so the step gets its chance on either way into the menu.
        player.Tutorial.TryActivateTutorial(FirstSummoning, FirstSummoningSummoningDoneBackToMainMenu);
        player.Tutorial.TryActivateTutorial(SecondSummoning, SecondSummoningCloseSummoningMenu);
    }
}
