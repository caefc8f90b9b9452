/*
 * Tells whom an active skill is aimed at, or whose events fire a passive.
 */
namespace ServerData;

public enum ESkillTargetType
{
    None = 0,
    Self = 1,
    Ally = 2,
    Enemy = 3,
    Allies = 4,
    Enemies = 5,
    RandomAlly = 6,
    RandomEnemy = 7,
    AllyOthers = 8,
}
