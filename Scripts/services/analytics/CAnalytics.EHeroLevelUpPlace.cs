/*
 * Tells HeroLevelUp in which menu a hero was levelled, sent as "Placement".
 */
namespace Client;

public partial class CAnalytics
{
    public enum EHeroLevelUpPlace
    {
        None = 0,
        FightResultMenu = 1,
        HeroesMenu = 2,
    }
}
