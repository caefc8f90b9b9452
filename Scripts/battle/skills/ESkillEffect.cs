namespace Client;

/// <summary>How a skill gets to its target.</summary>
public enum ESkillEffect
{
    None = 0,
    RunToTarget = 1,
    ShootProjectile = 2,
    SpawnVisual = 3,
}
