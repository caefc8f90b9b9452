namespace ServerData;

/// <summary>One buff to give.</summary>
public sealed class CBuffApplication(EBuffId buffId, float buffPower, int buffDuration)
{
    public EBuffId BuffId { get; } = buffId;

    /// <summary>
    /// A part of the maximum health for shields and heals, a part of an attack for bleeding and plague, otherwise the
    /// change of the stat; 0 where there is nothing to measure.
    /// </summary>
    public float BuffPower { get; } = buffPower;

    /// <summary>In turns; -1 lasts until somebody removes it.</summary>
    public int BuffDuration { get; } = buffDuration;

    public float BuffRating => 1 - DebuffRating;
    public float DebuffRating => CGameValuesConfig.Buffs.IsDebuff(BuffId) ? 1 : 0;
}
