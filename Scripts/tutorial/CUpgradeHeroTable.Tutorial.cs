using System.Collections;
using Engine;
using ServerData;

namespace Client;

// Points beginners at what they could give, after a while, and back out after the first training.
public sealed partial class CUpgradeHeroTable
{
    private Routine? delayedTutorialArrow;

    /// <summary>In seconds.</summary>
    [Authored] private float tutorialArrowDelay = 5;

    private bool IsNectarLesson => player.Tutorial.ActiveTask?.Id == ETutorialTaskId.RankUpUseXpNectar;

    /// <summary>The mission is about potions, and as many as it needs lie in the cells.</summary>
    private bool HasPotionsOfMission =>
        player.ProgressionQuests.CurrentProgressionQuest is { Config: CUseHeroXpPotionsXTimesProgressionQuestConfig } mission
        && heroesCollection.UsedXpPotionsCount >= mission.MaxTasksCount - mission.DoneTasksCount;

    /// <summary>Whatever the player does begins the wait anew.</summary>
    private void ResetTutorialArrow()
    {
        Stop(delayedTutorialArrow);
        delayedTutorialArrow = null;
        if (player.Tutorial.IsActive)
            return;

        player.Tutorial.HideArrow();
        if (tabContent.IsOpen && (heroesMenu.WasActiveLevelUpTutorial || CanShowArrow()))
            delayedTutorialArrow = Run(DelayedArrow());
    }

    private bool CanShowArrow() =>
        player.LevelProgress.CanUseUpgradeHeroSaveMode
        && heroesCollection.HasAnyNonLockedCard
        && !heroesContainer.IsFull
        && !HasPotionsOfMission
        && (IsRankUp ? player.LevelProgress.CanHeroRankUp : HeroUpgradeMode == EHeroUpgradeMode.LevelUp && CanAddXp());

    private IEnumerator DelayedArrow()
    {
        var leadsOut = heroesMenu.WasActiveLevelUpTutorial;
        yield return Wait.Seconds(leadsOut ? CHeroesMenu.TutorialEndArrowDelaySeconds : tutorialArrowDelay);

        // A window over this menu needs the player first.
        while (!menuManager.IsCurrentMenu(EMenuId.HeroesMenu))
            yield return null;
        if (player.Tutorial.IsActive)
            yield break;

        if (leadsOut)
        {
            heroesMenu.ShowCloseArrow();
            yield break;
        }

        // The list can be scrolled, and the next window can come.
        var isShown = false;
        while (heroesMenu.IsActive && !player.Tutorial.IsActive)
        {
            var isWanted = menuManager.IsCurrentMenu(EMenuId.HeroesMenu);
            if (isWanted)
                player.Tutorial.ShowArrowAt(heroesCollection.GetTutorialArrowTarget());
            else if (isShown)
                player.Tutorial.HideArrow();
            isShown = isWanted;
            yield return null;
        }
    }
}
