/*
 * Tells the tabs of a menu apart; an unset value is None.
 */
namespace Client;

public enum EHeroPassMenuTab
{
    None = 0,
    PassRewards = 1,
    PassQuests = 2,
}
