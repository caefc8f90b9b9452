using System.Collections;
using Engine;
using ServerData;

namespace Client;

// Points beginners at what they could give, after a while.
public sealed partial class CUpgradeHeroTable
{
    private Routine? delayedTutorialArrow;

    /// <summary>In seconds.</summary>
    [Authored] private float tutorialArrowDelay = 5;

    private bool IsNectarLesson => player.Tutorial.ActiveTask?.Id == ETutorialTaskId.RankUpUseXpNectar;

    /// <summary>Whatever the player does begins the wait anew.</summary>
    private void ResetTutorialArrow()
    {
        Stop(delayedTutorialArrow);
        delayedTutorialArrow = null;
        if (player.Tutorial.IsActive)
            return;

        player.Tutorial.HideArrow();
        if (tabContent.IsOpen && CanShowArrow())
            delayedTutorialArrow = Run(DelayedArrow());
    }

    private bool CanShowArrow() =>
        player.LevelProgress.CanUseUpgradeHeroSaveMode
        && heroesCollection.HasAnyNonLockedCard
        && Array.Exists(Cells, cell => !cell.IsSelected)
        && (IsRankUp ? player.LevelProgress.CanHeroRankUp : HeroUpgradeMode == EHeroUpgradeMode.LevelUp && CanAddXp());

    private IEnumerator DelayedArrow()
    {
        yield return Wait.Seconds(tutorialArrowDelay);

        // A window over this menu needs the player first.
        while (!menuManager.IsCurrentMenu(EMenuId.HeroesMenu))
            yield return null;
        if (!player.Tutorial.IsActive)
            player.Tutorial.ShowArrowAt(heroesCollection.Transform);
    }
}
