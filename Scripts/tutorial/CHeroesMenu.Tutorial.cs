using System.Collections;
using Engine;
using ServerData;

namespace Client;

public sealed partial class CHeroesMenu
{
    /// <summary>Seconds after the first training until the player is shown the way back.</summary>
    public const float TutorialEndArrowDelaySeconds = 3;

    /// <summary>The menu was opened for the first lesson about training.</summary>
    public bool WasActiveLevelUpTutorial { get; private set; }

    private CQrTutorial Tutorial => player.Tutorial;

    /// <summary>Points at the way back.</summary>
    public void ShowCloseArrow()
    {
        if (CurrSelectedHero != null)
            Tutorial.ShowArrowAt(mainMenuManager.CloseButton.Place);
    }

    private void TryShowTutorial()
    {
        Tutorial.TryActivateTutorial(ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpOpenLevelUp);
        Tutorial.TryActivateTutorial(ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpDescriptionText);
        Tutorial.TryActivateTutorial(ETutorialSequenceId.SecondLevelUp, ETutorialTaskId.SecondHeroLevelUpOpenLevelUp);
        Tutorial.TryActivateTutorial(ETutorialSequenceId.RankUp, ETutorialTaskId.RankUpOpenLevelUpSubmenu);
        WasActiveLevelUpTutorial = Tutorial.IsActive && Tutorial.ActiveSequenceId == ETutorialSequenceId.FirstLevelUp;
        if (WasActiveLevelUpTutorial)
            Run(ShowCloseArrowAfterLesson());
    }

    /// <summary>The lesson about ranks is about the witch. Another hero stands in the middle, so that the player chooses her.</summary>
    private void TryTeachRankUp()
    {
        if (!Tutorial.IsActive || Tutorial.ActiveSequenceId != ETutorialSequenceId.RankUp || player.Heroes.HeroesList.Find(hero => hero.Id == EHeroId.Witch) is not { } witch)
            return;

        heroList.ScrollBesideHero(witch.Uid);
        Tutorial.TryActivateTutorial(ETutorialSequenceId.RankUp, ETutorialTaskId.RankUpSelectHeroText);
    }

    private IEnumerator ShowCloseArrowAfterLesson()
    {
        while (Tutorial.IsActive)
            yield return null;

        yield return Wait.Seconds(TutorialEndArrowDelaySeconds);
        // A window over this menu needs the player first.
        while (IsActive && !mainMenuManager.IsCurrentMenu(Id))
            yield return null;
        if (IsActive)
            ShowCloseArrow();
    }
}
