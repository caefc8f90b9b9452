namespace Client;

/// <summary>What a skill can be aimed at.</summary>
/// <param name="targetNearby">Only the places next to the user's own.</param>
public sealed class CTargetConfig(ETargetType targetType, ETargetSubtype targetSubtype, bool targetNearby)
{
    public static readonly CTargetConfig User = new(ETargetType.Self, ETargetSubtype.Alive, targetNearby: false);
    public static readonly CTargetConfig LivingAlly = new(ETargetType.Ally, ETargetSubtype.Alive, targetNearby: false);
    public static readonly CTargetConfig LivingEnemy = new(ETargetType.Enemy, ETargetSubtype.Alive, targetNearby: false);

    public ETargetType TargetType { get; } = targetType;
    public ETargetSubtype TargetSubtype { get; } = targetSubtype;
    public bool TargetNearby { get; } = targetNearby;
}
