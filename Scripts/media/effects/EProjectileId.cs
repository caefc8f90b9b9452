/*
 * Ids of projectiles. CProjectileConfig builds its default template path from the member's name,
 * so a renamed member looks elsewhere.
 */
namespace Client;

public enum EProjectileId
{
    None = 0,
    PoisonBall = 1,
    WaterBall = 2,
    WindSphere = 3,
    FireBall = 4,
    VioletEnergy = 5,
    IceBall = 6,
    TestArrow = 1000000,
}
