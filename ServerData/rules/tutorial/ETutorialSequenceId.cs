/*
 * Gives the tutorial sequences fixed numbers from 1 to 11, with 0 for no sequence.
 */
namespace ServerData;

public enum ETutorialSequenceId
{
    None = 0,
    FirstFight = 1,
    FirstSummoning = 2,
    SecondSummoning = 3,
    FirstLevelUp = 4,
    SecondLevelUp = 5,
    AffinityTutorial = 6,
    ShowCompleteNotification = 7,
    RankUp = 8,
    ArenaDefence = 9,
    Autoplay = 10,
    ProgressionQuestAfterLevelUp = 11,
}
