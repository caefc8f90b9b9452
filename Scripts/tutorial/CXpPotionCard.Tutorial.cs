/*
 * Ties the potion card to the level-up lessons. While the card is enabled, its button is
 * registered as the target of each potion task in the table. TryGoOnWithTutorial then looks up the
 * running task in the same table and moves the player on to the step beside it.
 */
using Engine;
using ServerData;

namespace Client;

public sealed partial class CXpPotionCard
{
    /// <summary>Each of these is done once the hero needs no more, or there is no more. Then the player confirms.</summary>
    private static readonly (ETutorialSequenceId Sequence, ETutorialTaskId Potions, ETutorialTaskId Next)[] lessons =
    [
        (ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpSelectPotions, ETutorialTaskId.FirstHeroLevelUpConfirm),
        (ETutorialSequenceId.SecondLevelUp, ETutorialTaskId.SecondHeroLevelUpSelectPotions, ETutorialTaskId.SecondHeroLevelUpMaxLevelText),
        (ETutorialSequenceId.SecondLevelUp, ETutorialTaskId.SecondHeroLevelUpSelectPotions2, ETutorialTaskId.SecondHeroLevelUpConfirm2),
        (ETutorialSequenceId.SecondLevelUp, ETutorialTaskId.SecondHeroLevelUpSelectPotions3, ETutorialTaskId.SecondHeroLevelUpConfirm3),
    ];

    protected override void OnEnable()
    {
        if (Object.Get<Button>() is { } button)
            Array.ForEach(lessons, lesson => Player.Tutorial.AddDynamicTargetButton(lesson.Potions, button));
    }

    protected override void OnDisable()
    {
        // Walks the same table as OnEnable, so each registration is taken back with the same task
        // and button.
        if (Object.Get<Button>() is { } button)
            Array.ForEach(lessons, lesson => Player.Tutorial.RemoveDynamicTargetButton(lesson.Potions, button));
    }

    private void TryGoOnWithTutorial()
    {
        // The lesson goes on when either side runs out: with 3 potions left and a hero that takes
        // no more XP it advances, with 3 left and room for XP it waits.
        if (!Player.Tutorial.IsActive || (CountItems > 0 && UpgradeHeroTable.CanAddXp()))
            return;

        // Only the lesson that runs now takes notice.
        foreach (var (sequence, potions, next) in lessons)
        {
            if (Player.Tutorial.ActiveTask?.Id != potions)
                continue;

            // The potion task is closed before its successor is asked for, and the return limits a
            // call to one step.
            Player.Tutorial.SetTaskDone(potions);
            Player.Tutorial.TryActivateTutorial(sequence, next);
            return;
        }
    }
}
